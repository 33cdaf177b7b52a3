import { expect, it } from "vitest";
import { planBattle, shareLost } from "./planBattle";

/** Each step with the fighters' places and the power that they have left: "clash 0:0-0:70". */
const told = (mine: number[], theirs: number[], skills = 0) =>
  planBattle([mine, theirs], skills).map((step) =>
    "left" in step
      ? `${step.what} ${[0, 1].map((side) => `${step.fighters[side]}:${step.left[side]}`).join("-")}`
      : step.what,
  );

it.each([
  ["two equals defeat each other", [70], [70], ["clash 0:0-0:0", "end 0:0-0:0"]],
  [
    "three heroes wear one down",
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
    "a hero without power doesn't hurt the other",
    [0, 10],
    [8],
    ["clash 0:0-0:8", "next 1:10-0:8", "clash 1:2-0:0", "end 1:2-0:0"],
  ],
  ["an opponent falls with one of several heroes", [5, 5], [5], ["clash 0:0-0:0", "end 1:5-0:0"]],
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

it("the weight of a blow is the share of the power that it takes", () => {
  const clash = { fighters: [0, 0], before: [100, 25], left: [75, 0] } as const;
  expect([shareLost(clash, 0), shareLost(clash, 1)]).toEqual([0.25, 1]);
});
