/** Something that moves on with each frame: timers, tweens, clips, transitions. */
export interface Stepper {
  step(ms: number): void;
}

/** The time that passes on the screen. It stands still while the stage is paused, and doesn't catch up afterwards. */
export class Frames {
  /** Milliseconds shown since the start. */
  time = 0;
  /** How long ago the last frame began, as the stage measures it. */
  measure = () => 0;
  private readonly steppers: (Stepper | null)[] = [];
  /** Steppers that were added between two frames, and how long after the first. */
  private readonly late = new Map<Stepper, number>();
  private stepping = false;

  /**
   * How long ago the last frame began, which on a slow phone may be long. What begins now gets no time from before;
   * what begins during a frame gets all of the next one.
   */
  get since(): number {
    return this.stepping ? 0 : this.measure();
  }

  get now(): number {
    return this.time + this.since;
  }

  /** Adds a stepper, which gets no time from before. */
  add(stepper: Stepper, since = this.since): void {
    if (this.steppers.includes(stepper)) return;
    this.steppers.push(stepper);
    if (since) this.late.set(stepper, since);
  }

  remove(stepper: Stepper): void {
    const at = this.steppers.indexOf(stepper);
    if (at < 0) return;
    if (this.stepping) this.steppers[at] = null;
    else this.steppers.splice(at, 1);
  }

  /** Steppers that are added meanwhile begin with the next frame. */
  advance(ms: number): void {
    this.time += ms;
    this.stepping = true;
    const { steppers } = this;
    const count = steppers.length;
    let holes = 0;
    for (let i = 0; i < count; i++) {
      const stepper = steppers[i];
      if (!stepper) continue;
      try {
        stepper.step(Math.max(ms - (this.late.get(stepper) ?? 0), 0));
      } catch (error) {
        reportError(error);
      }
    }
    this.stepping = false;
    this.late.clear();
    for (let i = 0; i < steppers.length; i++) {
      const stepper = steppers[i] ?? null;
      if (stepper) steppers[i - holes] = stepper;
      else holes++;
    }
    steppers.length -= holes;
  }
}

export const frames = new Frames();
