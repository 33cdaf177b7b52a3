import { BagConsts } from "../../../src/ui/items/BagConsts";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { badgesOf } from "../badges";
import { answerOf } from "../correspondents";
import type { Feature } from "../Feature";
import { familiesOf, familyOf, Gift, Given, joinFamily, READ, sendFamilies, UNREAD } from "../families";
import type { Role } from "../Role";

const { LETTER_ID } = BagConsts;
/** How long somebody thinks about an answer. */
const ANSWER_MS = 9000;

function showBadge(role: Role): void {
  const waits = familiesOf(role).some(({ letters }) => letters.some(({ read }) => read === UNREAD));
  if (waits) badgesOf(role).set(EsystemType.Diplomatic_Relations, []);
  else badgesOf(role).delete(EsystemType.Diplomatic_Relations);
}

function part(role: Role, headId: string): boolean {
  const families = familiesOf(role);
  const at = families.findIndex(({ head }) => head.id === headId);
  if (at >= 0) families.splice(at, 1);
  showBadge(role);
  return at >= 0;
}

/** The other family ends the link. */
function leave(role: Role, headId: string): void {
  if (part(role, headId)) role.send("SCDissolutionFriendOther", { roleId: headId });
}

/** A letter comes from the head of another family, if the two are still linked. */
function write(role: Role, headId: string, msg: string): void {
  const family = familyOf(role, headId);
  if (!family) return;
  const letter = { msg, read: UNREAD, timeStap: role.server.now() };
  family.letters.push(letter);
  showBadge(role);
  role.send("SCSendLetterToOther", { simgame: family.head.simple, ...letter });
}

export function newDay(role: Role): void {
  for (const [i, family] of familiesOf(role).entries()) {
    const hasGift = family.head.isPlayer ? family.received === Gift.waits : i % 3 > 0;
    family.received = hasGift ? Gift.waits : Gift.none;
    family.canGive = Given.no;
  }
}

export function welcome(role: Role): void {
  showBadge(role);
}

export const answers: Feature["answers"] = {
  CSGetFriendList: sendFamilies,

  CSDissolutionFriend(role, { roleId }) {
    const head = familyOf(role, roleId)?.head;
    role.reply("SCDissolutionFriend", part(role, roleId), { roleId });
    if (head) leave(head, role.id);
  },

  CSSendLetter(role, { roleId, msg }) {
    const family = familyOf(role, roleId);
    const isSent = !!family && !!msg.trim() && role.bag.pay([[LETTER_ID, 1]]);
    role.reply("SCSendLetter", isSent);
    if (!isSent) return;
    if (family.head.isPlayer) {
      write(family.head, role.id, msg);
      return;
    }
    const answer = answerOf(family.head, msg, family.answered++);
    role.server.after(ANSWER_MS, () => write(role, roleId, answer));
  },

  CSReadLetter(role, { roleId, index }) {
    const letter = familyOf(role, roleId)?.letters[index];
    if (letter) letter.read = READ;
    showBadge(role);
    role.reply("SCReadLetter", !!letter, { roleId, index });
  },
};

export const commands: Feature["commands"] = {
  /** `addFriend 3`: that many more families are linked to the player's. */
  addFriend(role, [count]) {
    const strangers = role.server.neighbours.filter(({ id }) => !familyOf(role, id));
    for (const head of strangers.slice(0, Number(count) || 1)) joinFamily(role, head);
  },
  /** `letter 900003 近來可好？`: that family writes. */
  letter: (role, [headId = "", ...words]) => write(role, headId, words.join(" ")),
  /** `part 900003`: that family ends the link. */
  part: (role, [headId = ""]) => leave(role, headId),
};
