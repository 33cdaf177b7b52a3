// How the simulated player runs the town.
import { numbersIn, pairIn, pairsIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CBuildingBasic, CIdentityGrade, CIdentityTask, CTask } from "../../src/data/tables";
import { getBuildGradeInfo, getNeedMoney, isBuiltBusiness } from "../../src/game/buildings/catalogue";
import { EBuildType } from "../../src/game/buildings/EBuildType";
import { type Estate, estateOf } from "../../standin/game/Estate";
import { progressOf } from "../../standin/game/goals";
import { heroesOf } from "../../standin/game/Heroes";
import { ordersOf } from "../../standin/game/harbour";
import { bookOf } from "../../standin/game/taskBook";
import { missingFor } from "./errands";
import type { Visitor } from "./Visitor";

const [PLAN, SCROLL] = [30001, 30002];
const TOP = 8;
/** How many workers a plan makes room for, and how many seconds of income he counts on when he plans. */
const [PLACES, SAVED_SECONDS] = [22, 20_000];
/** Goals that name a kind of building. */
const ABOUT_KINDS = [103, 106, 1012];
const SEATS = 4;
/** How many of each kind of goods he keeps for the next ships. */
const STOCK = 10;
/** `ShipOrderPB.state` */
const [WAITING, BACK] = [0, 2];
/** Tiles from house to house, and houses in a row. */
const [STREET, STREETS] = [5, 16];

const businesses = () => rowsOf(CBuildingBasic).filter(isBuiltBusiness);
const openBusinesses = (estate: Estate) => businesses().filter(({ id }) => estate.openKinds.includes(id));

// --- buildings ---

/** What `plans` more plans would add to the income of a kind, with as many workers as he can pay. */
function gainOf({ role }: Visitor, kind: number, plans: number): number {
  const estate = estateOf(role);
  const { guyNum = 0, maxGuyNum = 0, otherAddition = 0, detail } = estate.data(kind);
  const { base = 0, recruit = 0 } = CBuildingBasic.take(kind) ?? {};
  const used = estate.ofKind(kind).reduce((sum, { level }) => sum + 2 ** (level - 1), 0);
  const level = Math.min(TOP, 1 + Math.floor(Math.log2(used + plans)));
  const better = (getBuildGradeInfo(kind, level)?.attr_level ?? 0) - (detail?.upgradeAddition ?? 0);
  const budget = role.silver / 2 + role.moneySpeed * SAVED_SECONDS;
  // The reverse of `getNeedMoney`.
  const affordable = ((budget * 3900) / recruit + guyNum ** 3.9) ** (1 / 3.9);
  const workers = Math.min(maxGuyNum + PLACES * plans, affordable);
  return base * (workers * (otherAddition + Math.max(0, better)) - guyNum * otherAddition);
}

/** The kind that his task or grade asks for, one that he doesn't have yet, or the best. */
function kindToBuild(visitor: Visitor): number | undefined {
  const { role } = visitor;
  const estate = estateOf(role);
  const open = openBusinesses(estate).filter(({ id }) => hasRoom(estate, id));
  const missing = open.findLast(({ id }) => !estate.ofKind(id).length);
  const goals = [
    CTask.take(bookOf(role).main),
    ...rowsOf(CIdentityTask).filter(({ lve }) => lve === role.level),
  ];
  const asked = open.find(({ id }) =>
    goals.some((goal) => {
      if (!goal || !ABOUT_KINDS.includes(goal.condition)) return false;
      const [reached, wanted] = progressOf(role, goal);
      return reached < wanted && numbersIn(goal.param).includes(id);
    }),
  );
  const plans = role.bag.count(PLAN);
  const best = open.map(({ id }) => ({ id, gain: gainOf(visitor, id, Math.max(32, plans)) }));
  return (asked ?? missing ?? best.sort((a, b) => b.gain - a.gain)[0])?.id;
}

function hasRoom(estate: Estate, kind: number): boolean {
  const own = estate.ofKind(kind);
  return own.length < (getBuildGradeInfo(kind, Math.max(1, ...own.map(({ level }) => level)))?.limit ?? 0);
}

export function build(visitor: Visitor): void {
  const { role } = visitor;
  visitor.ask("CSQuickBuild", { quickBuild: 1 });
  const touched = new Set<number>();
  while (visitor.hasTime && (role.bag.count(PLAN) || role.bag.count(SCROLL))) {
    const baseId = kindToBuild(visitor);
    if (!baseId || !visitor.ask("CSBuildBuilding", { baseId, ...freePlace(estateOf(role)) })) break;
    touched.add(baseId);
    if (!hasRoom(estateOf(role), baseId)) merge(visitor, baseId);
  }
  for (const kind of touched) merge(visitor, kind);
}

/** The next free place: houses stand in streets, as close as they can. */
function freePlace({ buildings }: Estate): { gx: number; gy: number } {
  const isFree = (place: number) =>
    !buildings.some(
      ({ gx, gy }) => gx === STREET * (place % STREETS) && gy === STREET * Math.floor(place / STREETS),
    );
  let place = 0;
  while (!isFree(place)) place++;
  return { gx: STREET * (place % STREETS), gy: STREET * Math.floor(place / STREETS) };
}

function merge(visitor: Visitor, kind: number): void {
  const own = estateOf(visitor.role).ofKind(kind);
  const top = own.find(({ level }) => !getBuildGradeInfo(kind, level + 1))?.level;
  const twin = own.find(
    (one, i) => one.level !== top && own.findIndex(({ level }) => level === one.level) !== i,
  );
  if (twin) visitor.ask("CSOneKeyMerge", { id: twin.id });
}

// --- workers and heroes ---

export function hire(visitor: Visitor): void {
  const { role } = visitor;
  const estate = estateOf(role);
  // If he may rise to the next grade, he does so first.
  const mayRise = () => CIdentityGrade.take(role.level + 1) && !missingFor(role).length;
  for (let turn = 0; turn < 200 && visitor.hasTime && !mayRise(); turn++) {
    const offers = businesses()
      .filter(({ id }) => estate.ofKind(id).length)
      .flatMap(({ id, base }) => {
        const { guyNum = 0, maxGuyNum = 0, otherAddition = 0 } = estate.data(id);
        const price = getNeedMoney(id, guyNum);
        return guyNum < maxGuyNum && price < role.silver / 2
          ? [{ id, guyNum, room: maxGuyNum - guyNum, price, worth: (base * otherAddition) / price }]
          : [];
      });
    const [best] = offers.sort((a, b) => b.worth - a.worth);
    if (!best) return;
    const many = Math.min(best.room, Math.ceil(best.guyNum / 20), Math.floor(role.silver / 3 / best.price));
    const count = Math.max(1, many);
    if (!visitor.ask("CSRecruit", { baseId: best.id, count }, 1)) return;
  }
}

/** Sends the best heroes to where most is earned. */
export function appoint(visitor: Visitor): void {
  const { role } = visitor;
  const estate = estateOf(role);
  const heroes = [...heroesOf(role).list].sort((a, b) => b.makeMoney - a.makeMoney).map(({ dgId }) => dgId);
  const earning = (kind: number) => estate.data(kind).moneySpeed ?? 0;
  for (const baseId of estate.businesses.sort((a, b) => earning(b) - earning(a))) {
    const guestIdList = heroes.splice(0, SEATS);
    const now = estate.work(baseId).heroes;
    if (guestIdList.length && String(now) !== String(guestIdList))
      visitor.ask("CSAppointGuest", { baseId, guestIdList });
  }
}

// --- the bank ---

export function raiseBank(visitor: Visitor): void {
  const { bank } = estateOf(visitor.role);
  if (!bank) return;
  if (!bank.level) visitor.ask("CSActiveBuilding", { id: bank.id });
  while (visitor.ask("CSUpgrade", { id: bank.id }));
  for (let taps = 0; taps < 3 && bank.level; taps++) visitor.ask("CSClickBank", { clickCount: 10 });
}

// --- goods and ships ---

/** Makes what the waiting ships ask for, or something for the next ones. */
export function work(visitor: Visitor): void {
  const { role } = visitor;
  const estate = estateOf(role);
  visitor.ask("CSShipOrderList");
  const wishes = ordersOf(role).flatMap(({ orderMissionList }) => orderMissionList);
  const finished = [...estate.products.values()].filter((one) => one.endProduceTime <= estate.seconds);
  for (const id of new Set(finished.map(({ producerId }) => producerId)))
    visitor.ask("CSOneKeyGetProItem", { id });
  const making = [...estate.products.values()].map(({ baseItemId }) => baseItemId);
  const hasEnough = (item: number) =>
    role.bag.count(item) + making.filter((one) => one === item).length >=
    Math.max(STOCK, ...wishes.filter(({ reqItem }) => reqItem === item).map(({ maxValue }) => maxValue));
  for (const building of estate.buildings) {
    const grade = getBuildGradeInfo(building.baseId, building.level);
    const wanted = pairsIn(grade?.goods).find(([item]) => !hasEnough(item))?.[0];
    const [coin, price] = pairIn(grade?.consume_product);
    if (!wanted || role.bag.count(coin) < price * 4) continue;
    const isField = CBuildingBasic.take(building.baseId)?.type === EBuildType.FARMLAND;
    const isDone = isField
      ? visitor.ask("CSPlant", { id: building.id, plantBaseId: wanted })
      : visitor.ask("CSProduce", { id: building.id, gx: 1, gy: 1 });
    if (isDone) making.push(wanted);
  }
  for (const { shipId, state } of [...ordersOf(role)]) {
    if (state === WAITING) visitor.ask("CSTrade", { shipId });
    if (state === BACK) visitor.ask("CSGetReward", { shipId });
  }
}
