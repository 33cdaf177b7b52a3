const MOST_TRIES = 5;

/**
 * Calls `go` until the measure stays the same: going there may change it, since rows that come into view can turn out
 * larger than expected.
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
