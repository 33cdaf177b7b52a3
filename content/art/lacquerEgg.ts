// The lacquered egg that ships bring home. Its foot stands at (0, 0); it is 210 wide and 268 high.
import { clipped, cloud, disc, glow, line, lit, oval, put, shape } from "./draw";
import { type Ramp, ramps } from "./look";
import { body } from "./volume";

const { gold, cinnabar } = ramps;
const lacquer: Ramp = ["#ff8a64", "#c8302a", "#86141c", "#4a0a14"];

const shell =
  "M0 -268C60 -268 105 -178 105 -104C105 -36 60 0 0 0C-60 0 -105 -36 -105 -104C-105 -178 -60 -268 0 -268z";
const SEAM = "L-78 -112L-46 -142L-12 -106L24 -144L56 -112L84 -138L116 -122";

/** Waves as on old robes: each row covers the feet of the one behind it. */
const waves = () =>
  [0, 1, 2, 3]
    .flatMap((row) =>
      Array.from({ length: 6 }, (_, i) => {
        const [x, y] = [-120 + i * 48 + (row % 2) * 24, -62 + row * 20];
        return [26, 18, 10].map((r) =>
          disc(x, y, r, lit(cinnabar[1], lacquer[2]), `stroke="${gold[1]}" stroke-width="2.6"`),
        );
      }),
    )
    .flat()
    .join("");

const painted = () =>
  body(shell, lacquer, 2.4) +
  clipped(
    "eggShell",
    shape(shell, "#000"),
    disc(30, -190, 25, lit(gold[0], gold[1], gold[2])),
    put("translate(-64 -206) scale(.9)", cloud(gold[1], 3, lacquer[1])),
    put("translate(22 -182) scale(.6)", cloud(gold[1], 3.6, lacquer[1])),
    waves(),
    put("translate(-7 -9)", line(shell, lacquer[3], 26, 'opacity=".3"')),
  ) +
  // Polished: a window's light at the upper left, the table's at the lower right.
  shape(
    "M-70 -150C-64 -200 -40 -236 -16 -246C-38 -222 -52 -190 -54 -146C-56 -134 -70 -136 -70 -150z",
    "#fff",
    'opacity=".62"',
  ) +
  oval(-60, -116, 6, 10, "#fff", 'opacity=".55"') +
  line("M40 -14Q84 -34 92 -84", "#ffb48a", 5, 'opacity=".5"');

/** The seam of the egg. `light` tells how brightly it shines, from 0 to 1. */
const seam = (light: number) =>
  clipped(
    "eggSeam",
    shape(shell, "#000"),
    line(`M-116 -128${SEAM}`, "#fff3b8", 10 + light * 26, `opacity="${(light * 0.6).toFixed(2)}"`),
    line(`M-116 -128${SEAM}`, gold[3], 9),
    line(`M-116 -128${SEAM}`, light > 0.5 ? "#ffffff" : gold[1], 5.4),
  );

const half = (id: string, sides: string) =>
  clipped(id, shape(`M-116 -128${SEAM}${sides}z`, "#000"), painted());

export const closedEgg = (light = 0) => painted() + seam(light);

/** Both halves, `far` apart. */
export const openedEgg = (far: number) =>
  oval(0, -122, 99, 22, glow("#fffbe0", `${gold[1]}@50`, gold[2])) +
  half("lowerEgg", "V20H-116") +
  put(
    `translate(${(far * 70).toFixed(1)} ${(-far * 96).toFixed(1)}) rotate(${(far * 42).toFixed(1)} 0 -130)`,
    half("upperEgg", "V-300H-116"),
  );
