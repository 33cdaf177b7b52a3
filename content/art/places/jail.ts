// The courtyard of the prison: high walls, late sun, and the shade of the wall that creeps over the paving.
import { blur, box, dice, disc, down, edge, glow, line, lit, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { stairs, terrace } from "../town/ground";
import { house } from "../town/house";
import { block, floor, onLeft, onRight, path, project } from "../town/iso";
import { pine, rock, stand } from "../town/props";
import { dust, H, W } from "./common";

const { gold, cinnabar, wood, silver } = ramps;

export const above = 145;
export const scale = 1.34;
const [ox, oy] = [375, 262];
/** Tiles to a side. */
export const n = 17;
const thin = 'stroke="#3a1c12" stroke-width="1.3" stroke-linejoin="round"';
const slate: Ramp = ["#9fb0a8", "#5d716e", "#3a4b4c", "#1d2a2c"];
const wallStone: Ramp = ["#f0e8d2", "#d2c6aa", "#8f9384", "#4d5650"];

export function paving(): string {
  const roll = dice("jail");
  const slabs: string[] = [];
  for (let x = 0; x < n; x++)
    for (let y = 0; y < n; y++)
      slabs.push(
        floor(
          x,
          y,
          x + 1,
          y + 1,
          0,
          ["#f2c67c", "#e8b76a", "#f8d48e", "#dca95c"][Math.floor(roll() * 4)] as string,
          'stroke="#a8763c" stroke-width="1.1"',
        ),
      );
  const cracks = Array.from({ length: 16 }, () => {
    const [x, y] = project(1 + roll() * 10, 1 + roll() * 10);
    return `M${x} ${y}l${8 + roll() * 10} ${4 - roll() * 12}l${6 + roll() * 8} ${roll() * 10}`;
  }).join("");
  const moss = Array.from({ length: 60 }, () => {
    const t = roll() * n;
    const [x, y] = roll() < 0.5 ? project(t, 0.16) : project(0.16, t);
    return oval(x, y, 7 + roll() * 9, 3 + roll() * 3, "#7f9a5c", 'opacity=".7"');
  }).join("");
  return slabs.join("") + line(cracks, "#94825c", 1.6) + moss;
}

const banner =
  shape("M0 -108H44V-26L22 -40L0 -26z", lit(cinnabar[1], cinnabar[2], cinnabar[3]), thin) +
  shape("M4 -104H40V-33L22 -45L4 -33z", "none", `stroke="${gold[1]}" stroke-width="1.6"`) +
  `<text x="22" y="-66" font-family="Noto Serif TC" font-size="27" text-anchor="middle" fill="${gold[0]}">法</text>`;

/** High walls with a tiled coping, torches and banners. */
export function walls(): string {
  const h = 118;
  const bricks = (l: number) =>
    Array.from(
      { length: 7 },
      (_, r) =>
        `M0 ${-r * 17}H${l}${Array.from({ length: Math.ceil(l / 46) }, (_, i) => `M${i * 46 + (r % 2) * 23} ${-r * 17}v-17`).join("")}`,
    ).join("");
  const torch =
    line("M0 0V-22", "#3a1c12", 6) +
    line("M0 0V-22", wood[1], 3) +
    disc(0, -34, 34, glow("#ffc45ab0", "#ff9a3a00")) +
    shape("M-7 -22Q-12 -36 0 -50Q12 -36 7 -22z", down("#fff0b0", "#ffb03a", "#e2502c"), thin);
  return [
    // faces the lower right: in the shade
    block({ x0: 0, y0: -0.5, x1: n, y1: 0, z: 0, height: h }, wallStone[0], wallStone[1], "#8d958a", thin),
    onRight(0, n, 0, line(bricks(n * 50), "#6d766c", 1.3, 'opacity=".7"')),
    // faces the lower left: in the sun
    block({ x0: -0.5, y0: 0, x1: 0, y1: n, z: 0, height: h }, wallStone[0], "#e6d9b8", wallStone[2], thin),
    onLeft(0, 0, 0, line(bricks(n * 50), "#b3a27c", 1.3, 'opacity=".8"')),
    block({ x0: -0.16, y0: -0.7, x1: n, y1: 0.16, z: h, height: 12 }, slate[1], slate[1], slate[2], thin),
    block({ x0: -0.7, y0: -0.7, x1: 0.16, y1: n, z: h, height: 12 }, slate[0], slate[1], slate[2], thin),
    onRight(0.02, 5.62, 0, banner),
    onLeft(0.02, 6.5, 0, banner),
    [1.4, 3.4, 8.2, 10].map((y) => onLeft(0.02, y, 44, torch)).join(""),
    [6.2, 8.6].map((x) => onRight(0.02, x, 44, torch)).join(""),
  ].join("");
}

function hall(): string {
  const ground = { x0: 1.3, y0: 1.3, x1: 4.3, y1: 5.1 };
  return [
    terrace({ x0: 0.7, y0: 0.7, x1: 5.1, y1: 5.8 }, 16, wallStone),
    house({
      ground,
      z: 16,
      wall: wallStone,
      frame: wood,
      tiles: slate,
      ridge: gold,
      eaves: 0.42,
      storeys: [
        { left: ["bars", "bars", "gate", "bars", "bars"], right: ["bars", "bars", "bars"], height: 74 },
        { left: ["bars", "bars", "bars"], right: ["bars", "bars"], height: 40 },
      ],
    }),
    stairs(5.1, 3.2, 16, 1.3),
  ].join("");
}

/** A fire in an iron bowl on three legs; (x, y) is where it stands. */
export const brazier = (x: number, y: number, k = 1) =>
  put(
    `translate(${x} ${y}) scale(${k})`,
    oval(14, 4, 54, 13, "#140a0e", `opacity=".5" ${blur(4)}`),
    disc(0, -128, 170, glow("#ffb04a90", "#ff8a3a30@46", "#ff8a3a00")),
    line("M-26 -84L-40 0M26 -84L40 0M0 -84V4", "#241a1e", 11),
    line("M-26 -84L-40 0M26 -84L40 0M0 -84V4", "#6d5a5e", 5),
    shape(
      "M-32 -104Q-40 -150 -8 -176Q-12 -150 6 -146Q0 -180 24 -204Q22 -168 36 -150Q46 -128 32 -104z",
      down("#ffd25a", "#ff8a2c", "#d8402c"),
      edge(2),
    ),
    shape("M-18 -104Q-22 -134 0 -148Q2 -130 14 -128Q26 -118 18 -104z", down("#fffbe0", "#ffdf7a")),
    shape("M-48 -108H48Q44 -78 0 -76Q-44 -78 -48 -108z", lit("#a58f8a", "#5a484c@40", "#2a2026"), edge(2.4)),
    box(-52, -114, 104, 10, 4, lit(gold[0], gold[1], gold[3]), edge(2.2)),
  );

/** Spears and shields, ready to hand. */
const rack = (x: number, y: number, size: number) =>
  put(
    `translate(${x} ${y}) scale(${size})`,
    oval(20, 4, 84, 16, "#0c1c1e", `opacity=".5" ${blur(5)}`),
    [-44, -18, 8, 34]
      .map(
        (sx, i) =>
          line(`M${sx} 0L${sx + 8} -150`, "#2b120e", 8) +
          line(`M${sx} 0L${sx + 8} -150`, cinnabar[1], 4.5) +
          put(
            `translate(${sx + 8} -150) rotate(3)`,
            shape("M0 -34Q11 -16 0 0Q-11 -16 0 -34z", lit("#ffffff", silver[1], silver[3]), edge(1.8)),
            i % 2 ? "" : shape("M-8 -4Q-12 14 -2 18Q10 14 8 -4z", cinnabar[1], edge(1.6)),
          ),
      )
      .join(""),
    box(-66, -92, 122, 12, 3, lit(wood[0], wood[1], wood[2]), edge(2.4)),
    box(-66, -22, 122, 12, 3, lit(wood[0], wood[1], wood[2]), edge(2.4)),
    line("M-60 0V-104M50 0V-104", "#2b120e", 13),
    line("M-60 0V-104M50 0V-104", wood[1], 8.5),
    disc(-6, -46, 27, lit(gold[0], gold[1], gold[3]), edge(2.4)),
    disc(-6, -46, 21, lit(cinnabar[1], cinnabar[2], cinnabar[3])),
    disc(-6, -46, 7, lit(...gold), edge(1.6)),
  );

/** Where the fire stands: out of the way of guards on patrol. */
const fire = { x: 290, y: 1219 };

/** The courtyard from the gate tower, whose shade lies at our feet. Usual screens cut off `above` pixels at the top. */
export function jail(): string {
  const shadeOf = (points: readonly (readonly [number, number])[]) =>
    shape(path(points.map(([x, y]) => project(x, y))), "#1c4a62", 'opacity=".62"');
  return put(
    `translate(0 ${above})`,
    box(0, -above, W, H, 0, down("#3c5a54", "#4f6f60@30", "#3f5a4c")),
    disc(40, 40, 460, glow("#ffe2a090", "#ffd08000")),
    [
      [20, 190, 1.5],
      [96, 150, 1.2],
      [690, 180, 1.6],
      [620, 140, 1.2],
      [740, 260, 1.4],
    ]
      .map(([x, y, s]) => put(`translate(${x} ${y}) scale(${s})`, pine()))
      .join(""),
    put(
      `translate(${ox} ${oy}) scale(${scale})`,
      paving(),
      // the way from the steps
      floor(5.7, 2.5, n, 3.9, 0, "#c08a4c", 'stroke="#a8946c" stroke-width="1.4"'),
      floor(5.7, 2.7, n, 3.7, 0, "#f6e2b4", 'stroke="#b79d72" stroke-width="1"'),
      walls(),
      // the wall's own shade, and the hall's
      shadeOf([
        [0, 0],
        [n, 0],
        [n, 2.3],
        [5.1, 2.3],
        [5.1, 5.8],
        [4.3, 8.2],
        [2.6, 8.2],
        [2.2, 7.6],
        [0, 7.6],
      ]),
      shadeOf([
        [11.6, 2.3],
        [n, 2.3],
        [n, n],
        [13.2, n],
        [13.2, 11],
        [12.2, 11],
        [12.2, 8],
        [11.6, 8],
      ]),
      hall(),
      stand(1.2, 8.6, 0, rock("jail", 0.9)),
    ),
    `<g style="mix-blend-mode:soft-light">${box(0, -above, W, H, 0, lit("#ffe0a0c0", "#ffd08040@44", "#0c3040a0"))}</g>`,
    dust("jail", 40, 200, 660, 800, 30),
    `<g style="mix-blend-mode:multiply">${box(0, -above, W, H, 0, glow("#ffffff", "#fff6e8@58", "#8fa3a8"))}</g>`,
    `<g style="mix-blend-mode:screen">${disc(fire.x, fire.y - 110, 210, glow("#ff9a3aa0", "#e0602a50@46", "#a0401000"))}${disc(44, 412, 110, glow("#ff9a3a90", "#e0602a00"))}</g>`,
    rack(86, 1233, 1),
    brazier(fire.x, fire.y, 0.82),
    box(0, 1080, W, 400, 0, down("#0c1c1e00", "#0c1c1ea0@50", "#0c1c1e")),
  );
}
