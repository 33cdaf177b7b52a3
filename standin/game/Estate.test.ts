import { afterEach, beforeEach, expect, it } from "vitest";
import { CBuildingBasic } from "../../src/data/tables";
import { DAY_MS } from "../../src/platform/time/units";
import { loadTables } from "../../tools/tables/pack";
import { readSource } from "../../tools/tables/source";
import { attributes } from "./attributes";
import { type Building, estateOf } from "./Estate";
import type { GameServer } from "./GameServer";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import { TestClient } from "./TestClient";
import { LIKE, visitBonusOf } from "./visitors";

const PLAN = 30001;
const FLOUR = 5001;
const WHEAT = 5101;
const MILL = 1;
const HUNTERS = 3;
const LANTERN = 501;
const BANK = 100;
const CASTLE = 101;

let now: number;
let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  now = 1_000_000;
  ({ server, player, role } = await onePlayer(() => now));
});
afterEach(() => server.leave());

const idOf = (baseId: number) => estateOf(role).ofKind(baseId)[0]?.id ?? 0;
const build = (baseId: number) =>
  player.ask("CSBuildBuilding", "SCBuildBuilding", { baseId, gx: 2, gy: 101, flip: 0 });

it("gives a new player a town on the map, and the means for more", async () => {
  const town = await player.ask("CSGetBuildingList", "SCGetBuildingList", { roleId: role.id });
  const kinds = new Set(town.buildingEntityList.map(({ baseId }) => baseId));
  expect([MILL, BANK, 101, 2001, 2006].every((kind) => kinds.has(kind))).toBe(true);
  expect(new Set(town.buidingList.map(({ baseId }) => baseId))).toEqual(kinds);
  expect(role.bag.count(PLAN)).toBeGreaterThan(1);
  const { opendIdList } = await player.ask("CSCheckBuildingOpen", "SCOpenBuildingId");
  expect([MILL, 7].map((kind) => opendIdList.includes(kind))).toEqual([true, false]);
});

it("builds for a price, in time, and merges twins", async () => {
  const plans = role.bag.count(PLAN);
  const { buildingEntityData: hunters } = await build(HUNTERS);
  expect(hunters?.endBuildTime).toBe(1000 + (CBuildingBasic.take(HUNTERS)?.built_time ?? 0));
  const id = hunters?.id ?? 0;
  const { endBuildTime } = await player.ask("CSBuildSpeedUp", "SCBuildSpeedUp", { id });
  expect(endBuildTime).toBe(1000);
  const merge = { startId: id, targetId: idOf(HUNTERS) };
  expect(await player.ask("CSMergeBuilding", "SCMergeBuilding", merge)).toMatchObject({
    resultCode: 1,
    id: merge.targetId,
    removeId: id,
    level: 2,
  });
  expect((await player.ask("CSMergeBuilding", "SCMergeBuilding", merge)).resultCode).toBe(2);
  expect(role.bag.count(PLAN)).toBe(plans - 1);
  role.bag.give([[PLAN, 1 - plans]]);
  expect((await build(HUNTERS)).resultCode).toBe(2);
});

it("lets workers and heroes earn", async () => {
  const { moneySpeed } = role;
  const { buildingData } = await player.ask("CSRecruit", "SCRecruit", { baseId: MILL, count: 5 });
  expect(buildingData?.guyNum).toBe(5);
  const byWorkers = role.moneySpeed;
  await player.ask("CSAppointGuest", "SCAppointGuest", { baseId: MILL, guestIdList: [2001, 2002] });
  const byHeroes = role.moneySpeed;
  expect([byWorkers > moneySpeed, byHeroes > byWorkers]).toEqual([true, true]);
  expect((await player.ask("CSRecruit", "SCRecruit", { baseId: MILL, count: 999 })).resultCode).toBe(2);
});

it("another shop doesn't lower the income, and heroes in the guild's hall raise it", () => {
  const estate = estateOf(role);
  const [mill] = estate.ofKind(MILL);
  const income = () => estate.data(MILL).moneySpeed ?? 0;
  Object.assign(mill ?? {}, { level: 5 });
  estate.put(LANTERN, 1, (mill?.gx ?? 0) + 1, mill?.gy ?? 0, 0);
  estate.work(MILL).workers = estate.data(MILL).maxGuyNum ?? 0;
  const alone = income();
  for (let more = 1; more < 3; more++) estate.put(MILL, 1, 2, 90 + 5 * more, 0);
  expect(income()).toBe(alone);

  role.change({ gold: 5000 });
  server.command(role, "guild");
  const { detail } = estate.data(MILL);
  expect(detail?.gangAddition).toBeGreaterThan(0);
  expect(income()).toBeGreaterThan(alone);
});

it("merges all buildings of a kind and level, except those with goods", async () => {
  const [busy, chosen] = [100, 105].map((gy) => estateOf(role).put(MILL, 2, 2, gy, 0).id);
  role.bag.give([[attributes.silver, 10_000]]);
  await player.ask("CSProduce", "SCProduce", { id: busy, gx: 9, gy: 90 });
  const { buildingEntityList } = await player.ask("CSOneKeyMerge", "SCOneKeyMerge", { id: chosen });
  const levelOf = (id?: number) => buildingEntityList.find((one) => one.id === id)?.level;
  expect([busy, chosen].map(levelOf)).toEqual([2, 3]);
});

it("a building counts once it is finished, and gains by what stands beside it", async () => {
  await player.ask("CSGetBuildingList", "SCGetBuildingList", { roleId: role.id });
  const before = estateOf(role).data(HUNTERS).maxGuyNum ?? 0;
  expect((await build(HUNTERS)).buildingData?.maxGuyNum).toBe(before);
  now += 3_600_000;
  player.send("CSClickBank", { clickCount: 1 });
  const { buidingList } = await player.next("SCUpdateBuildingData");
  expect(buidingList.map(({ baseId, maxGuyNum }) => [baseId, maxGuyNum > before])).toEqual([[HUNTERS, true]]);

  const [hunters] = estateOf(role).ofKind(HUNTERS);
  const lanternAt = async (gx: number) => {
    const lantern = estateOf(role).put(LANTERN, 1, gx, hunters?.gy ?? 0, 0);
    const { detail } = estateOf(role).data(HUNTERS);
    estateOf(role).buildings.splice(estateOf(role).buildings.indexOf(lantern as Building), 1);
    return detail?.buffHaloAddition;
  };
  expect(await lanternAt((hunters?.gx ?? 0) + 1)).toBe(100);
  expect(await lanternAt((hunters?.gx ?? 0) + 9)).toBe(0);
});

it("a lantern helps as much as the present table says", async () => {
  const [hunters] = estateOf(role).ofKind(HUNTERS);
  estateOf(role).put(LANTERN, 1, (hunters?.gx ?? 0) + 1, hunters?.gy ?? 0, 0);
  const help = () => estateOf(role).data(HUNTERS).detail?.buffHaloAddition;
  expect(help()).toBe(100);
  const grades = readSource().CBuildingGrade ?? [];
  loadTables({
    CBuildingGrade: grades.map((row) => (row.build_id === LANTERN ? { ...row, buff: 300 } : row)),
  });
  expect(help()).toBe(300);
});

it("pays for taps on the bank and lets it rise", async () => {
  const open = () => player.ask("CSActiveBuilding", "SCActiveBuilding", { id: idOf(BANK) });
  expect((await open()).resultCode).toBe(2);
  role.server.command(role, "taskto 1011");
  expect((await open()).resultCode).toBe(2);
  // The task is done now, though its reward still waits.
  estateOf(role).work(MILL).workers = 15;
  expect((await open()).resultCode).toBe(1);
  const { silver } = role;
  player.send("CSClickBank", { clickCount: 3 });
  await player.next("SCUpdateRoleStatu");
  expect(role.silver).toBe(silver + 30);
  role.bag.give([[attributes.silver, 1600]]);
  const { buildingEntityData } = await player.ask("CSUpgrade", "SCUpgrade", { id: idOf(BANK) });
  expect(buildingEntityData?.level).toBe(2);
  role.bag.give([[PLAN, 2]]);
  const risen = await player.ask("CSUpgrade", "SCUpgrade", { id: idOf(HUNTERS) });
  expect(risen.buildingEntityData?.level).toBe(2);
  expect((await player.ask("CSUpgrade", "SCUpgrade", { id: idOf(CASTLE) })).resultCode).toBe(2);
});

it("makes goods and grows crops for the warehouse", async () => {
  role.bag.give([[attributes.silver, 10_000]]);
  const [mill, field] = [idOf(MILL), idOf(2001)];
  await player.ask("CSProduce", "SCProduce", { id: mill, gx: 3, gy: 90 });
  const { plant } = await player.ask("CSPlant", "SCPlant", { id: field, plantBaseId: WHEAT });
  expect((await player.ask("CSPlant", "SCPlant", { id: field, plantBaseId: WHEAT })).resultCode).toBe(2);
  const collect = () => player.ask("CSOneKeyGetProItem", "SCOneKeyGetProItem", { id: mill });
  expect((await collect()).resultCode).toBe(2);
  now += 3_600_000;
  expect((await collect()).id).toHaveLength(1);
  const crop = { id: plant?.id, producerId: field };
  expect(await player.ask("CSGetProItem", "SCGetProItem", crop)).toMatchObject({ resultCode: 1, type: 2 });
  const { proItemList } = await player.ask("CSGetStoreItemList", "SCGetStoreItemList");
  expect(proItemList.map(({ baseId, count }) => [baseId, count])).toEqual([
    [FLOUR, 1],
    [WHEAT, 1],
  ]);
});

it("shows the towns of others, with their roads and without their troublemakers once they are caught", async () => {
  player.send("CSUpdateMapPath", { pathPointList: [{ gx: 1, gy: 2 }] });
  const guest = await TestClient.enter(server, "bob");
  const visit = () => guest.ask("CSGetOthersBuildingList", "SCGetOthersBuildingList", { roleId: role.id });
  const town = await visit();
  expect(town).toMatchObject({ roleData: { roleId: role.id }, pathPointList: [{ gx: 1, gy: 2 }] });
  const [trouble] = town.eventObjList;
  await guest.ask("CSRemoveMole", "SCRemoveMole", { roleId: role.id, id: trouble?.id });
  expect((await visit()).eventObjList).toEqual([]);
  const next = player.next("SCUpdateMole");
  server.passTo(now + 60_000);
  expect((await next).eventObjPB?.id).toBeGreaterThan(trouble?.id ?? 0);
  const { buildingEntityList } = await guest.ask("CSGetOthersBuildingList", "SCGetOthersBuildingList", {
    roleId: "7",
  });
  expect(buildingEntityList.length).toBeGreaterThan(10);
});

it("likes of visitors raise the income for a day", async () => {
  const guest = await TestClient.enter(server, "bob");
  const like = () =>
    guest.ask("CSThumbUpOrMischief", "SCThumbUpOrMischief", { theRoleId: role.id, type: LIKE });
  estateOf(role).work(MILL).workers = 1000;
  await player.ask("CSVisitPlus", "SCVisitPlus");
  const [bonus, { moneySpeed }] = [visitBonusOf(role), role];
  expect([await like(), await like()]).toMatchObject([{ resultCode: 1, plus: bonus + 1 }, { resultCode: 2 }]);
  expect(role.moneySpeed).toBeGreaterThan(moneySpeed);
  now += DAY_MS;
  expect((await like()).resultCode).toBe(1);
});
