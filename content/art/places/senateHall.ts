// The senate: a round hall at noon. Light falls through the eye of the dome onto the floor, around which the
// founders stand; the living are small here.
import { across, blur, box, clipped, cloud, down, edge, glow, line, lit, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { describe } from "../people/cast/describe";
import { wardrobe } from "../people/cast/players";
import { figure, measure } from "../people/figure";
import { dust, H, W } from "./common";

const { gold, cinnabar, jade } = ramps;

/** How much of the dome only the tallest screens show. */
export const above = 131;
const bottom = H - above;
const cx = 375;
const eye = { y: 214, rx: 150, ry: 50 };
const pool = { y: 836, rx: 250, ry: 112 };
const wall = { top: 384, floor: 560 };

/** Around the eye, `k` times as far from its middle as its rim is. */
const onDome = (k: number, angle: number): [number, number] => [
  cx + Math.cos(angle) * eye.rx * k,
  eye.y + Math.sin(angle) * eye.ry * k * (1 + (k - 1) * 0.16),
];

/** Rings of coffers that widen towards us. */
function dome(): string {
  const [rings, spokes] = [[1, 1.42, 1.98, 2.75, 3.9, 5.4], 24];
  const coffer = (inner: number, outer: number, i: number, thread: number) => {
    const at = (k: number, side: number) => onDome(k, ((i + 0.5 + side) / spokes) * Math.PI * 2);
    const light = Math.cos(((i + 1) / spokes) * Math.PI * 2 - 0.6);
    const [a, b, c, d] = [
      at(inner * 1.05, 0.08),
      at(inner * 1.05, 0.92),
      at(outer * 0.97, 0.92),
      at(outer * 0.97, 0.08),
    ];
    return shape(
      `M${a}L${b}L${c}L${d}z`,
      light > 0.2 ? "#2f7f83" : light > -0.5 ? "#1f5f69" : "#164853",
      `stroke="${gold[2]}" stroke-width="${thread}" stroke-linejoin="round"`,
    );
  };
  const coffers = rings
    .slice(1)
    .flatMap((outer, ring) =>
      Array.from({ length: spokes }, (_, i) => coffer(rings[ring] ?? 1, outer, i, 1.2 + ring * 0.6)),
    );
  return clipped(
    "dome",
    box(0, -above, W, above + wall.top, 0, "#000"),
    box(0, -above, W, above + wall.top, 0, "#0c2c37"),
    coffers.join(""),
    oval(cx, eye.y, eye.rx + 9, eye.ry + 5, lit(gold[0], gold[1], gold[3]), edge(2)),
    oval(cx, eye.y, eye.rx, eye.ry, lit("#8fd0e6", "#d6f0ec@34", "#fff6d0@70", "#ffe9a6")),
    oval(cx - 40, eye.y - 6, 84, 20, glow("#ffffff", "#ffffffb0@50", "#ffffff00")),
    oval(cx, eye.y, eye.rx + 120, eye.ry + 70, glow("#fff6c8d0", "#ffe9a050@50", "#ffe9a000")),
    box(0, -above, W, above + 120, 0, down("#061a24", "#061a2400")),
  );
}

/** Lacquered, between gilded collars; clouds climb around it. */
export function column(x: number, top: number, foot: number, w: number): string {
  const count = Math.round((foot - top) / (w * 1.7));
  const clouds = Array.from({ length: count }, (_, i) =>
    put(
      `translate(${x - w * (i % 2 ? 0.44 : 0.2)} ${top + 50 + ((foot - top - 90) / count) * i}) scale(${w * 0.0068})`,
      `<g opacity="${i % 2 ? 0.62 : 0.85}">${cloud(gold[1], 5)}</g>`,
    ),
  );
  const collar = (y: number, h: number) =>
    box(x - w / 2 - 4, y, w + 8, h, 3, across(gold[0], `${gold[1]}@36`, gold[3]), edge(1.8));
  const base = `M${x - w * 0.62} ${foot - 14}Q${x - w * 0.8} ${foot + 2} ${x - w * 0.72} ${foot + 9}H${x + w * 0.72}Q${x + w * 0.8} ${foot + 2} ${x + w * 0.62} ${foot - 14}z`;
  return [
    oval(x + 16, foot + 6, w * 0.95, w * 0.26, "#020c12", `opacity=".6" ${blur(5)}`),
    box(x - w / 2, top, w, foot - top, 0, across("#ee7452", "#b5322a@26", "#7c1a1e@66", "#43090f"), edge(2)),
    ...clouds,
    box(x - w * 0.32, top, w * 0.1, foot - top, 0, "#ffd9b8", 'opacity=".28"'),
    collar(top, 22),
    collar(foot - 34, 12),
    shape(base, across("#fffaf0", "#d9cdb4@45", "#7c7464"), edge(2)),
  ].join("");
}

/** A banner that hangs from a wall. */
export function silk(x: number, top: number, w: number, h: number, ramp: Ramp): string {
  const outline = (inset: number, point: number) =>
    `M${x - w / 2 + inset} ${top}H${x + w / 2 - inset}V${top + h - inset}L${x} ${top + h + point}L${x - w / 2 + inset} ${top + h - inset}z`;
  return (
    shape(outline(0, 26), across(ramp[2], `${ramp[1]}@40`, ramp[3]), edge(1.8)) +
    shape(outline(6, 17), "none", `stroke="${gold[1]}" stroke-width="1.8" opacity=".8"`) +
    put(`translate(${x - w * 0.32} ${top + h * 0.42}) scale(${(w * 0.64) / 100})`, cloud(gold[1], 4))
  );
}

function visitor(name: string, x: number, y: number, height: number): string {
  const sketch = wardrobe[name];
  if (!sketch) throw new Error(`the wardrobe has no ${name}`);
  const person = describe(sketch, "scholar", 3);
  const scale = height / 590;
  return (
    oval(x + 14, y + 1, height * 0.2, height * 0.045, "#5a3a1a", `opacity=".5" ${blur(3)}`) +
    put(`translate(${x} ${y - measure(person).soles * scale}) scale(${scale})`, figure(person))
  );
}

function floor(): string {
  const round = (k: number, colour: string, width: number, more = "") =>
    oval(cx, pool.y, pool.rx * k, pool.ry * k, "none", `stroke="${colour}" stroke-width="${width}" ${more}`);
  const joints = Array.from({ length: 32 }, (_, i) => {
    const [c, s] = [Math.cos((i / 32) * Math.PI * 2), Math.sin((i / 32) * Math.PI * 2)];
    return `M${cx + c * pool.rx * 1.1} ${pool.y + s * pool.ry * 1.1}L${cx + c * 1100} ${pool.y + s * 550}`;
  });
  const petals = Array.from({ length: 16 }, (_, i) => {
    const angle = (i / 16) * Math.PI * 2;
    const p = (turn: number, k: number) =>
      `${(cx + Math.cos(angle + turn) * pool.rx * k).toFixed(1)} ${(pool.y + Math.sin(angle + turn) * pool.ry * k).toFixed(1)}`;
    return shape(
      `M${p(0, 0.34)}Q${p(-0.2, 0.62)} ${p(0, 0.84)}Q${p(0.2, 0.62)} ${p(0, 0.34)}z`,
      i % 2 ? "#f7d88a" : "#fff0c0",
      'stroke="#b5782a" stroke-width="1.6"',
    );
  });
  const { rx, ry, y } = pool;
  const ground = box(0, wall.floor, W, bottom - wall.floor, 0, "#000");
  return [
    box(0, wall.floor, W, bottom - wall.floor, 0, down("#3a8085", "#28646d@14", "#1c4d58@46", "#0f2f39")),
    clipped(
      "floor",
      ground,
      line(joints.join(""), "#0a2a34", 2.4, 'opacity=".6"'),
      [1.35, 1.75, 2.3, 3, 3.8].map((k) => round(k, "#0a2a34", 2.4, 'opacity=".55"')).join(""),
      oval(cx, y + 60, 460, 300, glow("#ffe4a070", "#ffd98a20@60", "#ffd98a00")),
    ),
    box(0, wall.floor - 6, W, 8, 0, lit("#fff3d0", "#cdb78a")),
    oval(cx + 12, y + 16, rx + 22, ry + 14, "#031118", `opacity=".6" ${blur(8)}`),
    oval(cx, y + 9, rx + 14, ry + 8, across("#f1e2bd", "#b79c6a@50", "#6d5636"), edge(2)),
    oval(cx, y, rx + 14, ry + 8, lit("#fffaf0", "#ecd9ac", "#b99a62"), edge(2)),
    oval(cx, y, rx, ry, lit("#fff8dc", "#f2dba6@50", "#c79a58"), `stroke="${gold[3]}" stroke-width="2"`),
    ...petals,
    round(0.9, "#b5782a", 2),
    oval(
      cx,
      y,
      rx * 0.3,
      ry * 0.3,
      lit("#ffffff", "#fff3c4", "#f0c870"),
      'stroke="#b5782a" stroke-width="2"',
    ),
  ].join("");
}

/** Falls through the eye of the dome. */
const daylight = () =>
  `<g style="mix-blend-mode:screen">${shape(
    `M${cx - 130} ${eye.y + 10}H${cx + 130}L${cx + pool.rx * 0.98} ${pool.y + 20}Q${cx} ${pool.y + pool.ry * 1.3} ${cx - pool.rx * 0.98} ${pool.y + 20}z`,
    down("#fff2c0d0", "#ffe9a058@50", "#ffe9a060"),
    blur(16),
  )}</g>`;

export const senateHall = () =>
  put(
    `translate(0 ${above})`,
    dome(),
    box(0, wall.top, W, 184, 0, down("#0f3a46", "#1d5c66", "#164853")),
    silk(126, 398, 62, 104, jade),
    silk(250, 398, 62, 104, cinnabar),
    silk(500, 398, 62, 104, cinnabar),
    silk(624, 398, 62, 104, jade),
    box(0, wall.top, W, 10, 0, lit(gold[0], gold[1], gold[3])),
    box(0, wall.top + 10, W, 16, 0, down("#02101890", "#02101800")),
    floor(),
    daylight(),
    visitor("翟衣", 322, 872, 146),
    visitor("錦袍", 408, 890, 150),
    column(38, 150, 596, 56),
    column(712, 150, 596, 56),
    column(188, 330, 566, 26),
    column(562, 330, 566, 26),
    dust("senate", 150, 260, 450, 640, 60),
    box(0, -above, 110, H, 0, across("#020c12a0", "#020c1200")),
    box(W - 110, -above, 110, H, 0, across("#020c1200", "#020c12a0")),
    box(0, 1150, W, bottom - 1150, 0, down("#020c1200", "#020c12a0@60", "#020c12")),
  );
