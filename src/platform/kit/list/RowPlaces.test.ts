import { describe, expect, it } from "vitest";
import { type LayoutRules, RowPlaces } from "./RowPlaces";

const rules = (more: Partial<LayoutRules> = {}): LayoutRules => ({
  layout: "column",
  columns: 0,
  rows: 0,
  columnGap: 10,
  rowGap: 5,
  whole: false,
  viewWidth: 320,
  viewHeight: 200,
  ...more,
});

/** Sizes as "100x50 90x20"; a row that is hidden is "-". */
function places(sizes: string, more?: Partial<LayoutRules>): RowPlaces {
  const result = new RowPlaces();
  const rows = sizes.split(" ").filter(Boolean);
  result.setCount(rows.length);
  rows.forEach((row, i) => {
    const [width, height] = row.split("x").map(Number);
    if (row === "-") result.hide(i);
    else result.setSize(i, width ?? 0, height ?? 0);
  });
  result.arrange(rules(more));
  return result;
}

const cells = (count: number) => "100x50 ".repeat(count);

const spots = ({ x, y, width, count }: RowPlaces) =>
  Array.from({ length: count }, (_, i) => ((width[i] as number) < 0 ? "-" : `${x[i]},${y[i]}`)).join(" ");

describe("RowPlaces", () => {
  it.each<[string, string, Partial<LayoutRules>, string, string]>([
    ["one below the other", "100x50 90x20 100x50", {}, "0,0 0,55 0,80", "100x130"],
    ["side by side", cells(3), { layout: "row" }, "0,0 110,0 220,0", "320x50"],
    ["in lines as wide as the view", cells(4), { layout: "flowAcross" }, "0,0 110,0 220,0 0,55", "320x105"],
    ["in two columns", cells(3), { layout: "flowAcross", columns: 2 }, "0,0 110,0 0,55", "210x105"],
    ["in columns of two rows", cells(3), { layout: "flowDown", rows: 2 }, "0,0 0,55 110,0", "210x105"],
    [
      "in pages",
      cells(5),
      { layout: "pages", columns: 2, rows: 2 },
      "0,0 110,0 0,55 110,55 320,0",
      "640x105",
    ],
    ["without room for hidden ones", "- 100x50 - 100x50 -", {}, "- 0,0 - 0,55 -", "100x105"],
    ["when there are none", "", {}, "", "0x0"],
  ])("places rows %s", (_name, sizes, more, expected, content) => {
    const result = places(sizes, more);
    expect(spots(result)).toBe(expected);
    expect(`${result.contentWidth}x${result.contentHeight}`).toBe(content);
  });

  it.each([
    ["a strip of the next row would show", 175, "0 59 118 177"],
    ["a row would show but for a strip", 208, "0 52 104 156"],
    ["half a row shows", 190, "0 55 110 165"],
    ["the view ends between two rows", 162, "0 55 110 165"],
    ["there is less than a row", 30, "0 55 110 165"],
  ])("keeps rows whole by their gaps when %s", (_name, viewHeight, expected) => {
    expect([...places(cells(4), { viewHeight, whole: true }).y.slice(0, 4)].join(" ")).toBe(expected);
  });

  it("finds the rows in view, whole lines at a time", () => {
    const grid = places(cells(9), { layout: "flowAcross", columns: 3 });
    expect([0, 49, 50, 54, 105, 160].map((at) => grid.firstEndingAfter(at))).toEqual([0, 0, 3, 3, 6, 9]);
    expect([20, 30, 60, 150].map((at) => grid.lineNearest(at))).toEqual([0, 55, 55, 110]);
  });

  it("moves on what follows a row that changed, or was added", () => {
    const grown = places(cells(3));
    grown.setSize(1, 100, 80);
    grown.arrange(rules(), 1);
    grown.setCount(40);
    for (let i = 3; i < 40; i++) grown.setSize(i, 100, 50);
    grown.arrange(rules(), 3);
    const anew = places(`100x50 100x80 ${cells(38)}`);
    expect(spots(grown)).toBe(spots(anew));
    expect(grown.contentHeight).toBe(anew.contentHeight);
  });
});
