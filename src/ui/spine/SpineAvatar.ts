import type { Poolable } from "../../core/collections/Pool";
import { Log } from "../../core/Log";
import { FPSUtils } from "../../engine/schedule/FPSUtils";
import { Display } from "../../platform/display/Display";
import { guard } from "../../platform/events/Emitter";
import { Atlas } from "../../platform/skeleton/Atlas";
import { type ActionListener, SkeletonRenderer } from "../../platform/skeleton/SkeletonRenderer";
import { frames, type Stepper } from "../../platform/time/Frames";
import { EventEmitter } from "./EventEmitter";
import { type Model, ModelFiles } from "./ModelFiles";
import { SpineEvent } from "./SpineEvent";

type Callback = Parameters<EventEmitter<SpineEvent>["on"]>[1];

const FOR_EVER = Number.POSITIVE_INFINITY;

/** On slow phones figures move less often: below a frame rate, the pause between two updates. */
const pauses = [
  { below: 10, ms: FOR_EVER },
  { below: 30, ms: 100 },
  { below: 40, ms: 60 },
  { below: 50, ms: 35 },
];

/** Stands in for a model that can't be had. Nothing shows, but its actions end, since somebody may wait for that. */
const nobody: Model = {
  atlas: new Atlas("", {}),
  skeleton: { bones: [], slots: [], skins: {}, actions: {} },
};

/**
 * A living figure, taken from the pool and given back to it:
 *
 *     const figure = PoolMgr.create(SpineAvatar, "PetUpgradeView");
 *     figure.setSpine("pet_6001", 0, 0, 0.8, 0.8);
 *     holder.addChild(figure);
 *
 * Actions, skin, listeners and freezing wait for the model where it hasn't arrived yet.
 */
export class SpineAvatar extends Display implements Poolable, Stepper {
  static numIndex = 0;

  pos = "";
  /** The model; empty while the figure is free. */
  sid = "";
  /** Frozen: time that passes meanwhile isn't made up for. */
  isStop = false;

  private readonly events = new EventEmitter<SpineEvent>();
  private renderer: SkeletonRenderer | undefined;
  /** Held while the model shows. */
  private files: ModelFiles | undefined;
  /** Changes with each model, so that a late one is known not to be wanted any more. */
  private loadNumber = 0;
  private onLoaded: (() => void) | undefined;
  private skinName = "default";
  private action = "idle";
  /** How often the action shall play; 0 is endless. */
  private actionLoop = 0;
  private played = 0;
  private isPlaying = false;
  /** Changes whenever an action starts or is stopped: so it shows whether a listener has done that. */
  private run = 0;
  /** Milliseconds since the last update. */
  private waited = 0;
  private readonly listener: ActionListener = {
    complete: () => this.onComplete(),
    event: (name) => this.events.emit(SpineEvent.Custom, name),
  };

  constructor() {
    super();
    SpineAvatar.numIndex++;
    this.touchSelf = this.touchChildren = false;
    this.on("added", () => frames.add(this));
    this.on("removed", () => frames.remove(this));
  }

  get isCreate(): boolean {
    return !!this.renderer;
  }

  setSpine(
    id: string,
    x = 0,
    y = 0,
    scaleX = 1,
    scaleY = 1,
    action = "idle",
    loop = 0,
    skin = "default",
  ): void {
    Log.log("spineId:", id);
    this.dropModel();
    this.sid = id;
    this.skinName = skin;
    this.setXY(x, y);
    this.scaleXY(scaleX, scaleY);
    this.play(action, loop);
    void this.load(id);
  }

  /** Runs once the model shows and its first action has started. */
  setLoadResFunc(callback: () => void): void {
    this.onLoaded = callback;
  }

  /**
   * Plays an action `loop` times, or without end if that is 0. An action that runs already isn't begun anew; with
   * `keepIfSame` it ends after `loop` times, the present one included.
   */
  play(name: string, loop = 0, _track = 0, keepIfSame = false): void {
    if (this.isPlaying && name === this.action) {
      if (!loop || !keepIfSame) return;
      this.actionLoop = loop;
      this.played = 0;
      return;
    }
    this.action = name;
    this.actionLoop = loop;
    if (this.renderer) this.start(this.renderer);
  }

  setSkin(name: string): void {
    this.skinName = name;
    this.renderer?.setSkin(name);
  }

  setTimeScale(scale: number): void {
    if (this.renderer) this.renderer.timeScale = scale;
  }

  /** Stops the action. The figure keeps its pose. */
  stopAll(): void {
    this.run++;
    this.isPlaying = false;
    this.renderer?.stop();
  }

  /** A negative width mirrors the figure. */
  scaleXY(scaleX: number, scaleY: number): void {
    this.scaleX = scaleX;
    this.scaleY = scaleY;
  }

  /** The callback gets the values of the event, then `param`. */
  addEvent(kind: SpineEvent, fn: Callback, owner: unknown, param: unknown = null): void {
    this.events.on(kind, fn, owner, param);
  }

  addOnceEvent(kind: SpineEvent, fn: Callback, owner: unknown, param: unknown = null): void {
    this.events.on(kind, fn, owner, param, true);
  }

  removeEvent(kind: SpineEvent, fn: Callback, owner: unknown): void {
    this.events.off(kind, fn, owner);
  }

  removeOnceEvent(kind: SpineEvent, fn: Callback, owner: unknown): void {
    this.events.off(kind, fn, owner, true);
  }

  removeAllEvent(): void {
    this.events.offAll();
  }

  onInit(): void {}

  recover(): void {
    this.dropModel();
    this.removeAllEvent();
    this.onLoaded = undefined;
    this.visible = true;
    this.alpha = 1;
    this.scaleXY(1, 1);
    this.isStop = false;
    this.removeFromParent();
  }

  step(ms: number): void {
    if (!this.renderer || this.isStop) return;
    this.waited += ms;
    let pause = pauses.find(({ below }) => FPSUtils.fps < below)?.ms ?? 0;
    // Other code may wait for the end of a counted action, so that comes in time even where the figure stands still.
    if (pause === FOR_EVER && this.actionLoop > 0) pause = this.renderer.secondsLeft * 1000;
    if (this.waited < pause) return;
    const seconds = this.waited / 1000;
    this.waited = 0;
    this.renderer.advance(seconds);
  }

  private async load(id: string): Promise<void> {
    const number = this.loadNumber;
    const isWanted = () => number === this.loadNumber;
    const files = new ModelFiles(id);
    // Files that fail aren't asked for again during a counted action, since other code waits for its end.
    const canWait = () => isWanted() && !this.actionLoop;
    const model = await files.load(isWanted, canWait).catch((error) => {
      Log.warn(`${id}: no figure: ${error}`);
      return nobody;
    });
    if (!model || !isWanted()) {
      files.release();
      return;
    }
    this.files = files;
    this.waited = 0;
    this.renderer = this.addChild(new SkeletonRenderer(model.skeleton, model.atlas));
    this.start(this.renderer);
    if (this.onLoaded && model !== nobody) guard(this.onLoaded, this);
  }

  private start(renderer: SkeletonRenderer): void {
    const run = ++this.run;
    renderer.setSkin(this.skinName);
    this.played = 0;
    this.isPlaying = true;
    renderer.play(this.action, this.listener);
    this.events.emit(SpineEvent.PlayStart);
    if (run === this.run) this.events.emit(SpineEvent.LoopStart);
  }

  private onComplete(): void {
    const { run } = this;
    this.events.emit(SpineEvent.LoopEnd);
    if (run !== this.run) return;
    if (++this.played !== this.actionLoop) {
      this.renderer?.play(this.action, this.listener);
      this.events.emit(SpineEvent.LoopStart);
      return;
    }
    this.isPlaying = false;
    this.events.emit(SpineEvent.PlayEnd);
    if (run === this.run) this.events.emit(SpineEvent.TrackEnd);
  }

  private dropModel(): void {
    this.loadNumber++;
    this.stopAll();
    this.renderer?.dispose();
    this.renderer = undefined;
    this.files?.release();
    this.files = undefined;
    this.sid = "";
    this.action = "idle";
    this.actionLoop = 0;
  }
}
