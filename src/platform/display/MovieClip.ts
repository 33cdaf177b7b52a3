import type { Texture } from "pixi.js";
import { frames, type Stepper } from "../time/Frames";
import { Bitmap } from "./Bitmap";
import type { Rect } from "./geometry";

declare module "../events/Emitter" {
  interface EventMap {
    /** A clip has played as often as it was told to. */
    clipEnd: undefined;
  }
}

export interface ClipFrame {
  texture: Texture;
  /** Where the corner of the frame stands. */
  x: number;
  y: number;
  /** For how many frames it shows. */
  hold: number;
}

export interface ClipFrames {
  /** Frames a second. */
  frameRate: number;
  frames: readonly ClipFrame[];
}

/**
 * A picture that changes frame by frame. An endless one rests while it is off the stage; a finite one always comes
 * to its end, even when it has no frames.
 */
export class MovieClip extends Bitmap implements Stepper {
  frameRate = 12;
  private sequence: ClipFrames | null = null;
  private at = 0;
  /** Milliseconds that the frame has shown. */
  private shown = 0;
  private timesLeft = 0;

  constructor(clip: ClipFrames | null = null) {
    super();
    this.on("added", this.runOrRest, this);
    this.on("removed", this.runOrRest, this);
    if (clip) this.frames = clip;
  }

  get frames(): ClipFrames | null {
    return this.sequence;
  }
  set frames(value: ClipFrames | null) {
    this.sequence = value;
    if (value) this.frameRate = value.frameRate;
    this.frame = 1;
  }

  /** Counted from 1. */
  get frame(): number {
    return this.at + 1;
  }
  set frame(value: number) {
    this.at = Math.max(0, Math.min(value, this.frameCount) - 1);
    this.shown = 0;
    this.showFrame();
  }

  get frameCount(): number {
    return this.sequence?.frames.length ?? 0;
  }

  get isPlaying(): boolean {
    return this.timesLeft !== 0;
  }

  /** Goes on from the current frame; -1 plays until it is stopped. */
  play(times = -1): void {
    this.timesLeft = times || -1;
    this.runOrRest();
  }

  playFrom(frame: number, times = -1): void {
    this.frame = frame;
    this.play(times);
  }

  stop(): void {
    this.timesLeft = 0;
    this.runOrRest();
  }

  step(ms: number): void {
    const list = this.sequence?.frames ?? [];
    this.shown += ms;
    const before = this.at;
    let time = this.timeOf(list[this.at]);
    while (this.shown >= time) {
      this.shown -= time;
      if (this.at + 1 < list.length) {
        this.at++;
      } else if (this.timesLeft > 0 && --this.timesLeft === 0) {
        if (this.at !== before) this.showFrame();
        this.stop();
        this.emit("clipEnd");
        return;
      } else {
        this.at = 0;
        // Without frames, or if they take no time, one round a step is enough.
        if (!time) break;
      }
      time = this.timeOf(list[this.at]);
    }
    if (this.at !== before) this.showFrame();
  }

  override dispose(): void {
    this.stop();
    super.dispose();
  }

  protected override ownBounds(): Rect {
    const bounds = super.ownBounds();
    const frame = this.sequence?.frames[this.at];
    if (frame) {
      bounds.x = frame.x;
      bounds.y = frame.y;
    }
    return bounds;
  }

  private timeOf(frame: ClipFrame | undefined): number {
    return frame && this.frameRate > 0 ? (frame.hold * 1000) / this.frameRate : 0;
  }

  private showFrame(): void {
    const frame = this.sequence?.frames[this.at];
    this.texture = frame?.texture ?? null;
    if (frame) this.node.anchor.set(-frame.x / this.width || 0, -frame.y / this.height || 0);
  }

  private runOrRest(): void {
    if (this.timesLeft > 0 || (this.timesLeft < 0 && this.onStage)) frames.add(this);
    else frames.remove(this);
  }
}
