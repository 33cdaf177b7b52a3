import { expect, it } from "vitest";
import { planBattle, shareLost } from "./planBattle";

/** Each step as "who:power-who:power" after it. */
const told = (mine: number[], theirs: number[], skills = 0) =>
  planBattle([mine, theirs], skills).map((step) =>
    "left" in step
      ? `${step.what} ${[0, 1].map((side) => `${step.fighters[side]}:${step.left[side]}`).join("-")}`
      : step.what,
  );

it.each([
  ["equals are both spent", [70], [70], ["clash 0:0-0:0", "end 0:0-0:0"]],
  [
    "three wear one down",
    [50, 50, 50],
    [120],
    [
      "clash 0:0-0:70",
      "next 1:50-0:70",
      "clash 1:0-0:20",
      "next 2:50-0:20",
      "clash 2:30-0:0",
      "end 2:30-0:0",
    ],
  ],
  [
    "who has no power doesn't hurt",
    [0, 10],
    [8],
    ["clash 0:0-0:8", "next 1:10-0:8", "clash 1:2-0:0", "end 1:2-0:0"],
  ],
  ["the last opponent falls with one of several", [5, 5], [5], ["clash 0:0-0:0", "end 1:5-0:0"]],
])("%s", (_, mine, theirs, steps) => {
  expect(told(mine, theirs)).toEqual(["lineUp", ...steps]);
});

it("shows the skills first, and takes its time for each step", () => {
  const steps = planBattle([[9], [3]], 2);
  expect(steps.map(({ what, ms }) => `${what} ${ms}`)).toEqual([
    "skill 2000",
    "skill 2000",
    "lineUp 600",
    "clash 2000",
    "end 0",
  ]);
});

it("a blow weighs as much as what it takes", () => {
  const clash = { fighters: [0, 0], before: [100, 25], left: [75, 0] } as const;
  expect([shareLost(clash, 0), shareLost(clash, 1)]).toEqual([0.25, 1]);
});
