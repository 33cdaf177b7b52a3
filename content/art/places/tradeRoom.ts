// Behind the market: the room where partners sit, under the chart of all routes.
import {
  across,
  blur,
  box,
  clipped,
  dice,
  disc,
  down,
  edge,
  glow,
  line,
  lit,
  oval,
  put,
  shape,
} from "../draw";
import { type Ramp, ramps } from "../look";
import { type MotifName, motifs } from "../motifs";
import { dust, H, lanternBig, W } from "./common";

const { gold, cinnabar, wood, sky, clay } = ramps;

/** Where wall and floor meet. */
const FLOOR = 430;

const CHART = { left: 118, top: 118, width: 514, height: 268 } as const;

const land = [
  "M0 0H176Q190 34 150 52Q120 62 132 92Q146 122 104 134Q66 142 70 176Q72 206 36 214Q14 220 0 240z",
  "M514 40Q470 32 452 62Q438 92 470 104Q492 112 486 140Q480 172 514 178z",
  "M250 268Q262 226 306 222Q352 218 366 244Q374 258 368 268z",
  "M262 62Q284 44 312 56Q330 70 310 84Q280 96 264 82z",
];
const routes = [
  "M132 96Q210 60 262 74",
  "M104 136Q220 170 300 224",
  "M314 78Q390 60 452 72",
  "M352 228Q430 200 478 150",
];
const ports = [
  [132, 96],
  [262, 74],
  [104, 136],
  [300, 224],
  [314, 78],
  [452, 72],
  [352, 228],
  [478, 150],
] as const;

/** Waves, coasts and the ways of the ships between them. */
function chart(): string {
  const roll = dice("chart");
  const waves = Array.from({ length: 40 }, () => {
    const [x, y] = [roll() * 500, 20 + roll() * 240];
    return `M${x} ${y}q6 -7 12 0q6 -7 12 0`;
  });
  const { left, top, width, height } = CHART;
  return (
    box(left - 16, top - 4, width + 40, height + 30, 6, "#1a0a08", `opacity=".45" ${blur(9)}`) +
    box(left - 12, top - 10, width + 24, height + 20, 5, lit(wood[0], `${wood[1]}@40`, wood[2]), edge(2.4)) +
    put(
      `translate(${left} ${top})`,
      clipped(
        "chart",
        `<rect width="${width}" height="${height}"/>`,
        box(0, 0, width, height, 0, lit("#fff6da", "#f2dfae@50", "#d9b97a")),
        line(waves.join(""), "#7fa9a4", 2, 'opacity=".55"'),
        ...land.map((d) => shape(d, lit("#e2c68c", "#b99a5c"), `stroke="#7d5c33" stroke-width="2.4"`)),
        line(routes.join(""), cinnabar[1], 3.4, 'stroke-dasharray="9 8"'),
        ...ports.map(([x, y]) => disc(x, y, 6, lit(cinnabar[0], cinnabar[2]), edge(1.6))),
        put("translate(196 96) scale(.5)", motifs.ship(clay)),
        put("translate(388 176) scale(.44)", motifs.ship(sky)),
        put(
          "translate(430 232)",
          disc(0, 0, 26, "none", `stroke="#7d5c33" stroke-width="2"`),
          shape("M0 -34L6 0L0 34L-6 0zM-34 0L0 -6L34 0L0 6z", lit("#d9764a", "#8f3a22")),
        ),
      ),
      box(0, 0, width, height, 0, "none", `stroke="${gold[1]}" stroke-width="3"`),
    ) +
    [left - 8, left + width + 8].map((x) => disc(x, top - 2, 8, lit(...gold), edge(2))).join("")
  );
}

const standing = (name: MotifName, ramp: Ramp, x: number, y: number, scale: number) =>
  oval(x + 50 * scale, y + 96 * scale, 44 * scale, 8 * scale, "#1a0a08", `opacity=".45" ${blur(3)}`) +
  put(`translate(${x} ${y}) scale(${scale})`, motifs[name](ramp));

const planks = Array.from({ length: 13 }, (_, i) => {
  const at = (y: number) => (375 + (i - 6) * 66 * (0.55 + (y - FLOOR) / 900)).toFixed(0);
  return `M${at(FLOOR)} ${FLOOR}L${at(H)} ${H}`;
}).join("");

const carpet = "M286 436H464L596 1624H154z";

export const tradeRoom = () =>
  box(0, 0, W, FLOOR + 10, 0, lit("#3f7a6a", "#255548@50", "#123029")) +
  Array.from({ length: 11 }, (_, i) => line(`M${i * 75} 90V${FLOOR}`, "#0d2620", 2, 'opacity=".4"')).join(
    "",
  ) +
  disc(250, 200, 380, glow("#fff0c070", "#ffe2a000")) +
  box(0, FLOOR - 46, W, 48, 0, lit(wood[1], wood[2], wood[3]), edge(2.2)) +
  box(0, FLOOR - 42, W, 3, 0, gold[1], 'opacity=".7"') +
  chart() +
  box(0, FLOOR, W, H - FLOOR, 0, down("#b97848", "#8c5232@30", "#4a281c")) +
  line(planks, "#3f2014", 2.4, 'opacity=".45"') +
  box(0, FLOOR, W, 40, 0, down("#1a0a0890", "#1a0a0800")) +
  shape(carpet, "#1a0a08", `opacity=".45" ${blur(8)} transform="translate(12 8)"`) +
  shape(carpet, down("#5fb08c", "#2f7a5e@30", "#154a3a"), `stroke="${gold[2]}" stroke-width="6"`) +
  line("M298 440L174 1620M452 440L576 1620", gold[1], 2.4, 'opacity=".8"') +
  oval(375, 640, 330, 300, glow("#ffe6a070", "#ffd08a00")) +
  standing("vase", sky, 18, 330, 0.96) +
  standing("vase", cinnabar, 640, 330, 0.96) +
  [58, 692].map((x) => line(`M${x} 90V130`, "#2b120e", 3) + lanternBig(x, 112, 0.66, 18)).join("") +
  box(-10, 0, 200, H, 0, across("#1a0a1460", "#1a0a1400")) +
  box(W - 190, 0, 200, H, 0, across("#1a0a1400", "#1a0a1460")) +
  dust("trade room", 60, 300, 620, 900, 46);
