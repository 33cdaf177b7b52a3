import { beforeAll, expect, it } from "vitest";
import type { Build } from "../src/estate/Build";
import type { proto } from "../src/net/proto";
import { estateOf } from "../standin/game/Estate";
import { heroesOf } from "../standin/game/Heroes";
import { petsOf } from "../standin/game/Pets";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";
import { goToTown } from "./town";

const VISITS_FROM = 4;
/** The first hero of every neighbour. */
const STRONGEST = 2011;

/** The first fields of every estate, and what grows on them. */
const FIELDS = [14, 15] as const;
const CROP = 5101;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: VISITS_FROM - role.level });
  sow(role, FIELDS[0]);
  await client.enter();
  await goToTown(client);
});

function sow(owner: Role, fieldId: number): void {
  owner.change({ silver: 10_000 });
  if (!estateOf(owner).produce(estateOf(owner).find(fieldId), 0, 0, CROP)) throw new Error("nothing is sown");
}

const aboutVisits = () => client.asked.filter((name) => /Visiting|ThumbUp|Others|Leave/.test(name));

async function visit(host: Role): Promise<void> {
  client.asked.length = 0;
  await client.page.evaluate((id) => App.MainUtils.openVisitView(id), host.id);
  await client.shows("MainVisitView");
}

const seen = () =>
  client.page.evaluate(() => {
    const { parts, currView } = viewOf("MainVisitView");
    const { mainTop, txt_add, txt_freeCount, btn_zan } = parts;
    const { text: name } = mainTop.parts.roleName;
    return { name, bonus: txt_add.text, free: txt_freeCount.text, canLike: btn_zan.enabled, place: currView };
  });
const buildings = () =>
  client.page.evaluate(() => {
    const scene = findClass("ActorScene").ins;
    return scene.isSeen ? scene.estate.itemDisplayQueue.length : 0;
  });

it("leads to a neighbour's estate, where a like counts once", async () => {
  const [host] = client.standins.game.neighbours as [Role];
  await client.open("PetBossRankView");
  await visit(host);
  await client.gone("PetBossRankView");
  await expect.poll(seen).toMatchObject({ name: host.name, free: "3", canLike: true, place: "map" });
  await expect.poll(buildings).toBeGreaterThan(20);
  const bonus = Number.parseInt((await seen()).bonus, 10);
  await client.doubleTap("MainVisitView", "btn_zan");
  await expect.poll(seen).toMatchObject({ free: "2", canLike: false });
  expect(Number.parseInt((await seen()).bonus, 10)).toBe(bonus + 1);
  expect(client.times("CSThumbUpOrMischief")).toBe(1);
});

it("shows what the neighbour has sown, not what grows at home", async () => {
  const [, host] = client.standins.game.neighbours as [Role, Role];
  sow(host, FIELDS[1]);
  await visit(host);
  const grows = () =>
    client.page.evaluate((ids) => {
      const { estate } = findClass("ActorScene").ins;
      return ids.map((id) => (estate.take(String(id)) as Build | null)?.mid?.includes("C_"));
    }, FIELDS);
  await expect.poll(grows).toEqual([false, true]);
});

it("goes through the inner estate back to the map, and home", async () => {
  client.asked.length = 0;
  await client.tap("MainVisitView", "btn_sp");
  await expect.poll(seen).toMatchObject({ place: "home" });
  await client.doubleTap("MainVisitView", "btn_back");
  await expect.poll(buildings).toBeGreaterThan(20);
  await client.tap("MainVisitView", "btn_back");
  await client.gone("MainVisitView");
  await expect.poll(aboutVisits).toEqual(["CSLeaveManor", "CSGetOthersBuildingList", "CSLeaveManor"]);
});

it("also leaves an estate whose data haven't come yet", async () => {
  const { game } = client.standins;
  await game.holdWhile(async () => {
    await visit(game.neighbours[3] as Role);
    await client.tap("MainVisitView", "btn_back");
    await client.gone("MainVisitView");
  });
  // The first of them is for the own town.
  await expect.poll(() => client.times("CSLeaveManor")).toBe(2);
});

it("ends when the player follows a way that leads home", async () => {
  const [host] = client.standins.game.neighbours as [Role];
  await visit(host);
  await client.open("ShopMain");
  await client.tap("ShopMain", "comp_coin_0/btn_add");
  await client.tap("BagGetAccess", "list/1");
  await client.gone("MainVisitView");
  await client.page.waitForFunction(() => App.LayerMgr.mainScene?.isSeen);
});

it("shows the neighbour's heroes, with the beast that they lead and who is close to them", async () => {
  const [host, other] = client.standins.game.neighbours as [Role, Role];
  const { list } = heroesOf(host);
  petsOf(host).wear(petsOf(host).list[0] as proto.RareAnimal, STRONGEST);
  heroesOf(host).reckon(heroesOf(host).find(STRONGEST) as proto.DoorGuest);
  await visit(host);
  await expect.poll(seen).toMatchObject({ name: host.name });
  await client.tap("MainVisitView", "btn_mk");
  await client.shows("ServantVisitView");
  const count = () => client.page.evaluate(() => viewOf("ServantVisitView").parts.txt_count.text);
  await expect.poll(count).toBe(`英雄數量：${list.length}`);
  role.send("SCDgList", { roleId: other.id, dgList: [] });
  await client.frames(10);
  expect(await count()).toBe(`英雄數量：${list.length}`);

  await client.tap("ServantVisitView", "list_hero/0/list/0");
  await client.tap("ServantVisitDetailView", "btn_other");
  await client.shows("ServantOtherInfoView");
  const info = () =>
    client.page.evaluate(() => {
      const { pages, parts } = viewOf("ServantOtherInfoView");
      return [pages.ctr_pet.selectedPage, parts.comp_love.parts.txt_value.text];
    });
  await expect.poll(info).toEqual(["one", "+0"]);
  await client.tap("ServantOtherInfoView", "btn_bonds");
  await expect.poll(async () => (await info())[1]).not.toBe("+0");
  await client.close("ServantOtherInfoView");
  await client.close("ServantVisitDetailView");
  await client.tap("ServantVisitView", "btn_back");
  await client.gone("ServantVisitView");
  await expect.poll(seen).toMatchObject({ place: "map" });
});

it("ignores late news of another estate", async () => {
  const [first, second] = client.standins.game.neighbours as [Role, Role];
  await visit(second);
  await expect.poll(seen).toMatchObject({ name: second.name });
  role.send("SCVisiting", { simpleRoleData: first.simple, plus: -50, toDayThumpUp: 1 });
  role.send("SCThumbUpOrMischief", { resultCode: 1, type: 1, freeThumpUp: 0, plus: -50 });
  await client.frames(10);
  expect(await seen()).toMatchObject({ name: second.name, free: "2", canLike: true });
});

it("shows what the server has after a lost connection, and the next like arrives", async () => {
  const [, , third] = client.standins.game.neighbours as [Role, Role, Role];
  await visit(third);
  await expect.poll(seen).toMatchObject({ name: third.name, free: "2", canLike: true });
  client.asked.length = 0;
  client.cutsAt = "CSThumbUpOrMischief";
  await client.tap("MainVisitView", "btn_zan");
  await expect.poll(() => client.asked).toContain("CSVisiting");
  await client.frames(10);
  if ((await seen()).canLike) await client.tap("MainVisitView", "btn_zan");
  await expect.poll(seen).toMatchObject({ free: "1", canLike: false, place: "map" });
  await expect.poll(buildings).toBeGreaterThan(20);
});
