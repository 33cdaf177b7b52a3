// Where the game begins: the deck of a ship at first light, the home town ahead, one great sail behind the new player.
import { across, blur, box, dice, disc, down, glow, line, lit, oval, put, shape } from "../draw";
import { ramps, screen } from "../look";
import { motifs } from "../motifs";
import { facade, hills } from "../scenes/layers";
import { dust, H, W } from "./common";

const { gold, cinnabar, jade, clay, night } = ramps;
const edge = (w: number) => `stroke="#3a1c12" stroke-width="${w}" stroke-linejoin="round"`;
const mood = { sky: [], sun: "#fff6d6", far: "#c8a8a0", near: "#8f7f96", haze: "#ffe6b8" };
const sea = 690;
const deck = 846;

const coin = (r: number) =>
  disc(0, 0, r, "none", `stroke="${cinnabar[2]}" stroke-width="${r * 0.17}"`) +
  box(-r * 0.3, -r * 0.3, r * 0.6, r * 0.6, 2, "none", `stroke="${cinnabar[2]}" stroke-width="${r * 0.14}"`) +
  [0, 90, 180, 270]
    .map((a) =>
      put(
        `rotate(${a})`,
        shape(`M${-r * 0.1} ${-r * 0.84}h${r * 0.2}v${r * 0.36}h${-r * 0.2}z`, cinnabar[2]),
      ),
    )
    .join("");

/** Seven panels of cloth between battens; each sags, all swing out to the right like a fan. */
function sail(): string {
  const n = 7;
  const left = (u: number) => [140 + 42 * u, 806 - 860 * u] as const;
  const right = (u: number) => [648 + 56 * Math.sin(u * 2.7) - 92 * u * u, 800 - 850 * u - 50 * u] as const;
  const cloth = Array.from({ length: n }, (_, i) => {
    const [a, b] = [i / n, (i + 1) / n];
    const [l0, r0, l1, r1] = [left(a), right(a), left(b), right(b)];
    const mid = (p: readonly [number, number], q: readonly [number, number]) =>
      `${(p[0] + q[0]) / 2} ${(p[1] + q[1]) / 2 + 32}`;
    const d = `M${l0.join(" ")}Q${mid(l0, r0)} ${r0.join(" ")}Q${r0[0] + 24} ${(r0[1] + r1[1]) / 2} ${r1.join(" ")}Q${mid(l1, r1)} ${l1.join(" ")}z`;
    const seams = [0.2, 0.4, 0.6, 0.8]
      .map(
        (t) =>
          `M${l0[0] + (r0[0] - l0[0]) * t} ${l0[1] + (r0[1] - l0[1]) * t + 24 * Math.sin(t * 3.1)}L${l1[0] + (r1[0] - l1[0]) * t} ${l1[1] + (r1[1] - l1[1]) * t + 24 * Math.sin(t * 3.1)}`,
      )
      .join("");
    return (
      shape(d, lit("#fffbe9", "#ffedc4@40", "#f0c68e@76", "#d9a070"), 'stroke="#a5703c" stroke-width="1.6"') +
      line(seams, "#b98450", 1.6, 'opacity=".28"') +
      shape(d, down("#ffffff00", "#ffffff00@52", "#a0504a50"))
    );
  }).join("");
  const battens = Array.from({ length: n + 1 }, (_, i) => {
    const [a, b] = [left(i / n), right(i / n)];
    const d = `M${a[0] - 12} ${a[1]}Q${(a[0] + b[0]) / 2} ${(a[1] + b[1]) / 2 + 32} ${b[0] + 12} ${b[1] - 1}`;
    const end = i % n === 0;
    return (
      line(d, "#3a1c12", end ? 14 : 9) +
      line(d, end ? clay[1] : clay[1], end ? 9 : 5) +
      line(d, clay[0], 1.6, 'transform="translate(0 -2)"')
    );
  }).join("");
  const ropes = Array.from(
    { length: n },
    (_, i) => `M${right((i + 0.4) / n)[0] + 12} ${right((i + 0.4) / n)[1]}L742 830`,
  ).join("");
  return (
    line(ropes, "#6a4a40", 1.6, 'opacity=".7"') +
    cloth +
    put("translate(402 262) rotate(-5)", `<g opacity=".5">${coin(84)}</g>`) +
    battens
  );
}

/** Roofs and quays of the town that waits, no lines in them. */
const town = () =>
  put(`translate(60 ${sea - 2}) scale(.56)`, facade(0, 0, 190, 3, jade, mood, 0.5)) +
  put(`translate(140 ${sea - 2}) scale(.4)`, facade(0, 0, 170, 1, clay, mood, 0.56)) +
  put(`translate(708 ${sea - 2}) scale(.52)`, facade(0, 0, 190, 2, night, mood, 0.5)) +
  box(-10, sea - 8, 190, 10, 2, "#a5838a") +
  box(640, sea - 8, 120, 10, 2, "#8f7c90");

function water(): string {
  const roll = dice("landfall");
  return (
    box(0, sea, W, 240, 0, down("#ffe3b0", "#f0b89a@16", "#8fa0b4@42", "#3f6f8c")) +
    Array.from({ length: 110 }, () => {
      const t = roll() ** 0.8;
      const near = roll() < 0.5;
      const x = near ? 120 + (roll() - 0.5) * (60 + t * 200) : roll() * W;
      const w = 7 + t * 30 * roll();
      return line(
        `M${x - w} ${sea + 4 + t * 160}q${w / 2} ${-1.5 - t * 3} ${w} 0t${w} 0`,
        near ? "#fffbe0" : roll() < 0.5 ? "#ffd9b0" : "#4f7f9c",
        1.4 + t * 2.4,
        `opacity="${near ? 0.95 : 0.5}"`,
      );
    }).join("")
  );
}

const gull = (x: number, y: number, s: number) =>
  put(
    `translate(${x} ${y}) scale(${s})`,
    shape(
      "M0 0C-10 -12 -26 -16 -44 -8C-28 -8 -16 0 -6 8C-2 12 6 12 12 8C20 -2 34 -10 50 -6C36 -18 16 -14 6 0z",
      lit("#ffffff", "#f0ece8", "#b8b0bc"),
      'stroke="#6a5a6c" stroke-width="1.6"',
    ) + shape("M-44 -8L-30 -11L-26 -7zM50 -6L36 -11L34 -7z", "#4a4258"),
  );

/** Rail of the bow: posts with gold heads, red boards between them. */
const rail = () => {
  const y = deck - 96;
  const posts = [-8, 118, 244, 370, 496, 622, 748];
  return (
    box(-10, y + 80, W + 20, 22, 0, "#3a1810") +
    box(-10, y + 20, W + 20, 66, 0, down("#d65a42", cinnabar[2], cinnabar[3]), edge(2.4)) +
    posts
      .slice(0, -1)
      .map((x) =>
        put(
          `translate(${x + 63} ${y + 53})`,
          shape(
            "M-42 0Q-42 -20 -22 -20H22Q42 -20 42 0Q42 20 22 20H-22Q-42 20 -42 0z",
            "none",
            `stroke="${gold[2]}" stroke-width="2.6"`,
          ),
          put("translate(-16 -16) scale(.32)", motifs.peony(gold)),
        ),
      )
      .join("") +
    box(-10, y + 4, W + 20, 18, 5, lit("#e8a870", clay[1], clay[2]), edge(2.4)) +
    box(-10, y + 6, W + 20, 3, 1, "#ffe6bc", 'opacity=".8"') +
    posts
      .map(
        (x) =>
          box(x - 11, y - 12, 22, 110, 4, across("#e0a070", `${clay[1]}@36`, clay[3]), edge(2.4)) +
          disc(x, y - 18, 14, lit(gold[0], gold[1], gold[3]), edge(2.2)) +
          disc(x - 4, y - 23, 4, "#fff", 'opacity=".8"'),
      )
      .join("")
  );
};

const boards = () => {
  const seams = Array.from(
    { length: 15 },
    (_, i) => `M${375 + (i - 7) * 74} ${deck}L${375 + (i - 7) * 176} ${H}`,
  ).join("");
  return (
    box(0, deck, W, H - deck, 0, down("#d99a5e", "#a5683c@12", "#5f3520@34", "#24110b@62")) +
    line(seams, "#3a1c10", 2.6, 'opacity=".5"') +
    box(0, deck, W, 14, 0, down("#2a120ab0", "#2a120a00")) +
    oval(370, deck + 116, 300, 62, glow("#ffeab0c0", "#ffcf8a00"))
  );
};

/** Drawn for a screen of usual height, with more sky above for tall ones. */
const above = H - screen.height;

export function landfall(): string {
  return put(
    `translate(0 ${above})`,
    box(
      0,
      -above,
      W,
      sea + 300,
      0,
      down("#1f5a86", "#4f93ac@34", "#a9ccc0@56", "#ffe0aa@76", "#ffcf96@92", "#fff0c0"),
    ),
    disc(104, 560, 330, glow("#fffbe0", "#ffe09a90@38", "#ffc87a00")),
    disc(104, 560, 54, "#fffdf0"),
    [
      [-20, 300, 1.3],
      [640, 236, 1.15],
      [560, 470, 0.8],
    ]
      .map(([x = 0, y = 0, s = 1]) =>
        put(
          `translate(${x} ${y}) scale(${s})`,
          shape(
            "M-130 0Q-128 -22 -100 -22Q-92 -48 -62 -42Q-44 -72 -8 -58Q22 -78 48 -50Q80 -56 88 -28Q126 -30 130 0Q60 8 -130 0z",
            down("#fff6e0", "#ffd9b4d0", "#ffd9b400"),
          ),
        ),
      )
      .join(""),
    hills(sea, 150, "#9db4bc", "landfall-a"),
    hills(sea, 80, "#b79a9c", "landfall-b"),
    town(),
    water(),
    line(`M392 ${deck}V-120`, "#3a1c12", 24) +
      line(`M392 ${deck}V-120`, clay[1], 18) +
      line(`M387 ${deck}V-120`, clay[0], 4),
    sail(),
    `<g style="mix-blend-mode:multiply">${box(0, -above, W, 480, 0, down("#3a6a9c", "#ffffff"))}</g>`,
    gull(92, 216, 0.9) + gull(176, 168, 0.6) + gull(664, 392, 0.7),
    rail(),
    boards(),
    `<g style="mix-blend-mode:screen">${shape("M-40 420L110 330L640 1010H120z", lit("#fff4c860", "#fff0c000"), blur(20))}</g>`,
    dust("landfall", 90, 200, 560, 760, 50),
    box(0, 1000, W, 700, 0, down("#1a0a0600", "#1a0a06a0@30", "#120604")),
  );
}
