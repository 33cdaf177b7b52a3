import { afterEach, beforeEach, expect, it } from "vitest";
import { MailTypeEnum } from "../../src/game/mail/mails";
import { DAY_MS } from "../../src/platform/time/units";
import { countDeed, deeds } from "./deeds";
import type { GameServer } from "./GameServer";
import { mailsOf } from "./letters";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";

const [POINTS, COIN, BOOK, GUEST_EXPERIENCE] = [1031, 1032, 2101, 1033];
const FIRST_LEVEL = 101;
const [FREE, PAID] = [1, 2];

let now: number;
let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  now = Date.UTC(2030, 0, 10, 12);
  ({ server, player, role } = await onePlayer(() => now));
  role.level = 12;
});
afterEach(() => server.leave());

const claim = async (level: number, receivedIndex: number) =>
  (await player.ask("CSGetSvReward", "SCGetSvReward", { id: FIRST_LEVEL, level, receivedIndex })).resultCode;
const ask = () => player.ask("CSSecretVolumeData", "SCSecretVolumeData");

it("gives everybody the free gain once, buyers the others, and points at once", async () => {
  const books = role.bag.count(BOOK);
  expect([await claim(FREE, COIN), await claim(FREE, COIN), await claim(PAID, BOOK)]).toEqual([1, 2, 2]);
  await player.ask("CSBuyHightSv", "SCBuyHightSv");
  expect([await claim(PAID, BOOK), role.bag.count(BOOK) - books, role.bag.count(POINTS)]).toEqual([
    1, 2, 1000,
  ]);
  expect((await player.ask("CSBuyHightSv", "SCBuyHightSv")).resultCode).toBe(2);
  expect(await ask()).toMatchObject({
    isBuy: 1,
    hig: [{ base_id: FIRST_LEVEL, already: [COIN], high_already: [BOOK] }],
  });
});

it("rewards the week's tasks by itself, each once a week, and sends what was left to claim when the period is over", async () => {
  const travels = async () => {
    const { sv_mission_array } = await player.ask("CSSvMissionData", "SCSvMissionData");
    return sv_mission_array.find(({ maxValue, level }) => level === 4 && maxValue === 10);
  };
  await ask();
  countDeed(role, deeds.travel, 4);
  expect(await travels()).toMatchObject({ state: 2, curValue: 4 });
  countDeed(role, deeds.travel, 9);
  await ask();
  expect([await travels(), role.bag.count(POINTS)]).toMatchObject([{ state: 1, curValue: 10 }, 200]);
  const { cur_priod, end_time } = await ask();
  now = end_time + DAY_MS;
  await ask();
  const letter = mailsOf(role, MailTypeEnum.sys).find(({ title }) => title === "密令換新了");
  expect(letter?.item_list).toMatchObject([
    { base_id: 1002, count: 20 },
    { base_id: COIN, count: 10 },
  ]);
  expect(await ask()).toMatchObject({ start_time: end_time, isBuy: 2, hig: [] });
  expect([(await ask()).cur_priod === cur_priod, role.bag.count(POINTS)]).toEqual([false, 0]);
});

it("sells the period that has begun when the payment comes", async () => {
  const { end_time } = await ask();
  now = end_time;
  const bought = player.next("SCBuyHightSv");
  server.confirm({ orderId: "late", roleId: role.id, goodsId: 36, extra: "" });
  await bought;
  expect(await ask()).toMatchObject({ start_time: end_time, isBuy: 1 });
  expect([role.bag.count(POINTS), role.bag.count(GUEST_EXPERIENCE)]).toEqual([1000, 680]);
});
