import { afterEach, beforeEach, expect, it, type MockInstance, vi } from "vitest";
import { resources } from "../../platform/resources/Resources";
import { versionedUrl, wealthVersionDataHash } from "./versionedUrl";
import { WealthQueueAlone } from "./WealthQueueAlone";

let asked: string[];
let answers: ((error?: Error) => void)[];
let load: MockInstance;

beforeEach(() => {
  asked = [];
  answers = [];
  load = vi.spyOn(resources, "load").mockImplementation(
    (url) =>
      new Promise((resolve, reject) => {
        asked.push(url.replace("?ver=_", ""));
        answers.push((error) => (error ? reject(error) : resolve(url as never)));
      }),
  );
});
afterEach(() => load.mockRestore());

const settled = () => new Promise((resolve) => setTimeout(resolve));

it("starts the most urgent first, a few at once, then never more than two", async () => {
  const queue = new WealthQueueAlone(3);
  for (const [url, prio] of Object.entries({ e: 9, a: -4, c: 5, d: 5, b: 1, f: 9 })) {
    void queue.addWealth(url, prio);
  }
  await settled();
  expect(asked).toEqual(["a", "b", "c"]);
  for (const answer of answers) answer();
  await settled();
  expect(asked).toEqual(["a", "b", "c", "d", "e"]);
});

it("asks for a file by its version", () => {
  wealthVersionDataHash["b.png"] = "7";
  expect(["x/a.png", "x/b.png", "x/b.png?ver=6_", "x/a.png?ver=6_"].map(versionedUrl)).toEqual([
    "x/a.png?ver=_",
    "x/b.png?ver=7_",
    "x/b.png?ver=7_",
    "x/a.png?ver=6_",
  ]);
  delete wealthVersionDataHash["b.png"];
});
