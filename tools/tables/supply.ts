import { numbersIn, pairsIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import type { ListCell, Pair, Table } from "../../src/data/table";
import * as tables from "../../src/data/tables";
import { TaskEnum } from "../../src/game/tasks/TaskEnum";
import { BagConsts } from "../../src/ui/items/BagConsts";
import { EsystemType } from "../../src/ui/open/EsystemType";
import type { OwnRules } from "../../standin/game/ownRules";
import { layoutOf } from "./layout";
import { buildingPlace, hasList, type Place, placeOf, placeOfGoal, placeOfRow } from "./places";

/** A way to come by items, or by somebody who comes with one. */
export interface Offer {
  readonly place: Place;
  readonly gives: readonly number[];
  /** Items that it costs. */
  readonly takes: readonly number[];
  readonly isForMoney?: boolean;
}

const {
  CActivityGift,
  CAnimal,
  CBeauty,
  CBeautyGet,
  CBuildingBasic,
  CBuildingGrade,
  CFactory,
  CFirstGift,
  CGuest,
  CItem,
  CItemMix,
  CMerchants,
  CMercyBuilding,
  CRecharge,
  CRechargeGoods,
  CShop,
  CTask,
  CTimeLimitGift,
  CVip,
} = tables;

const HERO = 1;
const REAL_MONEY = 2;

const isFree = (goodsId: number) => !Number(CRechargeGoods.take(goodsId)?.USD ?? 0);

function isForMoney(row: unknown, column: string): boolean {
  if (row instanceof CShop) return row.vipLv > 0;
  if (row instanceof CTimeLimitGift) return numbersIn(row.cost)[0] === REAL_MONEY;
  if (row instanceof CActivityGift) return numbersIn(row.param).length > 0 || !isFree(row.rechargeGood);
  const isPaid = [CVip, CRecharge, CFirstGift].some((Row) => row instanceof Row);
  return isPaid || column === "high_reward";
}

export const itemsIn = (cell: unknown) =>
  pairsIn(cell as ListCell<Pair>).flatMap(([itemId]) => (itemId > 0 ? [itemId] : []));

export const columnsOf = (table: Table, kind: "gives" | "takes") =>
  layoutOf(table).flatMap(({ name, holds }) => (holds === kind ? [name] : []));

export const allTables = Object.entries(tables as object as Record<string, Table<Record<string, unknown>>>);

/** Items that are made from others, at the places where those are had. */
const made = (offers: readonly Offer[]): Offer[] =>
  rowsOf(CItemMix).flatMap(({ target, chip }) =>
    offers
      .filter(({ gives }) => gives.includes(chip))
      .map((offer) => ({ ...offer, gives: [target], takes: [chip] })),
  );

/** Offers that the tables tell in their columns of goods. */
const written = (): Offer[] =>
  allTables.flatMap(([name, table]) => {
    const [givers, takers] = [columnsOf(table, "gives"), columnsOf(table, "takes")];
    return rowsOf(table).flatMap((row) =>
      givers.map((column) => ({
        place: placeOfRow(name, row),
        gives: itemsIn(row[column]),
        takes: takers.flatMap((taker) => itemsIn(row[taker])),
        isForMoney: isForMoney(row, column),
      })),
    );
  });

const PERSON = 6;
const bringsSomebody = (itemId: number) => CItem.take(itemId)?.type === PERSON;

const at = (place: number | string, ...gives: number[]): Offer => ({
  place: placeOf(place),
  gives,
  takes: [],
});

/** Offers that no column of goods tells. */
const meant = (): Offer[] => [
  // Main tasks are no way to supplies, but people who come with one are met where it is done.
  ...rowsOf(CTask)
    .filter((task) => !hasList(task))
    .map(({ condition, reward }) => at(placeOfGoal(condition), ...itemsIn(reward).filter(bringsSomebody))),
  ...rowsOf(CTask)
    .filter(({ type }) => type === TaskEnum.Task_ten_million)
    .map(({ condition, reward }) => at(placeOfGoal(condition), ...itemsIn(reward))),
  ...rowsOf(CMerchants).map((row) => at(EsystemType.MARKET, row.qualifications)),
  ...rowsOf(CMercyBuilding).map(({ show }) => at(EsystemType.Inspection, ...numbersIn(show))),
  ...rowsOf(CFactory).map(({ production }) => at(EsystemType.PRISON, production)),
  // Businesses, and the bank.
  ...rowsOf(CBuildingBasic)
    .filter(({ base }) => base)
    .map(({ id }) => at(buildingPlace(id), BagConsts.Sliver_Coin)),
  ...rowsOf(CBuildingGrade)
    .filter((row) => row.click_get)
    .map((row) => at(buildingPlace(row.build_id), BagConsts.Sliver_Coin)),
  ...rowsOf(CVip).flatMap(({ reward1 }) =>
    pairsIn(reward1).map(([kind, id]) => ({
      ...at(EsystemType.Vip, ...itemsIn((kind === HERO ? CGuest : CBeauty).take(id)?.creatItem)),
      isForMoney: true,
    })),
  ),
  ...rowsOf(CBeautyGet)
    .filter(({ condition }) => condition > 0)
    .map(({ id, condition }) => at(placeOfGoal(condition), ...itemsIn(CBeauty.take(id)?.creatItem))),
];

/** All offers of the tables, and of the server's own rules. */
export function allOffers({ gives, heroes }: OwnRules): Offer[] {
  const offers = [
    ...written(),
    ...meant(),
    ...Object.entries(gives).map(([system, items]) => at(system, ...items)),
    at(EsystemType.Servant, ...[...heroes].flatMap((id) => itemsIn(CGuest.take(id)?.creatItem))),
  ];
  return [...offers, ...made(offers)];
}

/** Offers that somebody can take up who begins with nothing. */
export function withinReach(offers: readonly Offer[]): Offer[] {
  const had = new Set<number>();
  let [open, size]: [Offer[], number] = [[], -1];
  while (had.size > size) {
    size = had.size;
    open = offers.filter(({ takes }) => takes.every((itemId) => had.has(itemId)));
    for (const itemId of open.flatMap(({ gives }) => gives)) had.add(itemId);
  }
  return open;
}

export const itemsOf = (offers: readonly Offer[]): ReadonlySet<number> =>
  new Set(offers.flatMap(({ gives }) => gives));

/** Whether somebody's card or keepsake is among the items. */
export const comesWith = (
  person: { readonly creatItem: ListCell<Pair> } | null,
  items: ReadonlySet<number>,
): boolean => pairsIn(person?.creatItem).some(([itemId]) => items.has(itemId));

/** Every item that a row takes, with that row. */
export const allTakers = (): [itemId: number, row: string][] => [
  ...allTables.flatMap(([name, table]) =>
    columnsOf(table, "takes").flatMap((column) =>
      rowsOf(table).flatMap((row) =>
        itemsIn(row[column]).map((itemId): [number, string] => [itemId, `${name} ${row.id} ${column}`]),
      ),
    ),
  ),
  ...rowsOf(CAnimal).map(({ id, creatItem }): [number, string] => [creatItem, `CAnimal ${id} creatItem`]),
  ...rowsOf(CItemMix).map(({ id, chip }): [number, string] => [chip, `CItemMix ${id} chip`]),
];
