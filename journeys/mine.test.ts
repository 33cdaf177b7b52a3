import { beforeAll, expect, it } from "vitest";
import { isHollow, isVisible, refusal, type Tile } from "../src/game/mine/shaft";
import { type Mine, mineOf } from "../standin/game/Mine";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const hammer = { type: 155, item: 3115, button: "btn_hammer" };
const bomb = { type: 157, item: 3117, button: "btn_bomb" };
const PANEL = "DigMineMainView";

let client: Client;
let role: Role;
let mine: Mine;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 12 });
  await client.enter();
  mine = mineOf(role);
  await client.open(PANEL);
});

const drawn = (rows: readonly (readonly Tile[])[]) =>
  rows.map((row) =>
    row
      .map(({ posY, type, hit, canSee, reward }) => [posY, type, hit, canSee, reward[0]?.baseId].join())
      .join(" "),
  );
const known = () => client.page.evaluate(() => findClass("DigMineUtil").Model.mineGridAry);
/** Waits until the player sees the shaft as the server has it: first, all must have fallen into its place. */
const agrees = () =>
  expect.poll(async () => String(drawn(await known())) === String(drawn(mine.shaft.rows))).toBe(true);

const pathOf = ({ type, posX, posY }: Tile) => {
  const layer = type === 4 ? "emptyLayer" : type === 0 ? "soilLayer" : "otherLayer";
  return `comp_grid/comp_conten/${layer}/${posY}_${posX}`;
};
async function strikeDeepest({ type, item, button } = hammer): Promise<void> {
  const goals = mine.shaft.rows
    .flat()
    .filter(({ posY, posX }) => !refusal(mine.shaft, type, { row: posY, col: posX }));
  const deepest = goals.at(-1) as Tile;
  const before = role.bag.count(item);
  await client.dragTo(PANEL, button, pathOf(deepest));
  await expect.poll(() => role.bag.count(item)).toBe(before - 1);
}
const free = () =>
  [...mine.shaft.tiles.values()].filter(
    (tile) => isHollow(tile) && isVisible(tile) && tile.reward.length > 0,
  );
/** Things that lie on one another, or in a row that has left the screen. */
const lost = () => {
  const top = mine.shaft.rows[0]?.[0]?.posY ?? 0;
  return free().filter(({ posY, reward }) => posY < top || reward.length > 1);
};

it("a hammer is thrown, and the shaft goes on, though the connection breaks", async () => {
  await agrees();
  await strikeDeepest();
  await agrees();
  client.cutsAt = "SCAttackTitle";
  await strikeDeepest();
  await expect.poll(() => client.times("CSMiningData")).toBe(2);
  await agrees();
  await strikeDeepest();
  await agrees();
});

it("a tap takes a thing that lies free", async () => {
  await agrees();
  const tile = free().at(-1) as Tile;
  const [{ baseId, count }] = tile.reward as [Tile["reward"][number]];
  const before = role.bag.count(baseId);
  await client.doubleTap(PANEL, pathOf(tile));
  await expect.poll(() => role.bag.count(baseId)).toBeGreaterThanOrEqual(before + count);
  expect(tile.reward).toEqual([]);
});

it("things that a bomb has freed settle, each in a place of its own, though the whole shaft comes meanwhile", async () => {
  await strikeDeepest(bomb);
  await client.standins.game.holdWhile(async () => {
    await client.page.evaluate(() => findClass("DigMineUtil").Ctrl.CS_MiningData());
    await client.frames(20);
  });
  await agrees();
  await expect.poll(lost).toEqual([]);
});

it("the great blow clears the screen once", async () => {
  role.server.command(role, "force 100");
  const [before, top] = [client.times("CSAttackTitle"), mine.shaft.rows[0]?.[0]?.posY ?? 0];
  await client.doubleTap(PANEL, "btn_clean");
  await expect.poll(() => mine.shaft.rows[0]?.[0]?.posY).toBe(top + 5);
  await agrees();
  await expect.poll(lost).toEqual([]);
  expect(client.times("CSAttackTitle")).toBe(before + 1);
});

it("the player bows to the champion once", async () => {
  await client.tap(PANEL, "btn_rank");
  await client.doubleTap("DigMineRanKPanel", "btn_dz");
  await client.shows("DigMineWorshipPanel");
  expect(client.times("CSWorshipMiningRank")).toBe(1);
});
