// Who can be sent to an event. Heroes and confidants are numbered separately, so a key holds the kind, too.
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CBeauty, CGuest } from "../../data/tables";
import type { Candidate } from "../../ui/choose/PeopleChooser";
import { BosomUtils } from "../confidants/BosomUtils";
import { ServantUtil } from "../heroes/ServantUtil";
import { appointed, CONFIDANT, Demand, demandsOf, HERO, starsOf } from "./appointing";
import type { Appointee } from "./PassModel";

const ALL = 0;
export const keyOf = ({ id, type }: Appointee): number => id * 10 + type;
export const appointeeOf = (key: number): Appointee => ({ id: Math.floor(key / 10), type: key % 10 });

export function personOf(key: number): Candidate | undefined {
  const { id, type } = appointeeOf(key);
  if (type === HERO) {
    const row = CGuest.take(id);
    const value = EuiUtils.overLength(ServantUtil.getSetvantInfo(id).makeMoney);
    return row ? { ...row, id: key, name: row.guestName, value } : undefined;
  }
  const row = CBeauty.take(id);
  return row ? { ...row, id: key, name: row.beautyName, value: "" } : undefined;
}

export const typeOf = (key: number): number => appointeeOf(key).type;

/** The people of one kind or, without `type`, of all kinds that the event asks for. */
export function candidatesFor(eventId: number, job = ALL, type = 0): Candidate[] {
  const { heroes, confidants } = appointed(eventId);
  const isWanted = (one: number, places: number) => places > 0 && (!type || type === one);
  const keys = [
    ...(isWanted(HERO, heroes)
      ? ServantUtil.ActServantList().map(({ dgId }) => keyOf({ id: dgId, type: HERO }))
      : []),
    ...(isWanted(CONFIDANT, confidants)
      ? BosomUtils.getActBosomAry().map(({ ID }) => keyOf({ id: ID, type: CONFIDANT }))
      : []),
  ];
  return keys.flatMap((key) => personOf(key) ?? []).filter((person) => job === ALL || person.job === job);
}

/**
 * Chooses people who fit each demand, then anybody for the seats that are left. For confidants of a calling, only the
 * first ones are considered, even if one of them is chosen already.
 */
export function bestFor(eventId: number): number[] {
  const all = candidatesFor(eventId);
  const chosen: Candidate[] = [];
  const isFree = (one: Candidate) => !chosen.includes(one);
  const ofType = (type: number) => all.filter(({ id }) => typeOf(id) === type);
  for (const [kind, id, count] of demandsOf(eventId)) {
    const fitting = (type: number) => ofType(type).filter(({ job }) => job === id);
    const named = (type: number) => all.filter((one) => one.id === keyOf({ id, type }) && isFree(one));
    if (kind === Demand.hero) chosen.push(...named(HERO));
    else if (kind === Demand.heroes) chosen.push(...fitting(HERO).filter(isFree).slice(0, count));
    else if (kind === Demand.confidant) chosen.push(...named(CONFIDANT));
    else chosen.push(...fitting(CONFIDANT).slice(0, count).filter(isFree));
  }
  const { heroes, confidants } = appointed(eventId);
  for (const [type, places] of [
    [HERO, heroes],
    [CONFIDANT, confidants],
  ] as const) {
    const left = places - chosen.filter(({ id }) => typeOf(id) === type).length;
    chosen.push(...ofType(type).filter(isFree).slice(0, Math.max(0, left)));
  }
  return chosen.map(({ id }) => id).sort((a, b) => typeOf(a) - typeOf(b) || a - b);
}

export const starsFor = (eventId: number, keys: readonly number[]): number =>
  starsOf(eventId, keys.map(appointeeOf));
