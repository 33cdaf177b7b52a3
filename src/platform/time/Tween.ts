import { guard } from "../events/Emitter";
import { getOrMake } from "../util/getOrMake";
import { type Ease, type EaseName, ease as eases } from "./ease";
import { frames, type Stepper } from "./Frames";

export interface TweenOptions {
  /** Begins anew at the end, for ever. */
  loop?: boolean;
  /** Runs after every step, before the calls that the step leads to. */
  onStep?: () => void;
  owner?: unknown;
}

type Values = Record<string, number>;

interface Phase {
  duration: number;
  to?: Values;
  ease?: Ease;
  call?: () => void;
  owner?: unknown;
}

/**
 * Moves numbers of an object over time:
 *
 *     tween(view).wait(200).to({ x: 100, alpha: 1 }, 300, "backOut").call(this.onShown, this);
 *
 * Stopping a tween leaves the object where it is and runs no callback.
 */
export class Tween<T extends object = object> implements Stepper {
  private readonly phases: Phase[] = [];
  private at = 0;
  private elapsed = 0;
  private from: Values | undefined;
  private running = false;
  /** Whether the tween has moved on since `onStep` last ran. */
  private hasStepped = false;

  constructor(
    readonly target: T,
    private readonly options: TweenOptions = {},
  ) {}

  wait(ms: number): this {
    return this.add({ duration: ms });
  }

  to(values: Partial<Record<keyof T, number>>, ms: number, ease: EaseName | Ease = "linear"): this {
    return this.add({
      duration: ms,
      to: values as Values,
      ease: typeof ease === "string" ? eases[ease] : ease,
    });
  }

  set(values: Partial<Record<keyof T, number>>): this {
    return this.to(values, 0);
  }

  call<O>(fn: (this: O) => void, owner?: O): this {
    return this.add({ duration: 0, call: fn, owner });
  }

  stop(): void {
    if (!this.running) return;
    this.running = false;
    frames.remove(this);
    const mine = byTarget.get(this.target);
    mine?.delete(this);
    if (!mine?.size) byTarget.delete(this.target);
  }

  finish(): void {
    if (!this.options.loop) this.step(Number.MAX_SAFE_INTEGER);
  }

  /** Runs when the object has been moved on: the way still to come moves with it. */
  shift(key: string, by: number): void {
    const moved = (values: Values) =>
      key in values ? { ...values, [key]: (values[key] as number) + by } : values;
    for (const phase of this.phases) if (phase.to) phase.to = moved(phase.to);
    if (this.from) this.from = moved(this.from);
  }

  step(ms: number): void {
    this.elapsed += ms;
    this.hasStepped = true;
    let turns = 0;
    while (this.running) {
      const phase = this.phases[this.at];
      if (!phase) {
        // A loop that takes no time turns once a frame.
        if (!this.options.loop || (turns++ && !this.phases.some((one) => one.duration > 0))) break;
        this.at = 0;
        continue;
      }
      const done = this.elapsed >= phase.duration;
      if (phase.to) this.apply(phase, done ? 1 : this.elapsed / phase.duration);
      if (!done) break;
      this.elapsed -= phase.duration;
      this.at++;
      this.from = undefined;
      if (!phase.call) continue;
      this.tellStep();
      if (this.running) guard(phase.call, phase.owner);
    }
    this.tellStep();
    if (this.at >= this.phases.length && !this.options.loop) this.stop();
  }

  private tellStep(): void {
    const { onStep, owner } = this.options;
    if (onStep && this.hasStepped && this.running) guard(onStep, owner);
    this.hasStepped = false;
  }

  private add(phase: Phase): this {
    this.phases.push(phase);
    if (!this.running) {
      this.running = true;
      frames.add(this);
      getOrMake(byTarget, this.target, () => new Set()).add(this);
    }
    return this;
  }

  private apply(phase: Phase, t: number): void {
    this.hasStepped = true;
    const target = this.target as Values;
    const to = phase.to as Values;
    if (!this.from) {
      this.from = {};
      for (const key in to) this.from[key] = Number(target[key]) || 0;
    }
    const part = t >= 1 ? 1 : (phase.ease as Ease)(t);
    for (const key in to) {
      const from = this.from[key] as number;
      target[key] = part === 1 ? (to[key] as number) : from + ((to[key] as number) - from) * part;
    }
  }
}

const byTarget = new Map<object, Set<Tween>>();

export const tween = <T extends object>(target: T, options?: TweenOptions) => new Tween(target, options);

/** Takes an object at once to where its tweens lead; loops go on. */
export function finishTweens(target: object): void {
  for (const one of [...(byTarget.get(target) ?? [])]) one.finish();
}

/** Moves an object on, whatever else moves it. */
export function shift<T extends object>(target: T, key: keyof T & string, by: number): void {
  (target as Values)[key] = Number(target[key]) + by;
  for (const one of byTarget.get(target) ?? []) one.shift(key, by);
}

export const isTweening = (target: object): boolean => byTarget.has(target);

export function stopTweens(target: object): void {
  for (const one of [...(byTarget.get(target) ?? [])]) one.stop();
}
