import { lit, oval, put, shape } from "../../art/draw";
import { type Material, ramps } from "../../art/look";
import { type MotifName, motifs } from "../../art/motifs";
import { make } from "../../art/parts/Part";
import { pet } from "../../art/pets";
import { inked } from "../../art/volume";

const sign = (name: MotifName, material: Material, size = 52) =>
  make(size, size, put(`scale(${size / 108}) translate(4 4)`, motifs[name](ramps[material])));

/** A donkey, small enough to stand in a court. */
function donkey() {
  const size = 112;
  return make(
    size,
    size,
    oval(62, 98, 40, 9, "#2a2340", 'opacity=".34"') +
      put("translate(58 44) scale(.198)", inked(pet("青驢") ?? "")),
  );
}

const petal = () =>
  make(
    16,
    12,
    shape("M2 7Q6 0 14 4Q12 12 2 7z", lit("#fff0f2", "#f9a9b8"), 'stroke="#c04a63" stroke-width=".7"'),
  );

export default {
  donkey: donkey(),
  petal: petal(),
  likeFlower: sign("peony", "rose", 96),
  RW_XTB_tisheng: sign("growth", "leaf"),
  RW_XTB_jianzu: sign("hammer", "silver"),
  RW_XTB_shengchan: sign("crate", "clay"),
  RW_XTB_tansuo: sign("compass", "gold"),
  RW_XTB_chengjiao: sign("coins", "gold"),
  carriage: sign("cart", "cinnabar", 96),
  rewardGift: sign("gift", "cinnabar", 56),
  Z_HD_xianshilibao: sign("gift", "cinnabar", 84),
};
