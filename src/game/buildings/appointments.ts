// Heroes who run businesses.
import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { CGuest } from "../../data/tables";
import { awaited } from "../../net/send";
import type { Candidate } from "../../ui/choose/PeopleChooser";
import { EsystemType } from "../../ui/open/EsystemType";
import type { OpenState } from "../../ui/open/SystemOpenMgr";
import type { SerVantType } from "../heroes/SerVantType";
import { BuildReq } from "./BuildReq";
import { getGuildModel } from "./ownBuildings";

export const PLACES = 5;
/** Stands in place of a hero's id where nobody works. */
export const NOBODY = -1;
const WORKS = "在任";

/** A hero's place in a business. */
interface BuildSlotVo {
  readonly isOpen: boolean;
  /** Counted from 1. */
  readonly index: number;
  readonly guestId: number;
}

/** Whether a hero's place is open; the last one opens later than the others. */
export function checkIsOpen(index: number, showTip = false): OpenState {
  const systemId = index === PLACES ? EsystemType.BUILD_WEIREN_5 : EsystemType.BUILD_WEIREN;
  return App.SysOpenMgr.checkIsOpen(systemId, showTip);
}

export function appoint(kind: number, heroIds: readonly number[]): void {
  BuildReq.reqCSAppointGuest(kind, [...heroIds]);
  NotificationMgr.sendNotification("UPDATE_APPOINT_GUEST");
}

/** The heroes who work in a kind of shop. They come and go before the server has answered. */
function heroesIn(kind: number): readonly number[] {
  let heroes = (getGuildModel().guestListData.get(kind) ?? []).map(({ baseId }) => baseId);
  for (const { baseId, guestIdList } of awaited("CSAppointGuest")) {
    heroes = baseId === kind ? guestIdList : heroes.filter((id) => !guestIdList.includes(id));
  }
  return heroes;
}

/** The places for heroes in a kind, and who works there. */
export function getWeirenItem(kind: number): BuildSlotVo[] {
  const heroes = heroesIn(kind);
  return Array.from({ length: PLACES }, (_, i) => ({
    index: i + 1,
    isOpen: checkIsOpen(i + 1).val,
    guestId: heroes[i] ?? NOBODY,
  }));
}

export const checkIsAppoint = (heroId: number): boolean =>
  [...getGuildModel().guestListData.keys()].some((kind) => heroesIn(kind).includes(heroId));

/** "+4.7%": what heroes add to the income of shops. */
export const bonusOf = (heroIds: readonly number[]): string =>
  `+${EuiUtils.percentDesc(heroIds.reduce((sum, id) => sum + App.ServantUtil.addPerToShop(id), 0))}`;

/** A hero as cards and seats show them. */
export function shopHero(heroId: number): Candidate | undefined {
  const row = CGuest.take(heroId);
  return row ? { ...row, name: row.guestName, value: bonusOf([heroId]) } : undefined;
}

/** The heroes to choose from: idle ones before busy ones, then chosen ones before others, then by what they add. */
export function getGuestList(job: SerVantType, chosen: readonly number[]): Candidate[] {
  const rows = App.ServantUtil.ActServantList(job).map(({ ID }) => ({
    hero: shopHero(ID),
    works: checkIsAppoint(ID),
    isChosen: chosen.includes(ID),
    bonus: App.ServantUtil.addPerToShop(ID),
  }));
  rows.sort((a, b) => +a.works - +b.works || +b.isChosen - +a.isChosen || b.bonus - a.bonus);
  return rows.flatMap(({ hero, works }) => (hero ? [{ ...hero, note: works ? WORKS : undefined }] : []));
}

/** What the heroes of a kind add together. */
export const getTotalWenRen = (kind: number): number =>
  (getGuildModel().guestListData.get(kind) ?? []).reduce((sum, { moneyAddition }) => sum + moneyAddition, 0);
