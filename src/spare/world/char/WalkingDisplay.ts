import { ActConst } from "../../../engine/avatar/ActConst";
import { AvatarUnitDisplay } from "../../../engine/avatar/AvatarUnitDisplay";
import { LinearUtils } from "../../../engine/map/LinearUtils";
import { Tolvex } from "../../../engine/schedule/Tolvex";
import type { TolvexOrder } from "../../../engine/schedule/TolvexOrder";
import type { Point } from "../../../platform/display/geometry";
import { type IInteractiveObject, InteractiveManager } from "../../quad/InteractiveManager";
import { TileConst } from "../grid/TileConst";
import { TileUtils } from "../grid/TileUtils";

const RUN_SPEED = 230;
const FIRST_SPEED = 280;
/** The first point of a way is left out if it is no farther than this. */
const NEAR_START = 35;
/** Figures walk to nearer tiles, and run to others. Upwards and downwards, half of this counts. */
const RUN_FROM = 70;
const SLOW_DOWN_FROM = 140;
/** A frame moves a figure by no more than this, so that it doesn't jump over a tile after a slow one. */
const MOST_STEP_MS = 20;
/** Figures don't turn for nearer points; for the last point of a way, `TURN_FROM_AT_END` counts. */
const TURN_FROM = 15;
const TURN_FROM_AT_END = 5;

const { Walk, Run, Stand, Warm, Dealth } = ActConst;
const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);

/** A figure that walks or runs along a list of points. */
export class WalkingDisplay extends AvatarUnitDisplay implements IInteractiveObject {
  isRuning = false;
  /** The figure keeps still, and goes on afterwards. */
  isFrozen = false;
  isDeath = false;
  /** The player's own character keeps its act when it arrives. */
  isMainChar = false;
  /** Unless forced, `stopMoveNow` lets the figure go on with its act. */
  isLoopMove = false;
  /** The figure walks short ways and runs long ones; others always walk. */
  isCharMode = true;
  isWalkMode = false;
  /** Pixels a second. */
  runSpeed = RUN_SPEED;
  walkSpeed = 0;
  moveEndHandler: TolvexOrder | null = null;
  private currentSpeed = FIRST_SPEED;
  private target: Point | null = null;
  private path: Point[] = [];
  /** Time that has passed, but hasn't been walked yet. */
  private owedMs = 0;
  private lastPass = 0;
  /** The way is long enough to slow down before its points. */
  private slowsDown = false;

  get speed(): number {
    return this.currentSpeed;
  }
  /** The speed for running; walking is half as fast. */
  set speed(value: number) {
    this.currentSpeed = this.runSpeed = value;
    this.walkSpeed = value / 2;
  }

  // --- place ---

  get tilePoint(): Point {
    return TileUtils.pixelsToTile(this.x, this.y);
  }

  /** The middle of its tile. */
  get point(): Point {
    const { x, y } = this.tilePoint;
    return { x: x * TileConst.TILE_WIDTH + TileConst.WH, y: y * TileConst.TILE_HEIGHT + TileConst.HH };
  }

  distanceTo(point: Point): number {
    return distance(this.point, point);
  }

  faceTo(other: WalkingDisplay): void {
    if (!other.isDisposed) this.turnTo(this.point, other.point);
  }

  faceToPoint(x: number, y: number): void {
    this.turnTo(this.point, TileUtils.pixelsAlginTile(x, y));
  }

  private turnTo(from: Point, to: Point): void {
    this.dir = LinearUtils.getCharDir(from.x, from.y, to.x, to.y);
  }

  private get goesUpOrDown(): boolean {
    return this.dir % 4 === 0;
  }

  // --- ways ---

  get path_length(): number {
    return this.path.length;
  }

  /**
   * The way to the target, plus the ways between the points after it. The one from the target to the first of these
   * isn't counted.
   */
  surplusDis(): number {
    const { target, path } = this;
    const rest = path.slice(1).reduce((sum, point, i) => sum + distance(path[i] as Point, point), 0);
    return rest + (target ? distance(this, target) : 0);
  }

  surplusTime(): number {
    return (this.surplusDis() / this.speed) * 1000;
  }

  moveToTile(tileX: number, tileY: number): void {
    const { x, y } = TileUtils.tileToPixels({ x: tileX, y: tileY });
    this.moveTo(x, y);
  }

  /** Goes straight to a point, at the present speed. */
  moveTo(x: number, y: number): void {
    this.setOut({ x, y }, []);
    this.turnToTarget();
    if (!this.isCharMode) this.play(Walk);
    else if (this.act !== Walk && this.act !== Run) {
      this.play(this.goesUpOrDown || this.isWalkMode ? Walk : Run);
    }
  }

  tarMoveTo(points: readonly Point[]): void {
    const [first] = points;
    const path = points.slice(first && distance(this, first) <= NEAR_START ? 1 : 0);
    const target = path.shift();
    if (!target) {
      this.endMove();
      return;
    }
    this.setOut(target, path);
    this.turnToTarget();
    this.updateWalkMode();
    this.slowsDown = this.isCharMode && path.length > 2;
    const runsAnyway = !path.length && this.goesUpOrDown;
    this.play(this.isCharMode && (runsAnyway || !this.isWalkMode) ? Run : Walk);
    this.currentSpeed = this.speedOf(this.act);
  }

  /**
   * Ends the walk, and lets the figure stand: always with `force`, else unless it is dead, plays `Warm` or has
   * `isLoopMove`.
   */
  stopMoveNow(force = false, stand = true): void {
    const { act } = this;
    const isBusy = this.isLoopMove || act === Dealth || act.includes(Warm);
    if (stand && (force || !isBusy)) this.play(Stand);
    this.isRuning = false;
    this.target = null;
    this.path = [];
  }

  private setOut(target: Point, path: Point[]): void {
    this.target = target;
    this.path = path;
    this.isRuning = true;
    this.owedMs = 0;
    this.lastPass = Tolvex.getTimer();
  }

  private endMove(): void {
    this.stopMoveNow(true, !this.isMainChar);
    this.moveEndHandler?.apply();
  }

  /** Half as fast upwards and downwards. */
  private speedOf(act: string): number {
    const { runSpeed, walkSpeed, goesUpOrDown } = this;
    if (!this.isCharMode) return goesUpOrDown ? runSpeed / 2 : runSpeed;
    if (act === Walk || this.isWalkMode) return goesUpOrDown ? walkSpeed / 2 : walkSpeed;
    return goesUpOrDown ? walkSpeed : runSpeed;
  }

  private updateWalkMode(): void {
    const { target } = this;
    if (!target || !this.isCharMode) return;
    const way = this.distanceTo(TileUtils.pixelsAlginTile(target.x, target.y));
    if (way) this.isWalkMode = way < this.onSlope(RUN_FROM);
  }

  private onSlope(length: number): number {
    return this.goesUpOrDown ? length / 2 : length;
  }

  /** A figure doesn't turn for a target on its own tile. */
  private turnToTarget(): void {
    const { target, tilePoint } = this;
    if (!target) return;
    const tile = TileUtils.pixelsToTile(target.x, target.y);
    if (tile.x !== tilePoint.x || tile.y !== tilePoint.y) this.turnTo(this, target);
  }

  // --- every frame ---

  loopMove(): void {
    const now = Tolvex.getTimer();
    if (this.isRuning && !this.isFrozen && !this.isDeath) {
      this.owedMs += now - this.lastPass;
      if (this.owedMs > 0) this.step();
    }
    this.lastPass = now;
  }

  private step(): void {
    const { target, speed } = this;
    const left = target ? distance(this, target) : 0;
    if (!target || !left || !speed) {
      this.endMove();
      return;
    }
    const ms = Math.min((left / speed) * 1000, MOST_STEP_MS, this.owedMs);
    this.owedMs -= ms;
    const share = (speed * ms) / 1000 / left;
    this.setXY(this.x + (target.x - this.x) * share, this.y + (target.y - this.y) * share);
    // A listener may have stopped the figure at the new tile, or sent it elsewhere.
    if (this.target !== target) return;
    if (this.isCharMode && !this.slowsDown) this.play(this.isWalkMode ? Walk : Run);
    if (Math.round(distance(this, target)) <= 1) this.reach(target);
  }

  private reach({ x, y }: Point): void {
    this.setXY(x, y);
    this.owedMs = 0;
    this.target = this.path.shift() ?? null;
    if (!this.target) {
      this.endMove();
      return;
    }
    this.updateWalkMode();
    const isLast = !this.path.length && !this.isLoopMove;
    if (distance(this, this.target) >= (isLast ? TURN_FROM_AT_END : TURN_FROM)) this.turnToTarget();
    if (!this.isCharMode) return;
    const isNear = distance(this, this.target) < this.onSlope(SLOW_DOWN_FROM);
    this.play(this.isWalkMode || (this.slowsDown && isNear) ? Walk : Run);
  }

  override onInit(): void {
    super.onInit();
    InteractiveManager.addObject(this);
  }

  /** Resets everything. The next user has to set the speed. */
  override recover(): void {
    InteractiveManager.removeObject(this);
    super.recover();
    this.isRuning = this.isFrozen = this.isDeath = this.isMainChar = this.isLoopMove = false;
    this.isWalkMode = this.slowsDown = false;
    this.isCharMode = true;
    this.speed = 0;
    this.runSpeed = RUN_SPEED;
    this.target = this.moveEndHandler = null;
    this.path = [];
  }
}
