import { App } from "../core/App";
import type { Display } from "../platform/display/Display";
import type { Point } from "../platform/display/geometry";
import { stopTweens } from "../platform/time/Tween";
import type { TouchEvent } from "../platform/touch/TouchInput";

declare module "../platform/events/Emitter" {
  interface EventMap {
    /** The player moved the map, or zoomed it. */
    MOVE_END: undefined;
    ZOOM_END: undefined;
  }
}

const PAN_FROM = 3;
const PINCH_FROM = 4;
const ZOOM_STEP = 0.05;
/** The largest scale at which the player can still zoom in by a step. */
const ZOOM_IN_TO = 1.5;
/** The smallest scale to which the player can zoom out. */
const SMALLEST = 0.6;

interface Finger extends Point {
  id: number;
}

/** One finger pans a map, two zoom it around the point between them. Neither leaves more of the stage bare. */
export class TouchMapCom {
  private readonly fingers: Finger[] = [];
  /** Two fingers zoom, though one of them may keep still for long. */
  isPinched = false;
  /** The distance between two fingers at their last move. */
  private distance = 0;
  /** The point between two fingers when the second came, on the stage and on the map. */
  private lookPoint: Point = { x: 0, y: 0 };
  private lookLocalPoint: Point = { x: 0, y: 0 };

  constructor(
    private readonly sp: Display,
    public mapW: number,
    public mapH: number,
    private readonly isCanScroll: () => boolean = () => true,
  ) {
    sp.on("touchBegin", this.onBegin, this);
    sp.on("removed", this.forget, this);
    // Moves are heard from the whole stage: a finger that began on the map goes on moving it, whatever it passes over.
    const { capture } = App.stage.touches;
    capture.on("touchMove", this.onMove, this);
    capture.on("touchEnd", this.onEnd, this);
  }

  private onBegin({ touchId: id, stageX: x, stageY: y }: TouchEvent): void {
    stopTweens(this.sp);
    this.fingers.push({ id, x, y });
    // A thumb that merely rests on the map doesn't turn a pan into a zoom. Later it may pan, too.
    this.isPinched = this.fingers.length > 1 && App.stage.touches.countOn(this.sp) > 1;
    const [first, second] = this.fingers;
    if (!first || !second) return;
    this.distance = distanceOf(first, second);
    this.lookPoint = { x: (first.x + second.x) / 2, y: (first.y + second.y) / 2 };
    this.lookLocalPoint = this.sp.fromStage(this.lookPoint.x, this.lookPoint.y);
  }

  private onMove({ touchId, stageX, stageY }: TouchEvent): void {
    const finger = this.fingers.find(({ id }) => id === touchId);
    if (!finger) return;
    const dx = stageX - finger.x;
    const dy = stageY - finger.y;
    const canScroll = this.isCanScroll();
    if (canScroll && !this.isPinched && Math.hypot(dx, dy) < PAN_FROM) return;
    finger.x = stageX;
    finger.y = stageY;
    // A finger may end what it does, for instance carry a building, and then pan on from there.
    if (!canScroll) return;
    const [first, second] = this.fingers;
    if (this.isPinched && first && second) this.pinch(distanceOf(first, second));
    // Only the newest finger pans: a thumb that rests may tremble.
    else if (finger === this.fingers.at(-1)) this.stepMove(dx, dy);
  }

  private onEnd({ touchId }: TouchEvent): void {
    const at = this.fingers.findIndex(({ id }) => id === touchId);
    if (at >= 0) this.fingers.splice(at, 1);
    this.isPinched &&= this.fingers.length > 1;
  }

  private forget(): void {
    this.fingers.length = 0;
    this.isPinched = false;
  }

  private pinch(distance: number): void {
    const growth = distance - this.distance;
    this.distance = distance;
    if (Math.abs(growth) < PINCH_FROM) return;
    const { scaleX } = this.sp;
    if (growth > 0 && scaleX <= ZOOM_IN_TO) this.zoomTo(scaleX + ZOOM_STEP);
    else if (growth < 0 && scaleX - ZOOM_STEP >= SMALLEST) this.zoomTo(scaleX - ZOOM_STEP);
  }

  private zoomTo(scale: number): void {
    const { sp, lookPoint, lookLocalPoint } = this;
    sp.scaleX = sp.scaleY = scale;
    sp.setXY(lookPoint.x - lookLocalPoint.x * scale, lookPoint.y - lookLocalPoint.y * scale);
    this.cover();
    sp.emit("ZOOM_END");
  }

  /** The position nearest to a given one, by default to the present one, at which the map covers the stage. */
  covering({ x, y }: Point = this.sp): Point {
    const { sp, mapW, mapH } = this;
    const { width, height } = App.stage;
    return {
      x: Math.max(Math.min(x, 0), width - mapW * sp.scaleX),
      y: Math.max(Math.min(y, 0), height - mapH * sp.scaleY),
    };
  }

  /** Moves the map back over the stage where it left some of it bare. */
  cover(): void {
    const { x, y } = this.covering();
    this.sp.setXY(x, y);
  }

  /** Moves the map, but not along an axis on which it would leave more of the stage bare than before. */
  moveTo(x: number, y: number): void {
    const { sp, mapW, mapH } = this;
    const { width, height } = App.stage;
    if (mayMove(sp.x, x, mapW * sp.scaleX, width)) sp.x = x;
    if (mayMove(sp.y, y, mapH * sp.scaleY, height)) sp.y = y;
    sp.emit("MOVE_END");
  }

  stepMove(dx: number, dy: number): void {
    this.moveTo(this.sp.x + dx, this.sp.y + dy);
  }
}

/** How much of a stage's side a map of this length leaves bare. */
const bareness = (at: number, length: number, side: number) =>
  Math.max(0, at) + Math.max(0, side - at - length);

function mayMove(from: number, to: number, length: number, side: number): boolean {
  const left = bareness(to, length, side);
  return !left || left < bareness(from, length, side);
}

const distanceOf = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);
