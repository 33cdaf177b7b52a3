import type { proto } from "../../../src/net/proto";
import { answerOf, greetingOf } from "../correspondents";
import { type Feature, perRole } from "../Feature";
import type { Fields } from "../messages";
import type { Role } from "../Role";
import { badgesOf } from "./badges";

const BADGE = 65;
const LETTER = 3003;
const HOUR_MS = 3600 * 1000;
/** How long somebody thinks about an answer. */
const ANSWER_MS = 9000;
const [UNREAD, READ] = [0, 1];

/** The daily present of a family, and the own one for them. */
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

/** The links of others have ended since. */
const partnersOf = (role: Role) =>
  [...role.server.neighbours]
    .filter((one, i) => one !== role && i % 6 === 1)
    .map((one, i) => ({ simpleRoleDate: one.simple, unitMarriageCount: 1 + (i % 3) }));

/** A wedding links two families, once more or for the first time. */
export function joinFamily(role: Role, head: Role): void {
  const family = familyOf(role, head.id);
  if (family) family.marriages++;
  else
    familiesOf(role).push({
      head,
      received: Gift.none,
      canGive: Given.no,
      marriages: 1,
      letters: [],
      answered: 0,
    });
  sendFamilies(role);
}

function showBadge(role: Role): void {
  const waits = familiesOf(role).some(({ letters }) => letters.some(({ read }) => read === UNREAD));
  if (waits) badgesOf(role).set(BADGE, []);
  else badgesOf(role).delete(BADGE);
}

const familyOf = (role: Role, headId: string) => familiesOf(role).find(({ head }) => head.id === headId);

function part(role: Role, headId: string): boolean {
  const families = familiesOf(role);
  const at = families.findIndex(({ head }) => head.id === headId);
  if (at >= 0) families.splice(at, 1);
  showBadge(role);
  return at >= 0;
}

/** Somebody writes to the player, if the families are still linked. */
function write(role: Role, headId: string, msg: string): void {
  const family = familyOf(role, headId);
  if (!family) return;
  const letter = { msg, read: UNREAD, timeStap: role.server.now() };
  family.letters.push(letter);
  showBadge(role);
  role.send("SCSendLetterToOther", { simgame: family.head.simple, ...letter });
}

function sendFamilies(role: Role): void {
  role.send("SCGetFriendList", {
    fs: familiesOf(role).map(({ head, received, canGive, marriages, letters }) => ({
      ...{ simpleRoleDate: head.simple, received, canGive },
      unitMarriageCount: marriages,
      ls: letters,
    })),
    historyMarriageObj: partnersOf(role),
  });
}

export function newDay(role: Role): void {
  for (const [i, family] of familiesOf(role).entries()) {
    family.received = i % 3 ? Gift.waits : Gift.none;
    family.canGive = Given.no;
  }
}

export function welcome(role: Role): void {
  showBadge(role);
}

export const answers: Feature["answers"] = {
  CSGetFriendList: sendFamilies,

  CSDissolutionFriend(role, { roleId }) {
    role.send("SCDissolutionFriend", { resultCode: part(role, roleId) ? 1 : 2, roleId });
  },

  CSSendLetter(role, { roleId, msg }) {
    const family = familyOf(role, roleId);
    const isSent = !!family && !!msg.trim() && role.bag.pay([[LETTER, 1]]);
    role.send("SCSendLetter", { resultCode: isSent ? 1 : 2 });
    if (!isSent) return;
    const answer = answerOf(family.head, msg, family.answered++);
    role.server.after(ANSWER_MS, () => write(role, roleId, answer));
  },

  CSReadLetter(role, { roleId, index }) {
    const letter = familyOf(role, roleId)?.letters[index];
    if (letter) letter.read = READ;
    showBadge(role);
    role.send("SCReadLetter", { result: letter ? 1 : 2, roleId, index });
  },
};

export const commands: Feature["commands"] = {
  /** `letter 900003 近來可好？`: that family writes. */
  letter: (role, [headId = "", ...words]) => write(role, headId, words.join(" ")),
  /** `part 900003`: that family ends the link. */
  part(role, [headId = ""]) {
    if (part(role, headId)) role.send("SCDissolutionFriendOther", { roleId: headId });
  },
};
