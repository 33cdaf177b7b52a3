// The map of travels: a scroll in azurite and malachite, the river its calm large shape, every place a small island of rock.
import { across, blur, box, cloud, dice, disc, down, glow, line, lit, mix, oval, put, shape } from "../draw";
import { type Ramp, ramps, screen } from "../look";
import { confidants } from "../people/cast/confidants";
import { describe, type Sketch } from "../people/cast/describe";
import { type Point as P, sample, smooth, tube } from "../people/curves";
import { figure, measure } from "../people/figure";
import { draper, pottery, teaGarden } from "../town/businesses";
import type { Structure } from "../town/Design";
import { cityGate, gateway, pavilion } from "../town/gardens";
import { lawn, water } from "../town/ground";
import { halfTile } from "../town/iso";
import { pier, temple } from "../town/landmarks";
import { blossom, boat, ginkgo, pine, rock, willow } from "../town/props";
import { tent } from "../town/yard";
import { dust, H, W } from "./common";

const { cinnabar, sky } = ramps;
const azurite: Ramp = ["#a8d4ea", "#3f83b8", "#1f5590", "#123258"];
const malachite: Ramp = ["#c9ebb8", "#56ac86", "#2c7a66", "#17473f"];

/** A peak as old masters colour it: blue crown, green flanks, silk at its feet, a golden line where the light falls. */
function peak(
  x: number,
  y: number,
  w: number,
  h: number,
  seed: string,
  crown: Ramp = azurite,
  flank: Ramp = malachite,
): string {
  const roll = dice(seed);
  const lean = (roll() - 0.5) * 0.24;
  const knobs: P[] = [
    [-0.5, 0],
    [-0.44, -0.2],
    [-0.33, -0.34],
    [-0.27, -0.58],
    [-0.16, -0.72],
    [-0.1, -0.93],
    [0.02, -1],
    [0.12, -0.9],
    [0.17, -0.7],
    [0.28, -0.6],
    [0.33, -0.36],
    [0.44, -0.24],
    [0.5, 0],
  ].map(
    ([a, b]) =>
      [
        x + ((a as number) + lean * -(b as number) + (roll() - 0.5) * 0.05) * w,
        y + (b as number) * h * (1 - roll() * 0.05),
      ] as P,
  );
  const first = knobs[0] as P;
  const last = knobs.at(-1) as P;
  const d = smooth([[first[0], first[1], 1], ...knobs.slice(1, -1), [last[0], last[1], 1]]);
  const top = knobs[6] as P;
  const ribs = [-0.34, -0.2, -0.06, 0.1, 0.24, 0.37].map((a, i) => {
    const s: P = [x + (a * 0.42 + lean * 0.7) * w, y - h * (0.86 - Math.abs(a) * 0.9)];
    return tube(
      [s, [x + (a * 0.7 + lean * 0.4) * w + (i % 2 ? 5 : -5), y - h * 0.45], [x + a * w, y - h * 0.1]],
      [0.4, 2.6 + roll() * 2.4, 0.4],
      5,
    );
  });
  const id = `pk${seed}`;
  return (
    `<clipPath id="${id}"><path d="${d}"/></clipPath>` +
    shape(
      d,
      down(
        mix(crown[0], crown[1], 0.55),
        `${crown[1]}@16`,
        `${mix(crown[1], flank[1], 0.6)}@40`,
        `${flank[1]}@58`,
        `${mix(flank[0], "#f2e6b0", 0.5)}d0@80`,
        "#f6e8ba00",
      ),
      `stroke="${down(crown[3], `${crown[3]}c0@50`, `${crown[3]}00@88`)}" stroke-width="2.2" stroke-linejoin="round"`,
    ) +
    `<g clip-path="url(#${id})">` +
    shape(
      `M${top[0] + w * 0.02} ${top[1] - 10}L${x + w * 0.7} ${top[1]}V${y}H${x + w * 0.06}z`,
      down("#173a5c50", "#173a5c40@50", "#173a5c00@92"),
    ) +
    ribs.map((r, i) => shape(r, i % 2 ? crown[3] : crown[2], 'opacity=".4"')).join("") +
    "</g>" +
    line(
      smooth(
        knobs.slice(1, 7).map(([a, b]) => [a + 2.6, b + 2.4] as P),
        false,
      ),
      "#ffe9a0",
      3,
      'opacity=".95"',
    )
  );
}

/** What a place stands on: a shoulder of rock, turf above, its foot lost in haze. */
const ledge = (x: number, y: number, rx: number, tall = 60) => {
  const roll = dice(`ledge${x}${y}`);
  const ry = rx * 0.56;
  const n = 14;
  const rim = Array.from({ length: n }, (_, i): P => {
    const a = (i / n) * Math.PI * 2;
    const k = 0.93 + roll() * 0.14;
    return [x + Math.cos(a) * rx * k, y + Math.sin(a) * ry * k];
  });
  const front = rim.slice(0, n / 2 + 1);
  const foot = front
    .map(([a, b], i): P => [x + (a - x) * (1.1 + roll() * 0.06), b + tall * (0.7 + (i % 2) * 0.3)])
    .toReversed();
  const [r0, r1] = [front[0] as P, front.at(-1) as P];
  const cliff = smooth([[r0[0], r0[1], 1], ...front.slice(1, -1), [r1[0], r1[1], 1], ...foot]);
  const cracks = front.slice(1, -1).map(([a, b], i) =>
    tube(
      [
        [a, b + 3],
        [x + (a - x) * 1.05 + (i % 2 ? 4 : -3), b + tall * 0.45],
        [x + (a - x) * 1.1, b + tall * 0.86],
      ],
      [2.6, 2, 0.3],
      4,
    ),
  );
  return (
    shape(
      cliff,
      down("#3f8f7e", "#6fb48e@38", "#d9cf90@66", "#f0dfa800"),
      `stroke="${down("#17473f", "#17473f90@50", "#17473f00@86")}" stroke-width="2.4"`,
    ) +
    cracks.map((d) => shape(d, down("#14443f", "#14443f00"), 'opacity=".6"')).join("") +
    shape(smooth(rim), lit("#e4f2a8", "#b6d878@40", "#84b75c"), `stroke="#2c5f3f" stroke-width="2.2"`) +
    line(
      smooth(
        rim.slice(6, 13).map(([a, b]) => [a + (x - a) * 0.04, b + 4] as P),
        false,
      ),
      "#fbffd0",
      3,
      'opacity=".8"',
    )
  );
};

/** A low hill: only its back is drawn, the rest is haze. */
const knoll = (x: number, y: number, w: number, h: number, tone: number) => {
  const c = [
    ["#d3e59a", "#a5cb78"],
    ["#c2dd98", "#8fc08a"],
    ["#e6dfa0", "#c0cc86"],
  ][tone % 3] as [string, string];
  const back: P[] = [
    [x - w / 2, y, 1],
    [x - w * 0.3, y - h * 0.66],
    [x - w * 0.04, y - h],
    [x + w * 0.24, y - h * 0.7],
    [x + w / 2, y, 1],
  ];
  return (
    shape(smooth([...back, [x, y + h * 0.5]]), down(c[0], `${c[1]}e0@46`, `${c[1]}00@94`)) +
    line(
      smooth(
        back.map(([a, b]) => [a, b] as P),
        false,
      ),
      "#5f8f52",
      2.2,
      'opacity=".6"',
    ) +
    line(
      smooth(
        back.slice(1, 4).map(([a, b]) => [a - 2, b + 4] as P),
        false,
      ),
      "#fdffd8",
      2.4,
      'opacity=".75"',
    )
  );
};

const built = (whole: Structure, x: number, y: number, s: number) => {
  const { size, body } = bare(whole);
  return put(
    `translate(${x + ((size[0] - size[1]) / 2) * halfTile.width * s} ${y - ((size[0] + size[1]) / 2) * halfTile.height * s}) scale(${s})`,
    body,
  );
};
/** A house without the lawn or the water that it brings along. */
const bare = (s: Structure): Structure => ({
  ...s,
  body: s.body.replace(lawn(3, 3), "").replace(water({ x0: 0.05, y0: 0.05, x1: 3.95, y1: 3.95 }, "pier"), ""),
});

const course: P[] = [
  [446, 176],
  [416, 214],
  [334, 300],
  [372, 424],
  [446, 520],
  [392, 660],
  [344, 790],
  [404, 930],
  [446, 1060],
  [378, 1200],
  [360, 1360],
];
const breadth = [3, 10, 24, 36, 46, 56, 56, 60, 70, 88, 110];
const bankAt = (y: number) => {
  const i = Math.max(0, course.findIndex((p) => p[1] > y) - 1);
  const [a, b] = [course[i] as P, course[i + 1] ?? (course[i] as P)];
  const t = Math.min(1, Math.max(0, (y - a[1]) / (b[1] - a[1] || 1)));
  return [a[0] + (b[0] - a[0]) * t, (breadth[i] ?? 100) + 30] as const;
};

/** A confidant who waits at a place. */
const waiting = (name: string, x: number, y: number, s = 0.2) => {
  const person = describe(confidants[name] as Sketch, "merchant", 3);
  return (
    oval(x + 5, y + 1, 62 * s * 1.2, 16 * s * 1.2, "#1c3a30", 'opacity=".4"') +
    put(
      `translate(${x} ${y - measure(person).soles * s}) scale(${s})`,
      `<g filter="url(#ink-4)">${figure(person)}</g>`,
    )
  );
};

const river = () => {
  const bed = tube(course, breadth, 8);
  const wide = tube(
    course,
    breadth.map((b) => b + 9),
    8,
  );
  const roll = dice("river");
  const waves = sample(course, 9)
    .flatMap(([x, y], i) => {
      const b = (breadth[Math.min(breadth.length - 1, Math.floor(i / 9))] as number) * 0.72;
      return [0, 1].map(() => {
        const dx = (roll() * 2 - 1) * b;
        const l = 6 + b * 0.24 * roll();
        return `M${x + dx - l} ${y + roll() * 12}q${l * 0.5} ${-l * 0.34} ${l} 0t${l} 0`;
      });
    })
    .join("");
  return (
    shape(wide, "#fff3c4", `stroke="#8a6a34" stroke-width="2" opacity=".95"`) +
    shape(bed, down("#fff0c0", "#b9e2d2@14", "#5fb9bd@46", "#2f8fa6"), 'stroke="#1f6d80" stroke-width="2"') +
    line(waves, "#ffffff", 2.4, 'opacity=".72"')
  );
};

const mist = (x: number, y: number, rx: number, ry: number, o = 0.8) =>
  oval(x, y, rx, ry, "#fff8e2", `opacity="${o}" ${blur(Math.round(ry * 0.5))}`);
const drift = (x: number, y: number, s: number, o = 0.95) =>
  put(`translate(${x} ${y}) scale(${s})`, `<g opacity="${o}">${cloud("#d9a86a", 2, "#fffaf0")}</g>`);
const crane = (x: number, y: number, s: number) =>
  put(
    `translate(${x} ${y}) scale(${s})`,
    shape(
      "M-34 -12Q-14 -18 0 0Q18 -20 40 -14Q20 -6 6 7L-3 6Q-14 -6 -34 -12z",
      "#ffffff",
      'stroke="#5a6a72" stroke-width="1.4"',
    ) +
      shape("M-34 -12L-20 -12L-26 -7zM40 -14L26 -12L30 -7z", "#33424a") +
      line("M2 4L-15 14", "#33424a", 2.4) +
      disc(3, 2, 2.4, cinnabar[1]),
  );

/** The middle of each place. */
const spots = {
  長亭古道: [172, 1076],
  雲霧茶山: [610, 578],
  龍泉古窯: [144, 820],
  桃葉渡口: [446, 812],
  塞上雁關: [152, 356],
  秋水琴台: [258, 592],
  四海蕃坊: [598, 1068],
  靈隱禪寺: [566, 344],
} as const;

type Layer = readonly [y: number, body: string];
const land = (): Layer[] => {
  const roll = dice("land");
  const out: Layer[] = [];
  const trees = [pine(), pine(), willow(), blossom(), ginkgo()];
  for (let y = 330; y < 1420; y += 46) {
    const [rx, b] = bankAt(y);
    for (const side of [-1, 1]) {
      const room = side < 0 ? rx - b : W - rx - b;
      if (room < 40) continue;
      for (let k = 0; k < 2; k++) {
        const w = 130 + roll() * 130;
        const x =
          side < 0
            ? rx - b - w * 0.4 - roll() * Math.max(0, room - w * 0.3)
            : rx + b + w * 0.4 + roll() * Math.max(0, room - w * 0.3);
        const h = 34 + roll() * 40;
        const yy = y + roll() * 40;
        // Nothing grows before a place.
        if (
          Object.values(spots).some(
            ([sx, sy]) => yy > sy - 16 && yy - h < sy + 84 && Math.abs(x - sx) < 104 + w * 0.46,
          )
        )
          continue;
        const t = Array.from({ length: roll() < 0.62 ? 1 + Math.floor(roll() * 3) : 0 }, (_, i) =>
          put(
            `translate(${x - 30 + i * 24 + roll() * 10} ${yy - h * 0.78 + i * 3}) scale(${0.36 + roll() * 0.2})`,
            trees[Math.floor(roll() * trees.length)] as string,
          ),
        ).join("");
        out.push([yy, knoll(x, yy, w, h, Math.floor(roll() * 3)) + t]);
      }
    }
  }
  return out;
};

/** Drawn for the usual height of a screen; a tall one shows more above. */
const ABOVE = H - screen.height;

export const journey = () => {
  const far: Ramp = ["#d6e6e0", "#a6cad0", "#86b0bc", "#6a98a8"];
  const layers: Layer[] = [
    ...land(),
    [300, peak(40, 330, 200, 240, "a1") + peak(250, 330, 130, 130, "a2", malachite)],
    [
      301,
      peak(716, 420, 210, 330, "a3") +
        peak(628, 380, 150, 180, "a4") +
        peak(478, 340, 120, 120, "a5", malachite),
    ],
    [
      352,
      ledge(152, 356, 112) +
        built(cityGate(1, "pass"), 152, 352, 0.74) +
        put("translate(240 372) scale(.74)", pine()),
    ],
    [
      340,
      ledge(566, 344, 104) +
        built(temple(5, "ling"), 566, 332, 0.62) +
        put("translate(478 356) scale(.84)", pine()) +
        put("translate(650 362) scale(.74)", pine()),
    ],
    [540, peak(20, 640, 180, 260, "b1") + peak(112, 640, 110, 130, "b1b", malachite)],
    [541, peak(726, 660, 150, 230, "b2")],
    [
      590,
      ledge(258, 592, 96) +
        built(pavilion(3, "lute"), 258, 584, 1.04) +
        put("translate(182 600) scale(.86)", willow()) +
        put("translate(334 606) scale(.74)", rock()),
    ],
    [
      576,
      ledge(610, 578, 114) +
        built(teaGarden(3, "tea"), 612, 566, 0.76) +
        put("translate(700 594) scale(.8)", blossom()),
    ],
    [
      760,
      peak(-2, 880, 150, 220, "c1") +
        peak(744, 930, 180, 300, "c2") +
        peak(650, 900, 100, 110, "c3", malachite),
    ],
    [816, ledge(144, 820, 112) + built(pottery(3, "kiln"), 144, 806, 0.76)],
    [812, built(pier(3, "ferry"), 446, 812, 0.72)],
    [
      1072,
      ledge(172, 1076, 118) +
        built(gateway(1, "road"), 156, 1066, 1.04) +
        put("translate(250 1092) scale(1.05)", willow()) +
        put("translate(92 1098) scale(.94)", pine()),
    ],
    [
      1064,
      ledge(598, 1068, 124) +
        built(draper(4, "market"), 606, 1052, 0.74) +
        put("translate(504 1086) scale(.84)", tent(sky)) +
        put("translate(696 1090) scale(.76)", tent(cinnabar)),
    ],
    [936, put("translate(356 930) scale(.84)", boat())],
    [1090, put("translate(420 1120) scale(1.1)", boat())],
    [560, put("translate(452 560) scale(.54)", boat())],
    [596, waiting("葉知秋", 262, 630, 0.19)],
    [600, waiting("蘇雲袖", 648, 626, 0.19)],
    [1100, waiting("江亦川", 600, 1120)],
    [830, waiting("趙錦書", 486, 838, 0.19)],
    [1101, waiting("林婉清", 196, 1116)],
    [420, waiting("秦暮雪", 206, 402, 0.19) + waiting("賀蘭歌", 92, 398, 0.18)],
    [860, waiting("沈青瓷", 176, 860, 0.19)],
  ];
  const map = [
    box(0, -290, W, 1624, 0, down("#f6cf8e", "#fbe4b0@24", "#eceab8@44", "#cfe0a4@70", "#a9cf94")),
    disc(300, 170, 330, glow("#fffbe4", "#fff0b8a0@40", "#ffe9a800")),
    disc(300, 176, 34, lit("#ffe9a8", "#ffb765", "#f08a4a")),
    `<g opacity=".62">${peak(200, 300, 190, 150, "f1", far, far) + peak(560, 290, 210, 190, "f2", far, far) + peak(420, 262, 130, 110, "f3", far, far) + peak(690, 280, 200, 220, "f4", far, far)}</g>`,
    river(),
    disc(446, 190, 74, glow("#fdebc0", "#fdebc0f0@55", "#fdebc000")),
    mist(424, 226, 90, 12, 0.7),
    mist(300, 318, 260, 20, 0.6),
    ...layers.toSorted((a, b) => a[0] - b[0]).map(([, body]) => body),
    drift(-40, 474, 1.5),
    drift(664, 458, 1.3),
    drift(640, 858, 1.4),
    drift(-60, 958, 1.4),
    drift(470, 196, 0.8, 0.85),
    crane(366, 262, 0.9),
    crane(424, 286, 0.65),
    crane(326, 296, 0.55),
    `<g style="mix-blend-mode:soft-light">${box(0, -290, W, 1624, 0, lit("#fff4c8c0", "#ffe0a020@40", "#1a3a7060"))}</g>`,
    dust("journey", 60, 150, 640, 950, 40),
    box(0, -290, 60, 1624, 0, across("#4a2a1050", "#4a2a1000")),
    box(W - 60, -290, 60, 1624, 0, across("#4a2a1000", "#4a2a1050")),
  ].join("");
  return put(`translate(0 ${ABOVE})`, map);
};
