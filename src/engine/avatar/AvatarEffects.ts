import type { Display } from "../../platform/display/Display";
import { Tolvex } from "../schedule/Tolvex";
import { AptConst } from "./AptConst";
import { AvatarActData } from "./AvatarActData";
import { AvatarPart } from "./AvatarPart";
import { AvatarRender, type RenderUnit } from "./AvatarRender";
import { EGlobal } from "./EGlobal";
import { showFrame } from "./showFrame";

export interface EffectOptions {
  /** The key under which the display keeps the effect; without one, the same effect plays only once at a time. */
  key?: string;
  act?: string;
  offsetX?: number;
  offsetY?: number;
  /** Milliseconds before it begins. */
  delay?: number;
  /** Milliseconds added to every frame. */
  random?: number;
  /** If above 0, the effect plays to this frame, or to its last one, and holds it. */
  stopFrame?: number;
}

/** The figure that has the effects: those that look different from each side turn with it, and all keep its pace. */
interface Figure {
  readonly dir: number;
  /** Milliseconds added to every frame. */
  getAccSpeed(): number;
}

const still: Figure = { dir: 0, getAccSpeed: () => 0 };

/** The effects that play on one display, each until it ends or is removed. They rest while nobody sees them. */
export class AvatarEffects implements RenderUnit {
  /** Called with the id and the name of each effect that has run out. */
  onFinish: ((id: string, name: string) => void) | undefined;
  private readonly byKey = new Map<string, AvatarActData>();

  constructor(
    private readonly owner: Display,
    private readonly figure = still,
  ) {
    owner.on("added", this.runOrRest, this);
    owner.on("removed", this.runOrRest, this);
  }

  take(key: string): AvatarActData | null {
    return this.byKey.get(key) ?? null;
  }

  /** An effect that plays already under the same key goes on instead. */
  play(effectId: string, layer: string, options: EffectOptions = {}): AvatarActData {
    const name = `${EGlobal.eid}_${effectId}`;
    const { key = name, delay = 0, stopFrame = -1 } = options;
    const running = this.byKey.get(key);
    if (running) return running;
    const effect = new AvatarActData(key, AvatarPart.take(name), layer);
    effect.currAct = options.act ?? effect.currAct;
    effect.dealyTime = Tolvex.getTimer() + delay;
    effect.stopFrame = stopFrame;
    effect.gotoAndStop = stopFrame > 0;
    effect.random = options.random ?? 0;
    effect.offsetX = options.offsetX ?? 0;
    effect.offsetY = options.offsetY ?? 0;
    this.byKey.set(key, effect);
    this.owner.addChild(effect.bitmap);
    this.stack();
    this.runOrRest();
    return effect;
  }

  /** Puts the effects that belong behind the body there. */
  stack(): void {
    for (const { layer, bitmap } of this.byKey.values()) {
      if (layer === AptConst.layer_body_bottom) this.owner.setChildIndex(bitmap, 0);
    }
  }

  remove(key: string): void {
    const effect = this.byKey.get(key);
    if (!effect) return;
    this.byKey.delete(key);
    effect.bitmap.dispose();
    this.runOrRest();
  }

  clear(): void {
    this.onFinish = undefined;
    for (const key of this.byKey.keys()) this.remove(key);
  }

  render(now: number): void {
    if (!this.owner.visible) return;
    for (const effect of this.byKey.values()) {
      if (now >= effect.dealyTime) this.moveOn(effect, now);
    }
  }

  private runOrRest(): void {
    if (this.byKey.size && this.owner.onStage) AvatarRender.unitQueue.add(this);
    else AvatarRender.unitQueue.delete(this);
  }

  private moveOn(effect: AvatarActData, now: number): void {
    const { part } = effect;
    const act = part.act(effect.currAct);
    if (!act) {
      // An effect that can't be loaded is over at once: somebody may wait for its end.
      if (!part.isLoading) this.end(effect);
      return;
    }
    const { figure } = this;
    const before = act.intervalTimes[effect.currFrame - 1];
    const added = effect.random + figure.getAccSpeed();
    if (before !== undefined && now - effect.passTime < before + added) return;
    if (effect.currFrame >= act.totalFrame) {
      if (effect.gotoAndStop) effect.currFrame = Math.min(effect.stopFrame, act.totalFrame - 1);
      else if (act.replay === 1) {
        this.end(effect);
        return;
      } else effect.currFrame = 0;
    }
    const frame = part.frame(act, figure.dir, effect.currFrame);
    if (!frame && part.isLoading) return;
    showFrame(effect.bitmap, frame, effect.offsetX, effect.offsetY);
    effect.passTime = now;
    if (!effect.gotoAndStop || effect.currFrame !== effect.stopFrame) effect.currFrame++;
  }

  private end(effect: AvatarActData): void {
    this.remove(effect.passID);
    this.onFinish?.(effect.id, effect.part.name);
  }
}
