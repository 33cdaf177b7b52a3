import { afterEach, beforeEach, expect, it } from "vitest";
import { settings } from "../../src/data/settings";
import { deedsOf } from "./deeds";
import type { GameServer } from "./GameServer";
import { heroesOf } from "./Heroes";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import { TAX_DEED } from "./TaxOffice";
import type { TestClient } from "./TestClient";
import { warOf } from "./War";

const [ANN, BO] = [2001, 2004];
const restMs = () => (settings.restSeconds[1] ?? 0) * 1000;

let now = 1_000_000;
let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  ({ server, player, role } = await onePlayer(() => now));
  role.level = 12;
  for (const hero of heroesOf(role).list) heroesOf(role).harden(hero, 100_000);
});
afterEach(() => server.leave());

const match = (heroIds: number[], useTimes = 1) =>
  player.ask("CSComMatch", "SCComMatch", {
    batleGuestData: heroIds.map((guestId, pos) => ({ guestId, pos })),
    useTimes,
  });
const fight = (selectIndex: number) => player.ask("CSComFight", "SCComFight", { selectIndex });
const heroes = async () =>
  (await player.ask("CSComBattle", "SCComBattleGuestState", { type: 1 })).batleGuestData;

it("finds rivals of all strengths, and the same again until one is fought", async () => {
  const first = await match([BO, ANN]);
  const shares = first.comMatch.map(({ otherGuestMonSpeed }) => otherGuestMonSpeed / first.myGuestMonSpeed);
  expect([shares.length, Math.min(...shares) < 0.7, Math.max(...shares) > 1.4]).toEqual([6, true, true]);
  expect(new Set(first.comMatch.map(({ simRole }) => simRole?.roleId)).size).toBe(6);
  const again = await match([BO, ANN]);
  expect([first.seach, again.seach]).toEqual([0, 1]);
  expect(again.comMatch).toEqual(first.comMatch);
});

it("the weaker one loses; a victory brings points, coins and a captive", async () => {
  await match([ANN, BO], 2);
  const [points, coins] = [role.reputation, role.bag.count(1017)];
  const won = await fight(1);
  expect(won).toMatchObject({ conWin: 1, scoreMul: 2, selectIndex: 1, powList: [{ newJoin: 0 }] });
  expect(won.roundData?.myGuest.map(({ guestId }) => guestId)).toEqual([ANN, BO]);
  expect([role.reputation - points, role.bag.count(1017) > coins]).toEqual([won.myScore, true]);

  await match([ANN], 1);
  expect(await fight(4)).toMatchObject({ conWin: 0, rewardData: [], powList: [] });
  expect(deedsOf(role).get(1031)).toBe(2);
});

it("heroes rest after three fights, twice a day", async () => {
  const spend = async () => {
    await match([ANN], 3);
    await fight(1);
    return (await heroes()).map(({ cd, leftTimes }) => [cd > 0, leftTimes]);
  };
  for (let i = 0; i < 2; i++) {
    expect(await spend()).toEqual([[true, 0]]);
    expect(warOf(role).seek([ANN], 1)).toBe(false);
    now += restMs();
    expect(await heroes()).toMatchObject([{ cd: 0, leftTimes: 3 }]);
  }
  expect(await spend()).toEqual([[false, 0]]);
});

it("inspiration is paid for, up to ten times", async () => {
  const { myGuestMonSpeed, perCost } = await match([ANN]);
  const { totalCost } = await player.ask("CSNextInspireCost", "SCNextInspireCost", { count: 10 });
  role.silver = totalCost;
  const one = await player.ask("CSBattleInspire", "SCBattleInspire", { count: 1 });
  expect([role.silver, one.addition]).toEqual([totalCost - perCost, 500]);
  expect(one.myGuestMonSpeed).toBe(Math.floor(myGuestMonSpeed * 1.05));
  // Nine of the ten are left, and silver for just as many.
  const all = await player.ask("CSBattleInspire", "SCBattleInspire", { count: 10 });
  expect([role.silver, all.addition, all.perCost]).toEqual([0, 5000, 0]);
  // The inspiration also holds for a hero who goes instead, and makes no rival stronger.
  const { addition, comMatch } = await match([BO]);
  const powers = comMatch.map(({ otherGuestMonSpeed }) => otherGuestMonSpeed);
  expect([addition, Math.max(...powers) < 2 * warOf(role).powerOf([BO])]).toEqual([5000, true]);
});

it("attacks are reported, shown again, and read", async () => {
  server.command(role, "attacked 2");
  const reports = () => player.ask("CSComFightReportRoundup", "SCComFightReportRoundup");
  const { roundupData, roundupData2 } = await reports();
  expect(roundupData.map(({ read }) => read)).toEqual([1, 1]);
  expect(roundupData2.reduce((sum, { incomeTimes }) => sum + incomeTimes, 0)).toBe(2);
  const { roundData } = await player.ask("CSComFightReport", "SCComFightReport", {
    battleReportId: roundupData[0]?.reportId,
  });
  expect(roundData?.myGuest.map(({ guestId }) => guestId).sort()).toEqual([ANN, BO]);
  await player.ask("CSReadComBattleReportRoundup", "SCReadComBattleReportRoundup");
  expect((await reports()).roundupData.map(({ read }) => read)).toEqual([0, 0]);
});

it("a challenge costs its letter with the fight, and a better one brings more", async () => {
  const [rival] = server.neighbours;
  const letters = () => [3002, 3007].map((id) => role.bag.count(id));
  const [plain = 0, silver = 0] = letters();
  // The player turns back and takes a better letter, then asks again because no answer has come.
  for (const model of [1, 2, 2]) {
    const { comMatch } = await player.ask("CSOtherFight", "SCComMatch", {
      ...{ type: 2, batleGuestData: [{ guestId: ANN, pos: 0 }], targetRoleId: rival?.id, model },
    });
    expect(comMatch.map(({ simRole }) => simRole?.roleId)).toEqual([rival?.id]);
  }
  expect(letters()).toEqual([plain, silver]);
  expect([(await fight(0)).scoreMul, (await fight(0)).scoreMul]).toEqual([2, 2]);
  expect(letters()).toEqual([plain, silver - 1]);
});

it("a victory brings no less after an inspiration, and for fewer heroes only their share", async () => {
  /** The silver that a victory brings, compared with what an equal rival brings to both heroes together. */
  const silverFor = async (heroIds: number[], inspirations: number) => {
    const { comMatch } = await match(heroIds);
    const [ours, theirs = 0] = [warOf(role).powerOf(heroIds), comMatch[1]?.otherGuestMonSpeed];
    Object.assign(role, { silver: Number.MAX_SAFE_INTEGER, moneySpeed: 1000 });
    if (inspirations) await player.ask("CSBattleInspire", "SCBattleInspire", { count: inspirations });
    const { rewardData } = await fight(1);
    const count = rewardData.find(({ baseId }) => baseId === 1001)?.count ?? 0;
    return count / (90_000 * (theirs / ours) ** 2);
  };
  expect(await silverFor([ANN, BO], 0)).toBeCloseTo(1, 2);
  expect(await silverFor([ANN, BO], 10)).toBeCloseTo(1, 2);
  expect(await silverFor([ANN], 0)).toBeCloseTo(0.5, 2);
});

it("the tax office pays what has gathered, at most its limit, and grows with what victories bring", async () => {
  const dust = () => role.bag.count(settings.yieldItem);
  await player.ask("CSTaxOffice", "SCTaxOffice");
  expect((await player.ask("CSTaxUpgrade", "SCTaxUpgrade")).resultCode).not.toBe(1);
  role.bag.give([[TAX_DEED, 20]]);
  const before = dust();
  now += 10 * 60_000;
  expect(await player.ask("CSTaxUpgrade", "SCTaxUpgrade")).toMatchObject({ resultCode: 1, newLevel: 2 });
  expect([dust() - before, role.bag.count(TAX_DEED)]).toEqual([50, 0]);
  now += 100 * 3_600_000;
  expect((await player.ask("CSDrawSilver", "SCDrawSilver")).getSilverCount).toBe(1200);
});
