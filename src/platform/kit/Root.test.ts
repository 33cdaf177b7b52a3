import { beforeAll, expect, it } from "vitest";
import { stage } from "../stage/Stage";
import type { Button } from "./Button";
import { List } from "./list/List";
import { root } from "./Root";
import { component, givePackage, node } from "./testPackage";

beforeAll(() =>
  givePackage("Claims", {
    Button: component([], { as: "button", size: [50, 50], opaque: true }),
    Row: component([node("component", "btn_get", { source: "ui://Claims/Button", box: [0, 0, 50, 50] })], {
      as: "button",
      size: [100, 50],
      opaque: true,
    }),
  }),
);

it("a hasty second tap isn't heard by the row that takes the place of a claimed one, however busy the page", () => {
  const list = stage.root.addChild(new List<Button>());
  list.setSize(100, 200);
  list.apply({ item: "ui://Claims/Row" });
  list.count = 2;
  /** Whether the list is deaf 200 and 280 ms after the tap, of which the page hears 150 ms late. */
  const tap = (x: number) => {
    const { touches } = stage;
    // Touches have a clock of their own.
    touches.begin(1, x, 10, touches.at + 1e6);
    stage.showFrame(200);
    touches.end(1, x, 10, touches.at + 50);
    root.restRows();
    const isDeafAfter = (ms: number) => {
      stage.showFrame(ms);
      return root.isDeaf(list);
    };
    return [isDeafAfter(50), isDeafAfter(80)];
  };
  expect(tap(10)).toEqual([true, false]);
  // A row itself stays when it is tapped, and so does one whose skill is raised.
  expect(tap(80)).toEqual([false, false]);
  Object.assign(list.rowAt(0) as Button, { isTappedOften: true });
  expect(tap(10)).toEqual([false, false]);
  // What the client asks for by itself doesn't take away the tap of a finger that has just come down.
  Object.assign(list.rowAt(0) as Button, { isTappedOften: false });
  stage.touches.begin(1, 10, 10);
  root.restRows();
  expect(root.isDeaf(list)).toBe(false);
});
