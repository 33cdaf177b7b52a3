/** Lets a few loads run at once; among the waiting ones the highest priority comes first, then the oldest. */
export class LoadQueue {
  private readonly waiting: { priority: number; start: () => void }[] = [];
  private running = 0;

  constructor(private readonly atOnce = 8) {}

  async add<T>(priority: number, load: () => Promise<T>): Promise<T> {
    if (this.running >= this.atOnce) {
      await new Promise<void>((start) => {
        const behind = this.waiting.findIndex((one) => one.priority < priority);
        this.waiting.splice(behind < 0 ? this.waiting.length : behind, 0, { priority, start });
      });
    }
    this.running++;
    try {
      return await load();
    } finally {
      this.running--;
      this.waiting.shift()?.start();
    }
  }
}
