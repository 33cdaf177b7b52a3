// The yard of a temple at full moon: whoever makes a wish throws it into the pond, and what may come floats before the moon.
import {
  blur,
  box,
  clipped,
  cloud,
  dice,
  disc,
  down,
  glow,
  line,
  lit,
  oval,
  put,
  round,
  shape,
} from "../draw";
import { atHour, moonlight } from "../hour";
import { ramps } from "../look";
import { bystander } from "../people/bystander";
import { knownAs } from "../pictures/cast";
import { facade, hills } from "../scenes/layers";
import { dust, W } from "./common";

const { gold, jade, night, rose } = ramps;

/** Both pictures end where the desk begins. */
export const height = 1042;

const moon = { x: 375, y: 446, r: 208 };
const water = { x: 375, y: 892, rx: 262, ry: 58 };
const FLOOR = 776;

const mood = { sky: [], sun: "#f6f2d8", far: "#2b3a7a", near: "#182c49", haze: "#7d9cc0", night: true };

/** On the water at (0, 0). */
export const lotus = [
  disc(0, -8, 58, glow("#ffd98a90", "#ffb05a30@50", "#ffb05a00")),
  oval(0, 12, 34, 8, "#052038", 'opacity=".4"'),
  ...[-62, 62, -34, 34, 0].map((turn) =>
    put(
      `rotate(${turn} 0 10)`,
      shape(
        "M0 12C-15 -4 -11 -26 0 -36C11 -26 15 -4 0 12z",
        lit("#fff2f0", "#ffb2bc@50", rose[2]),
        `stroke="${rose[3]}" stroke-width="1.6"`,
      ),
    ),
  ),
  oval(0, -4, 7, 11, "#fff6cf"),
  shape(
    "M-26 8Q0 24 26 8Q18 20 0 20Q-18 20 -26 8z",
    lit(rose[1], rose[2]),
    `stroke="${rose[3]}" stroke-width="1.4"`,
  ),
].join("");

const ribbons = [
  [92, 226, 62],
  [168, 178, 76],
  [128, 146, 92],
  [58, 262, 66],
  [196, 126, 54],
  [30, 212, 54],
  [74, 168, 50],
];
const twig =
  "M-20 96C50 110 110 128 168 178M58 112C72 150 70 190 92 226M106 130C140 128 170 120 196 126M-20 190C16 200 40 220 58 262";

/** Earlier wishes, on red ribbons in a tree. */
export const wishTwig = [
  line(twig, "#0c0a26", 12),
  line(twig, "#3d2c52", 7.5),
  line(twig, "#8a76b0", 2, 'transform="translate(-1 -2)" opacity=".7"'),
  ...ribbons.map(
    ([x = 0, y = 0, length = 0], i) =>
      line(`M${x} ${y}v12`, "#5a1014", 2.5) +
      shape(
        `M${x - 8} ${y + 10}h16v${length}l-8 -8l-8 8z`,
        lit("#ff8a66", "#d63a30@40", "#8a1420"),
        'stroke="#3c0812" stroke-width="1.8"',
      ) +
      line(`M${x} ${y + 20}v${length - 30}`, gold[1], 2.4, `stroke-dasharray="${i % 2 ? "7 4" : "4 3 9 4"}"`),
  ),
].join("");

export function templeYard(): string {
  const roll = dice("well");
  const stars = Array.from({ length: 60 }, () =>
    disc(roll() * W, 110 + roll() * 460, 0.8 + roll() * 1.8, "#ffffff", `opacity="${0.3 + roll() * 0.6}"`),
  );
  const clouds = [
    [-40, 600, 2.2],
    [560, 640, 2.4],
    [90, 676, 1.9],
    [420, 690, 2.2],
  ].map(([x = 0, y = 0, size = 1]) =>
    put(`translate(${x} ${y}) scale(${size})`, `<g opacity=".55">${cloud("#b9aef0", 1, "#5a58a8")}</g>`),
  );
  const slabs =
    Array.from({ length: 15 }, (_, i) => `M${375 + (i - 7) * 74} 770L${375 + (i - 7) * 160} ${height}`).join(
      "",
    ) + [800, 840, 896, 970].map((y) => `M0 ${y}H${W}`).join("");
  return [
    box(0, 0, W, height, 0, down("#0b1030", "#1a2158@25", "#3a3f92@50", "#7a6ac0@73", "#2a2a6a")),
    ...stars,
    ...clouds,
    hills(730, 90, "#37408c", "well"),
    put("translate(96 780) scale(1.04)", facade(0, 0, 200, 2, night, mood, 0.3)),
    put("translate(660 780) scale(1.04)", facade(0, 0, 200, 2, jade, mood, 0.3)),
    box(0, 640, W, 150, 0, down("#6a68c000", "#6a68c080")),
    box(0, FLOOR, W, height - FLOOR, 0, down("#5a58a4", "#34337a@50", "#232360")),
    line(slabs, "#15153e", 2.4, 'opacity=".6"'),
    dust("well", 90, 260, 580, 620, 70),
  ].join("");
}

/** The visitors, who stand so low that no wish hides a face. */
const visitors = [
  ["noble_3005", 128, 826, 158],
  ["小六子", 218, 842, 150],
  ["noble_3002", 540, 842, 158],
  ["錢掌櫃", 626, 828, 158],
] as const;

const somebody = (name: string) => knownAs(name)?.people[0] ?? name;

/** The rim of the pond, a stone at a time. */
function rim(): string {
  const { x, y, rx, ry } = water;
  return Array.from({ length: 15 }, (_, i) => {
    const [from, to] = [0, 1].map((end) => Math.PI * (0.03 + ((i + end) / 15) * 0.94)) as [number, number];
    const at = (angle: number, out: number, drop: number) =>
      `${(x - Math.cos(angle) * (rx + out)).toFixed(1)} ${(y + Math.sin(angle) * (ry + out * 0.3) + drop).toFixed(1)}`;
    return shape(
      `M${at(from, 26, 8)}L${at(to, 26, 8)}L${at(to, 20, 74)}L${at(from, 20, 74)}z`,
      i < 7 ? lit("#cfd0f0", "#8c8cc0", "#4c4a86") : lit("#8c8cc0", "#5a589a", "#2c2a60"),
      'stroke="#161440" stroke-width="2"',
    );
  }).join("");
}

/** Moon, visitors and pond: they keep together, whatever room there is. */
export function wishingPond(): string {
  const { x, y, rx, ry } = water;
  const roll = dice("ripples");
  const ripples = Array.from({ length: 22 }, () => {
    const [angle, far] = [roll() * 6.3, Math.sqrt(roll()) * 0.9];
    return `M${x + Math.cos(angle) * far * rx * 0.86 - 16} ${y + Math.sin(angle) * far * ry * 0.86}h${14 + roll() * 34}`;
  }).join("");
  const seas = [
    [300, 400, 52],
    [440, 560, 66],
    [470, 380, 30],
    [330, 590, 28],
    [250, 500, 24],
  ].map(([cx = 0, cy = 0, r = 0]) => disc(cx, cy, r, "#e9bf88", 'opacity=".2"'));
  return [
    disc(moon.x, moon.y, 372, glow("#fff0c0b0", "#d9b8f070@62", "#8a7ae000")),
    disc(moon.x, moon.y, moon.r, lit("#fffef2", "#fff3cc@45", "#f3cf98")),
    ...seas,
    disc(moon.x, moon.y, moon.r, "none", 'stroke="#ffffff" stroke-width="3" opacity=".8"'),
    oval(x, y + 30, 374, 116, glow("#6ff0e060", "#6ff0e000")),
    atHour(
      visitors.map(([name, at, feet, tall]) => bystander(somebody(name), [at, feet], tall)).join(""),
      moonlight,
    ),
    oval(x + 20, y + 78, rx + 40, ry + 18, "#05061c", `opacity=".6" ${blur(10)}`),
    rim(),
    oval(
      x,
      y,
      rx + 28,
      ry + 10,
      lit("#f2f0ff", "#b4b2e0@45", "#6462a4"),
      'stroke="#161440" stroke-width="2.4"',
    ),
    oval(x, y + 2, rx + 4, ry, "#14143c"),
    clipped(
      "water",
      oval(x, y + 2, rx + 2, ry - 1, "#000"),
      oval(x, y + 10, rx, ry, round("#eafff6", "#6fe6d2@40", "#1c7f9c@80", "#0f3c70")),
      oval(x, y + 6, 150, 34, glow("#fffbe0", "#fff3c000")),
      line(ripples, "#ffffff", 2.4, 'opacity=".6"'),
    ),
    `<g style="mix-blend-mode:screen">${oval(x, y - 60, 210, 150, glow("#8ffff0a0", "#6fe6d240@50", "#6fe6d200"))}${oval(x, y - 190, 130, 240, glow("#a8fff05c", "#6fe6d200"))}</g>`,
  ].join("");
}
