import { describe, expect, test } from "vitest";
import { Column, Component, Input, Picture, Row, Shape, Text, Use } from "../../content/screens/kit/elements";
import type { Children, ScreenElement } from "../../content/screens/kit/ScreenElement";
import type { ComponentData, NodeData } from "../../src/platform/kit/format";
import { ComponentCompiler } from "./ComponentCompiler";
import type { Surroundings } from "./Surroundings";

const inner: Record<string, ComponentData> = {};
const warnings: string[] = [];
const around: Surroundings = {
  item: (name) => ({
    url: `ui://P/${name}`,
    size: { width: 50, height: 50 },
    element: name === "label" ? Component({ as: "label", children: Text({ name: "title" }) }) : undefined,
  }),
  art: (name) => ({ url: `ui://P/${name}`, size: { width: 40, height: 40 } }),
  inner(name, data) {
    inner[name] = data;
    return `ui://P/${name}`;
  },
  warn: (message) => warnings.push(message),
};

function compile(children: Children, props: Parameters<typeof Component>[0] = {}): ComponentData {
  const root = Component({ width: 200, height: 100, ...props, children });
  return new ComponentCompiler(root as ScreenElement & { tag: "component" }, "Item", around).compile();
}
const child = (data: ComponentData, name: string) =>
  data.children.find((node) => node.name === name) as NodeData;

describe("a child's place", () => {
  const dot = (props = {}) => Picture({ name: "it", art: "dot", ...props });
  test.each([
    ["stays at the start", Row({ children: dot() }), [0, 0, 40, 40], undefined],
    ["keeps to the right", Row({ justify: "end", children: dot() }), [160, 0, 40, 40], [1, 0, 0, 0]],
    [
      "stays in the middle",
      Row({ center: true, grow: 1, children: dot() }),
      [80, 30, 40, 40],
      [0.5, 0.5, 0, 0],
    ],
    [
      "takes the room left over",
      Row({ grow: 1, align: "stretch", children: dot({ grow: 1 }) }),
      [0, 0, 200, 100],
      [0, 0, 1, 1],
    ],
    ["keeps to the corner it was put in", dot({ right: 10, bottom: 5 }), [150, 55, 40, 40], [1, 1, 0, 0]],
    ["moves by a share of its parent", dot({ left: 0, top: "50% -20" }), [0, 30, 40, 40], [0, 0.5, 0, 0]],
    ["covers its parent", dot({ cover: true }), [0, 0, 200, 100], [0, 0, 1, 1]],
  ])("%s", (_, element, box, follow) => {
    expect(child(compile(element), "it")).toMatchObject({ box, ...(follow && { follow }) });
    expect(child(compile(element), "it").follow).toEqual(follow);
  });
});

test("a component that scrolls does so downwards unless told otherwise", () => {
  const ways = [undefined, { scroll: "horizontal" as const }].map(
    (options) => compile([], { as: "scroll", options }).options?.scroll,
  );
  expect(ways).toEqual(["vertical", "horizontal"]);
});

test("a text keeps to the room it was given, and grows with its letters otherwise", () => {
  const data = compile([
    Row({
      children: [
        Text({ name: "free", children: "中文" }),
        Text({ name: "given", grow: 1, children: "中文" }),
      ],
    }),
    Row({ justify: "center", children: Text({ name: "centred", align: "center", children: "中文" }) }),
    Text({ name: "long", wrap: true, children: "中文中文中文中文中文中文" }),
  ]);
  expect(child(data, "free").options).toMatchObject({ fit: "both", singleLine: true });
  expect(child(data, "given").options).toMatchObject({ fit: "shrink" });
  expect(child(data, "centred")).toMatchObject({ pivot: [0.5, 0], anchored: true, box: [100, 34, 52, 34] });
  expect(child(data, "long")).toMatchObject({ box: [0, 68, 200, 68], options: { fit: "box" } });
});

test("a named box is the group of all that stands in it", () => {
  const data = compile(
    Column({
      name: "outer",
      children: [Shape({ name: "a" }), Row({ name: "nested", children: Shape({ name: "b" }) })],
    }),
  );
  expect(data.children.map(({ name, type, group }) => [name, type, group])).toEqual([
    ["outer", "group", undefined],
    ["a", "shape", "outer"],
    ["nested", "group", "outer"],
    ["b", "shape", "nested"],
  ]);
});

test("a component written in place becomes an item, as large as the place it got", () => {
  const data = compile(
    Component({ name: "frame", cover: true, children: Picture({ name: "plate", art: "dot", cover: true }) }),
  );
  expect(child(data, "frame")).toMatchObject({
    type: "component",
    source: "ui://P/Item.frame",
    box: [0, 0, 200, 100],
  });
  expect(inner["Item.frame"]).toMatchObject({
    size: [200, 100],
    children: [{ name: "plate", box: [0, 0, 200, 100] }],
  });
});

describe("pages", () => {
  const controllers = { state: ["open", "done"] };

  test("go by name or index; what they don't list stays as designed", () => {
    const look = {
      show: ["done", 0],
      move: { done: [5, -5] as [number, number] },
      text: { 1: "完" },
      tween: 200,
    };
    const data = compile(Text({ name: "t", left: 10, top: 20, children: "未", at: { state: look } }), {
      controllers,
    });
    expect(child(data, "t").pages).toEqual([
      { controller: "state", what: "visible", pages: [1, 0] },
      { controller: "state", what: "place", values: { 1: [15, 15] }, otherwise: [10, 20], tween: 200 },
      { controller: "state", what: "text", values: { 1: "完" }, otherwise: "未", tween: 200 },
    ]);
  });

  test.each([
    [{ stat: { show: 0 } }, 'unknown controller "stat"; the component has: state'],
    [{ state: { show: "closed" } }, '"state" has no page "closed"; its pages are: open, done'],
  ])("that don't exist are told: %j", (at, message) => {
    const text = { ...Text({ at, children: "" }), source: { fileName: "Bag/Item.tsx", lineNumber: 7 } };
    expect(() => compile(text as ScreenElement, { controllers })).toThrow(`Bag/Item.tsx:7: ${message}`);
  });
});

test.each([
  [
    "two children of one name",
    [Shape({ name: "x" }), Shape({ name: "x" })],
    {},
    'two children of Item are called "x"',
  ],
  ["a mask that isn't there", Shape({ mask: "hole" }), {}, 'Item has no child "hole"'],
  [
    "a button for pages of nobody",
    Use({ item: "button", page: { controller: "tabs", index: 0 } }),
    {},
    'Item has no controller "tabs"',
  ],
  [
    "a motion of nobody",
    [],
    { transitions: { go: { steps: [{ at: 0, what: "alpha" as const, target: "ghost" }] } } },
    'Item has no child "ghost"',
  ],
])("%s is a mistake", (_, children, props, message) => {
  expect(() => compile(children, props)).toThrow(message);
});

test.each([
  ["a text in a box", Row({ children: "中" }), {}, 'box: "中" stands in no text'],
  ["a picture in a text", Text({ children: Shape({}) }), {}, 'text: "shape" can\'t stand in a text'],
  ["a turned box", Row({ rotation: 9 }), {}, '"rotation" does nothing on a box'],
  ["a misspelt property", Shape({ colour: "#fff" } as object), {}, '"colour" is nothing that a shape knows'],
  ["a place for an item itself", [], { left: 5 }, '"left" does nothing on the outermost element'],
  ["an icon for a label without one", Use({ item: "label", icon: "dot" }), {}, '"label" has no child "icon"'],
  ["an amount for a label", Use({ item: "label", value: 3 }), {}, '"label" is a label and knows no "value"'],
])("%s isn't dropped but told", (_, children, props, message) => {
  expect(() => compile(children, props)).toThrow(message);
});

test("what takes no touches, or stays, passes that on to everything in it", () => {
  const inBox = compile(
    Row({ touchable: false, stays: true, children: Column({ children: Shape({ name: "x" }) }) }),
  );
  expect(child(inBox, "x")).toMatchObject({ touchable: false, stays: true });
  expect(compile([], { touchable: false }).touchable).toBe(false);
});

test("a field is touched wherever its frame is drawn", () => {
  const field = Row({ art: "field", height: 60, pad: [4, 20], children: Input({ name: "it", grow: 1 }) });
  expect(child(compile(field), "it").options?.reach).toEqual([20, 13, 20, 13]);
});

test("warns of a row that needs too much room, and of letters too small to read", () => {
  compile(Row({ children: Picture({ name: "wide", art: "dot", width: 230 }) }));
  expect(warnings.at(-1)).toBe("wide needs 30 px more width than its box has");
  compile(Text({ size: 20, children: "小" }));
  expect(warnings.at(-1)).toBe("letters of 20 px are too small for a phone");
});
