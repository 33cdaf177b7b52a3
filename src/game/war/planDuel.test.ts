import { expect, it } from "vitest";
import { fastPace, hastened, planDuel, usualPace, waitAfter } from "./planDuel";

const [ONE, TWO] = [0.1, 0.9];

/** The duel as text: what both sides have left after each blow, and "<" or ">" for the side that sends the next one. */
const told = (mine: number[], theirs: number[], chance: number) =>
  planDuel([mine, theirs], () => chance)
    .map((step) => {
      if (step.what === "hit") return `${step.left[0]}:${step.left[1]}`;
      return step.what === "advance" ? `${step.sides[0] ? "<" : ""}${step.sides[1] ? ">" : ""}` : "";
    })
    .filter(Boolean)
    .join(" ");

it.each([
  ["equals fall together", [7], [7], ONE, "0:0 <>"],
  ["the stronger one stays", [9], [4], ONE, "5:0 >"],
  ["two rounds", [10], [5], TWO, "7:2 4:0 >"],
  ["an odd rest takes both along", [6], [5], TWO, "3:2 0:0 <>"],
  ["the next piece steps up to the one that stayed", [9, 3], [4, 6, 2], ONE, "5:0 > 0:1 < 2:0 > 0:0 <>"],
  ["a hero without strength makes room", [0, 5], [4], ONE, "0:4 < 1:0 >"],
  ["nobody to fight with", [5], [], ONE, ""],
])("%s", (_, mine, theirs, chance, blows) => {
  expect(told(mine, theirs, chance)).toBe(blows);
});

it.each([
  ["usual", usualPace, 1600],
  ["fast from the beginning", fastPace, 568.75],
  ["hastened on the way", hastened, 575],
])("a round takes its time: %s", (_, pace, ms) => {
  const round = planDuel([[5], [5]], () => ONE).slice(0, 4);
  expect(round.reduce((sum, step) => sum + waitAfter(step, pace), 0)).toBe(ms);
});

it("only a piece that has fallen goes all the way back", () => {
  const parts = planDuel([[10], [5]], () => TWO).filter((step) => step.what === "part");
  expect(parts.map(({ short }) => short)).toEqual([
    [100, 100],
    [100, 0],
  ]);
});
