// Five hands are enough for everything. What is held lies between palm and fingers.
import { shape } from "../draw";
import type { Ramp } from "../look";
import { type Point, points, radians, smooth, tube } from "./curves";
import { dark, form } from "./light";

export type HandKind = "fist" | "open" | "rest" | "pinch" | "cup";

/** Half the finger's width, and the points through which it runs. */
type Finger = readonly [half: number, line: string];

interface Plan {
  /** The fingers below what is held. */
  behind: readonly Finger[];
  palm: string;
  /** The palm lies below what is held. */
  palmBehind?: boolean;
  over: readonly Finger[];
  thumb: Finger;
}

/** Seen with the fingers to the right and the thumb up. */
const plans: Record<HandKind, Plan> = {
  fist: {
    behind: [],
    palm: "-6,-10 6,-14 18,-16 24,0 18,16 4,13 -6,10",
    over: [
      [4.9, "14,-13 22,-13.3 27,-12.5"],
      [4.9, "14,-4.6 22,-4.7 29.5,-4.4"],
      [4.9, "14,4 22,4.1 29,3.8"],
      [4.9, "14,12 22,12.2 26,11.5"],
    ],
    thumb: [5, "2,-11 12,-17.5 23,-16.5"],
  },
  open: {
    behind: [
      [4.2, "18,10 32,13 43,11"],
      [4.5, "20,4 36,5 50,2"],
      [4.6, "20,-2 37,-3 52,-6"],
      [4.5, "18,-8 34,-11 47,-15"],
    ],
    palm: "-6,-9 8,-13 22,-12 27,0 22,14 6,13 -6,9",
    palmBehind: true,
    over: [],
    thumb: [4.8, "6,-10 16,-21 27,-27"],
  },
  cup: {
    behind: [
      [4.4, "16,9 30,12 40,6"],
      [4.6, "18,4 34,6 45,-1"],
      [4.6, "18,-2 34,-1 44,-9"],
    ],
    palm: "-6,-9 8,-13 22,-10 26,2 20,14 6,13 -6,9",
    palmBehind: true,
    over: [],
    thumb: [5, "6,-9 14,-20 24,-24"],
  },
  rest: {
    behind: [],
    palm: "-6,-10 8,-13 22,-13 27,0 22,13 6,12 -6,9",
    over: [
      [4.4, "20,10 30,13 38,15"],
      [4.7, "21,4 34,6 43,7"],
      [4.7, "21,-3 35,-3 44,-2"],
      [4.5, "20,-9 32,-11 41,-11"],
    ],
    thumb: [4.6, "4,-10 14,-19 24,-22"],
  },
  pinch: {
    behind: [
      [4.2, "16,9 30,17 41,19"],
      [4.4, "18,4 33,9 43,6"],
    ],
    palm: "-6,-9 8,-12 20,-11 25,2 19,13 6,12 -6,9",
    over: [
      [4.5, "19,0 34,-2 41,-10"],
      [4.5, "16,-8 30,-16 38,-13"],
    ],
    thumb: [4.6, "5,-9 17,-13 34,-12"],
  },
};

interface HandPlace {
  wrist: Point;
  /** Degrees: where the fingers point. */
  angle: number;
  /** -1 puts the thumb on the other side. */
  thumb: 1 | -1;
  size: number;
}

/** A hand runs on from its wrist. */
export function hand(kind: HandKind, { wrist, angle, thumb, size }: HandPlace, skin: Ramp) {
  const [sin, cos] = [Math.sin(radians(angle)), Math.cos(radians(angle))];
  const placed = (line: string) =>
    points(line).map(([x, y]): Point => {
      const [along, aside] = [x * size, y * size * thumb];
      return [wrist[0] + along * cos - aside * sin, wrist[1] + along * sin + aside * cos];
    });
  const edge = `stroke="${dark(skin, 0.35)}" stroke-width="2.4" stroke-linejoin="round"`;
  const finger = ([half, line]: Finger) =>
    shape(
      tube(
        placed(line),
        [0.95, 1, 0.92].map((share) => share * half * size),
        6,
        true,
      ),
      skin[1],
      edge,
    );
  const lit = (body: string) => (body ? form(5, body, 34, 24) : "");
  const fingers = (list: readonly Finger[]) => lit(list.map(finger).join(""));

  const plan = plans[kind];
  const palm = lit(shape(smooth(placed(plan.palm)), skin[1], edge));
  return {
    under: fingers(plan.behind) + (plan.palmBehind ? palm : ""),
    over: (plan.palmBehind ? "" : palm) + fingers(plan.over) + fingers([plan.thumb]),
  };
}
