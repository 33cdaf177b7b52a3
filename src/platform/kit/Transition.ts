import { guard } from "../events/Emitter";
import { frames, type Stepper } from "../time/Frames";
import type { Component } from "./Component";
import type { PageValue, TransitionData } from "./format";
import type { KitPart } from "./KitObject";
import { kitSound } from "./kitSound";
import { colorOf, designOffset, setColor } from "./pageRules";
import { type Cue, type Timeline, type Track, type TrackKind, timelineOf, valueAt } from "./timeline";

export interface PlayOptions<O = unknown> {
  /** -1 plays until it is stopped. Without it, the transition plays as often as its drawing says. */
  times?: number;
  delay?: number;
  speed?: number;
  backwards?: boolean;
  /** Never runs inside the call that starts the transition, nor after a stop. */
  onEnd?: (this: O) => void;
  owner?: O;
}

type Pair = [number, number];

/** A track with the child it moves and how that stood when the transition began. */
interface Move {
  track: Track;
  child: KitPart;
  /** What places and sizes are counted from. */
  offset: Pair;
  /** How far the component's growth had moved the child on by then. */
  grown: Pair;
  start: PageValue;
}

interface Access {
  get(child: KitPart, track: Track): PageValue;
  set(child: KitPart, value: PageValue, track: Track): void;
}

const controllerOf = (child: KitPart, { controller = "" }: Track) =>
  (child as Component).getController(controller);

const access: Record<TrackKind, Access> = {
  place: {
    get: (child) => [child.x, child.y],
    set: (child, value) => child.setXY(...(value as Pair)),
  },
  size: {
    get: (child) => [child.width, child.height],
    set: (child, value) => {
      [child.width, child.height] = value as Pair;
    },
  },
  scale: {
    get: (child) => [child.scaleX, child.scaleY],
    set: (child, value) => {
      [child.scaleX, child.scaleY] = value as Pair;
    },
  },
  alpha: {
    get: (child) => child.alpha,
    set: (child, value) => {
      child.alpha = value as number;
    },
  },
  rotation: {
    get: (child) => child.rotation,
    set: (child, value) => {
      child.rotation = value as number;
    },
  },
  color: {
    get: colorOf,
    set: setColor,
  },
  visible: {
    get: (child) => child.visible,
    set: (child, value) => {
      child.visible = !!value;
    },
  },
  page: {
    get: (child, track) => controllerOf(child, track)?.selectedIndex ?? 0,
    set: (child, value, track) => {
      const controller = controllerOf(child, track);
      if (controller) controller.selectedIndex = value as number;
    },
  },
};

/** A designed animation of a component's children. It runs on while hidden, and ends when they leave the stage. */
export class Transition implements Stepper {
  paused = false;
  private timeline: Timeline | undefined;
  private moves: Move[] = [];
  private isPlaying = false;
  private options: PlayOptions = {};
  private delay = 0;
  private timesLeft = 1;
  private time = 0;
  /** Cues up to this time have had their turn. */
  private cuedTo = -1;
  private readonly labels = new Map<string, { fn: () => void; owner: unknown }>();

  constructor(
    private readonly component: Component,
    readonly name: string,
    private readonly data: TransitionData,
  ) {
    if (data.autoPlay) component.on("added", () => this.play());
  }

  get playing(): boolean {
    return this.isPlaying;
  }

  /** A transition that is already playing starts again; its old callback is dropped. */
  play<O>(options: PlayOptions<O> = {}): void {
    this.timeline ??= timelineOf(this.data);
    this.options = options as PlayOptions;
    this.delay = options.delay ?? 0;
    this.timesLeft = options.times ?? this.data.times ?? 1;
    this.time = 0;
    this.cuedTo = -1;
    this.paused = false;
    if (!this.isPlaying) this.moves = [];
    this.isPlaying = true;
    this.component.on("removed", this.stop, this);
    frames.add(this);
    if (!this.delay) this.begin();
  }

  /** For what moves as long as something holds. If it plays already, it goes on. */
  playWhile(holds: boolean, options?: PlayOptions): void {
    if (!holds) this.stop();
    else if (!this.isPlaying) this.play(options);
  }

  /** Ends the transition: everything jumps to how it stands at the end, without the end callback. */
  stop(): void {
    if (!this.isPlaying) return;
    if (!this.moves.length) this.findMoves();
    this.finish();
    this.show(this.length);
    for (const cue of this.timeline?.cues ?? []) {
      if (cue.what === "transition") this.targetOf(cue)?.getTransition(cue.name)?.stop();
    }
  }

  /** Calls back whenever the transition passes the label. */
  onLabel<O>(label: string, fn: ((this: O) => void) | null, owner?: O): void {
    if (fn) this.labels.set(label, { fn, owner });
    else this.labels.delete(label);
  }

  step(ms: number): void {
    if (this.paused) return;
    let passed = ms;
    if (this.delay > 0) {
      this.delay -= ms;
      if (this.delay > 0) return;
      passed = -this.delay;
      this.begin();
    }
    const { options, length } = this;
    this.time += passed * (options.speed ?? 1);
    const time = Math.min(this.time, length);
    this.show(time);
    this.cue(time);
    if (this.options !== options || !this.isPlaying || this.time < length) return;
    if (this.timesLeft < 0 || --this.timesLeft > 0) {
      this.time = length ? this.time % length : 0;
      this.cuedTo = -1;
      return;
    }
    this.finish();
    if (options.onEnd) guard(options.onEnd, options.owner);
  }

  private get length(): number {
    return this.timeline?.length ?? 0;
  }

  private finish(): void {
    this.isPlaying = false;
    frames.remove(this);
    this.component.off("removed", this.stop, this);
  }

  private begin(): void {
    // A transition that is started again on its way still counts from where it first began.
    if (!this.moves.length) this.findMoves();
    this.show(0);
  }

  private findMoves(): void {
    this.moves = [];
    for (const track of this.timeline?.tracks ?? []) {
      const child = track.target ? this.component.getChild<KitPart>(track.target) : this.component;
      if (!child) continue;
      const now = access[track.what].get(child, track);
      const grown = this.growthOf(track, child);
      const offset = track.relative ? (now as Pair) : grown;
      const start: PageValue = Array.isArray(now) ? [now[0] - offset[0], now[1] - offset[1]] : now;
      this.moves.push({ track, child, offset, grown, start });
    }
  }

  private growthOf({ target, what }: Track, child: KitPart): Pair {
    return target ? designOffset(what, child, this.component) : [0, 0];
  }

  private show(time: number): void {
    const at = this.options.backwards ? this.length - time : time;
    for (const { track, child, offset, grown, start } of this.moves) {
      const value = valueAt(track, at, start);
      if (value === undefined) continue;
      // The component may have grown since.
      const [x, y] = this.growthOf(track, child);
      const placed: PageValue = Array.isArray(value)
        ? [value[0] + offset[0] + x - grown[0], value[1] + offset[1] + y - grown[1]]
        : value;
      access[track.what].set(child, placed, track);
    }
  }

  private cue(time: number): void {
    const { options } = this;
    const from = this.cuedTo;
    this.cuedTo = time;
    for (const cue of this.timeline?.cues ?? []) {
      const at = options.backwards ? this.length - cue.at : cue.at;
      if (at <= from || at > time) continue;
      if (cue.what === "sound") kitSound.play(cue.name);
      else if (cue.what === "transition") this.targetOf(cue)?.playTransition(cue.name);
      else {
        const label = this.labels.get(cue.name);
        if (label) guard(label.fn, label.owner);
      }
      if (this.options !== options || !this.isPlaying) return;
    }
  }

  private targetOf({ target }: Cue): Component | null {
    return target ? this.component.getChild(target) : this.component;
  }
}
