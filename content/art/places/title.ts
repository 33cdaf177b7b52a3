// The title: the ship of the house comes home with the last light; the town has lit its lamps.
import { blur, box, dice, disc, down, glow, line, lit, oval, put, shape } from "../draw";
import { ramps } from "../look";
import { facade, type Mood } from "../scenes/layers";
import { H, W } from "./common";
import { evening, light, ship } from "./harbour";

const { jade, clay, night, plum } = ramps;

/** Height of the horizon: above it there is room for the game's name, below it for what is typed. */
const SHORE = 930;
/** The edge of the table from which the harbour's drawings count their heights. */
const BASE = SHORE + 326;
const SUN = 150;
const mood: Mood = { sky: [], sun: "#ffe9ab", far: "#a8587c", near: "#5a3a70", haze: "#f0a07a", night: true };

/** The houses of the town, from far to near: place, width, storeys, tiles, and how deep they lie in the haze. */
const town = [
  [30, 92, 2, night, 0.6],
  [104, 70, 1, clay, 0.6],
  [566, 78, 1, clay, 0.6],
  [636, 92, 2, plum, 0.55],
  [724, 100, 3, night, 0.5],
  [-4, 128, 3, plum, 0.36],
  [98, 124, 1, jade, 0.34],
  [196, 104, 2, clay, 0.36],
  [534, 104, 1, night, 0.36],
  [616, 128, 2, jade, 0.32],
  [712, 130, 1, clay, 0.32],
] as const;

function sea(): string {
  const roll = dice("home");
  const glints = Array.from({ length: 84 }, () => {
    const near = roll() ** 0.7;
    const inSun = roll() < 0.5;
    const x = inSun ? SUN + (roll() - 0.5) * (70 + near * 230) : roll() * W;
    const wide = 10 + near * 34 * roll();
    return line(
      `M${(x - wide).toFixed(0)} ${(SHORE + 12 + near * 600).toFixed(0)}q${wide / 2} ${-2 - near * 3} ${wide} 0t${wide} 0`,
      inSun ? "#fff0b8" : "#f0a898",
      1.8 + near * 1.6,
      `opacity="${(inSun ? 0.8 : 0.4) - near * 0.25}"`,
    );
  });
  return (
    box(0, SHORE, W, H - SHORE, 0, down("#ffd79a", "#e58a80@8", "#9a5c8c@24", "#4a4a80@52", "#2a3162")) +
    glints.join("")
  );
}

/** A bough that loses its leaves to the wind. */
function maple(): string {
  const roll = dice("maple");
  const leaf = "M0 16L-2 5L-13 8L-9 1L-17 -5L-8 -6L-9 -14L-3 -9L0 -19L3 -9L9 -14L8 -6L17 -5L9 1L13 8L2 5z";
  const wood =
    "M790 96Q690 150 600 158Q520 164 452 214M640 158Q592 206 566 262M700 138Q700 206 672 262M560 166Q520 140 470 142";
  const ends = [
    [452, 214],
    [486, 194],
    [520, 176],
    [470, 142],
    [508, 148],
    [556, 160],
    [566, 262],
    [582, 228],
    [606, 196],
    [672, 262],
    [690, 226],
    [698, 186],
    [640, 154],
    [724, 128],
    [610, 150],
    [742, 190],
    [654, 214],
    [536, 206],
  ] as const;
  const leaves = ends.flatMap(([x, y]) =>
    [0, 1, 2].map(() => {
      const [tint, deep] = roll() < 0.4 ? ["#ffcf6a", "#e8863a"] : ["#f28a3c", "#b8402a"];
      return put(
        `translate(${(x + roll() * 52 - 26).toFixed(0)} ${(y + roll() * 44 - 18).toFixed(0)}) rotate(${Math.round(roll() * 360)}) scale(${(0.9 + roll() * 0.6).toFixed(2)})`,
        shape(leaf, lit(tint, deep), 'stroke="#5a1c1c" stroke-width="1.4" stroke-linejoin="round"'),
      );
    }),
  );
  return line(wood, "#240e1c", 12) + line(wood, "#6a3630", 7) + leaves.join("");
}

export const titlePainting = () =>
  [
    box(0, 0, W, 90, 0, "#1d2558"),
    put(`translate(0 ${BASE})`, evening()),
    ...town.map(([x, w, storeys, tiles, haze]) => facade(x, SHORE + 2, w, storeys, tiles, mood, haze)),
    disc(SUN, SHORE - 60, 200, glow("#fff0c090", "#ffb05a00")),
    sea(),
    box(0, SHORE - 3, W, 8, 0, "#7a3f62"),
    oval(392, 1066, 290, 20, "#1c1c50", `opacity=".4" ${blur(8)}`),
    put("translate(92 476) scale(.78)", ship()),
    put(`translate(0 ${BASE})`, light()),
    maple(),
  ].join("");
