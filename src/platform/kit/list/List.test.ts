import { beforeAll, beforeEach, describe, expect, it } from "vitest";
import { stage } from "../../stage/Stage";
import { frames } from "../../time/Frames";
import type { Button } from "../Button";
import { Component } from "../Component";
import { Controller } from "../Controller";
import type { ItemClick, List } from "./List";
import { loadTestRows, showList } from "./testRows";

const FRAME = 1000 / 60;

beforeAll(loadTestRows);
beforeEach(() => stage.root.removeChildren());

function frame(): void {
  stage.showFrame(FRAME);
}

function settleDown(): void {
  for (let i = 0; i < 200; i++) frame();
}

/** Names each row after its index; returns the indexes in the order in which they are drawn. */
function numbered(list: List<Button>, count: number): number[] {
  const drawn: number[] = [];
  list.setRenderer((index, row) => {
    row.name = `${index}`;
    drawn.push(index);
  });
  list.count = count;
  return drawn;
}

const names = (list: List) => list.children.map((row) => row.name).join();

function tap(x: number, y: number): void {
  stage.touches.begin(1, x, y);
  stage.touches.end(1, x, y);
}

/** Moves a finger in ten steps, one a frame, and lifts it. */
function drag(fromX: number, fromY: number, byX: number, byY: number): void {
  stage.touches.begin(1, fromX, fromY);
  for (let i = 1; i <= 10; i++) {
    stage.touches.move(1, fromX + (byX * i) / 10, fromY + (byY * i) / 10);
    frame();
  }
  stage.touches.end(1, fromX + byX, fromY + byY);
}

describe("a virtual list", () => {
  it("has rows only for what is in view, drawn before the next frame", () => {
    const list = showList({ virtual: true });
    const drawn = numbered(list, 5000);
    expect(drawn).toEqual([]);
    frame();
    expect(drawn).toEqual([0, 1, 2, 3]);
    expect(list.scrollPane.contentHeight).toBe(250_000);

    list.scrollPane.y = 75;
    expect(names(list)).toBe("1,2,3,4,5");
    expect([list.rowAt(0), list.rowAt(5)?.name, list.indexOf(list.children[1] ?? null)]).toEqual([
      null,
      "5",
      2,
    ]);

    list.scrollToItem(4000);
    expect(names(list)).toBe("3997,3998,3999,4000");
    expect(drawn).toHaveLength(4 + 2 + 4);
  });

  it("draws again when the count is set again, on the rows that stand there", () => {
    const list = showList({ virtual: true });
    const drawn = numbered(list, 9);
    frame();
    const rows = [...list.children];
    list.count = 9;
    list.count = 3;
    expect(list.rowAt(2)).toBe(rows[2]);
    expect(drawn).toEqual([0, 1, 2, 3, 0, 1, 2]);
    expect(list.rowAt(3)).toBeNull();
  });

  it("fills rows with their items as they come into view, also when news has taken the last ones away", () => {
    const list = showList({ virtual: true });
    const items = [..."abcdef"];
    const drawn: string[] = [];
    list.show(items, (row, item, index) => drawn.push(`${item} on ${list.indexOf(row)}, ${index}`));
    frame();
    expect(drawn).toEqual(["a on 0, 0", "b on 1, 1", "c on 2, 2", "d on 3, 3"]);
    items.pop();
    list.scrollPane.scrollToEnd();
    expect(drawn.slice(4)).toEqual(["e on 4, 4"]);
  });

  it("uses rows again as they were left, off the stage and on again", () => {
    const list = showList({ virtual: true });
    const log: string[] = [];
    list.setRenderer((index, row) => {
      if (!row.data) {
        row.data = `made for ${index}`;
        row.on("added", () => log.push("in"));
        row.on("removed", () => log.push("out"));
      }
    });
    list.count = 100;
    frame();
    list.scrollPane.y = 50;
    expect(list.rowAt(4)?.data).toBe("made for 0");
    expect(log).toEqual(["out", "in"]);
    list.pool.clear();
    list.scrollPane.y = 5000;
    expect(list.rowAt(100 - 4)?.data).toMatch(/made for [0-3]/);
  });

  it("gives up its rows when it is away for long, and shows the same on its return", () => {
    const list = showList({ virtual: true, selection: "single" });
    numbered(list, 100);
    list.selectedIndex = 21;
    list.scrollPane.y = 1000;
    frame();
    const seen = names(list);
    list.removeFromParent();
    for (let i = 0; i < 3; i++) stage.showFrame(10_000);
    expect([list.children.length, list.count]).toEqual([0, 100]);
    stage.root.addChild(list);
    frame();
    expect([names(list), list.scrollPane.y, list.rowAt(21)?.selected]).toEqual([seen, 1000, true]);
  });

  it("mixes kinds of rows, learns their heights while drawing and keeps still what is seen", () => {
    const list = showList({ virtual: true });
    list.setItemPicker((index) => (index % 2 ? "ui://Rows/High" : "UI://Rows/Low"));
    list.setRenderer((index, row) => {
      row.height = index === 90 ? 300 : index % 2 ? 80 : 50;
    });
    list.count = 100;
    list.scrollPane.scrollToEnd();
    expect(list.rowAt(99)?.y).toBe(50 * 130 - 80);
    expect(list.rowAt(90)).toBeNull();

    list.scrollToItem(91, false, true);
    const { y } = list.scrollPane;
    const seen = list.rowAt(91);
    const before = seen?.toStage().y;
    list.scrollPane.y = y - 10;
    expect(list.rowAt(91)).toBe(seen);
    expect(seen?.toStage().y).toBe((before ?? 0) + 10);
    expect(list.scrollPane.contentHeight).toBe(50 * 130 + 250);
  });

  it("draws nothing more once it is emptied or disposed of", () => {
    const [emptied, disposed] = [showList({ virtual: true }), showList({ virtual: true })];
    for (const list of [emptied, disposed]) {
      numbered(list, 100);
      list.settle();
    }
    emptied.removeRows();
    disposed.dispose();
    frame();
    expect([emptied.children.length, emptied.count, disposed.children.length]).toEqual([0, 0, 0]);
  });
});

describe("a plain list", () => {
  it("has all rows at once, from the pool or drawn by count", () => {
    const list = showList();
    const first = list.addRow();
    list.addRow("ui://Rows/High");
    list.addRow();
    expect(list.scrollPane.contentHeight).toBe(180);
    list.removeRows();
    expect(list.addRow()).toBe(first);
    expect(numbered(list, 3)).toEqual([0, 1, 2]);
    expect(list.children.map((row) => row.y)).toEqual([0, 50, 100]);
  });

  it("gives its colours to rows that come, new ones and used ones", () => {
    const list = showList();
    const greys = (count: number, isGrey: boolean) => {
      list.grayed = isGrey;
      numbered(list, count);
      return list.children.map((row) => row.grayed);
    };
    expect(greys(1, true)).toEqual([true]);
    expect(greys(2, true)).toEqual([true, true]);
    greys(1, true);
    expect(greys(2, false)).toEqual([false, false]);
  });

  it("changes its look while running and takes the size of the rows that show", () => {
    const list = showList({ scroll: "none", valign: "middle" });
    numbered(list, 4);
    list.rowGap = 10;
    list.margin = { left: 0, top: 5, right: 0, bottom: 7 };
    (list.rowAt(1) as Button).visible = false;
    list.fitRows();
    expect(list.height).toBe(5 + 50 * 3 + 10 * 2 + 7);
    expect(list.rowAt(3)?.toStage().y).toBe(5 + 60 * 2);
    list.height = 182 + 40;
    frame();
    expect(list.rowAt(0)?.toStage().y).toBe(5 + 20);
  });
});

describe("selection", () => {
  it("comes before the click, whose handler may change it", () => {
    const list = showList();
    numbered(list, 4);
    const seen: unknown[] = [];
    list.on("itemClick", ({ row, index }: ItemClick) => {
      seen.push([row.name, index, list.selectedIndex, (row as Button).selected]);
      if (index === 2) list.selectedIndex = 0;
    });
    list.selectedIndex = 3;
    tap(50, 75);
    tap(50, 125);
    expect(seen).toEqual([
      ["1", 1, 1, true],
      ["2", 2, 2, true],
    ]);
    expect(list.children.map((row) => row.selected)).toEqual([true, false, false, false]);
  });

  it.each<["none" | "single" | "multiple", number[]]>([
    ["none", []],
    ["single", [1]],
    ["multiple", [1, 3]],
  ])("%s, after taps on 3, 0, 0 and 1, is %j", (selection, expected) => {
    const list = showList({ selection });
    numbered(list, 4);
    for (const index of [3, 0, 0, 1]) tap(50, index * 50 + 25);
    expect(list.selectedIndexes).toEqual(expected);
    expect(list.selectedIndex).toBe(expected[0] ?? -1);
  });

  it("stays with its item when the row is used for another", () => {
    const list = showList({ virtual: true });
    numbered(list, 50);
    list.selectedIndex = 0;
    frame();
    list.scrollPane.y = 510;
    expect(list.children.some((row) => row.selected)).toBe(false);
    tap(50, 45);
    expect(list.selectedIndex).toBe(11);
    list.scrollPane.scrollToTop();
    expect(list.rowAt(0)?.selected).toBe(false);
  });
});

describe("a finger", () => {
  it("scrolls without a tap, and reports the scroll and its end once", () => {
    const list = showList({ virtual: true });
    numbered(list, 100);
    frame();
    const log: string[] = [];
    list.on("itemClick", () => log.push("click"));
    list.scrollPane.on("scrollEnd", () => log.push("end"));
    drag(50, 180, 0, -160);
    const { y } = list.scrollPane;
    expect(y).toBe(160 - 16);
    settleDown();
    expect(list.scrollPane.y).toBeGreaterThan(y + 300);
    expect(log).toEqual(["end"]);
  });

  it("moves nothing when touch scrolling is off", () => {
    const list = showList();
    numbered(list, 100);
    list.scrollPane.touchScrolls = false;
    drag(50, 180, 0, -160);
    settleDown();
    expect(list.scrollPane.y).toBe(0);
    list.scrollPane.scrollBySteps(0, 1);
    expect(list.scrollPane.y).toBe(25);
  });

  it("that stops a flying list taps nothing", () => {
    const list = showList({ virtual: true });
    numbered(list, 1000);
    frame();
    let clicks = 0;
    list.on("itemClick", () => clicks++);
    drag(50, 180, 0, -160);
    frame();
    tap(50, 100);
    const { y } = list.scrollPane;
    settleDown();
    expect([clicks, Math.abs(list.scrollPane.y - y) < 1]).toEqual([0, true]);
  });

  it("flings the list no further on a busy page, which hears of all moves at once", () => {
    const list = showList({ virtual: true });
    numbered(list, 1000);
    frame();
    const { now } = frames;
    stage.touches.begin(1, 50, 180, now);
    stage.touches.move(1, 50, 80, now + 100);
    stage.touches.end(1, 50, 80, now + 100);
    settleDown();
    expect(list.scrollPane.y).toBeLessThan(600);
  });

  it.each([
    ["across moves the inner list", -60, 0, 60 - 16, 0],
    ["down moves the list around it", 0, -60, 0, 60 - 16],
  ])("on a list in a row pulling %s", (_name, byX, byY, inner, outer) => {
    const list = showList();
    numbered(list, 10);
    const cells = showList({ layout: "row", scroll: "horizontal", bounce: false });
    cells.height = 50;
    cells.count = 5;
    list.rowAt(0)?.addChild(cells);
    stage.touches.begin(1, 80, 40);
    for (let i = 1; i <= 10; i++) stage.touches.move(1, 80 + (byX * i) / 10, 40 + (byY * i) / 10);
    expect([cells.scrollPane.x, list.scrollPane.y]).toEqual([inner, outer]);
    stage.touches.end(1, 80 + byX, 40 + byY);
  });
});

describe("the scroll pane", () => {
  it("leaves a finger that pulls beyond its end to the pane around it", () => {
    const outer = showList();
    numbered(outer, 10);
    const inner = showList();
    inner.height = 120;
    numbered(inner, 3);
    outer.rowAt(0)?.addChild(inner);
    inner.scrollPane.scrollToEnd();
    drag(50, 100, 0, -50);
    expect([inner.scrollPane.y, outer.scrollPane.y]).toEqual([30, 50 - 16]);
  });

  it("is cut at its ends, jumps or glides", () => {
    const list = showList({ scrollStep: 30 });
    const { scrollPane } = list;
    numbered(list, 20);
    const at: number[] = [];
    const note = (move: () => void) => {
      move();
      at.push(scrollPane.y);
    };
    note(() => scrollPane.scrollBySteps(0, 3));
    note(() => scrollPane.scrollByViews(0, 1));
    note(() => scrollPane.scrollToView({ x: 0, y: 480, width: 10, height: 30 }));
    note(() => list.scrollToItem(2));
    note(() => list.scrollToItem(4, false, true));
    note(() => scrollPane.scrollToView(list.children[5] ?? list));
    note(() => scrollPane.scrollTo(50, 9999));
    note(() => scrollPane.scrollBySteps(0, -99));
    expect(at).toEqual([90, 290, 310, 100, 200, 200, 800, 0]);

    scrollPane.scrollToEnd(true);
    frame();
    expect(scrollPane.y).toBeGreaterThan(0);
    expect(scrollPane.y).toBeLessThan(400);
    settleDown();
    expect(scrollPane.y).toBe(800);
  });

  it("and a controller turn each other's pages", () => {
    const list = showList({ layout: "pages", scroll: "horizontal", columns: 1, rows: 4 });
    const controller = new Controller(new Component(), "page", ["a", "b", "c"], 1);
    list.scrollPane.tieTo(controller);
    numbered(list, 10);
    expect([list.scrollPane.x, list.scrollPane.pageCount]).toEqual([100, 3]);
    drag(80, 100, -60, 0);
    settleDown();
    expect([controller.selectedIndex, list.scrollPane.x]).toEqual([2, 200]);
    controller.selectedIndex = 0;
    settleDown();
    expect([list.scrollPane.page, list.scrollPane.x]).toEqual([0, 0]);
  });
});
