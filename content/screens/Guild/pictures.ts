import { begonia, blur, lit, put, shape } from "../../art/draw";
import { type Material, ramps } from "../../art/look";
import { make } from "../../art/parts/Part";
import { worksPictures } from "./worksPictures";

const { gold } = ramps;

/** What somebody is in the guild; it lies across the foot of their head. */
const position = (title: string, material: Material) => {
  const [light, main, deep, dark] = ramps[material];
  return make(
    88,
    36,
    shape(begonia(3, 5, 82, 28, 6), "#140806", `opacity=".5" ${blur(2)}`) +
      shape(
        begonia(3, 3, 82, 28, 6),
        lit(gold[0], gold[1], gold[2]),
        `stroke="${gold[3]}" stroke-width="1.2"`,
      ) +
      shape(begonia(6, 6, 76, 22, 5), lit(light, main, deep), `stroke="${dark}" stroke-width=".8"`) +
      put(
        "translate(44 25)",
        `<text font-size="21" font-weight="900" text-anchor="middle" letter-spacing="1" font-family="Noto Serif TC" fill="#fffbe6" stroke="${dark}" stroke-width="4" stroke-linejoin="round" paint-order="stroke">${title}</text>`,
      ),
  );
};

/** Which end of a sorted list comes first. */
const sortMark = make(
  26,
  26,
  shape(
    "M13 21L4 8H22z",
    lit(gold[0], gold[1], gold[2]),
    `stroke="${gold[3]}" stroke-width="1.6" stroke-linejoin="round"`,
  ),
);

export default {
  ...worksPictures,
  sortMark,
  postion_1: position("會長", "cinnabar"),
  postion_2: position("副會長", "plum"),
  postion_3: position("精英", "sky"),
};
