import { put } from "../../art/draw";
import { type Material, ramps } from "../../art/look";
import { type MotifName, motifs } from "../../art/motifs";
import { make } from "../../art/parts/Part";

const sign = (name: MotifName, material: Material, size = 52) =>
  make(size, size, put(`scale(${size / 108}) translate(4 4)`, motifs[name](ramps[material])));

export default {
  RW_XTB_tisheng: sign("growth", "leaf"),
  RW_XTB_jianzu: sign("hammer", "silver"),
  RW_XTB_shengchan: sign("crate", "clay"),
  RW_XTB_tansuo: sign("compass", "gold"),
  RW_XTB_chengjiao: sign("coins", "gold"),
  carriage: sign("cart", "cinnabar", 96),
  Z_HD_xianshilibao: sign("gift", "cinnabar", 84),
};
