import { afterEach, beforeEach, expect, it } from "vitest";
import { DigMineDjType, MineSoilType } from "../../src/game/mine/DigMineConst";
import { canBreak, isHollow, isVisible, refusal, type Tile, tileAt } from "../../src/game/mine/shaft";
import { DAY_MS } from "../../src/platform/time/units";
import type { GameServer } from "./GameServer";
import { type Mine, mineOf } from "./Mine";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";

const { clean_screen, hammer, bomb } = DigMineDjType;
const [HAMMER, BLACK_STONE] = [3115, 1034];
const [DONE, REFUSED] = [1, 2];

let now: number;
let server: GameServer;
let player: TestClient;
let role: Role;
let mine: Mine;

beforeEach(async () => {
  now = 1e12;
  ({ server, player, role } = await onePlayer(() => now));
  mine = mineOf(role);
});
afterEach(() => server.leave());

const top = () => mine.shaft.rows[0]?.[0]?.posY ?? 0;
const throwAt = (attacktype: number, { posY, posX }: Tile) =>
  player.ask("CSAttackTitle", "SCAttackTitle", { attacktype, posX, posY: posY - top() });
const goals = () =>
  mine.shaft.rows.flat().filter((tile) => !refusal(mine.shaft, hammer, { row: tile.posY, col: tile.posX }));

it("goes down for ever: there is always something to strike, and in sight of the top", async () => {
  role.bag.give([[HAMMER, 300]]);
  const before = role.bag.count(HAMMER);
  for (let i = 0; i < 200; i++) {
    const deepest = goals().at(-1) as Tile;
    const { res, eneryOpMoveRow, data } = await throwAt(hammer, deepest);
    expect([res, data.length]).toEqual([DONE, eneryOpMoveRow.reduce((sum, one) => sum + one, 0)]);
    expect([mine.shaft.rows.length, mine.layer - top() <= 5]).toEqual([8, true]);
  }
  expect([before - role.bag.count(HAMMER), mine.layer > 100]).toEqual([200, true]);
});

it("a tool that can't be thrown there isn't used up, nor is force that isn't full", async () => {
  const hollow = mine.shaft.rows.flat().find(isHollow) as Tile;
  const before = role.bag.count(HAMMER);
  expect([(await throwAt(hammer, hollow)).res, role.bag.count(HAMMER)]).toEqual([REFUSED, before]);
  const clean = () => player.ask("CSAttackTitle", "SCAttackTitle", { attacktype: clean_screen });
  expect((await clean()).res).toBe(REFUSED);
  mine.force = 100;
  const last = top() + 5;
  const { res, enery, eneryOpMoveRow } = await clean();
  expect([res, enery, eneryOpMoveRow, top()]).toEqual([DONE, 0, [5], last]);
  const isOpen = (mine.shaft.rows[0] as Tile[]).every((tile) => !canBreak(tile) && isVisible(tile));
  expect(isOpen).toBe(true);
});

it("lava bursts, and takes along what is around it", async () => {
  const lavaAt = goals()[0] as Tile;
  Object.assign(lavaAt, { type: MineSoilType.lava });
  Object.assign(tileAt(mine.shaft, lavaAt.posY + 1, lavaAt.posX) as Tile, {
    type: MineSoilType.soil,
    hit: 1,
  });
  const { update } = await throwAt(hammer, lavaAt);
  expect(update.length).toBeGreaterThan(1);
  expect(update[1]?.data.every(({ posX }) => Math.abs(posX - lavaAt.posX) < 2)).toBe(true);
  expect((await throwAt(bomb, lavaAt)).res).toBe(REFUSED);
});

it("what lies free falls and is taken once; the board counts black stone, week by week", async () => {
  const [tile] = goals() as [Tile];
  const { posX, posY } = tile;
  const below = tileAt(mine.shaft, posY + 1, posX) as Tile;
  for (const one of [tile, below]) Object.assign(one, { type: MineSoilType.space, canSee: 1, reward: [] });
  tile.reward = [{ baseId: BLACK_STONE, count: 7 }];
  const reward = [{ baseId: BLACK_STONE, count: 1 }];
  const fall = async (from: number, to: number) =>
    (
      await player.ask("CSMoveTileReward", "SCMoveTileReward", {
        movingTileList: [{ posX, posY: from, reward }],
        movedTileList: [{ posX, posY: to, reward }],
      })
    ).result;
  expect([await fall(posY + 1, posY), await fall(posY, posY + 1), await fall(posY, posY + 1)]).toEqual([
    REFUSED,
    DONE,
    REFUSED,
  ]);
  const take = () =>
    player.ask("CSReceivedTile", "SCReceivedTile", { receivedTile: [{ posX, posY: posY + 1 }] });
  expect([(await take()).receivedTile[0]?.reward[0]?.count, (await take()).result]).toEqual([7, REFUSED]);
  const board = async () =>
    (await player.ask("CSgetRankMessage", "SCGetRankMessage", { type: 24 })).myRankDate;
  expect(await board()).toBe(7);
  now += 7 * DAY_MS;
  expect(await board()).toBe(0);
});

it("last week's champion is bowed to once a day", async () => {
  const champion = async () =>
    (await player.ask("CSRankLastRankOne", "SCRankLastRankOne", { type: 24 })).simpleRole;
  const bow = async () => (await player.ask("CSWorshipMiningRank", "SCWorshipMiningRank")).resultCode;
  expect((await champion())?.data).toBeGreaterThan(0);
  expect([await bow(), await bow()]).toEqual([DONE, REFUSED]);
  now += DAY_MS;
  expect(await bow()).toBe(DONE);
});
