import { beforeEach, expect, it, vi } from "vitest";
import { CBeauty, CChapterEvent, CGuest } from "../../data/tables";
import { BosomUtils } from "../confidants/BosomUtils";
import { ServantUtil } from "../heroes/ServantUtil";
import { starsOf } from "./appointing";
import { appointeeOf, bestFor, starsFor } from "./candidates";

const EVENT = 5;
/** The player's heroes and confidants by id, each with a calling. */
const heroes = { 2001: 3, 2002: 3, 2003: 1, 2004: 3 };
const confidants = { 3001: 2, 3002: 1, 3003: 2, 3004: 2 };

beforeEach(() => {
  for (const [id, job] of Object.entries(heroes)) CGuest.hash.put(Number(id), { id, job } as never, true);
  for (const [id, job] of Object.entries(confidants))
    CBeauty.hash.put(Number(id), { id, job } as never, true);
  const ids = (people: object) => Object.keys(people).map(Number);
  vi.spyOn(ServantUtil, "ActServantList").mockReturnValue(ids(heroes).map((dgId) => ({ dgId })) as never);
  vi.spyOn(ServantUtil, "getSetvantInfo").mockReturnValue({ makeMoney: 1 } as never);
  vi.spyOn(BosomUtils, "getActBosomAry").mockReturnValue(ids(confidants).map((ID) => ({ ID })) as never);
});

const ask = (...require: number[][]) =>
  CChapterEvent.hash.put(EVENT, { id: EVENT, require: JSON.stringify(require) } as never, true);

it.each([
  [
    "a hero and others of his calling",
    [
      [1, 2001, 1],
      [2, 3, 2],
    ],
    [2001, 2002, 2004],
    3,
  ],
  [
    "only the first confidants of a calling, then anybody",
    [
      [3, 3001, 1],
      [4, 2, 2],
    ],
    [3001, 3002, 3003],
    2,
  ],
  [
    "both kinds, heroes first",
    [
      [4, 1, 1],
      [2, 1, 1],
    ],
    [2003, 3002],
    2,
  ],
  ["anybody if nobody fits", [[2, 5, 1]], [2001], 0],
])("one tap chooses %s", (_, require, people, stars) => {
  ask(...require);
  const chosen = bestFor(EVENT);
  expect([chosen.map((key) => appointeeOf(key).id), starsFor(EVENT, chosen)]).toEqual([people, stars]);
});

it("nobody fills two seats", () => {
  ask([1, 2001, 1], [2, 3, 2]);
  const twice = [2001, 2001, 2002].map((id) => ({ id, type: 1 }));
  expect(starsOf(EVENT, twice.slice(0, 1))).toBe(1);
  expect(starsOf(EVENT, twice.slice(1))).toBe(2);
});
