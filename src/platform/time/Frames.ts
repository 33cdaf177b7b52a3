/** Something that moves on with the picture: timers, tweens, clips, transitions. */
export interface Stepper {
  step(ms: number): void;
}

/** The time that passes on the screen. It stands still while the stage is paused and makes nothing up. */
export class Frames {
  /** Milliseconds shown since the start. */
  time = 0;
  private readonly steppers: (Stepper | null)[] = [];
  private stepping = false;

  add(stepper: Stepper): void {
    if (!this.steppers.includes(stepper)) this.steppers.push(stepper);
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
        stepper.step(ms);
      } catch (error) {
        reportError(error);
      }
    }
    this.stepping = false;
    for (let i = 0; i < steppers.length; i++) {
      const stepper = steppers[i] ?? null;
      if (stepper) steppers[i - holes] = stepper;
      else holes++;
    }
    steppers.length -= holes;
  }
}

export const frames = new Frames();
