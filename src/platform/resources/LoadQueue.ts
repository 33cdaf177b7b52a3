/** Who waits for a file. The higher number comes first. */
export const Urgency = {
  /** Nobody yet: music. */
  later: -3,
  /** Who reads a name that may lack a rare character. */
  letters: -2,
  /** Who walks by, and what the player comes to next. */
  passing: -1,
  /** A picture that shows when it comes. */
  seen: 0,
  /** The player has asked for it. */
  asked: 2,
} as const;

/** How many loads may run already when one of this urgency starts. */
const mostBeside = (urgency: number) => (urgency < Urgency.passing ? 1 : urgency < Urgency.asked ? 7 : 11);

/** The urgency of a load that waits may still rise. */
export interface Turn {
  urgency: number;
}

/**
 * Lets a few loads run at once: the most urgent first, then the oldest. What the player asked for starts beside the
 * others, and what nobody waits for only when there is hardly anything else.
 */
export class LoadQueue {
  /** What is less urgent waits. */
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
