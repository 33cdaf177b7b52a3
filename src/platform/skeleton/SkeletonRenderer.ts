import { Display } from "../display/Display";
import type { Atlas } from "./Atlas";
import type { Action, SkeletonFile } from "./format";
import { Skeleton } from "./Skeleton";
import { SlotRenderer } from "./SlotRenderer";

/** What happens while an action runs. */
export interface ActionListener {
  /** It has come to its end; the figure keeps its last pose. */
  complete(): void;
  event(name: string): void;
}

/** Stands in for an action that the figure doesn't know: whoever waits for its end must not wait for ever. */
const nothing: Action = { seconds: 0.5 };

/** A figure of bending pictures that plays one action at a time. */
export class SkeletonRenderer extends Display {
  timeScale = 1;
  private readonly skeleton: Skeleton;
  private readonly slots: SlotRenderer[];
  private action: Action | undefined;
  private listener: ActionListener | undefined;
  private seconds = 0;
  /** Tells whether a listener has begun something else. */
  private run = 0;

  constructor(
    private readonly file: SkeletonFile,
    private readonly atlas: Atlas,
  ) {
    super();
    this.touchSelf = this.touchChildren = false;
    this.skeleton = new Skeleton(file);
    this.slots = file.slots.map((slot) => this.addChild(new SlotRenderer(slot, this.skeleton)));
    this.setSkin("default");
  }

  setSkin(name: string): void {
    const pictures = this.file.skins[name] ?? this.file.skins.default;
    for (const slot of this.slots) slot.picture = this.atlas.picture(pictures?.[slot.name]);
    this.draw();
  }

  get isPlaying(): boolean {
    return !!this.listener;
  }

  /** Starts from the beginning, also when it is the one that runs. */
  play(name: string, listener: ActionListener): void {
    this.run++;
    this.action = this.file.actions[name] ?? nothing;
    this.listener = listener;
    this.seconds = 0;
    this.draw();
  }

  /** The figure keeps its pose. */
  stop(): void {
    this.run++;
    this.listener = undefined;
  }

  advance(seconds: number): void {
    const { action, listener, run, seconds: before } = this;
    if (!action || !listener) return;
    const now = before + seconds * this.timeScale;
    this.seconds = Math.min(now, action.seconds);
    this.draw();
    if (action.events) {
      for (const [at, name] of action.events) {
        if (at >= before && at < now) listener.event(name);
        if (run !== this.run) return;
      }
    }
    if (now < action.seconds) return;
    this.listener = undefined;
    listener.complete();
  }

  override dispose(): void {
    super.dispose();
    this.atlas.dispose();
  }

  private draw(): void {
    this.skeleton.pose(this.action, this.seconds);
    for (const slot of this.slots) slot.draw(this.action, this.seconds);
  }
}
