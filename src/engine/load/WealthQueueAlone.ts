import { Urgency } from "../../platform/resources/LoadQueue";
import { type ResourceKinds, resources } from "../../platform/resources/Resources";
import { versionedUrl } from "./versionedUrl";

interface Wealth {
  url: string;
  prio: number;
  resolve(data: ResourceKinds[keyof ResourceKinds]): void;
  reject(error: unknown): void;
}

const AT_ONCE = 2;

/**
 * Loads files a few at a time, the smallest `prio` first. Queues that ask for the same file share one fetch.
 */
export class WealthQueueAlone {
  private readonly waiting: Wealth[] = [];
  private starting = false;

  /** `limitIndex` fetches run at once until no more wait; after that only two do. */
  constructor(private limitIndex = AT_ONCE) {}

  addWealth<K extends keyof ResourceKinds>(url: string, prio = 5): Promise<ResourceKinds[K]> {
    return new Promise((resolve, reject) => {
      this.put({
        url: versionedUrl(url),
        prio,
        resolve: resolve as Wealth["resolve"],
        reject,
      });
    });
  }

  private put(wealth: Wealth): void {
    const behind = this.waiting.findIndex(({ prio }) => prio > wealth.prio);
    this.waiting.splice(behind < 0 ? this.waiting.length : behind, 0, wealth);
    this.startSoon();
  }

  /** Waits a moment: other files that are asked for right after this one may be more urgent. */
  private startSoon(): void {
    if (this.starting) return;
    this.starting = true;
    queueMicrotask(() => {
      this.starting = false;
      while (this.limitIndex > 0) {
        const wealth = this.waiting.shift();
        if (!wealth) return;
        this.limitIndex--;
        void this.load(wealth);
      }
    });
  }

  private async load(wealth: Wealth): Promise<void> {
    try {
      wealth.resolve(await resources.load(wealth.url, undefined, Urgency.passing));
    } catch (error) {
      wealth.reject(error);
    }
    this.limitIndex = Math.min(this.limitIndex + 1, AT_ONCE);
    this.startSoon();
  }
}
