import { describe, expect, it } from "vitest";
import { ScrollAxis } from "./ScrollAxis";

const FRAME = 1000 / 60;

function axis(view = 500, content = 2000, more: Partial<ScrollAxis> = {}): ScrollAxis {
  const result = Object.assign(new ScrollAxis(), more);
  result.resize(view, content, !!more.pageSize);
  return result;
}

/** Moves the axis until it rests; returns the positions on the way. */
function run(of: ScrollAxis, frame = FRAME): number[] {
  const way: number[] = [];
  for (let i = 0; i < 600 && of.isMoving; i++) {
    of.step(frame);
    way.push(of.position);
  }
  expect(of.isMoving).toBe(false);
  return way;
}

describe("ScrollAxis", () => {
  it("follows the finger exactly inside, and ever less beyond its end", () => {
    const list = axis();
    list.hold();
    list.drag(-300);
    expect(list.position).toBe(300);
    list.drag(400);
    const first = -list.position;
    list.drag(100);
    const second = -list.position - first;
    expect(first).toBeGreaterThan(40);
    expect(first).toBeLessThan(100);
    expect(second).toBeLessThan(first);
    list.release(0);
    expect(run(list).at(-1)).toBe(0);
  });

  it("is caught on its way back without a jump", () => {
    const list = axis();
    list.hold();
    list.drag(200);
    list.release(0);
    list.step(60);
    const caught = list.position;
    list.hold();
    list.drag(0);
    expect(list.position).toBeCloseTo(caught, 6);
  });

  it("flies on ever slower when flung, the same at any frame rate", () => {
    const [at60, at20] = [FRAME, FRAME * 3].map((frame) => {
      const list = axis(500, 20000);
      list.hold();
      list.release(-2);
      const way = run(list, frame);
      const steps = way.map((position, i) => position - (way[i - 1] ?? 0)).slice(0, -1);
      expect(steps).toEqual([...steps].sort((a, b) => b - a));
      return list.position;
    });
    expect(at60).toBeGreaterThan(900);
    expect(at60).toBeLessThan(1000);
    expect(Math.abs((at60 ?? 0) - (at20 ?? 0))).toBeLessThan(3);
  });

  it.each([
    [true, 500 * 0.25],
    [false, 0],
  ])(
    "flung against its end with bounce %s gives way by at most %d pixels and rests there",
    (bounces, most) => {
      const list = axis(500, 1000, { bounces });
      list.hold();
      list.release(-4);
      const farthest = Math.max(...run(list)) - 500;
      expect(farthest).toBeLessThanOrEqual(most);
      expect(farthest > 1).toBe(bounces);
      expect(list.position).toBe(500);
    },
  );

  it.each([
    ["a flick turns one page however hard", -100, -9, 1],
    ["a flick back after dragging on stays", -100, 1, 0],
    ["a slow drag past the half turns", -260, 0, 1],
    ["a slow short drag doesn't", -200, 0, 0],
  ])("%s", (_name, distance, speed, page) => {
    const list = axis(500, 2000, { pageSize: 500 });
    list.hold();
    list.drag(distance);
    list.release(speed);
    expect(list.page).toBe(page);
    run(list);
    expect(list.position).toBe(page * 500);
  });

  it("counts a last page that isn't full", () => {
    const list = axis(500, 1150, { pageSize: 500 });
    list.jumpTo(9999);
    expect([list.pageCount, list.page, list.position]).toEqual([3, 2, 650]);
  });

  it("glides to a place without passing it, also from a fling", () => {
    const list = axis(500, 9000);
    list.hold();
    list.release(-8);
    list.step(FRAME);
    list.glideTo(400);
    expect(Math.max(...run(list))).toBeLessThanOrEqual(400);
    expect(list.position).toBe(400);
  });
});
