// Hair and hats as round pieces around the head: (s, f, z) from its middle, then the half width and height.
import { edge, line, oval, put, round, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import type { ManHead, Person, WomanHead } from "../people/Person";
import type { View } from "./rig";
import { short } from "./short";

type Colour = "hair" | "robe" | "jewel" | "gold" | "dark" | "straw" | "plume";
type Piece = readonly [s: number, f: number, z: number, w: number, h: number, colour?: Colour];

const both = ([s, ...rest]: Piece): Piece[] => [[s, ...rest] as Piece, [-s, ...rest] as Piece];

const pieces: Record<ManHead | WomanHead, readonly Piece[]> = {
  bun: [
    [0, -5, 9.5, 5.2, 4.6],
    [3.5, -1, 9.5, 1.7, 1.7, "jewel"],
  ],
  coil: [
    [0, -2, 10, 5, 4],
    [0, -2.5, 14, 3.6, 3.4],
    [2.5, 2, 10.5, 1.6, 1.6, "jewel"],
  ],
  twins: [...both([8, -2, 8, 4.2, 4]), ...both([8.4, 1, 5, 1.4, 1.4, "jewel"])],
  loops: [...both([6.2, -2, 10.6, 4, 4.6]), ...both([4, -7, -8, 2.6, 7]), [0, 3, 10, 2, 1.6, "jewel"]],
  phoenix: [[0, -3, 11, 6.4, 5], [0, 3.6, 10.6, 2.6, 2.2, "gold"], ...both([6, 1, 10, 1.7, 1.7, "gold"])],
  long: [
    [0, -7, -5, 6.4, 10],
    [0, -3, 10, 3.2, 2.6],
    [2, 0, 9.6, 1.5, 1.5, "jewel"],
  ],
  crown: [
    [0, -1, 11.5, 3.4, 3.6],
    [0, -0.6, 10, 3.6, 1.8, "gold"],
  ],
  cloth: [
    [0, -1, 8.4, 8.8, 5.4, "robe"],
    [0, -2, 12.6, 7, 4.4, "robe"],
    [0, 7, 6, 2, 1.6, "jewel"],
    [0, -9, 1, 2.6, 7, "robe"],
  ],
  official: [
    [0, 0, 7, 9.8, 5.4, "dark"],
    [0, -3, 11.5, 6.6, 4.4, "dark"],
    ...both([14, -4, 8, 5.4, 1.6, "dark"]),
    [0, 8, 7.5, 1.7, 1.7, "jewel"],
    [0, -4, 17, 1.8, 4.4, "plume"],
  ],
  cap: [
    [0, -0.5, 6.2, 9.8, 6, "dark"],
    [0, -0.5, 12.4, 1.8, 1.8, "jewel"],
  ],
  straw: [],
  band: [[0, -3, 11, 3.8, 3.8]],
  tuft: [
    [0, 0, 11.4, 2.8, 3.6],
    [0, 0, 9.4, 2.2, 1.2, "jewel"],
  ],
};

const dark: Ramp = ["#6b5f78", "#39324a", "#221d30", "#120f1a"];
const straw: Ramp = ["#fbe9b0", "#e3bd6c", "#b5853c", "#6b4516"];

const strawHat = () =>
  oval(0, -3, 17.5, 7.6, round(straw[0], `${straw[1]}@55`, straw[2]), edge(1.3)) +
  shape(
    "M-17 -3.4Q-8 -6 0 -14.5Q8 -6 17 -3.4Q8 1.6 0 1.6Q-8 1.6 -17 -3.4z",
    round(straw[0], straw[1], straw[2]),
    edge(1),
  ) +
  line("M0 -14L-9 0M0 -14L0 1M0 -14L9 0", straw[2], 0.7);

/** What lies behind the head and what before it, seen from its middle. */
export function headwear(person: Person, view: View): { behind: string; over: string } {
  if (person.head === "straw") return { behind: "", over: put("translate(0 -3.4)", strawHat()) };
  const ramp: Record<Colour, Ramp> = {
    hair: person.hair,
    robe: person.robe,
    jewel: person.jewel,
    gold: ramps.gold,
    dark,
    straw,
    plume: ramps.cinnabar,
  };
  const drawn = { behind: "", over: "" };
  const seen = pieces[person.head]
    .map(([s, f, z, w, h, colour = "hair"]) => ({ ...view.see(s, f, z), z, w, h, colour }))
    .toSorted((a, b) => a.near - b.near);
  for (const { x, y, near, z, w, h, colour } of seen) {
    const [light, main, deep] = ramp[colour];
    const hidden = near < -1 && (z < 8 || colour === "hair");
    drawn[hidden ? "behind" : "over"] += oval(
      x,
      y,
      w,
      h,
      round(light, `${main}@50`, deep),
      edge(w > 2.5 ? 1.2 : 0.6),
    );
  }
  // The hairline, or the band below a hat.
  if (person.head === "band" && view.cos > -0.5) {
    const [left, right] = [Math.max(-9.6, 9 * view.sin - 9.6), Math.min(9.6, 9 * view.sin + 9.6)];
    drawn.over += line(
      `M${short(left)} -4Q${short((left + right) / 2)} -6 ${short(right)} -4`,
      person.trim[1],
      2,
    );
  }
  return drawn;
}
