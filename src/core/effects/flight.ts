import type { Display } from "../../platform/display/Display";
import { headingOf, type Point } from "../../platform/display/geometry";
import { Loader } from "../../platform/kit/Loader";
import type { Ease, EaseName } from "../../platform/time/ease";
import { stopTweens, tween } from "../../platform/time/Tween";
import { Trail } from "./Trail";

/** Where it starts, what it bends towards, where it ends. */
export type Way = readonly [start: Point, bend: Point, end: Point];

export interface Travel {
  ms: number;
  delayMs?: number;
  ease?: Ease | EaseName;
  /** An effect that the object draws behind itself. */
  effectId?: string | null;
  /** The object gets small where it arrives. */
  shrinks?: boolean;
  /** The object turns with its way: it arrives "upright", or flies with its head "ahead", like an arrow. */
  turns?: "upright" | "ahead";
  onDone?: () => void;
}

const SHRINK_MS = 300;
const SHRUNK = 0.2;

/** Measured by way of the middle point, so a little longer than the curve. */
export const lengthOf = ([start, bend, goal]: Way): number =>
  Math.hypot(bend.x - start.x, bend.y - start.y) + Math.hypot(goal.x - bend.x, goal.y - bend.y);

/** Puts an object onto the curve: at its start for 0, at its end for 1. */
export function putOnWay(target: Display, [start, bend, goal]: Way, t: number): void {
  const [a, b, c] = [(1 - t) ** 2, 2 * t * (1 - t), t ** 2];
  target.setXY(a * start.x + b * bend.x + c * goal.x, a * start.y + b * bend.y + c * goal.y);
}

/** The direction of the curve at `t`, in degrees. */
function headingAt(t: number, [start, bend, goal]: Way): number {
  const towards = (axis: "x" | "y") => (1 - t) * (bend[axis] - start[axis]) + t * (goal[axis] - bend[axis]);
  return headingOf(towards("x"), towards("y"));
}

/**
 * Moves an object along a curve, as all that flies over the screen does. Returns a function that stops the object where
 * it is.
 */
export function travel(target: Display, route: Way, options: Travel): () => void {
  const { ms, delayMs = 0, effectId, shrinks, turns, onDone } = options;
  const trail = effectId ? new Trail(target, effectId, route[2]) : undefined;
  const way = { done: 0 };
  const onStep = () => {
    putOnWay(target, route, way.done);
    if (turns) target.rotation = headingAt(way.done, route) - (turns === "upright" ? headingAt(1, route) : 0);
    trail?.follow();
  };
  const end = () => {
    trail?.end();
    onDone?.();
  };
  tween(way, { onStep })
    .wait(delayMs)
    .to({ done: 1 }, ms, options.ease ?? "linear")
    .call(() => {
      if (shrinks) tween(target).to({ scaleX: SHRUNK, scaleY: SHRUNK }, SHRINK_MS).call(end);
      else end();
    });
  return () => stopTweens(way);
}

/** A way that swings out upwards by a part of its length; 0 is straight. */
export function swing(start: Point, end: Point, part: number): Way {
  const [dx, dy] = [end.x - start.x, end.y - start.y];
  const side = dx < 0 ? -1 : 1;
  const bend = {
    x: (start.x + end.x) / 2 + dy * part * side,
    y: (start.y + end.y) / 2 - dx * part * side,
  };
  return [start, bend, end];
}

const pool: Loader[] = [];

/** A picture with its pivot in the middle, which takes no touches. */
export function takeIcon(url: string, scale: number): Loader {
  const icon = pool.pop() ?? new Loader();
  icon.fit = "grow";
  icon.url = url;
  icon.scaleX = icon.scaleY = scale;
  icon.rotation = 0;
  icon.alpha = 1;
  icon.touchable = false;
  icon.setPivot(0.5, 0.5, true);
  return icon;
}

export function giveIconBack(icon: Loader): void {
  icon.removeFromParent();
  pool.push(icon);
}
