import type { proto } from "../../src/net/proto";
import { HOUR_MS } from "../../src/platform/time/units";
import { greetingOf } from "./correspondents";
import { perRole } from "./Feature";
import type { Fields } from "./messages";
import type { Role } from "./Role";

export const [UNREAD, READ] = [0, 1];

/** States of a family's daily present for the player, and of the player's present for them. */
export const Gift = { none: 0, waits: 1, taken: 3 } as const;
export const Given = { no: 1, yes: 2 } as const;

export interface Family {
  head: Role;
  received: number;
  canGive: number;
  marriages: number;
  /** What they wrote to the player. */
  letters: Fields<proto.LetterStruct>[];
  answered: number;
}

/** Marriages of earlier generations have linked the family to some neighbours; most of them have written already. */
export const familiesOf = perRole((role): Family[] =>
  [...role.server.neighbours]
    .filter((one, i) => one !== role && i % 9 === Number(role.id) % 9)
    .map((head, i) => ({
      ...{ head, received: i % 3 ? Gift.waits : Gift.none, canGive: Given.no },
      marriages: 1 + ((i * 5) % 4),
      letters: Array.from({ length: [2, 1, 1, 0][i % 4] ?? 0 }, (_, count) => ({
        msg: greetingOf(head, count),
        read: count || i > 2 ? READ : UNREAD,
        timeStap: role.server.now() - (70 - 5 * i - 7 * count) * HOUR_MS,
      })),
      answered: 0,
    })),
);

/** Families whose links with the player's own have ended. */
const partnersOf = (role: Role) =>
  [...role.server.neighbours]
    .filter((one, i) => one !== role && i % 6 === 1)
    .map((one, i) => ({ simpleRoleDate: one.simple, unitMarriageCount: 1 + (i % 3) }));

/** A wedding links two families, once more or for the first time. Clients show the first twenty: new kin comes first. */
export function joinFamily(role: Role, head: Role): void {
  const family = familyOf(role, head.id);
  if (family) family.marriages++;
  else {
    const families = familiesOf(role);
    // In old entries of the journal new kin comes last: presents and guests go by the place in the list.
    families.splice(role.server.isUntouched ? families.length : 0, 0, {
      head,
      received: Gift.none,
      canGive: Given.no,
      marriages: 1,
      letters: [],
      answered: 0,
    });
  }
  sendFamilies(role);
}

export const familyOf = (role: Role, headId: string) =>
  familiesOf(role).find(({ head }) => head.id === headId);

export function sendFamilies(role: Role): void {
  role.send("SCGetFriendList", {
    fs: familiesOf(role).map(({ head, received, canGive, marriages, letters }) => ({
      ...{ simpleRoleDate: head.simple, received, canGive },
      unitMarriageCount: marriages,
      ls: letters,
    })),
    historyMarriageObj: partnersOf(role),
  });
}
