import { disc, lit, oval, put, shape } from "../draw";
import type { Ramp } from "../look";
import { brush, limb, points, smooth, tube } from "../people/curves";
import { form, rim, woven } from "../people/light";
import { type Beast, fur } from "./Pet";

/** Long and thin; rings around it, or a tassel at its end. */
function long({ coat, mark, marks }: Beast): string {
  const ring = (x: number, y: number, turn: number) =>
    put(`translate(${x} ${y}) rotate(${turn})`, shape(brush(points("-20,4 0,-5 20,4"), 13, 0.5, 0.5), mark));
  const striped = marks === "stripes";
  const body = limb(points("120,226 196,230 232,168 206,100 222,40 262,22"), [20, 21, 20, 19, 20, 17]);
  const tip = limb(points("232,34 262,20"), [19, 15]);
  return (
    form(
      9,
      shape(body, lit(coat[0], `${coat[1]}@40`, coat[2]), rim(coat, 3)) +
        (striped ? ring(208, 212, -50) + ring(229, 166, -12) + ring(214, 116, 14) + ring(212, 70, -12) : ""),
    ) + (striped ? form(6, shape(tip, lit("#7a6888", mark), rim(coat, 3))) : "")
  );
}

const tassel = ({ coat, mane = coat }: Beast) =>
  form(
    7,
    shape(
      limb(points("124,224 188,236 222,186 218,130"), [14, 13, 12, 10]),
      lit(coat[0], `${coat[1]}@40`, coat[2]),
      rim(coat, 3),
    ),
  ) + fur(smooth(points("204,138 190,92 204,44 232,16! 236,40 254,34! 250,92 234,140")), 9, mane);

/** Fins along a line that bends to the right. */
export const fins = (
  ramp: Ramp,
  places: readonly (readonly [x: number, y: number, turn: number, size: number])[],
) =>
  places
    .map(([x, y, turn, size]) =>
      put(
        `translate(${x} ${y}) rotate(${turn}) scale(${size})`,
        fur(smooth(points("-24,14 -16,-12 10,-46! 12,-14 24,14")), 6, ramp),
      ),
    )
    .join("");

/** Strong and scaly, with a flame at its end. */
function finned({ coat, mane = coat }: Beast): string {
  const body = tube(points("96,214 184,244 242,206 226,134 250,74"), [34, 32, 25, 18, 9]);
  return (
    fins(mane, [
      [212, 246, 140, 0.8],
      [258, 208, 96, 0.74],
      [246, 152, 76, 0.6],
    ]) +
    fur(smooth(points("236,92 214,58 232,8 262,-34! 262,-4 288,-20! 284,42 262,90")), 9, mane) +
    form(9, shape(body, lit(coat[0], `${coat[1]}@40`, coat[2]), rim(coat, 3)) + scaled(body, coat))
  );
}

const stub = ({ coat, pale }: Beast) =>
  fur(smooth(points("146,176 186,164 206,190 190,220 150,222")), 8, coat) + oval(190, 200, 11, 14, pale[1]);

const plume = (coat: Ramp, tip: Ramp, turn: number, size: number) =>
  put(
    `translate(128 232) rotate(${turn}) scale(${size})`,
    fur(smooth(points("-14,8 30,-22 64,-92 66,-160 44,-226! 104,-186 128,-110 104,-30 40,22")), 12, coat),
    shape(
      smooth(points("44,-226! 104,-186 120,-136 104,-150! 92,-128! 80,-154! 66,-142! 66,-176")),
      lit(tip[0], tip[1], tip[2]),
    ),
  );

const rosy: Ramp = ["#ffffff", "#f090b0", "#b8406c", "#8a2a4a"];
/** How far each of nine tails is turned. They open like a fan behind the back, the outer ones first. */
const fan = [-116, 38, -98, 19, -79, 0, -60, -20, -40];

const tails: Record<Beast["tail"], (pet: Beast) => string> = {
  long,
  tassel,
  stub,
  fins: finned,
  bushy: ({ coat, pale }) => plume(coat, pale, 10, 0.94),
  nine: ({ coat }) =>
    put("translate(-74 -30)", ...fan.map((turn, i) => plume(coat, rosy, turn, 1.34 + i * 0.03))),
};

export const tailOf = (pet: Beast): string => tails[pet.tail](pet);

/** The point around which a tail turns. */
export const tailRoot = ({ tail }: Beast): readonly [x: number, y: number] =>
  tail === "nine" ? [54, 202] : [128, 226];

export const scaled = (outline: string, coat: Ramp) => woven([outline], ["wave", coat[0], 0.5]);

/** Pale spots at these places. */
export const dots = (places: string) =>
  points(places)
    .map(([x, y], i) => disc(x, y, 8 + (i % 3) * 1.5, "#fffaf0", 'opacity=".9"'))
    .join("");
