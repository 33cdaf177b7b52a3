// Heroes who work in businesses.
import { App } from "../../core/App";
import { ArrayUtils } from "../../core/collections/ArrayUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import type { OpenState } from "../../ui/open/SystemOpenMgr";
import type { SerVantType } from "../servant/SerVantType";
import { BuildSlotVo } from "./BuildSlotVo";
import { GuestSortVo } from "./GuestSortVo";
import { getGuildModel } from "./ownBuildings";

const places = [1, 2, 3, 4, 5];
const LAST_PLACE = 5;

/** What a hero adds to the income of shops, in basis points. */
function shopBonus(heroId: number): number {
  const { addPerToShop } = App.ServantUtil as { addPerToShop?: (heroId: number) => number };
  return addPerToShop?.(heroId) ?? 0;
}

/** Whether a hero's place is open; the last one opens later than the others. */
export function checkIsOpen(index: number, showTip = false): OpenState {
  const systemId = index === LAST_PLACE ? EsystemType.BUILD_WEIREN_5 : EsystemType.BUILD_WEIREN;
  return App.SysOpenMgr.checkIsOpen(systemId, showTip);
}

/** The places for heroes in a kind, and who works there. */
export function getWeirenItem(kind: number): BuildSlotVo[] {
  const model = getGuildModel();
  const heroes = model.guestListData.get(kind) ?? [];
  const slots = places.map((index) =>
    Object.assign(new BuildSlotVo(), {
      index,
      isOpen: checkIsOpen(index).val,
      guestId: heroes[index - 1]?.baseId ?? -1,
    }),
  );
  model.currentOpenSlotNum = slots.filter(({ isOpen }) => isOpen).length;
  return slots;
}

export const checkIsAppoint = (heroId: number): boolean =>
  [...getGuildModel().guestListData.values()].some((list) => list.some(({ baseId }) => baseId === heroId));

/** The heroes to choose from: the idle ones first, then the chosen, then by what they add. */
export function getGuestList(job: SerVantType): GuestSortVo[] {
  const { selectMenkeArr } = getGuildModel();
  const rows = App.ServantUtil.ActServantList(job).map((hero) =>
    Object.assign(new GuestSortVo(hero), {
      equip: checkIsAppoint(hero.ID) ? 1 : -1,
      myEquip: selectMenkeArr.includes(hero.ID) ? 1 : -1,
      skillAdd: shopBonus(hero.ID),
    }),
  );
  const { NUMERIC, DESCENDING } = ArrayUtils;
  return ArrayUtils.sortOnOptions(rows, ["equip", "myEquip", "skillAdd"], [NUMERIC, DESCENDING, DESCENDING]);
}

/** Whether another hero can be chosen. */
export function canAddMenke(): boolean {
  const { selectMenkeArr, currentOpenSlotNum } = getGuildModel();
  return selectMenkeArr.length < currentOpenSlotNum;
}

/** What the chosen heroes add together. */
export const getTotalAddSkill = (): number =>
  getGuildModel().selectMenkeArr.reduce((sum, heroId) => sum + shopBonus(heroId), 0);

/** What the heroes of a kind add together. */
export const getTotalWenRen = (kind: number): number =>
  (getGuildModel().guestListData.get(kind) ?? []).reduce((sum, { moneyAddition }) => sum + moneyAddition, 0);
