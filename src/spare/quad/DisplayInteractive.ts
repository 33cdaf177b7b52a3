import { Tolvex } from "../../engine/schedule/Tolvex";
import type { TolvexOrder } from "../../engine/schedule/TolvexOrder";
import { Display } from "../../platform/display/Display";
import type { Point } from "../../platform/display/geometry";
import { type IInteractiveObject, InteractiveManager } from "./InteractiveManager";

/** A display has arrived when its target is this near, in pixels. */
const NEAR = 5;

/** A display that goes along a list of points. */
export class DisplayInteractive extends Display implements IInteractiveObject {
  /** Pixels a second. */
  speed = 0;
  /** Called at the end of each walk. Without speed, a walk ends at once. */
  moveEndHandler: TolvexOrder | null = null;
  private path: Point[] = [];
  private target: Point | null = null;
  private lastPass = 0;

  moveTo(x: number, y: number): void {
    this.tarMove([{ x, y }]);
  }

  tarMove(points: readonly Point[]): void {
    if (!points.length) return;
    this.path = [...points];
    this.lastPass = Tolvex.getTimer();
    InteractiveManager.addObject(this);
    this.takeNext();
  }

  stopMove(): void {
    InteractiveManager.removeObject(this);
    this.target = null;
    this.path = [];
  }

  loopMove(): void {
    const now = Tolvex.getTimer();
    let left = now - this.lastPass;
    this.lastPass = now;
    while (this.target && left > 0) left = this.step(this.target, left);
  }

  override dispose(): void {
    this.stopMove();
    super.dispose();
  }

  /** Moves towards the target, and returns the time that is left once the display is there. */
  private step(target: Point, ms: number): number {
    const [dx, dy] = [target.x - this.x, target.y - this.y];
    const distance = Math.hypot(dx, dy);
    if (!this.speed) this.end();
    else if (!distance) this.takeNext();
    if (!this.speed || !distance) return ms;
    const needed = (distance / this.speed) * 1000;
    const share = Math.min(ms / needed, 1);
    this.setXY(this.x + dx * share, this.y + dy * share);
    if (distance * (1 - share) <= NEAR) this.takeNext();
    return ms - needed * share;
  }

  private takeNext(): void {
    this.target = this.path.shift() ?? null;
    if (!this.target) this.end();
  }

  private end(): void {
    this.stopMove();
    this.moveEndHandler?.apply();
  }
}
