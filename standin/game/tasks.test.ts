import { expect, it } from "vitest";
import { TaskEnum } from "../../src/game/tasks/TaskEnum";
import { GameServer } from "./GameServer";
import { heroesOf } from "./Heroes";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import { TestClient } from "./TestClient";

/** A task that asks for six heroes. */
const HEROES = 2003;
const PLAN = 30001;
/** The first task asks for one. */
const MILL = 1;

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

it("a beginner who has spent his only plan on something else gets one for his task, but not two", async () => {
  const server = await GameServer.start({ beginners: true });
  const player = await TestClient.enter(server, "ann");
  const { bag } = server.roles.get("ann") as Role;
  bag.pay([[PLAN, 1]]);
  for (let i = 0; i < 2; i++) player.send("CSCheckBuildingLimit", { buildingId: MILL });
  await player.ask("CSMissionList", "SCMissionList", { type: TaskEnum.Task_main });
  expect(bag.count(PLAN)).toBe(1);
  server.leave();
});
