import { Display } from "../display/Display";
import type { Atlas } from "./Atlas";
import type { Action, SkeletonFile } from "./format";
import { Skeleton } from "./Skeleton";
import { SlotRenderer } from "./SlotRenderer";

/** What happens while an action runs. */
export interface ActionListener {
  /** The action has come to its end; the figure keeps its last pose. */
  complete(): void;
  /** Another action has taken its place before its end. */
  interrupt?(): void;
  event(name: string): void;
}

/** Stands in for an action that the figure doesn't know: code that waits for its end must not wait for ever. */
const nothing: Action = { seconds: 0.5 };
const asInFile: readonly string[] = [];

/** A figure of bending pictures that plays one action at a time. */
export class SkeletonRenderer extends Display {
  timeScale = 1;
  private readonly skeleton: Skeleton;
  private readonly slots: SlotRenderer[];
  private front = asInFile;
  private action: Action | undefined;
  private listener: ActionListener | undefined;
  private seconds = 0;
  /** Changes with each start and stop, to notice when a listener has begun something else. */
  private run = 0;

  constructor(
    private readonly file: SkeletonFile,
    private readonly atlas: Atlas,
  ) {
    super();
    this.touchSelf = this.touchChildren = false;
    this.scaleY = -1; // in the file y points upwards
    this.skeleton = new Skeleton(file.bones);
    this.slots = file.slots.map((slot) => this.addChild(new SlotRenderer(slot, this.skeleton)));
    file.slots.forEach(({ clips }, i) => {
      for (const slot of this.slots) if (clips?.includes(slot.name)) slot.mask = this.slots[i] ?? null;
    });
    this.setSkin("default");
  }

  setSkin(name: string): void {
    const pictures = { ...this.file.skins.default, ...this.file.skins[name] };
    for (const slot of this.slots) slot.picture = this.atlas.picture(pictures[slot.name]);
    this.draw();
  }

  /** How long the running action still takes. */
  get secondsLeft(): number {
    return this.action && this.listener ? (this.action.seconds - this.seconds) / this.timeScale : 0;
  }

  /** Starts an action from the beginning, even if it is already running. */
  play(name: string, listener: ActionListener): void {
    const interrupted = this.listener;
    this.run++;
    this.action = this.file.actions[name] ?? nothing;
    this.listener = listener;
    this.seconds = 0;
    this.draw();
    interrupted?.interrupt?.();
  }

  /** The figure keeps its pose, and the listener hears no more. */
  stop(): void {
    this.run++;
    this.listener = undefined;
  }

  /** Moves the action on. Returns whether there was anything to play. */
  advance(seconds: number): boolean {
    const { action, listener, run, seconds: before } = this;
    if (!action || !listener) return false;
    const now = before + seconds * this.timeScale;
    const isOver = now >= action.seconds;
    this.seconds = isOver ? action.seconds : now;
    this.draw();
    if (action.events) {
      for (const [at, name] of action.events) {
        if (at >= before && (at < now || isOver)) listener.event(name);
        if (run !== this.run) return true;
      }
    }
    if (isOver) {
      this.listener = undefined;
      listener.complete();
    }
    return true;
  }

  override dispose(): void {
    super.dispose();
    this.atlas.dispose();
  }

  private draw(): void {
    const { action, seconds } = this;
    this.skeleton.pose(action, seconds);
    for (const slot of this.slots) slot.draw(action, seconds);
    this.bringToFront(action?.front?.findLast(([from]) => from <= seconds)?.[1] ?? asInFile);
  }

  private bringToFront(front: readonly string[]): void {
    if (front === this.front) return;
    this.front = front;
    const place = ({ name }: SlotRenderer) => front.indexOf(name);
    for (const slot of [...this.slots].sort((a, b) => place(a) - place(b))) this.addChild(slot);
  }
}
