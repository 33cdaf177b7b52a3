/** A line that has been silent for longer is dead, whatever the browser thinks. */
export const LONGEST_MS = 40_000;

/** As `fetch`, but it hangs up on a dead line, also in the middle of a file. However slowly one comes, it may. */
export async function fetchPatiently(address: string, options?: RequestInit): Promise<Response> {
  const line = new AbortController();
  const hangUp = () => line.abort(new Error(`${address}: nothing came for ${LONGEST_MS} ms`));
  let silence = setTimeout(hangUp, LONGEST_MS);
  const answer = await fetch(address, { ...options, signal: line.signal });
  const watch = new TransformStream<Uint8Array, Uint8Array>(
    {
      transform(bytes, whole) {
        clearTimeout(silence);
        silence = setTimeout(hangUp, LONGEST_MS);
        whole.enqueue(bytes);
      },
      flush: () => clearTimeout(silence),
    },
    undefined,
    // It comes whole, whether or not somebody reads it yet.
    { highWaterMark: Number.POSITIVE_INFINITY },
  );
  return new Response(answer.body?.pipeThrough(watch), answer);
}
