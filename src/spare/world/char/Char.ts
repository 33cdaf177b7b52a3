import { ActConst } from "../../../engine/avatar/ActConst";
import { placeOf } from "../../../engine/map/TileGroup";
import { Tolvex } from "../../../engine/schedule/Tolvex";
import type { TolvexOrder } from "../../../engine/schedule/TolvexOrder";
import { Display } from "../../../platform/display/Display";
import { colorMatrix } from "../../../platform/display/filters";
import { TileGroup } from "../grid/TileGroup";
import { TileUtils } from "../grid/TileUtils";
import { Scene } from "../Scene";
import { CharHead } from "./CharHead";
import type { HurtImage } from "./HurtImage";
import { WalkingDisplay } from "./WalkingDisplay";

type Lock = "lockMove" | "lockSkill";

const BODY_HEIGHT = 110;
const BETWEEN_IMAGES_MS = 80;
const poisoned = [1, 0, 0, 0, 10, 0, 1, 0, 0, -45, 0, 0, 1, 0, -100, 0, 0, 0, 1, 0];

/**
 * A character in a `Scene`, with a name and a health bar overhead:
 *
 *     const guard = new Char();
 *     guard.loadAvatarParts("mid", "constable", true);
 *     guard.speed = 200;
 *     guard.charName = "捕快";
 *     scene.addItem(guard);
 *     guard.tarMoveTo(new TileAstar().getPath(TileGroup.instance, 0, 0, 8, 3));
 */
export class Char extends WalkingDisplay {
  char_id = "";
  /** Called with the key of the new tile. */
  tileChangeHander: TolvexOrder | null = null;
  /** Called with the lock whose time has run out. */
  lockEndHander: TolvexOrder | null = null;
  head = new CharHead();
  private bodyHeight = BODY_HEIGHT;
  private stealthy = false;
  private poison = false;
  /** The tile on which the character stood last. */
  private place = placeOf(0, 0);
  /** When each lock ends. */
  private readonly locks = new Map<Lock, number>();
  private readonly imageQueue: HurtImage[] = [];
  private readonly images = new Display();
  private imageAt = 0;

  constructor() {
    super();
    this.on("added", this.showOverhead, this);
    this.on("removed", this.hideOverhead, this);
    this.onInit();
  }

  /** Makes the character ready for use, also after `recover`. */
  override onInit(): void {
    super.onInit();
    this.touchSelf = this.touchChildren = false;
    this.isShowShoawd = true;
    this.setBodyHeight(BODY_HEIGHT);
  }

  // --- place ---

  override get x(): number {
    return super.x;
  }
  override set x(value: number) {
    super.x = value;
    this.onMoved();
  }

  override get y(): number {
    return super.y;
  }
  override set y(value: number) {
    super.y = value;
    this.onMoved();
  }

  /** Sets both coordinates at once, so that a diagonal step changes the tile only once. */
  override setXY(x: number, y: number): void {
    super.y = y;
    super.x = x;
    this.onMoved();
    this.fade();
  }

  /** Moves the character into the middle of the tile under a pixel. */
  setTileXY(x: number, y: number): void {
    const middle = TileUtils.pixelsAlginTile(x, y);
    this.setXY(middle.x, middle.y);
  }

  /** The tile on which the character stands, as "x_y". */
  get key(): string {
    const { x, y } = this.tilePoint;
    return TileUtils.keyOf(x, y);
  }

  private onMoved(): void {
    this.placeOverhead();
    const { x, y } = this.tilePoint;
    const place = placeOf(x, y);
    if (place === this.place) return;
    this.place = place;
    this.tileChangeHander?.apply(this.key);
  }

  // --- state ---

  get isStealth(): boolean {
    return this.stealthy;
  }
  set isStealth(value: boolean) {
    this.stealthy = value;
    this.fade();
  }

  private fade(): void {
    const { x, y } = this.tilePoint;
    this.alpha = this.stealthy || TileGroup.instance.isAlpha(x, y) ? 0.5 : 1;
  }

  get isPoisoning(): boolean {
    return this.poison;
  }
  set isPoisoning(value: boolean) {
    if (value === this.poison) return;
    this.poison = value;
    this.filters = value ? [colorMatrix(poisoned)] : null;
  }

  get lockMove(): boolean {
    return this.locks.has("lockMove");
  }
  set lockMove(value: boolean) {
    this.setLock("lockMove", value);
  }

  get lockSkill(): boolean {
    return this.locks.has("lockSkill");
  }
  set lockSkill(value: boolean) {
    this.setLock("lockSkill", value);
  }

  /** 1 while the character can't move, plus 2 while it can't use its skills. */
  get lockState(): number {
    return (this.lockMove ? 1 : 0) + (this.lockSkill ? 2 : 0);
  }

  /** Locks for a time. Set by `lockMove` or `lockSkill`, a lock stays until it is taken off. */
  lock(ms = 0, kind: "move" | "skill" = "move"): void {
    this.locks.set(kind === "move" ? "lockMove" : "lockSkill", Tolvex.getTimer() + ms);
  }

  private setLock(lock: Lock, isOn: boolean): void {
    if (isOn) this.locks.set(lock, Number.POSITIVE_INFINITY);
    else this.locks.delete(lock);
  }

  /** The dead character stays where it fell, below the living. */
  setDeath(): void {
    this.isDeath = true;
    this.isShowShoawd = false;
    this.play(ActConst.Dealth);
    Scene.display?.removeItem(this);
    Scene.display?.addItem(this, 0);
  }

  // --- overhead ---

  get charName(): string {
    return this.head.char_name;
  }
  set charName(value: string) {
    this.head.char_name = value;
  }

  setCharBool(current: number, max: number): void {
    this.head.setBoolValue(current, max);
  }

  getBodyHeight(): number {
    return this.bodyHeight;
  }
  setBodyHeight(value: number): void {
    this.bodyHeight = value;
    this.placeOverhead();
  }

  /** Images rise one after another. While the character is off the stage, they are dropped. */
  addHeadImage(image: HurtImage): void {
    if (this.onStage) this.imageQueue.push(image);
    else image.end();
  }

  private showOverhead(): void {
    if (!this.isDeath) Scene.display?.addItem(this.head, 2);
    Scene.display?.addItem(this.images, 2);
  }

  private hideOverhead(): void {
    this.head.removeFromParent();
    this.images.removeFromParent();
  }

  private placeOverhead(): void {
    const { x, y } = this;
    this.head.setXY(x, y - this.bodyHeight);
    this.images.setXY(x, y);
  }

  // --- every frame ---

  override loopMove(): void {
    super.loopMove();
    const now = Tolvex.getTimer();
    if (this.locks.size) this.releaseLocks(now);
    this.playImages(now);
  }

  private releaseLocks(now: number): void {
    for (const [lock, until] of this.locks) {
      if (now <= until) continue;
      this.locks.delete(lock);
      this.lockEndHander?.apply(lock);
    }
  }

  private playImages(now: number): void {
    const { imageQueue, images } = this;
    if (!this.onStage) this.clearImages();
    if (imageQueue.length && now - this.imageAt > BETWEEN_IMAGES_MS) {
      this.imageAt = now;
      images.addChild(imageQueue.shift() as HurtImage).startPlay();
    }
    for (let i = images.children.length - 1; i >= 0; i--) (images.children[i] as HurtImage).onPlay();
  }

  private clearImages(): void {
    for (const image of this.imageQueue.splice(0)) image.end();
    while (this.images.children.length) (this.images.children[0] as HurtImage).end();
  }

  override recover(): void {
    super.recover();
    this.clearImages();
    this.head.dispose();
    this.head = new CharHead();
    this.locks.clear();
    this.tileChangeHander = this.lockEndHander = null;
    this.isStealth = this.isPoisoning = false;
    this.char_id = "";
  }
}
