import { beforeAll, expect, it } from "vitest";
import type { MainScene } from "../src/estate/MainScene";
import { estateOf } from "../standin/game/Estate";
import type { Role } from "../standin/game/Role";
import { LIKE, visitBonusOf, visitorsOf } from "../standin/game/visitors";
import { Client } from "./Client";

const VISITS_FROM = 4;
/** A troublemaker of another estate. */
const LATE = 9000;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.level = VISITS_FROM;
  await client.enter();
  // Troublemakers sit down as near to the middle as they can.
  await client.page.evaluate(() => {
    Math.random = () => 0;
  });
  await client.tap("MainDownIconView", "btn_build");
});

/** Where the first troublemaker of the own estate sits, and how many tiles troublemakers hold. */
const trouble = () =>
  client.page.evaluate(() => {
    const { estate } = App.LayerMgr.mainScene as MainScene;
    const joy = estate.itemDisplayQueue.find(({ itemId }) => itemId.startsWith("joy_"));
    const held = estate.mapData?.tiles.filter(({ blockOwner }) => blockOwner.startsWith("joy_")).length;
    return { at: joy?.isSeen ? joy.toStage(0, -20) : null, held };
  });

it("catches a troublemaker once, and the ground is free again", async () => {
  const comes = () => expect.poll(async () => (await trouble()).held).toBeGreaterThan(0);
  await comes();
  // The troublemaker has left with the town, and comes back with it.
  await client.open("RoleMainView");
  expect((await trouble()).held).toBe(0);
  await client.close("RoleMainView");
  await comes();
  const { silver } = role;
  // The troublemaker may hop away from the finger.
  const chase = async () => {
    const { at, held } = await trouble();
    if (at) await client.page.mouse.click(at.x, at.y);
    return held;
  };
  await expect.poll(chase).toBe(0);
  await expect.poll(() => estateOf(role).troublemakers.length).toBe(0);
  expect(client.times("CSRemoveMole")).toBe(1);
  expect(role.silver).toBeGreaterThan(silver);
});

it("lists the visitors, those who come meanwhile, too, and leads to them", async () => {
  await client.tap("MainView", "MainBuildRecord/btn_record");
  const record = () =>
    client.page.evaluate(() => {
      const { txt_add, list } = viewOf("VisitRecordView").parts;
      return `${txt_add.text.match(/-?\d+%/)} ${list.count}`;
    });
  const visits = visitorsOf(role);
  await expect.poll(record).toBe(`${visitBonusOf(role)}% ${visits.length}`);
  const friend = role.server.neighbours[1] as Role;
  visits.push({ role: friend, type: LIKE, at: role.server.now() });
  role.send("SCThumbUpOrMischiefMessage", { operationType: LIKE, simpleRoleData: friend.simple });
  await expect.poll(record).toBe(`${visitBonusOf(role)}% ${visits.length}`);
  await client.tap("VisitRecordView", "list/0/btn_visit");
  await client.shows("MainVisitView");
  await client.gone("VisitRecordView");
  // When the player leaves an estate, the server is told.
  expect(client.asked).toContain("CSLeaveManor");

  const visitors = () =>
    client.page.evaluate(() => {
      const { estate } = findClass("ActorScene").ins;
      return estate.itemDisplayQueue.map(({ itemId }) => itemId).filter((id) => id.startsWith("joy_"));
    });
  await expect.poll(visitors).toHaveLength(1);
  // News of an estate that the player has left already.
  const { game } = client.standins;
  const [left] = game.neighbours as [Role];
  estateOf(left).troublemakers.push({ id: LATE });
  game.answer(role.session as never, "CSGetOthersBuildingList", { roleId: left.id });
  await client.frames(20);
  expect(await visitors()).not.toContain(`joy_${LATE}`);
});
