import { expect, it } from "vitest";
import { TaskEnum } from "../../src/game/tasks/TaskEnum";
import { heroesOf } from "./Heroes";
import { onePlayer } from "./onePlayer";

/** Asks for six heroes. */
const HEROES = 2003;

it("clients hear which branch tasks are finished, whether claimed or not", async () => {
  const { server, player, role } = await onePlayer();
  const finished = async () => {
    const type = TaskEnum.Task_branch;
    return (await player.ask("CSMissionList", "SCreturnBranchMissionIdList", { type })).branchMissionIdList;
  };
  expect(await finished()).not.toContain(HEROES);
  for (let id = 2001; id <= 2006; id++) heroesOf(role).grant(id);
  expect(await finished()).toContain(HEROES);
  await player.ask("CSGetAward", "SCGetAward", { missionId: HEROES });
  expect(await finished()).toContain(HEROES);
  server.leave();
});
