import { beforeEach, expect, it } from "vitest";
import { setApp } from "../../core/trial";
import { CPublic } from "../../data/tables";
import { proto } from "../../net/proto";
import { bountyOf } from "./bounties";
import { inOrder } from "./wanted";

const [NOW, LIFE] = [50_000, 21_600];

beforeEach(() => {
  CPublic.hash.put(117, { id: 117, value: "5,20,10,30" } as never);
  CPublic.hash.put(118, { id: 118, value: `${LIFE}` } as never);
  setApp({ TimerMgr: { serverUnixTimeSec: NOW } });
});

it("notices that still hang come first, then those not followed yet, then the latest", () => {
  const notice = (wantedId: string, publishTime: number, pursuit = 0) =>
    Object.assign(new proto.WantedSimpleRoleData(), { wantedId, publishTime, pursuit });
  const notices = [
    notice("over", NOW - LIFE - 1),
    notice("followed", NOW - 10, 1),
    notice("just ending", NOW - LIFE),
    notice("long over", NOW - LIFE - 9),
    notice("new", NOW - 20),
  ];
  const order = ["new", "just ending", "followed", "over", "long over"];
  expect(inOrder(notices).map(({ wantedId }) => wantedId)).toEqual(order);
});

it("an urgent letter brings more chasers, and more gold to each", () => {
  expect([3009, 3010].map(bountyOf)).toEqual([
    { chasers: 5, gold: 20 },
    { chasers: 10, gold: 30 },
  ]);
});
