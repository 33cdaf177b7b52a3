// A founder of the senate, cast in bronze, on a drum with the colour of the calling. Anybody can be cast in metal.
import { across, blur, disc, edge, glow, lit, oval, put } from "../draw";
import { type Ramp, ramps } from "../look";
import { callings, describe } from "../people/cast/describe";
import { founders } from "../people/cast/founders";
import { figure, measure } from "../people/figure";
import type { Picture } from "../pictures/Picture";
import { sheet } from "../pictures/sheet";

const { gold, sky, leaf, clay, cinnabar } = ramps;
const bands: readonly Ramp[] = [sky, leaf, clay, gold, cinnabar];

/** From the darkest to the brightest. */
const bronze = ["#2e0e06", "#6e300e", "#b06c1c", "#dfa032", "#f8ca62", "#ffe6a0", "#fffbe4"];

const channel = (at: number) =>
  bronze.map((step) => (Number.parseInt(step.slice(at, at + 2), 16) / 255).toFixed(3)).join(" ");

/** Brightness becomes metal. */
const cast =
  '<filter id="bronze" x="0" y="0" width="100%" height="100%" color-interpolation-filters="sRGB">' +
  '<feColorMatrix values=".3 .45 .14 0 0 .3 .45 .14 0 0 .3 .45 .14 0 0 0 0 0 1 0"/><feComponentTransfer>' +
  ["R", "G", "B"]
    .map((name, i) => `<feFunc${name} type="table" tableValues="${channel(1 + 2 * i)}"/>`)
    .join("") +
  "</feComponentTransfer></filter>";

export const size = { width: 340, height: 512 };
/** Where the figure stands, and where the drum meets the floor. */
const [x, sole] = [170, 420];
export const ground = 486;
const SCALE = 0.6;

const drum = (y: number, h: number, r: number, fill: string, more = edge(2)) =>
  `<path d="M${x - r} ${y}V${y + h}A${r} ${r * 0.2} 0 0 0 ${x + r} ${y + h}V${y}z" fill="${fill}" ${more}/>`;

export function founder(index: number): Picture | undefined {
  const [sketch, calling, band] = [founders[index], callings[index], bands[index]];
  if (!sketch || !calling || !band) return undefined;
  const person = describe(sketch, calling, 5);
  const up = sole - measure(person).soles * SCALE;
  return sheet(
    size.width,
    size.height,
    [
      cast,
      oval(x + 20, sole + 68, 104, 22, "#020c12", `opacity=".6" ${blur(7)}`),
      drum(sole + 46, 14, 92, across("#fffaf0", "#d8c8a4@45", "#7f6c4c")),
      oval(x, sole + 46, 92, 18, lit("#fffaf0", "#e8d6b0", "#b59a6a"), edge(1.6)),
      drum(sole, 46, 78, across(band[0], `${band[1]}@34`, `${band[2]}@66`, band[3])),
      drum(sole + 38, 7, 79, across(gold[0], `${gold[1]}@40`, gold[3]), edge(1.2)),
      drum(sole, 7, 80, across(gold[0], `${gold[1]}@40`, gold[3]), edge(1.2)),
      oval(x, sole, 80, 16, lit("#fff3d0", "#e3bb6c", "#9a6a2a"), edge(1.6)),
      oval(x + 6, sole + 2, 44, 8, "#3a1206", `opacity=".5" ${blur(3)}`),
      disc(x, 250, 160, glow("#ffe9a070", "#ffd06a24@55", "#ffd06a00")),
      `<g filter="url(#bronze)">${put(`translate(${x} ${up}) scale(${SCALE})`, figure(person))}</g>`,
    ].join(""),
    1.5,
  );
}
