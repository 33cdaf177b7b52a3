/** Something that moves on with the picture: timers, tweens, clips, transitions. */
export interface Stepper {
  step(ms: number): void;
}

/** The time that passes on the screen. It stands still while the stage is paused and makes nothing up. */
export class Frames {
  /** Milliseconds shown since the start. */
  time = 0;
  /** How long ago the last frame began, as the stage measures it. */
  measure = () => 0;
  private readonly steppers: (Stepper | null)[] = [];
  /** Those that came between two frames, and how long after the first. */
  private readonly late = new Map<Stepper, number>();
  private stepping = false;

  /** For what begins now. On a slow phone frames lie far apart; what one of them moves on keeps its time. */
  get since(): number {
    return this.stepping ? 0 : this.measure();
  }

  get now(): number {
    return this.time + this.since;
  }

  /** It gets no time from before. */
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

  /** One that is added meanwhile begins with the next frame. */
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
