import { beforeAll, expect, it, vi } from "vitest";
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

it("draws at once when the canvas is empty: in a new size, and once a lost graphics context is back", async () => {
  stage.pause();
  const draw = vi.spyOn(stage, "draw");
  host.style.height = "500px";
  await expect.poll(() => draw.mock.calls.length).toBe(1);
  const graphics = stage.canvas?.getContext("webgl2")?.getExtension("WEBGL_lose_context");
  const isLost = new Promise((resolve) => stage.canvas?.addEventListener("webglcontextlost", resolve));
  graphics?.loseContext();
  await isLost;
  // The event isn't over yet.
  await new Promise((resolve) => setTimeout(resolve));
  graphics?.restoreContext();
  await expect.poll(() => draw.mock.calls.length).toBe(2);
  draw.mockRestore();
  stage.resume();
});

it("stands still while it is paused and makes nothing up", async () => {
  let steps: number[] = [];
  stage.on("frame", (ms) => steps.push(ms));
  await expect.poll(() => steps.length).toBeGreaterThan(2);
  stage.pause();
  steps = [];
  const { time } = frames;
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect([steps, frames.time]).toEqual([[], time]);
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
