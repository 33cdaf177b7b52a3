import { afterEach, beforeAll, expect, it } from "vitest";
import { userEvent } from "vitest/browser";
import type { NodeOptions } from "../kit/format";
import { root } from "../kit/Root";
import { stage } from "../stage/Stage";
import { focusedInput, InputField } from "./InputField";

beforeAll(async () => {
  const host = document.createElement("div");
  host.style.cssText = "position:fixed;inset:0";
  document.body.append(host);
  await stage.open(host);
});

afterEach(() => {
  for (const child of stage.root.children.slice()) child.dispose();
});

function open(options?: NodeOptions) {
  const field = stage.root.addChild(new InputField({ fontSize: 30, ...options }));
  field.setXY(100, 200);
  field.width = 300;
  field.height = 50;
  const events: string[] = [];
  field.on("input", () => events.push(field.text));
  field.on("focusOut", () => events.push("out"));
  field.on("enter", () => events.push("enter"));
  return { field, events };
}

function tap(x: number, y: number) {
  stage.touches.begin(1, x, y);
  stage.touches.end(1, x, y);
}

const element = () => document.querySelector<HTMLInputElement | HTMLTextAreaElement>("input, textarea");

it("lays the page's input over the field while the player types", async () => {
  const { field, events } = open({ text: "a" });
  tap(150, 220);
  expect(focusedInput()).toBe(field);
  const scale = (stage.canvas?.clientWidth ?? 0) / stage.width;
  const box = element()?.getBoundingClientRect();
  expect([box?.left, box?.width].map((side) => Math.round((side ?? 0) / scale))).toEqual([100, 300]);
  await userEvent.keyboard("bc");
  field.text = "set by code";
  await userEvent.keyboard("{Enter}");
  expect(events).toEqual(["ab", "abc", "out", "enter"]);
  expect([field.text, focusedInput(), element()]).toEqual(["set by code", null, null]);
});

it.each([
  ["0-9", "a1b2", "12"],
  ["^ <", "a <b", "ab"],
  ["a-c\\]", "d\\c]a[", "\\c]a"],
  ["", "a1!", "a1!"],
])("allows %j in %j", (restrict, typed, text) => {
  const { field, events } = open({ restrict });
  field.focus();
  const input = element();
  if (!input) throw new Error("expected an input on the page");
  input.value = typed;
  input.dispatchEvent(new InputEvent("input"));
  expect([field.text, input.value, ...events]).toEqual([text, text, text]);
});

it("ends a single line where its frame ends", () => {
  const { field } = open({ text: "a long one ".repeat(9) });
  const widths = [{}, { password: true }, { text: "", prompt: field.text }].map((options) => {
    field.apply(options);
    return field.textWidth;
  });
  expect(widths.filter((width) => width > 270 && width <= 300)).toEqual(widths);
});

it("waits for an input method to finish its characters", () => {
  const { field, events } = open();
  field.focus();
  const input = element();
  if (!input) throw new Error("expected an input on the page");
  input.value = "zhong";
  input.dispatchEvent(new InputEvent("input", { isComposing: true }));
  field.text = "news";
  expect([events, input.value]).toEqual([[], "zhong"]);
  input.value = "中";
  input.dispatchEvent(new CompositionEvent("compositionend"));
  expect(events).toEqual(["中"]);
});

it.each([
  ["ab|cd", "abcde", "ab|cde"],
  ["ab|cd", "acd", "a|cd"],
  ["ab|", "x", "x|"],
])("at %j, a text set to %j lets the player write on at %j", (before, text, after) => {
  const { field } = open({ text: before.replace("|", "") });
  field.focus();
  const input = element() as HTMLInputElement;
  const at = before.indexOf("|");
  input.setSelectionRange(at, at);
  field.text = text;
  input.setRangeText("|");
  expect(input.value).toBe(after);
});

it("loses the focus when it leaves the screen, when another takes it, and takes none when read-only", () => {
  const first = open();
  const second = open({ singleLine: false });
  first.field.focus();
  second.field.focus();
  expect([first.events, focusedInput(), element()?.tagName]).toEqual([["out"], second.field, "TEXTAREA"]);
  second.field.removeFromParent();
  stage.showFrame(16);
  expect([second.events, focusedInput()]).toEqual([["out"], null]);
  first.field.visible = false;
  first.field.focus();
  expect([focusedInput(), stage.hasListener("frame")]).toEqual([null, false]);
  first.field.visible = true;
  first.field.editable = false;
  first.field.focus();
  expect(focusedInput()).toBeNull();
});

it("is touched anywhere on its frame, and lifts the picture above a phone's keyboard", () => {
  const { field } = open({ reach: [20, 10, 20, 10] });
  field.y = stage.height - 60;
  const canvas = stage.canvas as HTMLCanvasElement;
  const { height } = canvas.getBoundingClientRect();
  const keyboard = height / 2;
  Object.defineProperty(visualViewport, "height", { value: innerHeight - keyboard, configurable: true });
  tap(85, field.y - 5);
  expect(focusedInput()).toBe(field);
  for (let i = 0; i < 40; i++) stage.showFrame(16);
  const box = element()?.getBoundingClientRect();
  expect(box?.bottom).toBeLessThan(innerHeight - keyboard);
  expect(box?.top).toBeGreaterThan(0);
  // A tap beside the field hits what the player sees there, though it also ends the typing.
  const heard: string[] = [];
  field.on("focusOut", () => heard.push("out"));
  stage.root.on("tap", ({ stageY }) => heard.push(`${Math.round(stageY)}`));
  const lifted = canvas.getBoundingClientRect().top;
  for (const type of ["pointerdown", "pointerup"]) {
    canvas.dispatchEvent(new PointerEvent(type, { pointerId: 1, clientX: 5, clientY: 100, bubbles: true }));
    stage.showFrame(16);
  }
  expect(heard).toEqual(["out", `${Math.round(((100 - lifted) * stage.height) / height)}`]);
  // A hasty second tap isn't meant for what has come under the finger since.
  expect(root.isDeaf(root)).toBe(true);
  Reflect.deleteProperty(visualViewport as object, "height");
  expect(canvas.getBoundingClientRect()).toMatchObject({ top: 0, height });
});
