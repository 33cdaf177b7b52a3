import { CGuestLv } from "../../../src/data/tables";
import { BagConsts } from "../../../src/ui/items/BagConsts";
import { confidantsOf } from "../Confidants";
import { estateOf } from "../Estate";
import { type Feature, perRole } from "../Feature";
import { heroesOf } from "../Heroes";
import { letters, post } from "../letters";
import { petsOf } from "../Pets";
import type { Role } from "../Role";
import { LIKE, MISCHIEF, visitBonusOf, visitorsOf } from "../visitors";

const { ITEMID_3113: FLOWERS, ITEMID_3114: FIRECRACKERS } = BagConsts;
const FREE_LIKES = 3;
const WRITES_AFTER_MS = 60_000;

/** The free likes that a player has given today. */
const givenBy = perRole(() => ({ count: 0 }));
const freeLikes = (role: Role) => FREE_LIKES - givenBy(role).count;

export function newDay(role: Role): void {
  givenBy(role).count = 0;
}

const hasLeft = (guest: Role, host: Role, kind: number) =>
  visitorsOf(host).some(({ role, type }) => role === guest && type === kind);

/** Takes a free like if there is one, otherwise the item that it costs. */
function pay(guest: Role, type: number): boolean {
  if (type !== LIKE) return guest.bag.pay([[FIRECRACKERS, 1]]);
  if (freeLikes(guest) <= 0) return guest.bag.pay([[FLOWERS, 1]]);
  givenBy(guest).count++;
  return true;
}

export const answers: Feature["answers"] = {
  CSVisiting(guest, { theRoleId }) {
    const host = guest.server.role(theRoleId);
    if (!host) return;
    guest.send("SCVisiting", {
      simpleRoleData: host.simple,
      plus: visitBonusOf(host),
      mansionId: host.mansionId,
      toDayThumpUp: Number(hasLeft(guest, host, LIKE)),
      toDayMischief: Number(hasLeft(guest, host, MISCHIEF)),
      freeThumpUp: freeLikes(guest),
      unLockAnimal: Number(petsOf(host).list.length > 0),
    });
  },

  CSThumbUpOrMischief(guest, { theRoleId, type }) {
    const host = guest.server.role(theRoleId);
    const isDone = host && host !== guest && !hasLeft(guest, host, type) && pay(guest, type);
    if (isDone) {
      visitorsOf(host).push({ role: guest, type, at: guest.server.now() });
      estateOf(host).updateIncome();
      host.send("SCThumbUpOrMischiefMessage", { operationType: type, simpleRoleData: guest.simple });
      const letter = type === LIKE ? letters.thanks : letters.scolding;
      if (guest.server.neighbours.includes(host))
        guest.server.after(WRITES_AFTER_MS, () => post(guest, letter, [host.name]));
    }
    guest.reply("SCThumbUpOrMischief", isDone, {
      type,
      freeThumpUp: freeLikes(guest),
      plus: host ? visitBonusOf(host) : 0,
    });
  },

  /** The confidants of the owner who are close to a hero, with what they add to his power. */
  CSRelationConfidant(guest, { roleId, dgId }) {
    const host = guest.server.role(roleId);
    const hero = host && heroesOf(host).find(dgId);
    const power = (CGuestLv.take(hero?.dgLv ?? 0)?.earn ?? 0) * (hero?.intell ?? 0);
    const objList = hero ? confidantsOf(host).giftsFor(dgId, power) : [];
    guest.send("SCRelationConfidant", { objList });
  },

  CSVisitedPeople(role) {
    const visitors = visitorsOf(role).toReversed();
    role.send("SCVisitedPeople", {
      visitedRoleList: visitors.map((visitor) => ({ ...visitor.role.simple, data: visitor.at })),
      visitType: visitors.map(({ type }) => type),
    });
  },

  CSVisitPlus(role) {
    role.send("SCVisitPlus", { plus: visitBonusOf(role) });
  },
};
