import type { Poolable } from "../../core/collections/Pool";
import type { Display } from "../../platform/display/Display";
import { ItemDisplay } from "../map/ItemDisplay";
import type { TolvexOrder } from "../schedule/TolvexOrder";
import { ActConst } from "./ActConst";
import { AptConst } from "./AptConst";
import type { AvatarActData } from "./AvatarActData";
import { AvatarEffects, type EffectOptions } from "./AvatarEffects";
import { type AvatarOwner, AvatarUnit } from "./AvatarUnit";
import { GroundShadow } from "./GroundShadow";
import { seenPartOf } from "./seenPartOf";

const WARM_MS = 500;
/** How far a picture may reach from where it stands. */
const REACH = 300;

/**
 * A figure on the map: a body that acts in eight directions, effects before and behind it, and a shadow.
 *
 *     const porter = scene.addChild(PoolMgr.create(AvatarUnitDisplay, "street"));
 *     porter.loadAvatarParts("mid", "xnp002", true);
 *     porter.isShowShoawd = true;
 *     porter.dir = 3;
 *     porter.play("walk");
 */
export class AvatarUnitDisplay extends ItemDisplay implements AvatarOwner, Poolable {
  pos = "";
  /** Milliseconds that it stays ready after an attack. */
  warmTime = WARM_MS;
  /** The figure is drawn wherever it stands. Otherwise its pictures are let go while it is out of sight. */
  alwayInterStage = true;
  /** Called with each act that has run out, but for "stand", "walk", "run" and "warm". */
  _ActionPlayEndOrder_: TolvexOrder | null = null;
  private readonly body = new AvatarUnit(this);
  private readonly effects = new AvatarEffects(this, this);
  private currAct: string = ActConst.Stand;
  private accSpeed = 0;
  private shadow: GroundShadow | null = null;

  /** The layer of the scene in which the shadows of its figures lie. */
  static get shoawdLayer(): Display | null {
    return GroundShadow.layer;
  }
  static set shoawdLayer(layer: Display | null) {
    GroundShadow.layer = layer;
  }

  // --- acts ---

  get act(): string {
    return this.currAct;
  }
  set act(value: string) {
    if (value !== this.currAct) this.begin(value);
  }

  /** Playing the same act again changes nothing, unless it is to restart. */
  play(act: string, restart = false): void {
    if (restart || act !== this.currAct) this.begin(act);
  }

  private begin(act: string): void {
    this.currAct = act;
    this.body.begin(act);
  }

  /** Clockwise from 0, which is up on the screen. */
  get dir(): number {
    return this.body.dir;
  }
  set dir(value: number) {
    if (value === this.body.dir) return;
    this.body.dir = value;
    this.stack();
  }

  setCurrFrame(frame: number): void {
    this.body.begin(this.currAct, Math.max(0, frame));
  }

  /** The body keeps its frame while it is stopped. */
  setStopRender(stopped: boolean): void {
    this.body.isStopRender = stopped;
  }

  /** Milliseconds added to every frame of the body and its effects; negative ones make them faster. */
  setAccSpeed(ms: number): void {
    this.accSpeed = ms;
  }

  getAccSpeed(): number {
    return this.accSpeed;
  }

  getWarmTime(): number {
    return this.warmTime;
  }

  onActPlayEnd(act: string): void {
    this._ActionPlayEndOrder_?.apply(act);
  }

  // --- parts ---

  /** The main part leads the others. A positive offset moves the picture to the left or up. */
  loadAvatarParts(kind: string, id: string, isMain = false, offsetX = 0, offsetY = 0, random = 0): void {
    this.body.loadAvatarParts(kind, id, isMain, offsetX, offsetY, random);
    this.stack();
  }

  /** Takes the body off; effects play on. */
  removeAvatarParts(): void {
    this.body.dispose();
  }

  /** An effect that plays already under the same key goes on instead. */
  loadEffect(
    effectId: string,
    layer: string = AptConst.layer_body_top,
    options?: EffectOptions,
  ): AvatarActData {
    return this.effects.play(effectId, layer, options);
  }

  takeAvatarActData(key: string): AvatarActData | null {
    return this.effects.take(key);
  }

  hasEffect(key: string): boolean {
    return !!this.effects.take(key);
  }

  removeEffect(key: string): void {
    this.effects.remove(key);
  }

  /** Removes all effects and the callback for their end. */
  removeAllEffect(): void {
    this.effects.clear();
  }

  /** The handler is called with the id and the name of each effect that has run out. */
  setEffectEndCallBack(handler: (id: string, name: string) => void, target: object): void {
    this.effects.onFinish = (id, name) => handler.call(target, id, name);
  }

  private stack(): void {
    this.body.stack();
    this.effects.stack();
    if (this.shadow?.parent === this) this.setChildIndex(this.shadow, 0);
  }

  // --- place ---

  get isDrawn(): boolean {
    return this.body.isDrawn;
  }

  get isShowShoawd(): boolean {
    return !!this.shadow;
  }
  set isShowShoawd(value: boolean) {
    if (value === this.isShowShoawd) return;
    this.shadow?.dispose();
    this.shadow = value ? new GroundShadow(this) : null;
  }

  /** Whether a part of the figure may be in sight. */
  isInterStage(): boolean {
    const { parent, x, y } = this;
    if (!parent || !this.onStage) return false;
    if (this.alwayInterStage) return true;
    const { left, top, right, bottom } = seenPartOf(parent);
    return x > left - REACH && x < right + REACH && y > top - REACH && y < bottom + REACH;
  }

  // --- pool ---

  /** After `recover`, this makes a used figure as good as new. */
  onInit(): void {
    this.setXY(0, 0);
    this.scaleX = this.scaleY = this.alpha = 1;
    this.rotation = 0;
    this.visible = this.isDoDepth = true;
    this.warmTime = WARM_MS;
    this.alwayInterStage = true;
  }

  recover(): void {
    this.removeFromParent();
    this.effects.clear();
    this.body.dispose();
    this.removeChildren();
    this.isShowShoawd = false;
    this.onChangeXY = this._ActionPlayEndOrder_ = null;
    this.currAct = ActConst.Stand;
    this.accSpeed = 0;
  }

  override dispose(): void {
    this.recover();
    super.dispose();
  }
}
