import { after } from "../../platform/time/Timers";
import { stopTweens, tween } from "../../platform/time/Tween";

/** Begins something that calls `done` at its end, and returns a function that ends it sooner. */
type Begin = (done: () => void) => () => void;

/**
 * A scripted play: one asynchronous function that reads like what happens. Cancelling ends whatever it waits for, and
 * the script stops there; its `finally` puts away what it brought.
 *
 *     const play = new Play();
 *     void play.run(async () => {
 *       await play.wait(1000);
 *       await play.move(porter, { y: 200 }, 300);
 *     });
 */
export class Play {
  isRunning = false;
  private readonly ends = new Set<() => void>();

  async run(script: () => Promise<void>): Promise<void> {
    this.isRunning = true;
    try {
      await script();
    } catch (error) {
      if (error !== this) throw error;
    } finally {
      this.isRunning = false;
    }
  }

  until(begin: Begin): Promise<void> {
    return new Promise((resolve, reject) => {
      const end = () => {
        stop();
        reject(this);
      };
      this.ends.add(end);
      const stop = begin(() => {
        this.ends.delete(end);
        resolve();
      });
    });
  }

  wait(ms: number): Promise<void> {
    return this.until((done) => {
      const delay = after(ms, done);
      return () => delay.cancel();
    });
  }

  move<T extends object>(target: T, to: Partial<Record<keyof T, number>>, ms: number): Promise<void> {
    return this.until((done) => {
      tween(target).to(to, ms).call(done);
      return () => stopTweens(target);
    });
  }

  cancel(): void {
    const ends = [...this.ends];
    this.ends.clear();
    for (const end of ends) end();
  }
}
