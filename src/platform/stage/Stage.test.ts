import { beforeAll, expect, it, vi } from "vitest";
import { Display, movedAsAWhole } from "../display/Display";
import { frames } from "../time/Frames";
import { stage } from "./Stage";

const host = document.createElement("div");

beforeAll(async () => {
  host.style.cssText = "position:fixed;left:0;top:0;width:300px;height:600px";
  document.body.append(host);
  await stage.open(host);
});

it("is 750 wide on any screen, and tells a new height once it has it", async () => {
  const heights: number[] = [stage.height];
  stage.on("resize", () => heights.push(stage.height));
  host.style.height = "400px";
  await expect.poll(() => heights).toEqual([1500, 1000]);
  const box = host.getBoundingClientRect();
  const touched: number[] = [];
  stage.root.on("touchBegin", ({ stageX, stageY }) => touched.push(Math.round(stageX), Math.round(stageY)));
  stage.canvas?.dispatchEvent(
    new PointerEvent("pointerdown", { pointerId: 1, clientX: box.left + 150, clientY: box.top + 200 }),
  );
  stage.touches.cancelAll();
  expect(touched).toEqual([375, 500]);
});

it("draws at once when the canvas is empty: in a new size, and once a lost graphics context is back; while that stays away, it tells so", async () => {
  stage.pause();
  const draw = vi.spyOn(stage, "draw");
  host.style.height = "500px";
  await expect.poll(() => draw.mock.calls.length).toBe(1);
  const graphics = stage.canvas?.getContext("webgl2")?.getExtension("WEBGL_lose_context");
  const isLost = new Promise((resolve) => stage.canvas?.addEventListener("webglcontextlost", resolve));
  graphics?.loseContext();
  await isLost;
  // The event is still being dealt with.
  await new Promise((resolve) => setTimeout(resolve));
  const told = vi.fn();
  addEventListener("picturelost", told);
  const toldAfter = (ms: number) => {
    stage.showFrame(ms);
    return told.mock.calls.length;
  };
  expect([9000, 1000, 500, 500].map(toldAfter)).toEqual([0, 1, 1, 2]);
  draw.mockClear();
  graphics?.restoreContext();
  await expect.poll(() => draw.mock.calls.length).toBe(1);
  expect(toldAfter(10_000)).toBe(2);
  draw.mockRestore();
  stage.resume();
});

it("draws only when something that shows has changed, and once a second", () => {
  const [shown, hidden] = [stage.root.addChild(new Display()), stage.root.addChild(new Display())];
  const row = stage.root.addChild(new Display(movedAsAWhole())).addChild(new Display());
  for (const { surface } of [shown, hidden, row]) surface.rect(0, 0, 10, 10).fill(0xff0000);
  hidden.visible = false;
  const clock = vi.spyOn(stage, "now", "get").mockReturnValue(stage.now);
  const draw = vi.spyOn(stage, "draw");
  const changes = [
    () => {},
    () => {},
    () => shown.setXY(5, 5),
    () => shown.surface.clear(),
    () => row.setXY(5, 5),
    () => hidden.setXY(5, 5),
    () => {
      hidden.visible = true;
    },
    () => clock.mockReturnValue(stage.now + 1000),
  ];
  const drawn = changes.map((change) => {
    draw.mockClear();
    change();
    stage.showFrame(0);
    return draw.mock.calls.length;
  });
  vi.restoreAllMocks();
  expect(drawn).toEqual([1, 0, 1, 1, 1, 0, 1, 1]);
});

it("stands still while it is paused, and doesn't catch up afterwards", async () => {
  let steps: number[] = [];
  stage.on("frame", (ms) => steps.push(ms));
  await expect.poll(() => steps.length).toBeGreaterThan(2);
  stage.pause();
  steps = [];
  const { time } = frames;
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect([steps, frames.time, frames.now]).toEqual([[], time, time]);
  const resumedAt = stage.now;
  stage.resume();
  expect(stage.now - resumedAt).toBeLessThan(1000);
  await expect.poll(() => steps.length).toBeGreaterThan(0);
  expect(steps[0]).toBeLessThan(stage.now - resumedAt);
});

it("doesn't take the phone's own time, set while the stage is paused, for a sleep", () => {
  const before = stage.now;
  stage.pause();
  vi.spyOn(Date, "now").mockReturnValue(Date.now() + 3_600_000);
  stage.resume();
  vi.restoreAllMocks();
  expect(stage.now - before).toBeLessThan(1000);
});
