import { begonia, blur, lit, oval, put, shape } from "../../art/draw";
import { type Material, ramps } from "../../art/look";
import { make } from "../../art/parts/Part";
import { worksPictures } from "./worksPictures";

const { gold } = ramps;
const line = 'stroke="#3a1c12" stroke-linejoin="round"';

/** A member's rank in the guild; it lies across the lower edge of their head. */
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

/** The arrow that tells which end of a sorted list comes first. */
const sortMark = make(
  26,
  26,
  shape(
    "M13 21L4 8H22z",
    lit(gold[0], gold[1], gold[2]),
    `stroke="${gold[3]}" stroke-width="1.6" stroke-linejoin="round"`,
  ),
);

/** The long table of the council, with its papers, tea and counting rods. */
const councilTable = () => {
  const cup = (x: number) =>
    oval(x, 21, 13, 4.5, "#3a1c12", 'opacity=".35"') +
    shape(
      `M${x - 9} 8H${x + 9}Q${x + 8} 21 ${x} 21Q${x - 8} 21 ${x - 9} 8z`,
      lit("#ffffff", "#cfe6e4", "#8fb8bc"),
      line,
    ) +
    oval(x, 8, 9, 3, "#b8793c", line);
  const scroll = (x: number, turn: number) =>
    put(
      `translate(${x} 17) rotate(${turn})`,
      shape("M-30 -6H30V7H-30z", lit("#fffaf0", "#ecd9ae"), line),
      shape("M-34 -8H-28V9H-34zM28 -8H34V9H28z", lit(gold[0], gold[1], gold[2]), line),
    );
  return make(
    700,
    96,
    shape("M34 4H666L694 34H6z", lit("#d98a5a", "#a04a2c", "#7a2f20"), `${line} stroke-width="2.4"`) +
      shape("M48 9H652L668 26H32z", "none", `stroke="${gold[1]}" stroke-width="2"`) +
      shape("M6 34H694V48H6z", lit(gold[0], gold[1], gold[2]), line) +
      shape("M14 48H686V96H14z", lit("#b23a2a", "#7d1c1c", "#4a0e14"), line) +
      [110, 240, 350, 460, 590]
        .map((x) =>
          shape(
            `M${x - 40} 60h80v22h-80zM${x - 28} 66h56v10h-56z`,
            "none",
            `stroke="${gold[2]}" stroke-width="2.4"`,
          ),
        )
        .join("") +
      [76, 212, 350, 488, 624].map(cup).join("") +
      scroll(146, -4) +
      scroll(418, 5) +
      scroll(556, -3),
  );
};

export default {
  councilTable: councilTable(),
  ...worksPictures,
  sortMark,
  postion_1: position("會長", "cinnabar"),
  postion_2: position("副會長", "plum"),
  postion_3: position("精英", "sky"),
};
