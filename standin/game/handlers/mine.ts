import { pairIn } from "../../../src/data/lists";
import { rowsOf } from "../../../src/data/rows";
import { CShop } from "../../../src/data/tables";
import { ShopTypeEnum } from "../../../src/game/shops/ShopConsts";
import { BagConsts } from "../../../src/ui/items/BagConsts";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { asItems, type Pair } from "../Bag";
import { setBadge } from "../badges";
import { bringUp, champion, DIGGERS } from "../Diggers";
import { type Feature, perRole } from "../Feature";
import { mineOf, useTool } from "../Mine";
import type { Role } from "../Role";
import { isOpenTo } from "../unlocks";

const { blcak_stone, Gold_Coin, Mine_hammer, Mine_rocket, Mine_bomb } = BagConsts;
/** `CShop.type` */
/** Places in the mine that can have news. */
const places = { shop: 1, ranks: 2 };

/** What the foreman hands out each day, and what the champion of last week gives to whoever bows. */
const tools: readonly Pair[] = [
  [Mine_hammer, 15],
  [Mine_rocket, 2],
  [Mine_bomb, 2],
];
const thanks: readonly Pair[] = [
  [Gold_Coin, 20],
  [Mine_hammer, 3],
];
const RIBBONS = 1;

/** How often the miners add force while the player is there, and how much. */
const [WORKS_MS, WORK] = [30_000, 2];

const dayOf = perRole(() => ({ hasTools: false, hasBowed: false, works: false }));

function tellForce(role: Role, force: number): void {
  const mine = mineOf(role);
  mine.force = Math.min(mine.mostForce, force);
  role.send("SCUpdateEnry", { ePoint: mine.force });
}

function work(role: Role): void {
  const { force, mostForce } = mineOf(role);
  const goesOn = !!role.session && force < mostForce;
  dayOf(role).works = goesOn;
  if (!goesOn) return;
  tellForce(role, force + WORK);
  role.server.after(WORKS_MS, () => work(role));
}

export function newDay(role: Role): void {
  Object.assign(dayOf(role), { hasTools: false, hasBowed: false });
}

export function afterwards(role: Role): void {
  if (!isOpenTo(role, EsystemType.DigMine)) return;
  const dearest = Math.max(
    ...rowsOf(CShop).map(({ type, price }) => (type === ShopTypeEnum.SHOP_DigMine ? pairIn(price)[1] : 0)),
  );
  const news = [
    ...(role.bag.count(blcak_stone) >= dearest ? [places.shop] : []),
    ...(dayOf(role).hasBowed ? [] : [places.ranks]),
  ];
  setBadge(role, EsystemType.DigMine, news.length > 0, news);
}

export const answers: Feature["answers"] = {
  CSMiningData(role) {
    const mine = mineOf(role);
    const day = dayOf(role);
    const left = mine.settle();
    role.send("SCMiningData", {
      data: mine.shaft.rows.map((data) => ({ data })),
      enery: mine.force,
      miningNum: mine.layer,
      worship: day.hasBowed ? 1 : 0,
    });
    role.bag.reward([...left, ...(day.hasTools ? [] : tools)], RIBBONS);
    day.hasTools = true;
    if (day.works) return;
    day.works = true;
    role.server.after(WORKS_MS, () => work(role));
  },

  CSAttackTitle(role, { posY, posX, attacktype }) {
    const mine = mineOf(role);
    const reason = mine.refusal(attacktype, posY, posX);
    if (reason || !useTool(role, attacktype)) return role.refuse("SCAttackTitle", reason);
    const { target, steps } = mine.strike(attacktype, posY, posX);
    role.reply("SCAttackTitle", {
      posY: target.row,
      posX: target.col,
      attacktype,
      ...{ enery: mine.force, miningNum: mine.layer },
      update: steps.map(({ tiles }) => ({ data: [...tiles] })),
      eneryOpMoveRow: steps.map(({ moves }) => moves),
      data: steps.flatMap(({ rows }) => rows.map((data) => ({ data }))),
    });
  },

  CSMoveTileReward(role, { movingTileList, movedTileList }) {
    const [[from], [to]] = [movingTileList, movedTileList];
    const isDone =
      !!from &&
      !!to &&
      mineOf(role).fall(
        { row: from.posY, col: from.posX },
        { row: to.posY, col: to.posX },
        from.reward[0]?.baseId ?? 0,
      );
    role.reply("SCMoveTileReward", isDone, { movingTileList, movedTileList });
  },

  CSReceivedTile(role, { receivedTile }) {
    const taken = receivedTile.map(({ posY, posX }) => ({
      posY,
      posX,
      reward: mineOf(role).take(posY, posX),
    }));
    const reward = taken.flatMap((tile) => tile.reward).map(({ baseId, count }): Pair => [baseId, count]);
    if (!reward.length) return role.reply("SCReceivedTile", false, { receivedTile });
    role.bag.give(reward);
    for (const [itemId, count] of reward) if (itemId === blcak_stone) bringUp(role, count);
    role.reply("SCReceivedTile", { receivedTile: taken });
  },

  CSRankLastRankOne(role, { type }) {
    role.send("SCRankLastRankOne", {
      type,
      simpleRole: type === DIGGERS ? champion(role.server) : undefined,
    });
  },

  CSWorshipMiningRank(role) {
    const day = dayOf(role);
    if (day.hasBowed || !champion(role.server)) return role.refuse("SCWorshipMiningRank");
    day.hasBowed = true;
    role.bag.give(thanks);
    role.reply("SCWorshipMiningRank", { reward: asItems(thanks) });
  },
};

export const commands: Feature["commands"] = {
  /** `force 100`: the next great blow is ready. */
  force: (role, [force = "100"]) => tellForce(role, Number(force)),
  /** `stones 500`: that many more have been brought up this week. */
  stones(role, [count = "100"]) {
    role.bag.give([[blcak_stone, Number(count)]]);
    bringUp(role, Number(count));
  },
};
