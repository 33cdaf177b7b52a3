import { afterEach, beforeEach, expect, it } from "vitest";
import { confidantsOf } from "./Confidants";
import { estateOf } from "./Estate";
import type { GameServer } from "./GameServer";
import { heroesOf } from "./Heroes";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";
import { travelsOf } from "./Travels";

const LIN = 3001;
const SCHOLAR = 2001;
const KEEPSAKE = 303001;
const SCHOOL = 4;
const [FAN, SILVER] = [6101, 1001];
const [ZITHER_TUNE, INK] = [2005, 2006];
const [RAINCOAT, RAINCOAT_ITEM] = [80101, 8101];

let server: GameServer;
let player: TestClient;
let role: Role;
let nowMs: number;

beforeEach(async () => {
  nowMs = 1_700_000_000_000;
  ({ server, player, role } = await onePlayer(() => nowMs));
  role.level = 4;
});
afterEach(() => server.leave());

const lin = () => confidantsOf(role).find(LIN) ?? expect.fail("nobody was met");

it("a keepsake brings its sender, who makes a hero stronger", async () => {
  const before = heroesOf(role).find(SCHOLAR)?.intell ?? 0;
  const stack = role.bag.all.find(({ baseId }) => baseId === KEEPSAKE);
  const met = player.next("SCknowBeauty");
  await player.ask("CSUseItem", "SCUseItem", { objId: stack?.objId, count: 1 });
  expect((await met).confidant).toMatchObject({ cId: LIN, fovar: 20, skillList: [{ index: 1 }] });
  expect(heroesOf(role).find(SCHOLAR)?.intell).toBe(before + 1);
});

it("spends spirit on talks, and gives it back by the hour", async () => {
  confidantsOf(role).meet(LIN);
  const talk = (ten: number) => player.ask("CSTalkHeart", "SCTalkHeart", { ten });
  const first = await talk(-1);
  expect([first.list.length, first.talkHeartSpirit]).toEqual([1, 3]);
  expect(first.timeStamp).toBeGreaterThan(nowMs);
  expect((await talk(1)).list).toHaveLength(3);
  expect((await talk(-1)).resultCode).toBe(2);
  nowMs = first.timeStamp;
  const { spirit } = await player.ask("CSRecoverySpiritProcess", "SCRecoverySpiritProcess", {});
  expect(spirit).toBe(1);
});

it("tells how near the player has come to somebody on the way", async () => {
  server.random = () => 0.3;
  await player.ask("CSTravel", "SCTravel", { ten: -1 });
  const near = travelsOf(role).acquaintances.strangers.find(({ progress }) => progress);
  const { missionData } = await player.ask("CSGetNobleTarget", "SCGetNobleTarget", { nobleId: near?.cId });
  expect(missionData).toMatchObject({ missionId: near?.cId, curValue: 1 });
});

it("raises skills and titles for their price, or refuses", async () => {
  confidantsOf(role).meet(LIN);
  const love = () => player.ask("CSUpFateSkill", "SCUpFateSkill", { cId: LIN, skillId: FAN, type: 1 });
  expect((await love()).resultCode).toBe(2);
  lin().fatePoint = 12;
  expect(await love()).toMatchObject({ resultCode: 1, skillId: FAN + 1, fatePoint: 2 });

  estateOf(role).work(SCHOOL).workers = 100;
  const income = () => estateOf(role).data(SCHOOL).moneySpeed ?? 0;
  const before = income();
  const silver = role.bag.count(SILVER);
  const earn = { cId: LIN, index: 1, type: 2 };
  expect((await player.ask("CSUpBeautyEarnSkill", "SCUpBeautyEarnSkill", earn)).upSkill?.upCount).toBe(1);
  expect(role.bag.count(SILVER)).toBe(silver - 8);
  expect(income()).toBeGreaterThan(before);

  const rise = () => player.ask("CSUpBeautyGoodName", "SCUpBeautyGoodName", { cId: LIN });
  expect((await rise()).resultCode).toBe(2);
  Object.assign(lin(), { fovar: 50, charm: 20 });
  expect((await rise()).goodName).toBe(2);
});

it("gives no more presents than the player has", async () => {
  confidantsOf(role).meet(LIN);
  const give = (itemId: number, count: number) =>
    player.ask("CSGiveGift", "SCGiveGift", { cId: LIN, itemId, count });
  role.bag.give([[ZITHER_TUNE, 3 - role.bag.count(ZITHER_TUNE)]]);
  const taught = player.next("SCSendSkill");
  expect(await give(ZITHER_TUNE, 10)).toMatchObject({ resultCode: 1, fover: 35, charm: 10 });
  expect((await taught).earn).toMatchObject([{ index: 2 }]);
  expect((await give(ZITHER_TUNE, 1)).resultCode).toBe(2);
  expect(await give(INK, 1)).toMatchObject({ fover: 35, charm: 11 });
  expect((await give(SILVER, 1)).resultCode).toBe(2);
  const { objId } = role.bag.all.find(({ baseId }) => baseId === INK) ?? expect.fail("no ink is left");
  player.send("CSUseItem", { objId, count: 2, targetId: LIN });
  expect(await player.next("SCGiveGift")).toMatchObject({ cId: LIN, charm: 13 });
});

it("sells clothes level by level, and confidants go on wearing them", async () => {
  confidantsOf(role).meet(LIN);
  const buy = (fId: number) =>
    player.ask("CSGetOrUpConfidantFashion", "SCGetOrUpConfidantFashion", { cId: LIN, fId });
  const wear = (fId: number) =>
    player.ask("CSChangeConfidantFashion", "SCChangeConfidantFashion", { cId: LIN, fId });
  expect((await wear(RAINCOAT)).resultCode).toBe(2);
  expect((await buy(RAINCOAT + 1)).resultCode).toBe(2);
  const owned = role.bag.count(RAINCOAT_ITEM);
  expect([await buy(RAINCOAT), await wear(RAINCOAT), await buy(RAINCOAT), await buy(RAINCOAT)]).toMatchObject(
    [{ resultCode: 1 }, { fId: RAINCOAT }, { resultCode: 1 }, { resultCode: 2 }],
  );
  expect(lin()).toMatchObject({ fashionArray: [RAINCOAT + 1], fId: RAINCOAT + 1, fovar: 80, charm: 40 });
  expect(role.bag.count(RAINCOAT_ITEM)).toBe(owned - 2);
});

it("a fashion impresses confidants who are met later as much as those who are known already", async () => {
  const [FASHION, FIRST_LEVEL, DRESS] = [101, 10101, 8201];
  role.bag.give([[DRESS, 2]]);
  server.command(role, "meet 3001");
  for (const skinId of [FASHION, FIRST_LEVEL]) await player.ask("CSActiveSkin", "SCActiveSkin", { skinId });
  server.command(role, "meet 3002");
  const known = confidantsOf(role).list.map(({ fovar, charm }) => [fovar, charm]);
  expect(known).toEqual([
    [320, 160],
    [320, 160],
  ]);
});
