// Hair and hats as round pieces around the head: (s, f, z) from its middle, then the half width and height.
import { edge, line, oval, put, round, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import type { HeaddressName } from "../people/headdress";
import type { Person } from "../people/Person";
import type { View } from "./rig";
import { short } from "./short";

type Colour = "hair" | "hat" | "band" | "jewel" | "gold" | "fur" | "plume" | "feather";
type Piece = readonly [s: number, f: number, z: number, w: number, h: number, colour?: Colour];

const both = ([s, ...rest]: Piece): Piece[] => [[s, ...rest] as Piece, [-s, ...rest] as Piece];

const tail: readonly Piece[] = [
  [0, -7, 10, 4, 4.4],
  [0, -11, 3, 3.8, 8],
  [0, -12, -7, 2.6, 7],
];
const cap: readonly Piece[] = [[0, -0.5, 6.4, 10, 6.2, "hat"]];
const scarf: readonly Piece[] = [...cap, [0, -10, 0, 3.4, 3, "hat"], [0, -11, -5, 2.4, 4.4, "hat"]];

const pieces: Record<HeaddressName, readonly Piece[]> = {
  softCap: [
    [0, -1, 8.4, 8.8, 5.6, "hat"],
    [0, -2, 13, 7.2, 4.8, "hat"],
    [0, -9.5, 0, 2.4, 7, "hat"],
  ],
  squareCap: [
    [0, 0, 8, 8.4, 5, "hat"],
    [0, 0, 13, 8.6, 4.6, "hat"],
    [0, 0, 17.4, 9, 2.4, "hat"],
  ],
  wingedCap: [
    ...cap,
    [0, -3, 12, 6.8, 4.4, "hat"],
    ...both([14, -4, 8, 5.6, 1.7, "hat"]),
    [0, 8.4, 7.4, 1.7, 1.7, "jewel"],
  ],
  strawHat: [],
  veilHat: [[0, -9, -2, 8, 9, "hat"], ...both([9, -2, -2, 2.4, 8, "hat"])],
  panelCap: [
    ...cap,
    [0, 0.4, 4.4, 10.6, 2, "band"],
    [0, 9.4, 6.2, 1.9, 1.9, "jewel"],
    [0, -0.5, 13.4, 2, 2, "plume"],
  ],
  furCap: [
    [0, -1, 11, 6.6, 6, "hat"],
    [0, 0, 5.4, 11.6, 3.8, "fur"],
    [5, -1, 15, 1.5, 5, "feather"],
    ...both([9.6, 0, -5, 1.6, 6]),
  ],
  helmet: [
    [0, 0, 7.4, 10.2, 7, "hat"],
    [0, 0.4, 4.4, 10.6, 2, "gold"],
    [0, -1, 16, 1.8, 3.4, "gold"],
    [0, -6, 18, 4.4, 2.4, "plume"],
  ],
  shellCap: [
    [0, -1, 11, 3.6, 3.6],
    [0, -0.6, 12, 3.4, 3.4, "band"],
  ],
  tallCrown: [
    [0, -9, -3, 6.4, 10],
    [0, -0.6, 11.4, 4.2, 2.4, "band"],
    [0, -0.6, 15, 2.2, 4.6, "band"],
    ...both([3.4, -0.6, 13.6, 1.4, 3, "band"]),
  ],
  claspedTail: [...tail, [0, -0.8, 12, 3.2, 3.2, "band"], [0, -10, 0, 1.4, 8, "plume"]],
  crest: [
    ...tail,
    [0, -8, 16, 4.6, 3, "plume"],
    [0, 0, 6.4, 9.8, 2.2, "gold"],
    [0, 8, 9.4, 2.8, 3.8, "gold"],
  ],
  kerchief: [...scarf, [0, 0.4, 3.6, 10.4, 1.5, "band"]],
  outlawScarf: scarf,
  pickersScarf: [...cap, [7.6, 2, 4.6, 2.2, 2.2, "jewel"], [8.6, -1, -5, 2.6, 6.4], [8.6, 1, -13, 2, 4]],
  browCloth: [
    [0, -3, 11.4, 3.8, 3.6],
    [0, 0.4, 4.6, 10, 1.7, "band"],
    [0, -10.4, 4, 2.4, 2, "band"],
  ],
  bandAndTail: [...tail, [0, 0.4, 4.6, 10, 1.7, "band"], [0, -12, -2, 1.6, 6, "band"]],
  lens: [
    [5, -5, 10.4, 4.4, 4],
    [0, 0.4, 4.8, 10, 1.5, "band"],
    [0, 9.6, 5.4, 2.2, 2.2, "gold"],
  ],
  hood: [
    [0, -2, 5, 11.4, 9, "hat"],
    [0, -4, 13, 5, 4, "hat"],
    [0, -8, -5, 8.4, 6, "hat"],
  ],
  turban: [
    [0, 0, 6, 11.2, 4.6, "hat"],
    [0, -0.6, 10.4, 9, 4.4, "hat"],
    [0, 9, 8, 1.8, 1.8, "jewel"],
    [0, 7, 14, 1.6, 4.6, "jewel"],
  ],
  brushKnot: [
    [2, -6, 10, 5.4, 4.6],
    [0, -8, -4, 5.4, 9],
    [6.6, -4, 10, 3.6, 1.1, "fur"],
  ],
  loops: [
    ...both([5.8, -2, 14, 3, 5.4]),
    [0, -1, 10.6, 4.4, 3.6],
    [0, -8, -5, 6, 11],
    [3, 3, 10, 1.8, 1.8, "jewel"],
  ],
  peonyBun: [
    [0, -2, 12.6, 6.6, 5.2],
    [-6, 2, 8.6, 3, 3, "jewel"],
    [7, -2, 13, 2.2, 1, "gold"],
  ],
  twinBuns: [...both([8, -2, 8.6, 4.4, 4.2]), ...both([8.6, 0, 3.4, 1.5, 2.6, "band"])],
  longBraid: [
    [7, -4, 0, 3.4, 5],
    [8.4, 2, -9, 2.8, 7],
    [8, 4, -18, 2, 4],
    [7, 4, 5, 2, 2, "jewel"],
  ],
  topknot: [
    [0, -1, 11.6, 3.8, 4],
    [0, -1, 10.6, 5.6, 1, "fur"],
  ],
  wildHair: [
    ...both([8.6, -3, -2, 4, 8]),
    [0, -8, -3, 7.4, 9.6],
    ...both([4.6, -1, 11, 3, 4]),
    [0, -1, 12.4, 3, 4.6],
  ],
  shaven: [],
  tufts: both([6.4, -1, 9.8, 3.2, 3.6]),
  skyBraid: [
    [0, 0, 12, 2.4, 5],
    [0, 0, 9.4, 2.4, 1.3, "band"],
  ],
};

const straw: Ramp = ["#fbe9b0", "#e3bd6c", "#b5853c", "#6b4516"];
const fur: Ramp = ["#e9cfa6", "#b98a58", "#7c5230", "#43291a"];

const cone = () =>
  oval(0, -3, 17.5, 7.6, round(straw[0], `${straw[1]}@55`, straw[2]), edge(1.3)) +
  shape(
    "M-17 -3.4Q-8 -6 0 -14.5Q8 -6 17 -3.4Q8 1.6 0 1.6Q-8 1.6 -17 -3.4z",
    round(straw[0], straw[1], straw[2]),
    edge(1),
  ) +
  line("M0 -14L-9 0M0 -14L0 1M0 -14L9 0", straw[2], 0.7);

/** What lies behind the head and what before it, seen from its middle. */
export function headwear(person: Person, view: View): { behind: string; over: string } {
  const { headdress, hat, band, jewel, face } = person;
  const ramp: Record<Colour, Ramp> = {
    hair: face.hair,
    feather: ramps.paper,
    hat,
    band,
    jewel,
    gold: ramps.gold,
    fur,
    plume: ramps.cinnabar,
  };
  const drawn = { behind: "", over: "" };
  const seen = pieces[headdress]
    .map(([s, f, z, w, h, colour = "hair"]) => ({ ...view.see(s, f, z), z, w, h, colour }))
    .toSorted((a, b) => a.near - b.near);
  for (const { x, y, near, z, w, h, colour } of seen) {
    const [light, main, deep] = ramp[colour];
    const hidden = near < -1 && (z < 8 || colour === "hair");
    drawn[hidden ? "behind" : "over"] += oval(
      short(x),
      short(y),
      w,
      h,
      round(light, `${main}@50`, deep),
      edge(w > 2.5 ? 1.2 : 0.6),
    );
  }
  if (headdress === "strawHat" || headdress === "veilHat") drawn.over += put("translate(0 -3.4)", cone());
  return drawn;
}
