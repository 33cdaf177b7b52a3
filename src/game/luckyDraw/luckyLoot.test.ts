import { expect, it } from "vitest";
import { parseMarkup } from "../../platform/text/markup";
import { fireworks, places } from "./fireworks";
import type { Winner } from "./LuckyLootCtrl";
import { newsOf } from "./WinnerTicker";
import { surfaceAt, withNews } from "./wishes";

it.each([
  [0, 111.5, 0],
  [50, 57, 1],
  [100, 2.5, 0],
])("draws the surface of a luck of %i at %f, as wide as the ball is there", (luck, y, scale) => {
  expect(surfaceAt(luck)).toEqual({ y, scale });
});

it("draws a luck of 25 as far below the middle as one of 75 above it", () => {
  const [low, high] = [surfaceAt(25), surfaceAt(75)];
  expect(low.scale).toBeCloseTo(high.scale);
  expect(low.y - 57).toBeCloseTo(57 - high.y);
});

it("shoots fireworks from different places, and never two of a colour in a row", () => {
  for (let i = 0; i < 100; i++) {
    const shot = fireworks(11);
    const taken = new Set(shot.map(({ x }) => places.findLast((place) => place < x)));
    const repeats = shot.filter(({ color }, at) => at && shot[at - 1]?.color === color);
    expect([taken.size, repeats]).toEqual([11, []]);
  }
});

const winner = (roleName: string): Winner => ({ roleName, itemId: 1002, itemCount: 5 });

it("remembers the last twenty winners", () => {
  const names = (count: number, kind: string) => Array.from({ length: count }, (_, i) => winner(kind + i));
  const all = withNews(names(20, "old"), names(10, "new")).map(({ roleName }) => roleName);
  expect([all.length, all[0], all.at(-1)]).toEqual([20, "old10", "new9"]);
});

it("shows names as they were written, without reading markup in them", () => {
  const runs = parseMarkup(newsOf(winner("[size=90]大[/size]")));
  expect(runs.map(({ text }) => text).join("")).toContain("恭喜[size=90]大[/size]获得");
});
