import { beforeAll, expect, it } from "vitest";
import { type MsgName, NetMsg } from "../src/net/NetMsg";
import type { Estate } from "../standin/game/Estate";
import { estateOf } from "../standin/game/Estate";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const MILL = 1;

let client: Client;
let estate: Estate;

beforeAll(async () => {
  client = await Client.start();
  await client.enter();
  const [role] = client.standins.game.roles.values();
  estate = estateOf(role as Role);
  // The templates of the map come after the login.
  await client.page.waitForFunction(() => App.BuildUtils.createBuildData(1, 1)?.itemMode);
});

const send = (name: MsgName, fields: object) =>
  client.page.evaluate(([id, message]) => App.NetManager.sendMsg(id, message), [
    NetMsg[name],
    fields,
  ] as const);

const onServer = () =>
  estate.buildings.map(({ id, baseId, level, gx, gy }) => [id, baseId, level, gx, gy]).join("\n");
const inClient = () =>
  client.page.evaluate(() =>
    (App.BuildUtils.getBuildList(App.roleData.id) ?? [])
      .map(({ objId, buildId, itemMode, entityInfo }) =>
        [
          objId,
          buildId,
          entityInfo?.level,
          entityInfo?.gx,
          entityInfo?.gy,
          ...(itemMode ? [] : ["no model"]),
        ].join(),
      )
      .join("\n"),
  );

it("keeps the client's town as the server has it", async () => {
  const roleId = await client.page.evaluate(() => App.roleData.id);
  const same = () => expect.poll(inClient).toBe(onServer());
  await send("CSGetBuildingList", { roleId });
  await same();
  const before = estate.buildings.length;

  await send("CSBuildBuilding", { baseId: MILL, gx: 2, gy: 101 });
  await expect.poll(() => estate.buildings.length).toBe(before + 1);
  await same();
  const [, second, third] = estate.ofKind(MILL);
  await send("CSMoveBuilding", { id: third?.id, tgx: 6, tgy: 97 });
  await send("CSMergeBuilding", { startId: third?.id, targetId: second?.id });
  await expect.poll(() => second?.level).toBe(2);
  await same();
  await send("CSOneKeyMerge", { id: second?.id });
  await expect.poll(() => estate.ofKind(MILL).map(({ level }) => level)).toEqual([3]);
  await same();
});
