// How the simulated player gets on with heroes, confidants and children.
import { numbersIn, pairsIn } from "../../src/data/lists";
import { CGuestLv, CItem, CProgressLv, CRank, CSkillGift, CTeach } from "../../src/data/tables";
import { earnPrice, isAwake } from "../../src/game/confidants/earnSkills";
import { Outing, outingCost } from "../../src/game/confidants/outings";
import { bringsSomebody, isThere } from "../../standin/game/arrivals";
import type { Pair } from "../../standin/game/Bag";
import { confidantsOf } from "../../standin/game/Confidants";
import { descendantsOf } from "../../standin/game/Descendants";
import { heroesOf } from "../../standin/game/Heroes";
import { travelsOf } from "../../standin/game/Travels";
import { buyFor } from "./errands";
import type { Visitor } from "./Visitor";

const TEN = 1;
const DUE = 1;
const BY_SILVER = 2;
const PRESENTS = [2003, 2004, 2005];
const HONOURS = [2006, 2007];
const BOOK = 2;
/** `CTravelEvent` */
const [DEFENCE, COURTESY, CHESTS, INVITATION] = [4002, 4003, 4004, 5001];
/** How often he taps at most: to raise his heroes, and for the lessons of each child. */
const [MOST_LEVELS, LESSONS] = [150, 30];

/** Raises heroes, always the one whose next level is the cheapest, as long as there is knowledge. */
export function train(visitor: Visitor): void {
  const { role } = visitor;
  const { list } = heroesOf(role);
  const price = ({ dgLv }: (typeof list)[number]) => CGuestLv.take(dgLv + 1)?.lvUpCost ?? Infinity;
  for (let turn = 0; turn < MOST_LEVELS && visitor.hasTime; turn++) {
    const ready = list.filter(({ needBrush }) => needBrush !== DUE).sort((a, b) => price(a) - price(b));
    const [hero] = ready;
    if (!hero || price(hero) > role.knowledge) break;
    visitor.ask("CSUpgradeDgLv", { dgId: hero.dgId, isContineTenLv: TEN }, 1);
  }
  for (const { dgId, needBrush, dgLv } of list) {
    if (needBrush !== DUE) continue;
    const price = pairsIn(CGuestLv.take(dgLv)?.breakCost);
    for (const [item, count] of price) buyFor(visitor, item, count);
    if (canPay(visitor, price)) visitor.ask("CSBreakthroughDg", { dgId });
  }
  learn(visitor);
}

const canPay = ({ role }: Visitor, price: readonly Pair[]) =>
  price.every(([item, count]) => role.bag.count(item) >= count);

/** Refines the best heroes, and teaches them what there are books for. */
function learn(visitor: Visitor): void {
  const { role } = visitor;
  const best = [...heroesOf(role).list].sort((a, b) => b.makeMoney - a.makeMoney).slice(0, 6);
  for (const { dgId, dgAbility, star } of best) {
    if (canPay(visitor, pairsIn(CProgressLv.take(Math.max(1, star))?.giftSkill)))
      visitor.ask("CSDgRefined", { dgId });
    for (const { aId } of dgAbility)
      for (const [i, [item, count]] of pairsIn(CSkillGift.take(aId)?.lvUPCost).entries())
        if (role.bag.count(item) >= count) visitor.ask("CSUpgradeDgAbLv", { dgId, abId: aId, type: i + 1 });
  }
  const books = role.bag.all.filter(({ baseId }) => CItem.take(baseId)?.type === BOOK);
  for (const { objId, count } of books)
    for (const { dgId } of best) if (visitor.ask("CSUseItem", { objId, count, targetId: dgId })) break;
}

export function travel(visitor: Visitor): void {
  const { role } = visitor;
  const travels = travelsOf(role);
  while (visitor.hasTime && visitor.ask("CSTravel", { ten: TEN }, 10));
  for (const { id } of [...travels.pending]) {
    const [known] = confidantsOf(role).list;
    const ask = (param: number, step = 1, level = 0) =>
      visitor.ask("CSProcessSpecialEvent", { event_id: id, param, step, level });
    if (id === DEFENCE) ask(heroesOf(role).list[0]?.dgId ?? 0);
    else if (id === INVITATION) ask(known?.cId ?? 0);
    else if (id === COURTESY) {
      const stranger = travels.acquaintances.strangers.at(-1)?.cId ?? known?.cId ?? 0;
      ask(stranger);
      ask(stranger, 2, 1);
    } else {
      ask(1);
      if (id === CHESTS) ask(1, 2);
    }
  }
}

/** Talks, presents, lessons and an outing. */
export function socialise(visitor: Visitor): void {
  const { role } = visitor;
  const { list } = confidantsOf(role);
  if (!list.length) return;
  while (visitor.ask("CSTalkHeart", { ten: TEN }, 4));
  for (const itemId of PRESENTS) {
    const count = role.bag.count(itemId);
    const [least] = [...list].sort((a, b) => a.fovar - b.fovar);
    if (count && least) visitor.ask("CSGiveGift", { cId: least.cId, itemId, count });
  }
  for (const itemId of HONOURS) {
    const count = role.bag.count(itemId);
    // What the next title still asks for.
    const missing = ({ beauty, charm }: (typeof list)[number]) =>
      (CRank.take(beauty + 1)?.charm ?? Number.POSITIVE_INFINITY) - charm;
    const [next] = list.filter((one) => missing(one) > 0).sort((a, b) => missing(a) - missing(b));
    if (count && next) visitor.ask("CSGiveGift", { cId: next.cId, itemId, count });
  }
  for (const one of list) {
    const { cId } = one;
    while (visitor.hasTime && visitor.ask("CSUpBeautyGoodName", { cId }));
    for (const { fateSkillId } of [...one.fateSkills]) {
      const [[, price = Infinity] = []] = pairsIn(CSkillGift.take(fateSkillId)?.lvUPCost);
      if (price <= one.fatePoint) visitor.ask("CSUpFateSkill", { cId, skillId: fateSkillId }, 1);
    }
    for (const { index, upCount } of one.skillList)
      if (isAwake(one, index) && earnPrice(upCount) < role.silver / 100)
        visitor.ask("CSUpBeautyEarnSkill", { cId, index, type: BY_SILVER }, 1);
  }
  goOut(visitor);
}

function goOut(visitor: Visitor): void {
  const { role } = visitor;
  const { list } = confidantsOf(role);
  const isFree = descendantsOf(role).list.some(({ open, pupils }) => open && !pupils?.length);
  const [friend] = [...list].sort((a, b) => b.beauty - a.beauty || a.playOnGoldCount - b.playOnGoldCount);
  if (!friend || !isFree) return;
  const [ticket, count] = outingCost(Outing.lake, friend.playOnGoldCount);
  buyFor(visitor, ticket, count);
  if (visitor.ask("CSPlay", { cId: friend.cId, type: Outing.lake }, 10)) return;
  const cheapest = [...list].sort((a, b) => a.playOnGoldCount - b.playOnGoldCount)[0] ?? friend;
  const [, price] = outingCost(Outing.hill, cheapest.playOnGoldCount);
  if (price <= role.gold / 3) visitor.ask("CSPlay", { cId: cheapest.cId, type: Outing.hill }, 10);
}

export function bringUp(visitor: Visitor): void {
  const { role } = visitor;
  visitor.ask("CSPupilSoltList");
  for (const { index = 0, pupils = [], eduLv } of descendantsOf(role).list) {
    if (!pupils.length) continue;
    const names = pupils.map(({ pupilName = "" }) => pupilName);
    const row = CTeach.take(role.level);
    for (const school of eduLv ? [] : numbersIn(row?.type).toReversed())
      if (visitor.ask("CSNameGiving", { index, eduLv: school, pupilName: names })) break;
    for (let lesson = 0; lesson < LESSONS && visitor.ask("CSEducation", { index }, 1); lesson++);
    visitor.ask("CSAdult", { index });
  }
}

/** Lets everybody come whose card or keepsake waits in the bag. */
export function welcomeAll(visitor: Visitor): void {
  const { role } = visitor;
  for (const { baseId, objId } of role.bag.all)
    if (bringsSomebody(baseId) && !isThere(role, baseId)) visitor.ask("CSUseItem", { objId, count: 1 });
}
