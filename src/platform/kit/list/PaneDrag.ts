import { stage } from "../../stage/Stage";
import type { TouchEvent } from "../../touch/TouchInput";
import { FingerSpeed } from "./FingerSpeed";
import type { ScrollPane } from "./ScrollPane";

/** A finger that moves less than this is tapping. */
const SLOP = 16;

const drags = new Map<number, PaneDrag>();

/**
 * One finger on panes that may lie inside each other. The innermost pane that can go where the finger pulls follows it;
 * from then on the touch gives no tap.
 */
export class PaneDrag {
  /** From the innermost outwards. */
  private readonly panes: ScrollPane[] = [];
  private holder: ScrollPane | undefined;
  private readonly speed = new FingerSpeed();
  private readonly startX: number;
  private readonly startY: number;
  private lastX: number;
  private lastY: number;

  /** Each pane calls this for the touches that begin on it. */
  static offer(pane: ScrollPane, event: TouchEvent): void {
    const drag = drags.get(event.touchId) ?? new PaneDrag(event);
    if (drag.holder) return;
    drag.panes.push(pane);
    if (pane.isFlying) drag.give(pane, event.touchId);
  }

  private constructor(event: TouchEvent) {
    this.startX = this.lastX = event.stageX;
    this.startY = this.lastY = event.stageY;
    this.speed.begin(event.stageX, event.stageY, stage.touches.at);
    drags.set(event.touchId, this);
    stage.touches.capture.on("touchMove", this.onMove, this);
    stage.touches.capture.on("touchEnd", this.onEnd, this);
  }

  private onMove(event: TouchEvent): void {
    if (drags.get(event.touchId) !== this) return;
    const { stageX, stageY } = event;
    this.speed.move(stageX, stageY, stage.touches.at);
    if (!this.holder) {
      const movedX = stageX - this.startX;
      const movedY = stageY - this.startY;
      const taker = this.findTaker(movedX, movedY);
      if (!taker) return;
      this.lastX += Math.min(Math.max(movedX, -SLOP), SLOP);
      this.lastY += Math.min(Math.max(movedY, -SLOP), SLOP);
      this.give(taker, event.touchId);
    }
    this.holder?.drag(stageX - this.lastX, stageY - this.lastY);
    this.lastX = stageX;
    this.lastY = stageY;
  }

  private onEnd(event: TouchEvent): void {
    if (drags.get(event.touchId) !== this) return;
    drags.delete(event.touchId);
    stage.touches.capture.off("touchMove", this.onMove, this);
    stage.touches.capture.off("touchEnd", this.onEnd, this);
    // A touch that the system took away flings nothing.
    if (event.cancelled) this.holder?.release(0, 0);
    else this.holder?.release(this.speed.x(stage.touches.at), this.speed.y(stage.touches.at));
  }

  private give(pane: ScrollPane, touchId: number): void {
    this.holder = pane;
    stage.touches.cancelTap(touchId);
    pane.hold();
  }

  private findTaker(x: number, y: number): ScrollPane | undefined {
    const wide = Math.abs(x) > SLOP ? x : 0;
    const high = Math.abs(y) > SLOP ? y : 0;
    const across = Math.abs(x) > Math.abs(y);
    return across
      ? (this.takerOf(wide, 0) ?? this.takerOf(0, high))
      : (this.takerOf(0, high) ?? this.takerOf(wide, 0));
  }

  /** A pane that stands at its end leaves the finger to one around it that can still move. */
  private takerOf(x: number, y: number): ScrollPane | undefined {
    if (!x && !y) return undefined;
    return this.panes.find((pane) => pane.canFollow(x, y)) ?? this.panes.find((pane) => pane.scrolls(x, y));
  }
}
