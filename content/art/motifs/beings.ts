// Contracts, souls, cards and keepsakes: the face says who, the form what it does.
import { at, clipped, disc, line, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { ellipse, turned } from "../outline";
import { bar, body, cord, inked, sparkle } from "../volume";
import { sheet } from "./materials";

const { gold, cinnabar, jade } = ramps;

const paw = (x: number, y: number, r: number, colour: string) =>
  shape(ellipse(x, y, r, r * 0.8), colour) +
  [-0.95, -0.35, 0.35, 0.95]
    .map((aside) =>
      shape(ellipse(x + aside * r, y - r * (1.35 - Math.abs(aside) * 0.5), r * 0.3, r * 0.38), colour),
    )
    .join("");

/** A contract with the head of the person whom it is with; `head` is drawn around (0, 0), some 200 wide. */
export const contract = (head: string, rods: Ramp) =>
  bar(18, 12, 64, 76, sheet, 1, 0.8) +
  line("M28 76H50M28 83H44", "#c9a468", 3) +
  [4, 84].map((y) => bar(4, y + 1, 92, 10, gold, 4, 0.35) + bar(12, y - 1, 76, 14, rods, 5, 0.5)).join("") +
  inked(at(50, 46, 0.27, head)) +
  paw(73, 78, 6.4, cinnabar[1]);

export const soul = (head: string, ramp: Ramp) =>
  body(
    "M50 98Q8 98 6 62Q6 44 18 32Q18 46 26 48Q26 18 52 0Q50 20 66 30Q70 24 70 16Q96 36 94 62Q92 98 50 98z",
    ramp,
    1,
  ) +
  inked(at(50, 64, 0.25, head)) +
  sparkle(14, 24, 8) +
  sparkle(88, 22, 7) +
  sparkle(86, 88, 8);

/** A person's head on a ground, cut to an outline. */
const likeness = (
  id: string,
  outline: string,
  ground: Ramp,
  x: number,
  y: number,
  scale: number,
  head: string,
) =>
  clipped(
    id,
    shape(outline, "#000"),
    shape(outline, ground[2]),
    disc(x - 6, y - 8, 34, ground[1], 'opacity=".7"'),
    inked(at(x, y, scale, head)),
  );

export const visitingCard = (head: string, ground: Ramp) => {
  const window = turned("M24 13H76Q78 19 84 21V78H16V21Q22 19 24 13z", -5);
  return (
    body(turned("M18 4H82Q84 14 94 16V84Q84 86 82 96H18Q16 86 6 84V16Q16 14 18 4z", -5), gold) +
    likeness("card", window, ground, 50, 45, 0.29, head) +
    line(window, gold[3], 2) +
    body(turned("M2 76H98L90 85L98 94H2L10 85z", -5), cinnabar, 0.5) +
    line(turned("M24 85H76", -5), "#fff1c4", 4, 'stroke-dasharray="9 6"')
  );
};

export const tornCard = (head: string, ground: Ramp) => {
  const frame: Ramp = ["#dccdb4", "#a8927a", "#75604c", "#3c2c20"];
  return (
    body(
      turned("M16 4H84Q86 14 94 16V56L80 58L82 70L66 68L64 82L50 80L44 96H16Q14 86 6 84V16Q14 14 16 4z", -5),
      frame,
    ) +
    `<g opacity=".82">${likeness("torn", turned("M22 14H78Q80 20 84 22V48L71 50L73 61L58 59L56 73L42 71L38 86H20Q18 82 16 80V22Q20 20 22 14z", -5), ground, 48, 46, 0.3, head)}</g>`
  );
};

/** A likeness in a ring of jade, with cord and tassel. */
export const keepsake = (head: string, ground: Ramp) =>
  cord("M50 16V2", cinnabar, 5) +
  line("M43 88V99M50 88V100M57 88V99", cinnabar[1], 5) +
  bar(42, 5, 16, 8, gold, 3, 0.3) +
  body(ellipse(50, 49, 41), jade) +
  shape(ellipse(50, 49, 31.5), gold[1], `stroke="${jade[3]}" stroke-width="1.6"`) +
  likeness("keepsake", ellipse(50, 49, 29), ground, 50, 51, 0.25, head) +
  bar(41, 84, 18, 8, gold, 3, 0.3);
