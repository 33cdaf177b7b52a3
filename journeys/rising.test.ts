import { beforeAll, expect, it } from "vitest";
import { estateOf } from "../standin/game/Estate";
import type { Role } from "../standin/game/Role";
import { followUntil } from "./beginner";
import { Client } from "./Client";

/** This task asks for the second grade. */
const SECOND_GRADE = 1022;
/** The highest kind of business that a player has who comes to this task. */
const HUNTERS = 3;

let client: Client;
let role: Role;

beforeAll(async () => {
  // The guide follows what the player sees, so animations keep their speed.
  client = await Client.start({ pace: 1 });
  role = await client.role();
  const { buildings, businesses } = estateOf(role);
  const later = businesses.filter((kind) => kind > HUNTERS);
  buildings.splice(0, Number.POSITIVE_INFINITY, ...buildings.filter(({ baseId }) => !later.includes(baseId)));
  for (const order of ["stageto 2", "gitem 1001 300000", `taskto ${SECOND_GRADE}`])
    client.standins.game.command(role, order);
  await client.enter();
});

it("leads to hire, build and merge for an income, until the player may rise twice", async () => {
  await followUntil(client, () => role.level > 2);
  expect(client.asked).toEqual(expect.arrayContaining(["CSRecruit", "CSBuildBuilding", "CSMergeBuilding"]));
}, 300_000);
