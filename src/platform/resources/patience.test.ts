import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { fetchPatiently, LONGEST_MS } from "./patience";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

type File = ReadableStreamDefaultController;
const fileOf = (start: (file: File) => void) => new Response(new ReadableStream({ start }));

it.each([
  ["whole", async () => new Response("whole")],
  ["empty", async () => new Response(null, { status: 204 })],
  ["torn", async () => fileOf((file) => file.error(new Error("torn")))],
  ["not there", () => Promise.reject(new Error("no line"))],
])("watches the connection no longer than it is needed: a file that is %s", async (_, answer) => {
  vi.spyOn(globalThis, "fetch").mockImplementation(answer);
  await Promise.allSettled([fetchPatiently("a").then((file) => file.text())]);
  await vi.advanceTimersByTimeAsync(0);
  expect(vi.getTimerCount()).toBe(0);
});

it("lets a file come as slowly as it likes, and hangs up once nothing comes any more", async () => {
  let file: File | undefined;
  const fetch = vi.spyOn(globalThis, "fetch").mockImplementation(async () =>
    fileOf((it) => {
      file = it;
    }),
  );
  await fetchPatiently("a");
  const line = fetch.mock.calls[0]?.[1]?.signal;
  for (let bytes = 0; bytes < 3; bytes++) {
    await vi.advanceTimersByTimeAsync(LONGEST_MS - 1);
    file?.enqueue(new Uint8Array(1));
  }
  await vi.advanceTimersByTimeAsync(LONGEST_MS - 1);
  expect(line?.aborted).toBe(false);
  await vi.advanceTimersByTimeAsync(1);
  expect(line?.aborted).toBe(true);
});
