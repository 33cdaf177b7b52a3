import { PoolMgr } from "../core/collections/PoolMgr";
import { ActConst } from "../engine/avatar/ActConst";
import { AptConst } from "../engine/avatar/AptConst";
import type { AvatarActData } from "../engine/avatar/AvatarActData";
import type { EffectOptions } from "../engine/avatar/AvatarEffects";
import { AvatarUnitDisplay } from "../engine/avatar/AvatarUnitDisplay";
import { EGlobal } from "../engine/avatar/EGlobal";
import { LinearUtils } from "../engine/map/LinearUtils";
import type { MainSceneData } from "../engine/map/MainSceneData";
import { TileUtils } from "../engine/map/TileUtils";
import { HearbeatFactory } from "../engine/schedule/HearbeatFactory";
import { Tolvex } from "../engine/schedule/Tolvex";
import type { Display } from "../platform/display/Display";
import type { Point } from "../platform/display/geometry";
import { after, type Delay } from "../platform/time/Timers";

const SPEED = 160;
const DOWN = 4;
const LAST_FRAME = 100;
/** How long an actor rests after a walk that was cut short, and after a whole one. */
const BLOCKED_PAUSE_MS = 100;
const PAUSE_MS = 3000;
const PAUSE_SPREAD_MS = 5000;

/** The map that an actor lives on. */
export interface ActorOwner extends Display {
  readonly estate: MainSceneData;
  /** Whether the player carries a building over the actor. */
  isCarriedOver(actor: Actor): boolean;
}

/**
 * A figure from the pool that acts, plays effects and walks along points:
 *
 *     const porter = layer.addChild(Actor.getNew());
 *     porter.loadMid("xnp002");
 *     porter.tarMoveTo(path);
 *
 * An actor with an owner lives on that map: it walks only while the map shows, and minds its tiles. Others stand on
 * panels.
 */
export class Actor extends AvatarUnitDisplay {
  private static readonly actorQueue = new Set<Actor>();

  owner: ActorOwner | null = null;
  /** Pixels a second. */
  speed = SPEED;
  /** While this is set, the actor waits where it is, and keeps the rest of its way. */
  isStop = false;
  /** The actor is walking out from under a building that is carried over it. */
  makesRoom = false;
  /** How long the actor should rest before it is sent on its next walk. */
  dealyTime = PAUSE_MS;
  onMoveEnd: (() => void) | null = null;
  onMoving: (() => void) | null = null;
  private target: Point | null = null;
  private path: Point[] = [];
  private lastStep = 0;
  private start: Delay | null = null;
  private standsOn: MainSceneData | null = null;

  static getNew(): Actor {
    return PoolMgr.create(Actor, "Actor:getNew");
  }

  // --- body and effects ---

  loadMid(id: string, offsetX = 0, offsetY = 0): void {
    this.loadAvatarParts(EGlobal.mid, id, true, offsetX, offsetY);
  }

  /** An effect replaces one with the same key; effects without a key play side by side. */
  override loadEffect(
    effectId: string,
    layer: string = AptConst.layer_body_top,
    options: EffectOptions = {},
  ): AvatarActData {
    if (options.key) this.removeEffect(options.key);
    return super.loadEffect(effectId, layer, { key: Tolvex.soleKey(), ...options });
  }

  /** Lets an effect play to its end and hold its last frame. */
  stopEffect(key: string): void {
    const effect = this.takeAvatarActData(key);
    if (effect) Object.assign(effect, { gotoAndStop: true, stopFrame: LAST_FRAME });
  }

  playEffect(key: string): void {
    const effect = this.takeAvatarActData(key);
    if (effect) Object.assign(effect, { gotoAndStop: false, stopFrame: -1 });
  }

  faceTo(x: number, y: number): void {
    this.dir = LinearUtils.getCharDir(this.x, this.y, x, y);
  }

  setTileXY(tileX: number, tileY: number): void {
    const { x, y } = TileUtils.tileFitToPixel(tileX, tileY);
    this.setXY(x, y);
  }

  // --- walking ---

  get isMoving(): boolean {
    return !!this.target;
  }

  /** Walks to a point first, and then on along the way that the actor had. */
  moveTo(x: number, y: number): void {
    this.setOut({ x, y }, this.path);
  }

  tarMoveTo(points: readonly Point[], delayMs = 0): void {
    this.start?.cancel();
    this.start = delayMs > 0 ? after(delayMs, () => this.tarMoveTo(points)) : null;
    if (this.start) return;
    const [first, ...rest] = points;
    if (first) this.setOut(first, rest);
  }

  private setOut(target: Point, path: Point[]): void {
    if (!HearbeatFactory.hasFrameOrder("Actorloopx")) {
      HearbeatFactory.addFrameOrder(Actor.loopAll, Actor, "Actorloopx");
    }
    Actor.actorQueue.add(this);
    if (!this.target) this.lastStep = Tolvex.getTimer();
    this.target = target;
    this.path = path;
  }

  /** Stops without calling `onMoveEnd`. */
  stopMove(): void {
    Actor.actorQueue.delete(this);
    this.target = null;
    this.path = [];
    this.makesRoom = false;
    this.play(ActConst.Stand);
  }

  private static loopAll(): void {
    for (const actor of Actor.actorQueue) actor.loop();
  }

  private loop(): void {
    const { owner, target, speed } = this;
    if ((owner && !owner.isSeen) || this.isStop || !target || speed <= 0) return;
    const now = Tolvex.getTimer();
    const step = (speed * (now - this.lastStep)) / 1000;
    this.lastStep = now;
    const distance = Math.hypot(target.x - this.x, target.y - this.y);
    this.faceTo(target.x, target.y);
    this.play(ActConst.Walk);
    // A step ends at the next point at the latest, however long ago the last frame was.
    const share = distance > step ? step / distance : 1;
    this.setXY(this.x + (target.x - this.x) * share, this.y + (target.y - this.y) * share);
    this.onMoving?.();
    if (this.target === target && distance - step <= 1) this.reach();
  }

  private reach(): void {
    const next = this.path.shift();
    if (!next) this.endMove(PAUSE_MS + Math.floor(Math.random() * PAUSE_SPREAD_MS));
    else if (this.canGoOn(next)) this.target = next;
    else this.endMove(BLOCKED_PAUSE_MS);
  }

  private canGoOn({ x, y }: Point): boolean {
    const { owner } = this;
    if (!owner) return true;
    const tile = TileUtils.pixeToTile(x, y);
    if (!owner.estate.getGrid(tile.x, tile.y)?.isOpen) return false;
    return this.makesRoom || !owner.isCarriedOver(this);
  }

  private endMove(pauseMs: number): void {
    this.dealyTime = pauseMs;
    this.stopMove();
    this.onMoveEnd?.();
  }

  // --- on the tiles ---

  /** From now on the tile under the actor counts as taken. */
  blockTile(estate: MainSceneData): void {
    this.standsOn = estate;
    estate.stepOn(this.tileX, this.tileY);
    this.onChangeXY = (oldX, oldY, newX, newY) => {
      if (oldX === newX && oldY === newY) return;
      estate.stepOff(oldX, oldY);
      estate.stepOn(newX, newY);
    };
  }

  // --- pool ---

  override onInit(): void {
    super.onInit();
    this.warmTime = 0;
    this.speed = SPEED;
    this.dir = DOWN;
    this.dealyTime = PAUSE_MS;
  }

  override recover(): void {
    this.start?.cancel();
    this.standsOn?.stepOff(this.tileX, this.tileY);
    this.start = this.standsOn = this.owner = this.onMoveEnd = this.onMoving = null;
    this.isStop = false;
    this.stopMove();
    super.recover();
  }
}
