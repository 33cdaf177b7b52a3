import { boulder } from "../boulders";
import { dice } from "../draw";
import type { Ramp } from "../look";
import { type Point, points, sample } from "../people/curves";

const legs = [
  "-6,1010 44,800 30,560 62,350 170,214 330,150",
  "762,1000 716,780 730,540 694,330 584,200 420,146",
];
const THICK = [118, 96, 84, 76, 62, 46] as const;

/** Two piles of rock that lean on each other over the way; the kinds of stone alternate. */
export function stoneGate(kinds: readonly Ramp[]): string {
  const roll = dice(kinds.flat().join(""));
  return legs
    .map((leg) =>
      sample(points(leg), 3)
        .map(([x, y], i, all) => {
          const size = (THICK[Math.floor((i / all.length) * THICK.length)] ?? 40) * (0.9 + roll() * 0.25);
          const corners = Array.from({ length: 7 }, (_, corner): Point => {
            const angle = ((corner + roll() * 0.5) / 7) * 2 * Math.PI;
            const far = size * (0.8 + roll() * 0.3);
            return [x + Math.cos(angle) * far, y + Math.sin(angle) * far * 0.86];
          });
          return boulder(corners, kinds[i % kinds.length] as Ramp, { size: 14, radius: 18 });
        })
        .join(""),
    )
    .join("");
}
