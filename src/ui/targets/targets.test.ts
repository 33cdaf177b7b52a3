import { expect, it } from "vitest";
import { inTargetOrder, type TargetState } from "./showTarget";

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
