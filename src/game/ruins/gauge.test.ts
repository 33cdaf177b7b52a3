import { expect, it } from "vitest";
import { Pointer, sectorAt, sectorsOf } from "./gauge";

it.each([
  { weights: [1, 1], times: [1, 2], ends: [90, 0], at: { 180: 1, 100: 1, 90: 1, 80: 2, 10: 2 } },
  { weights: [1, 2, 1], times: [1, 3, 1], ends: [135, 45, 0], at: { 140: 1, 130: 3, 50: 3, 40: 1 } },
  {
    weights: [0, 1, 0, 1],
    times: [5, 1, 7, 1.5],
    ends: [180, 90, 90, 0],
    at: { 180: 5, 170: 1, 90: 1, 80: 1.5 },
  },
])("divides the half circle by $weights", ({ weights, times, ends, at }) => {
  const sectors = sectorsOf(weights, times);
  expect(sectors.map(({ to }) => to)).toEqual(ends);
  for (const [angle, expected] of Object.entries(at)) {
    expect(sectorAt(sectors, Number(angle))?.times, angle).toBe(expected);
  }
});

it("has no sectors without multipliers", () => {
  expect(sectorAt(sectorsOf([1, 1], []), 90)).toBeUndefined();
});

it("takes ten degrees in fifty milliseconds, however long the frames are, and rests for one step at a goal", () => {
  const goals = [150, 180, 20];
  const pointer = new Pointer(() => goals.shift() ?? 90);
  const angles = [20, 40, 110, 30, 50].map((ms) => {
    pointer.advance(ms);
    return pointer.angle;
  });
  expect(angles).toEqual([180, 170, 160, 170, 170]);
});

it("goes on towards its old goal after a stop, without making up for the time", () => {
  const pointer = new Pointer(() => 0);
  pointer.advance(50);
  pointer.isStopped = true;
  pointer.advance(20);
  expect(pointer.shown).toBe(176);
  pointer.advance(5000);
  expect([pointer.angle, pointer.shown]).toEqual([170, 170]);
  pointer.isStopped = false;
  pointer.advance(10);
  expect(pointer.angle).toBe(160);
});
