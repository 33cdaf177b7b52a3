import { begonia, blur, cloud, down, glow, lit, oval, put, shape } from "../../art/draw";
import { ramps } from "../../art/look";
import { make } from "../../art/parts/Part";
import { lettering } from "./lettering";

const { gold, cinnabar, wood } = ramps;

/** Where each character stands, how large and how far turned. */
const words: readonly [keyof typeof lettering, x: number, y: number, scale: number, turn: number][] = [
  ["臨", 106, 132, 1.06, -3],
  ["江", 270, 164, 0.94, 2],
  ["風", 418, 130, 1.06, -2],
  ["華", 570, 152, 1.02, 3],
];

const outline = (width: number, colour: string) =>
  `stroke="${colour}" stroke-width="${width}" stroke-linejoin="round"`;

const written = (fill: string, more = "", dy = 0) =>
  words
    .map(([word, x, y, scale, turn]) =>
      put(`translate(${x} ${y + dy}) rotate(${turn}) scale(${scale})`, shape(lettering[word], fill, more)),
    )
    .join("");

const seal = put(
  "translate(646 256)",
  shape(begonia(-27, -29, 54, 58, 6), lit(cinnabar[1], cinnabar[2]), outline(3, gold[1])),
  put("scale(.27)", shape(lettering.商, "#fff1cf", outline(5, "#fff1cf"))),
);

const [width, height] = [680, 300];

/** The soft glow behind the title, drawn small and stretched: in full size it would weigh more than the letters. */
export const titleGlow = make(
  width / 4,
  height / 4,
  put(
    "scale(.25)",
    oval(340, 150, 340, 150, glow("#ffe9a8a0", "#ffc46a50@45", "#ffb84600")),
    written(wood[3], `${outline(24, wood[3])} opacity=".45" ${blur(5)}`, 8),
  ),
);

/** The game's name. */
export const titlePicture = make(
  width,
  height,
  put("translate(20 196) scale(1.5)", cloud(gold[0], 2, "#fff1cf90")) +
    put("translate(468 30) scale(1.2)", cloud(gold[0], 2, "#fff1cf70")) +
    written(cinnabar[3], outline(19, "#4a0d10")) +
    written(gold[2], outline(11, gold[1])) +
    written(cinnabar[2], outline(5, cinnabar[3])) +
    written(down("#fffdf0", `${gold[0]}@35`, `${gold[1]}@60`, gold[2])) +
    seal,
);
