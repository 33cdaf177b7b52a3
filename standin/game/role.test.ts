import { expect, it } from "vitest";
import { onePlayer } from "./onePlayer";

it("who can't have a name reads why", async () => {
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
