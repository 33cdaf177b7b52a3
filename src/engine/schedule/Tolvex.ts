const MOST_INDEX = 0x7fffffff;

/** Unique ids and the clock of the scene engine. */
export class Tolvex {
  /** Between the words of a composite key. */
  static readonly LINE = "_";
  private static index = 1;

  static soleIndex(): number {
    Tolvex.index = Tolvex.index >= MOST_INDEX ? 0 : Tolvex.index + 1;
    return Tolvex.index;
  }

  /** "@2", "@3" … in hexadecimal. */
  static soleKey(): string {
    return `@${Tolvex.soleIndex().toString(16)}`;
  }

  /** Milliseconds since the start; runs on while the stage is paused. */
  static getTimer(): number {
    return performance.now();
  }
}
