const MOST_TRIES = 5;

/**
 * Goes by a measure that may change by going there: rows that come into view can turn out larger than they were
 * thought to be.
 */
export function untilSame(measure: () => number, go: (measured: number) => void): void {
  let last = Number.NaN;
  for (let tries = 0; tries < MOST_TRIES; tries++) {
    const measured = measure();
    if (measured === last) return;
    go(measured);
    last = measured;
  }
}
