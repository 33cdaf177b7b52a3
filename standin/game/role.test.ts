import { expect, it } from "vitest";
import { descendantsOf } from "./Descendants";
import { onePlayer } from "./onePlayer";
import { visitorsOf } from "./visitors";

it("the parts of an income add up to the whole", async () => {
  const { server, player, role } = await onePlayer();
  const tell = () => player.ask("CSMonSpeedDetail", "SCMonSpeedDetail");
  expect(await tell()).toMatchObject({ pupilMonSpeed: 0, buildingMonSpeed: role.moneySpeed });
  descendantsOf(role).raise(1, 1, 6);
  descendantsOf(role).count();
  const { pupilMonSpeed, buildingMonSpeed } = await tell();
  expect([pupilMonSpeed > 0, pupilMonSpeed + buildingMonSpeed]).toEqual([true, role.moneySpeed]);
  await server.leave();
});

it("nobody has visited an estate before it was founded, or is still to come", async () => {
  const { server, role } = await onePlayer();
  const visits = visitorsOf(role).map(({ at }) => at);
  const early = visits.filter((at) => at < role.created);
  const late = visits.filter((at) => at > server.now());
  expect([visits.length > 0, early, late]).toEqual([true, [], []]);
  await server.leave();
});

it("a player who can't have a name reads why", async () => {
  const { server, player, role } = await onePlayer();
  role.bag.give([[3005, 1]]);
  const reasons: number[] = [];
  for (const rName of [" ", "一二三四五六七八九", server.neighbours[0]?.name]) {
    reasons.push((await player.ask("CSUpdateRoleName", "SCTip", { rName })).resultCode);
  }
  expect(reasons).toEqual([401021, 401021, 401022]);
  const { resultCode } = await player.ask("CSUpdateRoleName", "SCUpdateRoleName", { rName: "甲乙丙" });
  expect([resultCode, role.name]).toEqual([1, "甲乙丙"]);
  await server.leave();
});
