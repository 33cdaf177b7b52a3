import { box, down, edge, lit, put } from "../../art/draw";
import { type Material, ramps } from "../../art/look";
import { type MotifName, motifs } from "../../art/motifs";
import { make } from "../../art/parts/Part";

const sign = (name: MotifName, material: Material, size = 96) =>
  make(size, size, put(`scale(${size / 108}) translate(4 4)`, motifs[name](ramps[material])));

const { gold, wood } = ramps;

/** Lists run up under it. */
const rail = make(
  240,
  44,
  box(0, 16, 240, 26, 0, down("#030d12b0", "#030d1200")) +
    box(-4, 0, 248, 18, 0, lit("#b06a3a", `${wood[1]}@30`, wood[2]), edge(1.5)) +
    box(0, 1, 240, 2.5, 0, "#ffd9a0", 'opacity=".8"') +
    box(0, 13, 240, 3, 0, gold[2]),
  [60, 20, 60, 20],
);

export default {
  rail,
  iconItems: sign("pouch", "cinnabar"),
};
