type Callback<A> = (arg: A) => void;

interface Entry<A> {
  readonly fn: Callback<A>;
  readonly owner: unknown;
  readonly priority: number;
  removed: boolean;
}

/**
 * Pairs (function, owner), called in the order they came. Callbacks may add and remove entries while the list
 * runs: a removed one isn't called any more, and none is passed over.
 */
export class CallbackList<A = undefined> {
  private entries: Entry<A>[] = [];
  private runs = 0;
  private hasRemoved = false;

  /** `onError` is called when a callback fails, and the run goes on; if it throws itself, the run ends. */
  constructor(private readonly onError: (error: unknown, arg: A) => void) {}

  /** Higher priorities are called first. */
  add(fn: Callback<A>, owner: unknown, priority = 0): void {
    const entry = { fn, owner, priority, removed: false };
    if (priority) {
      // A run that is under way goes on with the old array.
      const before = this.entries.filter((one) => one.priority >= priority);
      const after = this.entries.filter((one) => one.priority < priority);
      this.entries = [...before, entry, ...after];
    } else {
      this.entries.push(entry);
    }
  }

  has(fn: Callback<A>, owner: unknown): boolean {
    return this.indexOf(fn, owner) >= 0;
  }

  /** Removes the first entry of the pair. */
  remove(fn: Callback<A>, owner: unknown): void {
    const index = this.indexOf(fn, owner);
    const entry = this.entries[index];
    if (!entry) return;
    entry.removed = true;
    if (this.runs) this.hasRemoved = true;
    else this.entries.splice(index, 1);
  }

  /** Calls all entries, including those that are added meanwhile. */
  runAll(arg: A): void {
    this.run(arg, Number.POSITIVE_INFINITY);
  }

  /** Calls the entries that are there now; one that is added meanwhile waits for the next run. */
  runPresent(arg: A): void {
    this.run(arg, this.entries.length);
  }

  private run(arg: A, end: number): void {
    const { entries } = this;
    this.runs++;
    try {
      for (let i = 0; i < entries.length && i < end; i++) {
        const entry = entries[i];
        if (!entry || entry.removed) continue;
        try {
          entry.fn.call(entry.owner, arg);
        } catch (error) {
          this.onError(error, arg);
        }
      }
    } finally {
      this.runs--;
      if (this.hasRemoved && !this.runs) {
        this.hasRemoved = false;
        this.entries = this.entries.filter((entry) => !entry.removed);
      }
    }
  }

  private indexOf(fn: Callback<A>, owner: unknown): number {
    return this.entries.findIndex((entry) => entry.fn === fn && entry.owner === owner && !entry.removed);
  }
}
