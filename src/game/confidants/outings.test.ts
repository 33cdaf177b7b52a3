import { expect, it } from "vitest";
import { CPlay } from "../../data/tables";
import { Outing, outingCost } from "./outings";

it("the price rises with every outing until the last one of the table, which stays", () => {
  for (const id of [1, 2, 3]) CPlay.hash.put(id, { id, goldCost: id * 50, itemCost: id } as never);
  const gold = [0, 1, 2, 3, 9].map((made) => outingCost(Outing.hill, made)[1]);
  expect([gold, outingCost(Outing.lake, 9)]).toEqual([
    [50, 100, 150, 150, 150],
    [2010, 3],
  ]);
});
