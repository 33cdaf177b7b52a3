/** A connection that has been silent for longer is dead, whatever the browser thinks. */
export const LONGEST_MS = 40_000;

/** Like `fetch`, but gives up a dead connection, even halfway through a file. A file may come as slowly as it likes. */
export async function fetchPatiently(address: string, options?: RequestInit): Promise<Response> {
  const line = new AbortController();
  const hangUp = () => line.abort(new Error(`${address}: nothing came for ${LONGEST_MS} ms`));
  let silence = setTimeout(hangUp, LONGEST_MS);
  const isOver = () => clearTimeout(silence);
  const asked = fetch(address, { ...options, signal: line.signal });
  asked.catch(isOver);
  const answer = await asked;
  const watch = new TransformStream<Uint8Array, Uint8Array>(
    {
      transform(bytes, whole) {
        isOver();
        silence = setTimeout(hangUp, LONGEST_MS);
        whole.enqueue(bytes);
      },
    },
    undefined,
    // The whole file is taken in, whether or not somebody reads it yet.
    { highWaterMark: Number.POSITIVE_INFINITY },
  );
  const coming = answer.body?.pipeTo(watch.writable);
  // The file has come whole, was torn, or isn't wanted any more.
  Promise.resolve(coming).then(isOver, isOver);
  return new Response(coming && watch.readable, answer);
}
