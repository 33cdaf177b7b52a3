import { expect, it } from "vitest";
import { EsystemType } from "../../src/ui/open/EsystemType";
import { estateOf } from "./Estate";
import { onePlayer } from "./onePlayer";

/** The task that asks for fifteen workers. */
const TASK = 1011;
const MILL = 1;

it("a feature that waits for a main task opens with its reward", async () => {
  const { server, player, role } = await onePlayer(() => 1e12);
  server.command(role, `taskto ${TASK}`);
  estateOf(role).work(MILL).workers = 15;
  const told = player.next("SCUpdateSysOpenId");
  player.send("CSGetAward", { missionId: TASK });
  expect((await told).newOpenSysId).toContain(EsystemType.Mine);
  server.leave();
});
