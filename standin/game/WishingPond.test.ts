import { afterEach, beforeEach, expect, it } from "vitest";
import { listsIn, pairIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CItem, CLuckyLoot, CSystemOpen, CText } from "../../src/data/tables";
import { EsystemType } from "../../src/ui/open/EsystemType";
import type { GameServer } from "./GameServer";
import { heroesOf } from "./Heroes";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";
import { luckOf, odds } from "./WishingPond";

const [TICKET, COIN, CARD, HERO] = [3004, 3001, 202010, 2010];
const [ONE, TEN] = [1, 2];

let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  ({ server, player, role } = await onePlayer());
  role.level = 5;
});
afterEach(() => server.leave());

const wish = (type: number) => player.ask("CSdoLottery", "SCresultOfLottery", { type });

it("takes nine tickets for ten wishes, and none that aren't there", async () => {
  role.bag.give([[TICKET, 10 - role.bag.count(TICKET)]]);
  const ten = await wish(TEN);
  const refused = await wish(TEN);
  const one = await wish(ONE);
  expect([ten, refused, one].map(({ resultFlag }) => resultFlag)).toEqual([1, 2, 1]);
  expect([ten.Recordings.length, one.Recordings.length, role.bag.count(TICKET)]).toEqual([10, 1, 0]);
});

it("brings the hero when the luck is full, and coins if he is there already", async () => {
  const before = role.bag.count(COIN);
  luckOf(role).value = 100;
  const first = await wish(ONE);
  expect([first.luckyValue, first.Recordings[0]?.itemId]).toEqual([0, CARD]);
  expect(heroesOf(role).find(HERO)).toBeDefined();
  luckOf(role).value = 100;
  await wish(ONE);
  expect(role.bag.count(COIN) - before).toBe(200);
});

it("tells the odds that it plays by", () => {
  const texts = listsIn(CSystemOpen.take(EsystemType.LuckLoot)?.help)
    .flat()
    .map((id) => CText.take(id)?.des ?? "");
  const told = rowsOf(CLuckyLoot).filter(({ id, count }) => {
    const [itemId, amount] = pairIn(count);
    const name = `${CItem.take(itemId)?.itemName}${amount > 1 ? `x${amount}` : ""}`;
    return texts.some((text: string) =>
      new RegExp(`各${odds[id]}%：.*${name}|${name} ${odds[id]}%`).test(text),
    );
  });
  expect(told.length).toBe(12);
  expect(Object.values(odds).reduce((sum, share) => sum + share)).toBe(100);
});
