// The harbour in the evening: the last light on the water, one great sail before it. The ship is a picture of its own,
// since it leaves and comes back. The quay runs along the edge of the table below.
import { blur, box, dice, disc, down, edge, glow, line, lit, mix, oval, put, shape } from "../draw";
import { bodyPart } from "../figures/bodies";
import { type Ramp, ramps } from "../look";
import { motifs } from "../motifs";
import type { Picture } from "../pictures/Picture";
import { cut, sheet } from "../pictures/sheet";
import { W } from "./common";

const { gold, cinnabar, jade, clay } = ramps;

/** All heights are counted from the edge of the table upwards, so they are negative. */
const HEIGHT = 1180;
const BELOW = 40;
const SEA = -326;
const QUAY = -84;
const SUN = 150;

const hill = (height: number, seed: string, colour: string) => {
  const roll = dice(seed);
  const top = () => SEA - height * (0.3 + roll() * 0.7);
  const tops = Array.from({ length: 9 }, (_, i) => `Q${i * 100 - 75} ${top()} ${i * 100 - 25} ${top()}`);
  return shape(`M-125 ${SEA}${tops.join("")}L780 ${SEA}z`, colour);
};

const cloud = (x: number, y: number, size: number, light: string, dark: string) =>
  put(
    `translate(${x} ${y}) scale(${size})`,
    shape(
      "M-130 0Q-128 -22 -100 -22Q-92 -48 -62 -42Q-44 -72 -8 -58Q22 -78 48 -50Q80 -56 88 -28Q126 -30 130 0Q60 8 -130 0z",
      down(light, dark),
    ),
    line("M-62 -20q12 -16 26 -4q8 12 -6 14M20 -26q14 -14 26 0q6 12 -8 12", "#ffffff", 3, 'opacity=".35"'),
  );

const farJunk = (x: number, size: number) =>
  put(
    `translate(${x} ${SEA + 2}) scale(${size})`,
    shape("M-34 0Q0 14 40 -6L34 10Q0 20 -28 10z", "#7a3f62"),
    shape("M-4 -4L-10 -64Q14 -70 26 -52Q30 -24 24 -6z", "#a8506a"),
    shape("M-14 -4L-22 -40Q-32 -34 -30 -6z", "#a8506a"),
    line("M-8 -20L27 -26M-9 -36L28 -44M-10 -50L24 -56", "#7a3f62", 2),
  );

const lighthouse = () =>
  put(
    `translate(672 ${SEA - 30})`,
    shape("M-16 30L-10 -92H10L16 30z", lit("#ffd9b0", "#b8648a")),
    shape("M-18 -92H18L12 -100H-12z", "#7a3f62"),
    box(-9, -122, 18, 22, 2, "#fff6c8"),
    shape("M-20 -120Q0 -128 0 -146Q0 -128 20 -120z", "#6a3560"),
    disc(0, -111, 70, glow("#fff0b0d0", "#ffd07a00")),
  );

function stars(): string {
  const roll = dice("first stars");
  const one = () => disc(roll() * W, -1120 + roll() ** 1.6 * 420, 0.8 + roll() * 1.6, "#fff6dc");
  return `<g opacity=".75">${Array.from({ length: 46 }, one).join("")}</g>`;
}

export const evening = () =>
  box(
    0,
    -HEIGHT,
    W,
    HEIGHT + SEA + 4,
    0,
    down("#1d2558", "#33407e@32", "#7d5a96@52", "#d9728a@70", "#f9a268@84", "#ffd88e@95", "#fff0bc"),
  ) +
  stars() +
  disc(SUN, SEA - 66, 270, glow("#fff4c4e0", "#ffd07a80@40", "#ffb05a00")) +
  disc(SUN, SEA - 66, 56, "#fffbe6") +
  cloud(200, -860, 1.3, "#8a6aa6", "#5c4a8c") +
  cloud(600, -740, 1, "#b06c9a", "#7a5290") +
  cloud(610, -566, 1.1, "#f2a09a", "#c0688c") +
  cloud(80, -606, 0.9, "#f9b890", "#d8788c") +
  cloud(430, -486, 0.7, "#ffc79a", "#ec9080") +
  hill(84, "h1", "#c46f86") +
  hill(46, "h2", "#9c5580") +
  lighthouse();

export function water(): string {
  const roll = dice("swell");
  const glints = Array.from({ length: 170 }, () => {
    const near = roll() ** 0.8;
    const inSun = roll() < 0.55;
    const x = inSun ? SUN + (roll() - 0.5) * (60 + near * 190) : roll() * W;
    const wide = 8 + near * 34 * roll();
    return line(
      `M${x - wide} ${SEA + 4 + near * 250}q${wide / 2} ${-1.5 - near * 3} ${wide} 0t${wide} 0`,
      inSun ? "#fff3c0" : roll() < 0.5 ? "#ffc090" : "#4a3f7c",
      1.4 + near * 2.6,
      `opacity="${inSun ? 0.85 : 0.5}"`,
    );
  });
  const depth = down("#ffd79a", "#e58a80@16", "#9a5c8c@42", "#4a4a80@76", "#343c6c");
  return box(0, SEA, W, -SEA + BELOW, 0, depth) + glints.join("") + farJunk(560, 0.62) + farJunk(48, 0.5);
}

function quay(): string {
  const roll = dice("quay");
  const rows = [0, 1, 2, 3].map((row) => {
    const slabs: string[] = [];
    for (let x = -30 - row * 26; x < W + 10; ) {
      const wide = 74 + roll() * 40 + row * 22;
      slabs.push(
        shape(
          `M${x} ${QUAY + 10 + row * 34}h${wide}l-6 34h${-wide}z`,
          mix("#e8c0a0", "#b98a92", roll() * 0.6),
          'stroke="#8a5a6a" stroke-width="1.6"',
        ),
      );
      x += wide;
    }
    return slabs.join("");
  });
  const bollards = [34, 392, 716].map(
    (x) =>
      oval(x + 16, QUAY + 14, 30, 6, "#2a1438", `opacity=".4" ${blur(3)}`) +
      box(x - 13, QUAY - 34, 26, 46, 8, lit("#f0d0b0", "#9a6a78"), edge(2.4)) +
      oval(x, QUAY - 32, 17, 8, "#f6dcc0", edge(2.4)),
  );
  return (
    box(0, QUAY - 4, W, 30, 0, "#3a2450", `opacity=".5" ${blur(4)}`) +
    box(0, QUAY + 2, W, -QUAY + BELOW, 0, "#a8788a") +
    rows.join("") +
    box(0, QUAY, W, 10, 0, lit("#ffe6c4", "#c89a94")) +
    box(0, QUAY + 8, W, 3, 0, "#5a2a40", 'opacity=".6"') +
    bollards.join("")
  );
}

// --- the ship, 1 : 1 on a screen of usual height; (0, 0) is where its keel would stand on the quay's edge ---

const cream: Ramp = ["#fffbe8", "#fbe3b0", "#e8ab78", "#a8604c"];

const coin = (r: number) =>
  `<g opacity=".88">${[
    disc(0, 0, r, "none", `stroke="${cinnabar[2]}" stroke-width="${r * 0.2}"`),
    box(
      -r * 0.3,
      -r * 0.3,
      r * 0.6,
      r * 0.6,
      2,
      "none",
      `stroke="${cinnabar[2]}" stroke-width="${r * 0.16}"`,
    ),
    ...[0, 90, 180, 270].map((angle) =>
      put(`rotate(${angle})`, box(-r * 0.11, -r * 0.82, r * 0.22, r * 0.34, 0, cinnabar[2])),
    ),
  ].join("")}</g>`;

/** Cloth between battens: each panel sags, the far end hangs higher, the edge is curved like a fan. */
function sail(x: number, y: number, w: number, h: number, panels: number, crest = ""): string {
  const left = (u: number) => [x - w * (0.36 - 0.05 * u), y - h * u] as const;
  const right = (u: number) =>
    [x + w * (0.5 + 0.16 * Math.sin(u * 2.9)) * (1 - 0.2 * u * u), y - h * u - w * (0.02 + 0.2 * u)] as const;
  const sag = h / panels / 3.2;
  const cloth = Array.from({ length: panels }, (_, i) => {
    const [[lx, ly], [rx, ry], [ux, uy], [vx, vy]] = [
      left(i / panels),
      right(i / panels),
      left((i + 1) / panels),
      right((i + 1) / panels),
    ];
    const panel = `M${lx} ${ly}Q${(lx + rx) / 2} ${(ly + ry) / 2 + sag} ${rx} ${ry}Q${rx + sag * 0.7} ${(ry + vy) / 2} ${vx} ${vy}Q${(ux + vx) / 2} ${(uy + vy) / 2 + sag} ${ux} ${uy}z`;
    return (
      shape(panel, lit(cream[0], `${cream[1]}@38`, cream[2]), `stroke="${cream[3]}" stroke-width="1.6"`) +
      shape(panel, down("#ffffff00", "#ffffff00@45", "#5a1a4a66"))
    );
  });
  const battens = Array.from({ length: panels + 1 }, (_, i) => {
    const [[lx, ly], [rx, ry]] = [left(i / panels), right(i / panels)];
    const isInner = i % panels > 0;
    const along = `M${lx - 8} ${ly}Q${(lx + rx) / 2} ${(ly + ry) / 2 + sag} ${rx + 8} ${ry - 1}`;
    return (
      line(along, "#3a1c12", isInner ? 6 : 10) + line(along, isInner ? clay[1] : clay[0], isInner ? 3.2 : 6)
    );
  });
  const ropes = Array.from({ length: panels }, (_, i) => {
    const [rx, ry] = right((i + 0.5) / panels);
    return `M${rx + 6} ${ry}L${x + w * 0.78} ${y + 26}`;
  });
  const mast = `M${x} ${y + 60}V${y - h * 1.16}`;
  return [
    line(ropes.join(""), "#4a2440", 1.2, 'opacity=".6"'),
    line(mast, "#3a1c12", 15),
    line(mast, clay[1], 10),
    line(mast, clay[0], 3, 'transform="translate(-3 0)"'),
    ...cloth,
    put(`translate(${x + w * 0.1} ${y - h * 0.56}) rotate(-6)`, crest),
    ...battens,
  ].join("");
}

const lantern = (x: number, y: number, size: number) =>
  put(
    `translate(${x} ${y}) scale(${size})`,
    disc(0, 20, 74, glow("#ffc86aa0", "#ff9a3a00")),
    line("M0 0V8", "#3a1c12", 3),
    oval(0, 22, 17, 15.5, lit("#fff6c8", "#ffb050@34", "#d8402c"), 'stroke="#5c1014" stroke-width="2"'),
    line("M0 7V37M-7 9Q-13 22 -7 35M7 9Q13 22 7 35", "#7a1418", 1.2, 'opacity=".5"'),
    box(-7, 5, 14, 5, 1.5, gold[1]),
    box(-7, 35, 14, 5, 1.5, gold[1]),
    line("M0 40v12", cinnabar[1], 3.4),
  );

const house = () =>
  shape(
    "M482 540L486 452H624L634 520L552 540L520 584L482 594z",
    lit(cinnabar[1], cinnabar[2], cinnabar[3]),
    edge(2.6),
  ) +
  [500, 540, 580]
    .map(
      (x) =>
        box(x, 470, 28, 42, 3, down("#fff6c0", "#ffb648"), 'stroke="#5c1014" stroke-width="2.4"') +
        line(`M${x + 14} 470v42M${x} 488h28`, "#7a2a18", 2),
    )
    .join("") +
  shape(
    "M448 456Q486 452 500 414H612Q626 446 664 442Q640 466 556 466Q476 468 448 456z",
    lit(jade[0], jade[1], jade[3]),
    edge(2.6),
  ) +
  line(
    Array.from({ length: 8 }, (_, i) => `M${504 + i * 15} 418Q${498 + i * 17} 440 ${478 + i * 22} 458`).join(
      "",
    ),
    jade[3],
    2,
    'opacity=".6"',
  ) +
  line("M498 413H614", "#3a1c12", 9) +
  line("M498 413H614", gold[1], 5.5) +
  line("M450 457Q476 467 556 466Q640 465 662 443", gold[1], 3.4);

/** The crew on deck; the hull is drawn over their legs. */
const crew = () =>
  (
    [
      ["porter", 246, 640, 3],
      ["vendor", 306, 646, 5],
      ["maid", 436, 636, 5],
    ] as const
  )
    .map(([who, x, y, dir]) => put(`translate(${x} ${y}) scale(1.3)`, bodyPart(who).draw("stand", dir, 0)))
    .join("");

const eye = () =>
  put(
    "translate(166 644) rotate(12)",
    shape("M-22 3Q-6 -17 20 -5Q10 14 -8 12Q-18 10 -22 3z", "#fffaf0", edge(3.4)),
    disc(-2, 0, 7.5, "#1c1020"),
    disc(-4.5, -3, 2.5, "#fff"),
    line("M-26 -6Q-6 -26 24 -13", cinnabar[1], 5),
  );

const portholes = () =>
  [240, 312, 384, 456]
    .map((x, i) => {
      const y = 664 - Math.abs(i - 1) * 5;
      return disc(x, y, 15, lit(gold[0], gold[1], gold[3]), edge(2)) + disc(x, y, 9, cinnabar[2]);
    })
    .join("");

export function ship(): string {
  const hull =
    "M96 566Q130 566 152 584Q300 630 470 596Q520 584 552 540L640 520Q636 640 574 700Q440 742 250 724Q150 712 96 566z";
  const planks = [0, 1, 2, 3].map(
    (i) => `M${116 + i * 12} ${604 + i * 26}Q300 ${664 + i * 20} ${600 - i * 8} ${586 + i * 32}`,
  );
  const rail = "M92 562Q130 562 154 580Q300 626 468 592Q520 580 552 536L644 516";
  return [
    oval(370, 724, 290, 24, "#1c1c50", `opacity=".55" ${blur(7)}`),
    sail(176, 548, 130, 220, 5),
    sail(356, 566, 244, 366, 7, coin(54)),
    shape("M356 142L440 156L408 170L444 186L356 182z", cinnabar[1], edge(2.4)),
    house(),
    crew(),
    shape(hull, lit("#d98a50", "#a2552e@36", "#5a2a24"), edge(3.4)),
    shape(hull, down("#ffffff00", "#ffffff00@40", "#2a104a80")),
    line(planks.join(""), "#4a1e1a", 2.6, 'opacity=".55"'),
    line(rail, "#3a1c12", 17),
    line(rail, gold[1], 10.5),
    line(rail, gold[0], 3, 'transform="translate(0 -2.5)"'),
    eye(),
    portholes(),
    lantern(470, 462, 1.05),
    lantern(646, 446, 1.15),
    lantern(100, 560, 0.95),
    line(
      "M96 722Q300 752 590 716M60 736Q200 756 330 752M400 756Q560 752 650 730",
      "#ffe6bc",
      4,
      'opacity=".7"',
    ),
  ].join("");
}

/** Light over the whole picture: warm around the sun, violet where the sun doesn't reach. */
export const light = () =>
  `<g style="mix-blend-mode:soft-light">${disc(SUN, SEA, 620, glow("#ffe0a0d0", "#ffb07860@50", "#ffb07800"))}${disc(W, BELOW, 560, glow("#2a1a6ac0", "#2a1a6a60@50", "#2a1a6a00"))}</g>`;

/** Crates that always lie there. */
const crates = () =>
  [
    [262, -34, 88],
    [336, -28, 94],
    [300, -88, 84],
  ]
    .map(([x = 0, y = 0, size = 0]) =>
      put(
        `translate(${x} ${y})`,
        oval(size * 0.16, -2, size * 0.56, size * 0.15, "#2a1438", `opacity=".5" ${blur(3)}`),
        put(
          `translate(${-size / 2} ${-size * 0.92}) scale(${size / 100})`,
          `<g filter="url(#ink-3-3a1c12)">${motifs.crate(clay)}</g>`,
        ),
      ),
    )
    .join("");

export const harbour = (): Picture =>
  cut(W, HEIGHT + BELOW, put(`translate(0 ${HEIGHT})`, evening(), water(), quay(), light()), 1, 300);

export const harbourShip = (): Picture => sheet(750, 670, put("translate(0 -110)", ship()));

export const harbourCrates = (): Picture => sheet(200, 180, put("translate(-200 172)", crates()));
