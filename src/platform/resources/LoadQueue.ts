/** How urgently a file is needed. The higher number comes first. */
export const Urgency = {
  /** Nobody waits for it yet, as for music. */
  later: -3,
  /** Letters, without which a rare character of a name may be missing. */
  letters: -2,
  /** People who walk by, and what the player comes to next. */
  passing: -1,
  /** A picture that shows when it comes. */
  seen: 0,
  /** The player has asked for it. */
  asked: 2,
} as const;

/** How many loads may run already when one of this urgency starts. */
const mostBeside = (urgency: number) => (urgency < Urgency.passing ? 1 : urgency < Urgency.asked ? 7 : 11);

/** What a load goes by in the queue. The urgency may still rise while it waits. */
export interface Turn {
  urgency: number;
}

/**
 * Lets a few loads run at once: the most urgent first, then the oldest. What the player asked for starts beside the
 * others, and what nobody waits for only when there is hardly anything else.
 */
export class LoadQueue {
  /** Loads that are less urgent than this have to wait. */
  least: number = Urgency.later;
  private readonly waiting: { turn: Turn; start: () => void }[] = [];
  private running = 0;

  async run<T>(turn: Turn, load: () => Promise<T>): Promise<T> {
    await new Promise<void>((start) => {
      this.waiting.push({ turn, start });
      this.startNext();
    });
    try {
      return await load();
    } finally {
      this.running--;
      this.startNext();
    }
  }

  /** To be called when the urgency of a waiting load has risen. */
  startNext(): void {
    for (;;) {
      let next = this.waiting[0];
      for (const one of this.waiting) if (next && one.turn.urgency > next.turn.urgency) next = one;
      if (!next || next.turn.urgency < this.least || this.running > mostBeside(next.turn.urgency)) return;
      this.waiting.splice(this.waiting.indexOf(next), 1);
      this.running++;
      next.start();
    }
  }
}
