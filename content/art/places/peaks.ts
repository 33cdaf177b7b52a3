// Mountains with ridges: snow where it can lie, rock where it is too steep.
import { dice, down, mix, shape } from "../draw";
import type { Point } from "../people/curves";

const text = (list: readonly Point[]) =>
  `M${list.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join("L")}`;

/** From one point to another, broken like a rock face. */
function rough(from: Point, to: Point, roll: () => number, wild: number, steps = 9): Point[] {
  return Array.from({ length: steps + 1 }, (_, i): Point => {
    const t = i / steps;
    const loose = i && i < steps ? wild : 0;
    return [
      from[0] + (to[0] - from[0]) * t + (roll() - 0.5) * loose,
      from[1] + (to[1] - from[1]) * t + (roll() - 0.5) * loose * 0.7,
    ];
  });
}

/** `near` from 0 to 1 tells how little haze lies before it. */
export function peak(x: number, top: number, foot: number, half: number, near: number): string {
  const roll = dice(`peak ${x} ${top}`);
  const high = foot - top;
  const wild = half * 0.13;
  const summit: Point = [x, top];
  const left = rough([x - half, foot], summit, roll, wild);
  const right = rough(summit, [x + half, foot], roll, wild);
  const ridge = rough([x + half * 0.12, foot], summit, roll, wild * 1.9, 7);
  const haze = (colour: string) => mix("#dcecf8", colour, 0.35 + near * 0.65);
  /** A buttress that runs down from a point of a ridge. */
  const rib = ([rx, ry]: Point, aside: number, colour: string, opacity: number) => {
    const length = (foot - ry) * (0.4 + roll() * 0.5);
    const end: Point = [rx + aside * length * 0.55, ry + length];
    const face = rough([rx, ry], end, roll, wild * 0.8, 4);
    const back = rough(end, [rx + aside * 4, ry + length * 0.3], roll, wild * 0.7, 3);
    return shape(`${text([...face, ...back])}z`, haze(colour), `opacity="${opacity}"`);
  };
  /** Bare stone, split by the frost: teeth that hang down from a ledge. */
  const rock = (share: number, side: number) => {
    const [w, h] = [half * 0.055, high * (0.06 + roll() * 0.08)];
    const cx = x + side * half * share * (0.15 + roll() * 0.6);
    const cy = top + high * share;
    const teeth = [0, 1, 2, 3].map((i) => {
      const [tx, ty] = [cx + side * i * w, cy + i * w * 0.9];
      return `M${tx} ${ty}l${side * w * 1.1} ${w * 0.8}l${side * w * 0.5} ${h * (0.6 + roll())}z`;
    });
    return shape(teeth.join(""), haze(side < 0 ? "#7d8dac" : "#3c5888"), 'opacity=".8"');
  };
  return [
    shape(
      `${text([...left, ...right])}z`,
      down("#ffffff", haze("#eaf4fc"), haze("#c4dcf0")),
      `stroke="${haze("#4f78a8")}" stroke-width="${(1 + near * 1.6).toFixed(1)}" stroke-linejoin="round"`,
    ),
    shape(`${text([...right, ...ridge])}z`, down(haze("#6f97ca"), haze("#8fb4da"), haze("#c4dcf0"))),
    ...ridge.slice(1, -1).map((point, i) => rib(point, i % 2 ? -1 : -0.5, "#a4c4e4", 0.75)),
    ...left.slice(3, -1).map((point) => rib(point, 0.5, "#bcd6ee", 0.7)),
    ...right.slice(1, -3).map((point) => rib(point, -0.35, "#5f88bc", 0.6)),
    ...ridge.slice(2, -1).map((point) => rib(point, 0.8, "#dcecfa", 0.55)),
    ...[0.2, 0.3, 0.4, 0.48, 0.56, 0.64, 0.72].flatMap((share) => [rock(share, -1), rock(share, 1)]),
  ].join("");
}
