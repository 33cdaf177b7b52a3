import { beforeAll, beforeEach, describe, expect, it } from "vitest";
import type { Display } from "../display/Display";
import { resources } from "../resources/Resources";
import { stage } from "../stage/Stage";
import { colorsAt, openTestScreen } from "../stage/testScreen";
import { Component } from "./Component";
import type { NodeOptions } from "./format";
import { addPackage, createObject } from "./Packages";
import type { Picture } from "./Picture";
import { Shape } from "./Shape";
import { givePackage } from "./testPackage";

/** The picture is red on its left and green on its right half. */
beforeAll(async () => {
  await givePackage("Pictures", {
    Flag: { kind: "picture", frame: [0, 0, 64, 64], resolution: 2 },
    Frame: { kind: "picture", frame: [0, 0, 64, 64], slice: [32, 8, 8, 8] },
  });
  await openTestScreen();
});

beforeEach(() => stage.root.removeChildren());

const show = (item: string) => stage.root.addChild(createObject(`ui://Pictures/${item}`) as Picture);

describe("a picture", () => {
  it.each<[string, NodeOptions, string]>([
    ["as it is", {}, "r r g g"],
    ["mirrored", { flipX: true }, "g g r r"],
    ["filled from the left", { fill: { method: "horizontal", amount: 0.7 } }, "r r g -"],
    ["filled from the right", { fill: { method: "horizontal", amount: 0.3, clockwise: false } }, "- - - g"],
    ["filled from the top", { fill: { method: "vertical", amount: 0.2 } }, "- - - -"],
    ["filled as a ring", { fill: { method: "ring", amount: 0.7 } }, "- r g g"],
    ["filled the other way round", { fill: { method: "ring", amount: 0.7, clockwise: false } }, "r r g -"],
  ])("shows %s", (_, options, colors) => {
    const picture = show("Flag");
    expect([picture.width, picture.height]).toEqual([32, 32]);
    picture.setSize(100, 100);
    picture.apply(options);
    expect(colorsAt([5, 40], [40, 95], [60, 95], [95, 40])).toBe(colors);
  });

  it("keeps its borders when it is stretched", () => {
    const picture = show("Frame");
    picture.setSize(200, 100);
    expect(colorsAt([30, 50], [150, 50], [195, 50])).toBe("r g g");
    picture.flipX = true;
    expect(colorsAt([5, 50], [150, 50], [180, 50])).toBe("g g r");
    picture.removeFromParent();
    for (let i = 0; i < 3; i++) stage.showFrame(10_000);
    picture.flipX = false;
    stage.root.addChild(picture);
    expect(colorsAt([30, 50], [150, 50], [195, 50])).toBe("r g g");
  });
});

it("comes into sight with its atlas page", async () => {
  const pages = ["red", "lime"].map((colour) => {
    const canvas = Object.assign(document.createElement("canvas"), { width: 8, height: 8 });
    const context = canvas.getContext("2d") as CanvasRenderingContext2D;
    context.fillStyle = colour;
    context.fillRect(0, 0, 8, 8);
    return canvas.toDataURL();
  });
  const picture = (page: number) => ({ kind: "picture", page, frame: [0, 0, 8, 8] });
  const data = { name: "Late", pages: pages.map(() => [8, 8]), items: { A: picture(0), B: picture(1) } };
  const asUrl = (value: unknown) => `data:application/json,${encodeURIComponent(JSON.stringify(value))}`;
  const files = {
    Late: { url: asUrl(data), kind: "json" },
    Late_atlas0: { url: pages[0], kind: "image" },
    Late_atlas1: { url: pages[1], kind: "image" },
  };
  await resources.loadManifest(asUrl({ resources: files, groups: {} }), "");
  await resources.load("Late");
  addPackage("Late");
  ["A", "B"].forEach((item, i) => {
    const shown = stage.root.addChild(createObject(`ui://Late/${item}`) as Picture);
    shown.setSize(50, 50);
    shown.x = i * 50;
  });
  expect(colorsAt([25, 25], [75, 25])).toBe("- -");
  await Promise.all([resources.load("Late_atlas0"), resources.load("Late_atlas1")]);
  expect(colorsAt([25, 25], [75, 25])).toBe("r g");
});

it("draws a grey component without colours, except for what got them back", () => {
  const box = stage.root.addChild(new Component());
  const parts: Display[] = [show("Flag"), show("Frame"), new Shape({ kind: "ellipse", fill: "#00ff00" })];
  parts.forEach((part, i) => {
    part.width = part.height = 100;
    part.x = i * 100;
    box.addChild(part);
  });
  const colors = () => colorsAt([10, 50], [110, 50], [250, 50]);
  expect(colors()).toBe("r r g");
  box.grayed = true;
  expect(colors()).toBe("75 75 147");
  (parts[1] as Picture).grayed = false;
  expect(colors()).toBe("75 r 147");
  box.grayed = false;
  expect(colors()).toBe("r r g");
});
