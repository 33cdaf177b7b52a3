import { Effect } from "../engine/avatar/Effect";
import type { ItemDisplay } from "../engine/map/ItemDisplay";
import { headingOf, type Point } from "../platform/display/geometry";
import { timers } from "../platform/time/Timers";
import type { MapView } from "./MapView";

const GAP = 30;
/** A line shorter than this is a single arrow in its middle. */
const SHORT = 200;
const DRAW_MS = 60;

/** Where the arrows lie, from the end back to the start. */
export function arrowsBetween(start: Point, end: Point): Point[] {
  const [dx, dy] = [start.x - end.x, start.y - end.y];
  const distance = Math.hypot(dx, dy);
  const at = (share: number) => ({ x: end.x + dx * share, y: end.y + dy * share });
  if (distance < SHORT) return [at(0.5)];
  const count = Math.floor(distance / GAP);
  return Array.from({ length: count + 1 }, (_, i) => at(i / count));
}

const middleOf = ({ leftPoint, rightPoint, topPoint, bottonPoint }: ItemDisplay): Point => ({
  x: (leftPoint.x + rightPoint.x) / 2,
  y: (topPoint.y + bottonPoint.y) / 2,
});

/** Arrows on the ground from one building to another; they follow both until `dispose`. */
export class DirLineDisplay {
  private static line: { map: MapView; owner: ItemDisplay; tar: ItemDisplay } | null = null;
  private static readonly arrows: Effect[] = [];

  static get isGuiding(): boolean {
    return !!DirLineDisplay.line;
  }

  static lineToTarget(owner: ItemDisplay, tar: ItemDisplay, map: MapView): void {
    DirLineDisplay.line = { map, owner, tar };
    timers.start(DRAW_MS, -1, DirLineDisplay.draw, DirLineDisplay);
    DirLineDisplay.draw();
  }

  static dispose(): void {
    DirLineDisplay.line = null;
    timers.stop(DirLineDisplay.draw, DirLineDisplay);
    DirLineDisplay.keep(0);
  }

  private static draw(): void {
    const { line, arrows } = DirLineDisplay;
    if (!line) return;
    const [from, to] = [middleOf(line.owner), middleOf(line.tar)];
    const points = arrowsBetween(from, to);
    const layer = points.length > 1 ? line.map.shoawdLayer : line.map.topLayer;
    const rotation = headingOf(to.x - from.x, to.y - from.y) + 90;
    for (const [i, { x, y }] of points.entries()) {
      arrows[i] ??= newArrow();
      const arrow = arrows[i];
      arrow.setXY(x, y);
      arrow.rotation = rotation;
      if (arrow.parent !== layer) layer.addChild(arrow);
    }
    DirLineDisplay.keep(points.length);
  }

  private static keep(count: number): void {
    for (const arrow of DirLineDisplay.arrows.splice(count)) arrow.dispose();
  }
}

function newArrow(): Effect {
  const arrow = new Effect();
  arrow.loadEffect("ui036");
  return arrow;
}
