/** A line that takes longer is dead, whatever the browser thinks. */
export const LONGEST_MS = 40_000;

/** Hangs up on a request whose answer, whole, doesn't come in time. */
export function patience(url: string): AbortSignal {
  const line = new AbortController();
  setTimeout(() => line.abort(new Error(`${url} didn't come within ${LONGEST_MS} ms`)), LONGEST_MS);
  return line.signal;
}
