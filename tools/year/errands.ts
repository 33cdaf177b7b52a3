// What the simulated player claims, buys and does every evening.
import { confidantOfItem } from "../../src/data/creationItems";
import { pairsIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import {
  CAchievement,
  CDailyActive,
  CEmploy,
  CIdentityTask,
  CPartyBuildRate,
  CSevenDayReward,
  CShop,
  CTaskCondition,
} from "../../src/data/tables";
import { EGuildBuild } from "../../src/game/guild/guildConsts";
import { canRise, priceOf, TEN } from "../../src/game/inspection/rules";
import { MailTypeEnum } from "../../src/game/mail/mails";
import { TaskEnum } from "../../src/game/tasks/TaskEnum";
import { TaskStatusEnum } from "../../src/game/tasks/TaskStatusEnum";
import { BagConsts } from "../../src/ui/items/BagConsts";
import { EsystemType } from "../../src/ui/open/EsystemType";
import { isThere } from "../../standin/game/arrivals";
import { badgesOf } from "../../standin/game/badges";
import { lineUpOf, powerOf } from "../../standin/game/fights";
import { guildsOf } from "../../standin/game/Guilds";
import { progressOf } from "../../standin/game/goals";
import { defenceOf, offersTo, strengthOf } from "../../standin/game/Houses";
import { inspectionsOf } from "../../standin/game/Inspections";
import { canClaim, races } from "../../standin/game/Races";
import type { Role } from "../../standin/game/Role";
import { costOf, mayBuy } from "../../standin/game/shops";
import { listOf } from "../../standin/game/tasks";
import { isOpenTo } from "../../standin/game/unlocks";
import { warOf } from "../../standin/game/War";
import type { Visitor } from "./Visitor";

type Goods = Readonly<CShop>;

const { Gold_Coin, servantCoint, Lottery_Tickets } = BagConsts;
const { Task_main, Task_branch, Task_daily, Task_sevenDay, Task_ten_million } = TaskEnum;
const CLAIMED = 1;
/** `CTaskCondition` */
const CONFIDANTS = 117;

// --- what waits for him ---

const missingGoals = (role: Role) =>
  rowsOf(CIdentityTask).filter((task) => {
    const [reached, goal] = progressOf(role, task);
    return task.lve === role.level && reached < goal;
  });

/** What his grade asks for before the next one. */
export const missingFor = (role: Role): string[] =>
  missingGoals(role).map((task) => {
    const [reached, goal] = progressOf(role, task);
    return `${CTaskCondition.take(task.condition)?.dec} ${reached}/${goal}`;
  });

export function claim(visitor: Visitor): void {
  const { role } = visitor;
  for (const kind of [Task_main, Task_branch, Task_daily, Task_sevenDay, Task_ten_million])
    for (let goesOn = true; goesOn; ) {
      const [done] = listOf(role, kind).filter(
        ({ state, drawAward }) => state === TaskStatusEnum.complete && drawAward !== CLAIMED,
      );
      goesOn = !!done && visitor.ask("CSGetAward", { missionId: done.missionId });
    }
  if (!missingFor(role).length) visitor.ask("CSUpgradeLevel");
}

export function claimAll(visitor: Visitor): void {
  const { role } = visitor;
  visitor.ask("CSSignIn");
  visitor.ask("CSGetDailyReward");
  if (isOpenTo(role, EsystemType.AUTO_PROFIT)) visitor.ask("CSProfitTrade");
  const hasNews = (feature: EsystemType) => badgesOf(role).has(feature);
  if (hasNews(EsystemType.everyDayTask))
    for (const { id } of rowsOf(CDailyActive)) visitor.ask("CSDailyReward", { grade_id: id }, 0);
  if (hasNews(EsystemType.Seven_Day_Login))
    for (const { id } of rowsOf(CSevenDayReward)) visitor.ask("CSReceivedGrad", { grad: id }, 0);
  if (hasNews(EsystemType.ACHIEVEMENT))
    for (const deed of rowsOf(CAchievement)) {
      const [reached, goal] = progressOf(role, deed);
      if (reached >= goal) visitor.ask("CSReceAchievement", { receId: deed.id }, 0);
    }
  for (const race of races) if (canClaim(role, race)) visitor.ask("CSReceivedReward", { aId: race.id });
  for (const mail_type of [MailTypeEnum.daily, MailTypeEnum.sys]) visitor.ask("CSAllRece", { mail_type });
}

/** Items that he opens: silver by the hour, knowledge, spirit, vigour, gifts and pets. */
const opened = [10001, 10002, 2001, 2008, 2012, 10101, 10102, 6001, 6002, 6003, 6004, 6005, 6006];

export function openBags(visitor: Visitor): void {
  for (const { baseId, objId, count } of visitor.role.bag.all)
    if (opened.includes(baseId)) visitor.ask("CSUseItem", { objId, count });
}

// --- shops ---

/** Offers of shops, the most important first: plans, items for heroes' breakthroughs, and tokens of heroes. */
const wishes = [201, 1401, 302, 502, 508, 1302, 1307, 205, 129, 401, 503, 301, 1431];

/** Buys as often as the shop and the purse allow, but leaves a share of the purse, `rest`. */
function buy(visitor: Visitor, goods: Goods, isEnough: () => boolean, rest = 0): void {
  const { role } = visitor;
  while (visitor.hasTime && !isEnough() && mayBuy(role, goods, 1)) {
    const [coin, price] = costOf(role, goods, 1);
    if (role.bag.count(coin) * (1 - rest) < price) return;
    if (!visitor.ask("CSBuyGoods", { goodsId: goods.id, count: 1 })) return;
  }
}

/** Buys an item until the player has `count` of it. */
export function buyFor(visitor: Visitor, itemId: number, count: number): void {
  const offers = rowsOf(CShop).filter(({ goods }) => pairsIn(goods)[0]?.[0] === itemId);
  for (const goods of offers) buy(visitor, goods, () => visitor.role.bag.count(itemId) >= count, 0.1);
}

export function shop(visitor: Visitor): void {
  const { role } = visitor;
  if (isOpenTo(role, EsystemType.LuckLoot))
    for (let left = role.bag.count(Lottery_Tickets); left > 0; left--)
      visitor.ask("CSdoLottery", { type: 1 });
  for (const { id, show, activate } of rowsOf(CEmploy)) {
    const isMissing = pairsIn(activate).some(([itemId]) => !isThere(role, itemId));
    const canPay = pairsIn(show).every(([item, count]) => role.bag.count(item) >= count);
    if (isMissing && canPay) visitor.ask("CSactivationGoods", { goodsId: id });
  }
  const priceIn = ({ price }: Goods, coin: number) =>
    pairsIn(price).find(([item]) => item === coin)?.[1] ?? 0;
  // While his grade asks for a confidant, he saves his coins for one.
  const saves = missingGoals(role).some(({ condition }) => condition === CONFIDANTS);
  const isWanted = ({ goods }: Goods) => !saves || !!confidantOfItem(pairsIn(goods)[0]?.[0] ?? 0);
  const people = rowsOf(CShop).filter((goods) => priceIn(goods, servantCoint) && isWanted(goods));
  for (const goods of people.sort((a, b) => priceIn(a, servantCoint) - priceIn(b, servantCoint)))
    buy(visitor, goods, () => isThere(role, pairsIn(goods.goods)[0]?.[0] ?? 0));
  for (const id of wishes) {
    const goods = CShop.take(id);
    if (goods) buy(visitor, goods, () => false, priceIn(goods, Gold_Coin) ? 0.2 : 0);
  }
}

// --- the guild, the war, the house and the town ---

export function serveGuild(visitor: Visitor): void {
  const { role, server } = visitor;
  if (!isOpenTo(role, EsystemType.Guild)) return;
  const open = guildsOf(server).find(({ isFull }) => !isFull);
  if (!role.guild && open) visitor.ask("CSJoinInGang", { type: 1, gangId: open.id });
  for (const type of [EGuildBuild.LOW_BUILD, EGuildBuild.MIDDLE_BUILD])
    visitor.ask("CSConstructGang", { type });
  for (const { id } of rowsOf(CPartyBuildRate)) visitor.ask("CSReceivedGangConstructReward", { id }, 0);
  for (let shift = 0; shift < 5; shift++) visitor.ask("CSManagement");
}

/** Fights three times, each time against the strongest rival whom his heroes should beat. */
export function fight(visitor: Visitor): void {
  const { role } = visitor;
  for (let turn = 0; turn < 3 && isOpenTo(role, EsystemType.BusinessWar); turn++) {
    const best = lineUpOf(role);
    visitor.ask("CSComMatch", { batleGuestData: best, useTimes: 1 }, 5);
    const powers = (warOf(role).match?.rivals ?? []).map(({ lineUp }) => powerOf(lineUp));
    const strongest = Math.max(...powers.filter((power) => power < powerOf(best) * 0.9));
    if (powers.length) visitor.ask("CSComFight", { selectIndex: Math.max(0, powers.indexOf(strongest)) }, 20);
  }
}

export function move(visitor: Visitor): void {
  const { role } = visitor;
  for (let turn = 0; turn < 10 && visitor.hasTime && isOpenTo(role, EsystemType.MoveHouse); turn++) {
    const goal = offersTo(role).findLast((floor) => defenceOf(role, floor) < strengthOf(role) * 0.9);
    if (!goal) return;
    visitor.ask("CSBuyMansion", { baseId: goal.id }, 15);
  }
}

export function inspect(visitor: Visitor): void {
  const { role } = visitor;
  const inspections = inspectionsOf(role);
  const canPay = () => visitor.hasTime && priceOf(inspections.today, TEN) < role.silver / 100;
  for (let before = -1; before < inspections.today && canPay(); ) {
    before = inspections.today;
    visitor.ask("CSDonationOperate", { operateValue: 2 }, 8);
  }
  for (const module of inspections.modules)
    if (canRise(module)) visitor.ask("CSmoduleUpgrade", { moduleId: module.moduleId });
}
