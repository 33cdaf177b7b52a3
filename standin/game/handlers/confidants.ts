import { numbersIn } from "../../../src/data/lists";
import { rowsOf } from "../../../src/data/rows";
import { CBeauty, CBeautyGet } from "../../../src/data/tables";
import { confidantsOf, sendSpirit } from "../Confidants";
import { countDeed, deeds } from "../deeds";
import type { Feature } from "../Feature";
import { giftBagsOf, Moment } from "../GiftBags";
import { reached } from "../goals";
import { meet, tellHeroes } from "../meeting";
import type { Role } from "../Role";
import { Luck, ON_THE_WAY, travelsOf } from "../Travels";

const TEN = 1;

function sendList(role: Role, owner = role): void {
  const { list, spirit } = confidantsOf(owner);
  const { spirit: talkHeartSpirit, timeStamp } = spirit;
  role.reply("SCBeautyList", { roleId: owner.id, blist: list, talkHeartSpirit, timeStamp });
}

/** How far a player is with meeting somebody. */
function target(role: Role, id: number): [curValue: number, maxValue: number] {
  const { condition = 0, param } = CBeautyGet.take(id) ?? {};
  if (condition <= 0) return [0, 0];
  const [deeds, goal = 1] = reached(role, condition, numbersIn(param));
  const now = ON_THE_WAY.includes(condition) ? travelsOf(role).nearnessOf(id) : deeds;
  return [Math.min(now, goal), goal];
}

/** Confidants come who have waited for what the player has just done. */
function meetWhoeverCame(role: Role): void {
  for (const { id } of rowsOf(CBeautyGet)) {
    const [now, goal] = target(role, id);
    if (goal && now >= goal) meet(role, id);
  }
}

export function welcome(role: Role): void {
  sendList(role);
}

export const answers: Feature["answers"] = {
  CSBeautyList: (role, { roleId }) => sendList(role, role.server.role(roleId)),
  CSRecoverySpiritProcess: sendSpirit,

  CSTalkHeart(role, { ten }) {
    const confidants = confidantsOf(role);
    const list = confidants.talk(ten === TEN ? 10 : 1);
    for (const talk of list.slice(0, travelsOf(role).enjoy(Luck.noble, list.length))) confidants.bless(talk);
    const { spirit: talkHeartSpirit, timeStamp } = confidants.spirit;
    role.reply("SCTalkHeart", list.length > 0 && { ten, list, talkHeartSpirit, timeStamp });
    if (list.length) countDeed(role, deeds.talk, list.length);
    if (!talkHeartSpirit) giftBagsOf(role).offer(Moment.talked);
  },

  CSUpBeautyEarnSkill(role, { cId, index, type }) {
    const confidant = confidantsOf(role).find(cId);
    const upSkill = confidant && confidantsOf(role).raiseEarnSkill(confidant, index, type);
    role.reply("SCUpBeautyEarnSkill", upSkill && { cId, upSkill });
    if (!upSkill) return;
    countDeed(role, deeds.learnBond);
  },

  CSUpFateSkill(role, { cId, skillId }) {
    const confidant = confidantsOf(role).find(cId);
    if (!confidant || !confidantsOf(role).raiseLoveSkill(confidant, skillId))
      return role.refuse("SCUpFateSkill");
    const { fatePoint, exp } = confidant;
    role.reply("SCUpFateSkill", { cId, skillId: skillId + 1, fatePoint, exp });
    tellHeroes(role, cId);
    countDeed(role, deeds.learnBond);
  },

  CSUpBeautyGoodName(role, { cId }) {
    const confidant = confidantsOf(role).find(cId);
    if (!confidant || !confidantsOf(role).rise(confidant)) return role.refuse("SCUpBeautyGoodName");
    const { beauty: goodName, pupilEarnSpeed } = confidant;
    role.reply("SCUpBeautyGoodName", { cId, goodName, pupilEarnSpeed });
  },

  CSGetNobleTarget(role, { nobleId }) {
    const [curValue, maxValue] = target(role, nobleId);
    role.send("SCGetNobleTarget", { missionData: { missionId: nobleId, curValue, maxValue } });
  },

  // After these, somebody may come, or the player may have room for more spirit.
  CSAttackEnemy: meetWhoeverCame,
  CSCutBossHitPoint: meetWhoeverCame,
  CSUpgradeLevel: (role) => role.server.after(0, () => sendSpirit(role)),
};

export const commands: Feature["commands"] = {
  /** `meet 3001`, or everybody. */
  meet(role, [id]) {
    for (const row of rowsOf(CBeauty)) if (!id || row.id === Number(id)) meet(role, row.id);
  },
};
