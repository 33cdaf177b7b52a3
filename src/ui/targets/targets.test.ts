import { expect, it } from "vitest";
import { Component } from "../../platform/kit/Component";
import { List } from "../../platform/kit/list/List";
import { root } from "../../platform/kit/Root";
import { component, givePackage } from "../../platform/kit/testPackage";
import { stage } from "../../platform/stage/Stage";
import { expectNext, inTargetOrder, restForOthers, type TargetState } from "./showTarget";

it("what can be claimed stands first, what was claimed last", () => {
  const targets: [id: number, state: TargetState][] = [
    [1, "end"],
    [2, "doing"],
    [5, "complete"],
    [4, "doing"],
    [3, "complete"],
  ];
  const sorted = inTargetOrder(
    targets,
    ([, state]) => state,
    ([id]) => id,
  );
  expect(sorted.map(([id]) => id)).toEqual([3, 5, 2, 4, 1]);
});

it("a tap doesn't count for a row that news has just put in the place of another", () => {
  const list = new Component();
  /** How long the list takes no touches if it shows these rows now, after the others were seen for `afterMs`. */
  const rest = (ids: number[], afterMs = 1000, page = 0) => {
    stage.showFrame(afterMs);
    restForOthers(list, ids, page);
    let ms = 0;
    for (; root.isDeaf(list); ms += 100) stage.showFrame(100);
    return ms;
  };
  expect([rest([5, 7]), rest([5, 7, 8]), rest([4, 5, 7, 8]), rest([4, 5, 7])]).toEqual([0, 0, 600, 600]);
  // Another tab: at first it shows old rows, until its answer comes.
  expect([rest([9], 1000, 1), rest([2], 100, 1), rest([3], 1000, 1)]).toEqual([0, 100, 600]);
  list.emit("removed");
  expect(rest([6], 1000, 1)).toBe(0);
});

it("a player who claims one row after the other needn't wait until they have moved up", async () => {
  await givePackage("Claims", { Row: component([], { size: [100, 50], opaque: true }) });
  const list = stage.root.addChild(new List());
  list.setSize(100, 200);
  list.apply({ item: "ui://Claims/Row" });
  list.count = 3;
  const row = list.rowAt(1) as Component;
  restForOthers(list, [5, 7, 8]);
  stage.showFrame(1000);
  expectNext(row);
  stage.showFrame(400);
  // These fingers come down while the claimed row is still there: one above it, one on it.
  stage.touches.begin(1, 10, 10);
  stage.touches.begin(2, 10, 60);
  restForOthers(list, [5, 8]);
  expect(root.isDeaf(list)).toBe(false);
  expect([1, 2].map((id) => stage.touches.givesTap(id))).toEqual([true, false]);
  // On a slow connection, the player may tap once more before the rows move.
  expectNext(row);
  stage.showFrame(1000);
  restForOthers(list, [8]);
  expect(root.isDeaf(list)).toBe(true);
});
