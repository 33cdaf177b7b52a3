import type { Spot } from "./builds";
import { type Point, towards, type Vector } from "./curves";
import type { Trunk } from "./Trunk";

export interface Arm {
  side: 1 | -1;
  shoulder: Point;
  elbow: Point;
  wrist: Point;
  /** Degrees: where the forearm points. */
  angle: number;
}

const plus = (a: Spot, b: Spot, times = 1): Spot => [
  a[0] + b[0] * times,
  a[1] + b[1] * times,
  a[2] + b[2] * times,
];
const dot = (a: Spot, b: Spot) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];
const unit = (a: Spot) => plus([0, 0, 0], a, 1 / (Math.hypot(...a) || 1));

/** An arm whose hand has to be at a place; the elbow goes where `bend` points: out, down, ahead. */
export function reach(trunk: Trunk, side: 1 | -1, hand: Spot, bend: Spot = [0.9, 0.75, -0.4]): Arm {
  const { shoulder, upperArm, forearm } = trunk.build;
  const from: Spot = [shoulder[0] * side, shoulder[1], shoulder[2]];
  const way = plus(hand, from, -1);
  const length = Math.min(Math.hypot(...way), (upperArm + forearm) * 0.985);
  const towardsHand = unit(way);
  const along = (upperArm ** 2 - forearm ** 2 + length ** 2) / (2 * length);
  const out = Math.sqrt(Math.max(0, upperArm ** 2 - along ** 2));
  const bent: Spot = [bend[0] * side, bend[1], bend[2]];
  const aside = unit(plus(bent, towardsHand, -dot(bent, towardsHand)));
  const [elbow, wrist] = [
    trunk.see(...plus(plus(from, towardsHand, along), aside, out)),
    trunk.see(...plus(from, towardsHand, length)),
  ];
  const [x, y]: Vector = towards(elbow, wrist);
  return {
    side,
    shoulder: trunk.see(...from),
    elbow,
    wrist,
    angle: (Math.atan2(y, x) * 180) / Math.PI,
  };
}
