import { expect, it } from "vitest";
import type { Rect } from "../display/geometry";
import { Shelves } from "./Shelves";

const overlap = (a: Rect, b: Rect) =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

it("never gives the same room twice, and has all of it again in the end", () => {
  const shelves = new Shelves(200, 100);
  const taken: Rect[] = [];
  let refused = 0;
  for (let i = 0; i < 2000; i++) {
    const given = i % 3 === 2 ? taken.splice((i * 7) % taken.length, 1)[0] : undefined;
    if (given) shelves.give(given);
    const rect = shelves.take(10 + ((i * 13) % 60), 10 + ((i * 5) % 30));
    if (!rect) {
      refused++;
      continue;
    }
    expect(rect.x + rect.width <= 200 && rect.y + rect.height <= 100).toBe(true);
    expect(taken.find((other) => overlap(rect, other))).toBeUndefined();
    taken.push(rect);
  }
  expect(refused).toBeGreaterThan(0);
  for (const rect of taken) shelves.give(rect);
  expect(shelves.isEmpty).toBe(true);
  expect(shelves.take(200, 100)).toEqual({ x: 0, y: 0, width: 200, height: 100 });
});

it("puts a text that changes back where it was", () => {
  const shelves = new Shelves(100, 50);
  const [, middle] = [shelves.take(30, 20), shelves.take(30, 20), shelves.take(30, 20)];
  if (!middle) throw new Error("expected room for three");
  shelves.give(middle);
  expect(shelves.take(28, 20)).toEqual({ ...middle, width: 28 });
});
