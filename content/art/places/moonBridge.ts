// Between two estates the old bridge spans the river; with what the water shows of it, it makes a full moon.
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
import { facade, hills, moods } from "../scenes/layers";
import { boat, pine, rock, willow } from "../town/props";
import { dust, lanternBig } from "./common";

const { gold, cinnabar, wood, jade, stone, leaf, night, clay } = ramps;

/** Size of the picture; wider than the screen, since low screens show it smaller. */
export const [width, height] = [1140, 800];

const cx = width / 2;
const water = 612;
const r = 128;
/** How far the picture goes on below the desk's edge. */
export const foot = 100;
const crown = water - r - 26;

const deck = `M${cx - 300} ${water + 4}C${cx - 210} ${water - 20} ${cx - 150} ${crown} ${cx} ${crown}S${cx + 210} ${water - 20} ${cx + 300} ${water + 4}`;
const arch = `M${cx - r} ${water}A${r} ${r} 0 0 1 ${cx + r} ${water}`;
const body = `${deck}V${water + 12}H${cx + r}V${water}A${r} ${r} 0 0 0 ${cx - r} ${water}V${water + 12}H${cx - 300}z`;

function sky(): string {
  return [
    box(0, 0, width, water + 20, 0, down("#4f9bb0", "#8cc4bc@28", "#f6dfa6@62", "#ffc98a@84", "#ffb27c")),
    disc(cx, water - 46, 330, glow("#fff6d0f0", "#ffdf9a80@40", "#ffcf8000")),
    [
      [150, 150, 260],
      [520, 92, 200],
      [800, 190, 240],
    ]
      .map(([x = 0, y = 0, w = 0]) =>
        shape(
          `M${x} ${y}q${w * 0.16} -13 ${w * 0.36} -6q${w * 0.14} -12 ${w * 0.3} 0q${w * 0.2} -4 ${w * 0.34} 6z`,
          "#fff6e4",
          'opacity=".7"',
        ),
      )
      .join(""),
    put("translate(-30 0)", hills(water - 40, 210, "#9fc0bd", "kin-a")),
    put("translate(560 0)", hills(water - 40, 230, "#9fc0bd", "kin-b")),
    put("translate(-60 0)", hills(water - 6, 120, "#7aa89a", "kin-c")),
    put("translate(600 0)", hills(water - 6, 130, "#7aa89a", "kin-d")),
    box(0, water - 120, width, 130, 0, down("#ffe9b400", "#ffe9b4d0@80", "#ffe9b4")),
    disc(cx, water - 44, 210, glow("#fffbe0", "#ffe9a8c0@36", "#ffd48a00")),
    disc(cx, water - 50, 44, "#fffdf0"),
  ].join("");
}

/** One family's house on its bank, under trees of its own. */
const estate = (to: 1 | -1, tiles: Ramp, tree: string) =>
  put(
    `translate(${cx} 0) scale(${to} 1)`,
    [
      shape(`M246 ${water + 8}H640V${water + 34}H262z`, down("#e9dcc0", stone[2]), edge(2.2)),
      line(
        `M300 ${water + 10}v22M352 ${water + 10}v22M404 ${water + 10}v22M456 ${water + 10}v22`,
        stone[3],
        1.6,
      ),
      shape(
        `M246 ${water + 9}C300 ${water - 22} 400 ${water - 34} 640 ${water - 36}V${water + 9}z`,
        lit(leaf[0], `${leaf[1]}@40`, leaf[2]),
        edge(2.2),
      ),
      put(`translate(470 ${water - 22})`, facade(0, 0, 250, 2, tiles, moods.autumn, 0.04)),
      put(`translate(330 ${water - 10}) scale(.8)`, facade(0, 0, 130, 1, tiles, moods.autumn, 0.1)),
      put(`translate(372 ${water + 4}) scale(2.3)`, tree),
      put(`translate(268 ${water + 16}) scale(1.1)`, rock(`kin${to}`)),
    ].join(""),
  );

function bridge(): string {
  const joints = Array.from({ length: 17 }, (_, i) => {
    const a = (Math.PI * (i + 0.5)) / 17;
    const [x, y] = [-Math.cos(a), -Math.sin(a)];
    return `M${cx + x * r} ${water + y * r}l${x * 25} ${y * 25}`;
  }).join("");
  const posts = Array.from({ length: 13 }, (_, i) => {
    const t = (i - 6) / 6;
    const x = cx + t * 236;
    const y = crown + 3 + Math.abs(t) ** 2.1 * 122;
    return { x, y };
  });
  const rail = (lift: number) =>
    posts.map(({ x, y }, i) => `${i ? "L" : "M"}${x.toFixed(1)} ${(y - lift).toFixed(1)}`).join("");
  return [
    line(rail(30), stone[3], 9) + line(rail(31), "#fff8ea", 5),
    line(rail(16), stone[3], 5) + line(rail(16), stone[1], 2.6),
    posts
      .map(
        ({ x, y }) =>
          box(x - 5, y - 40, 10, 44, 2, across("#fffaf0", stone[1], stone[2]), edge(1.6)) +
          disc(x, y - 43, 6.5, lit("#ffffff", stone[1], stone[2]), edge(1.4)),
      )
      .join(""),
    shape(body, lit("#fffaf0", "#eadfca@40", "#b3a488"), edge(2.6)),
    clipped(
      "bridge",
      `<path d="${body}"/>`,
      line(joints, stone[3], 2, 'opacity=".6"'),
      line(
        `M${cx - r - 26} ${water}A${r + 26} ${r + 26} 0 0 1 ${cx + r + 26} ${water}`,
        stone[3],
        2,
        'opacity=".6"',
      ),
      oval(cx, water + 20, 320, 60, "#7a5a3c", `opacity=".25" ${blur(14)}`),
    ),
    line(deck, "#fffdf4", 4, 'transform="translate(0 3)"'),
    line(arch, "#6d5a44", 3),
    disc(cx, water - r - 13, 12, lit(cinnabar[0], cinnabar[1], cinnabar[2]), edge(1.8)) +
      disc(cx, water - r - 13, 5, gold[1]),
  ].join("");
}

function river(): string {
  const roll = dice("kin-river");
  const ripples = Array.from({ length: 90 }, () => {
    const t = roll() ** 1.2;
    return `M${roll() * width} ${water + 14 + t * 170}h${16 + t * 56}`;
  }).join("");
  const gleams = Array.from({ length: 44 }, () => {
    const t = roll();
    return `M${cx - 70 + roll() * 120 - t * 20} ${water + 8 + t * 150}h${12 + t * 34}`;
  }).join("");
  const mirrored = put(`translate(0 ${2 * water}) scale(1 -1)`, bridge());
  return [
    box(0, water, width, height - water, 0, down("#ffd9a0", "#9ccabf@22", "#3f8f9c@70", "#286a80")),
    clipped("river", box(0, water, width, height - water, 0, "#000"), `<g opacity=".42">${mirrored}</g>`),
    clipped(
      "river2",
      box(0, water, width, height - water, 0, "#000"),
      disc(cx, water, r - 3, glow("#fff6d0c0", "#ffdf9a70@60", "#ffcf8030")),
    ),
    line(ripples, "#ffffff", 2.2, 'opacity=".45"'),
    line(gleams, "#fffbe0", 3.4, 'opacity=".9"'),
  ].join("");
}

const lampOnPole = (x: number, to: 1 | -1) =>
  put(
    `translate(${x} ${water + 8}) scale(${to} 1)`,
    line("M0 0V-150Q0 -166 18 -166H34", wood[3], 8) + line("M0 0V-150Q0 -166 18 -166H34", wood[1], 4),
    lanternBig(32, -166, 0.58, 12),
  );

export const moonBridge = () =>
  [
    sky(),
    river(),
    estate(-1, night, willow()),
    estate(1, clay, pine()),
    bridge(),
    lampOnPole(cx - 262, -1),
    lampOnPole(cx + 262, 1),
    put(`translate(${cx - 236} ${water + 74}) scale(1.25)`, boat()),
    shape(
      `M${cx + 190} ${water + 96}q34 -18 76 -6q-30 22 -76 6zM${cx + 250} ${water + 118}q30 -14 62 -4q-26 18 -62 4z`,
      lit(jade[1], jade[2]),
      edge(1.4),
    ),
    dust("kin", cx - 330, 200, 660, 480, 46),
  ].join("");
