import { box, dice, disc, down, line, oval, pick, put, shape } from "../../art/draw";
import { colours, type Material, ramps } from "../../art/look";
import { type MotifName, motifs } from "../../art/motifs";
import { make } from "../../art/parts/Part";

const sign = (name: MotifName, material: Material, size = 52) =>
  make(size, size, put(`scale(${size / 108}) translate(4 4)`, motifs[name](ramps[material])));

const { stone, night, leaf, paper, rose, gold } = ramps;
const yard = { width: 500, height: 720, wall: 118 };

/** A piece of the courtyard: its wall, lawn and path go on in the next one, mirrored or not. */
function courtyard() {
  const { width, height, wall } = yard;
  const roll = dice("courtyard");
  const middle = width / 2;
  const tiles = Array.from({ length: 20 }, (_, i) => oval(i * 25 + 12.5, 34, 11, 8, night[1]));
  const grass = Array.from({ length: 46 }, () => {
    const [x, y] = [20 + roll() * (width - 40), wall + 30 + roll() * (height - wall - 40)];
    const blades = line(
      `M${x - 5} ${y - 8}L${x} ${y}L${x + 1} ${y - 11}M${x} ${y}L${x + 7} ${y - 7}`,
      leaf[2],
      2,
    );
    return roll() < 0.25
      ? blades + disc(x + 1, y - 12, 4, pick([rose[1], gold[1], paper[0]], roll()))
      : blades;
  });
  const slabs = Array.from({ length: 9 }, (_, i) => {
    const x = (i * width) / 8;
    return oval(x, 520 + (i % 2) * 16, 29, 13, stone[2]) + oval(x, 516 + (i % 2) * 16, 29, 13, stone[1]);
  });
  return make(
    width,
    height,
    box(0, 34, width, wall, 0, down(paper[0], paper[1])) +
      box(0, wall + 14, width, 22, 0, stone[2]) +
      box(0, 8, width, 26, 0, down(night[1], night[2])) +
      tiles.join("") +
      line(`M0 8H${width}`, colours.outline, 5) +
      disc(middle, 92, 31, colours.outline) +
      disc(middle, 92, 27, leaf[2]) +
      line(
        `M${middle - 27} 92h54M${middle} 65v54M${middle - 19} 73l38 38M${middle + 19} 73l-38 38`,
        paper[1],
        4,
      ) +
      shape(`M0 ${wall + 30}H${width}V${height}H0z`, down("#b4cd72", "#84ab50", "#5d873f")) +
      slabs.join("") +
      grass.join(""),
  );
}

export default {
  courtyard: courtyard(),
  RW_XTB_tisheng: sign("growth", "leaf"),
  RW_XTB_jianzu: sign("hammer", "silver"),
  RW_XTB_shengchan: sign("crate", "clay"),
  RW_XTB_tansuo: sign("compass", "gold"),
  RW_XTB_chengjiao: sign("coins", "gold"),
  carriage: sign("cart", "cinnabar", 96),
  Z_HD_xianshilibao: sign("gift", "cinnabar", 84),
};
