import { BusinessConsts, BusinessWarBattleType } from "../../../src/game/war/BusinessConsts";
import { bountyOf, wantedItems } from "../../../src/game/war/bounties";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { setBadgesIn } from "../badges";
import type { Feature } from "../Feature";
import { inOrder } from "../fights";
import type { Role } from "../Role";
import { rivalFrom } from "../rivals";
import { boardOf, lineOf, OUT_OF_REACH } from "../WantedBoard";
import { warOf } from "../War";

const { type1: HOME, type4: CHASE, type5: BEAT_BACK, type6: TO_PUBLISH } = BusinessWarBattleType;
const ALREADY_WANTED = 416044;

const findNotice = (role: Role, id: string) => boardOf(role).notices.find((notice) => notice.id === id);

/** Whom a request means: somebody who is wanted, or one who has chased the player. */
function targetOf(role: Role, id: string): { type: number; who: Role } | undefined {
  const notice = findNotice(role, id);
  if (notice) return boardOf(role).isOpenTo(role, notice) ? { type: CHASE, who: notice.wanted } : undefined;
  const own = boardOf(role).noticeOn(role);
  const chaser = own?.beatBacks && own.chasers.find(({ by }) => by.id === id);
  return chaser ? { type: BEAT_BACK, who: chaser.by } : undefined;
}

export const answers: Feature["answers"] = {
  CSGetChallengeList(role) {
    const simpleRoleDataList = boardOf(role).fights.map(({ by, ...fight }) => ({
      ...fight,
      simpleRole: by.simple,
    }));
    const lastChallengeRoleName = simpleRoleDataList.at(-1)?.simpleRole?.name;
    role.send("SCGetChallengeList", { simpleRoleDataList, lastChallengeRoleName });
  },

  CSGetWantedList: (role) => boardOf(role).show(role),

  CSGetWantedDetail(role, { wantedId }) {
    const notice = findNotice(role, wantedId);
    if (!notice) return;
    const { wanted, chasers, itemId, time } = notice;
    const { chasers: maxNum, gold } = bountyOf(itemId);
    if (wanted === role) setBadgesIn(role, EsystemType.BusinessWar, false, [BusinessConsts.REDMODUEL_3]);
    role.send("SCGetWantedDetail", {
      ...{ wantedRoleData: lineOf(role, notice), goldReward: gold, curNum: chasers.length, maxNum },
      ...{ publishTime: time * 1000, chaseTimes: chasers.length },
      chaserRoleList: chasers.map(({ by, defeatNum }) => ({ simpleRole: by.simple, defeatNum })),
    });
  },

  CSWant(role, { wantedRoleId }) {
    const wanted = role.server.role(wantedRoleId);
    if (!wanted || wanted === role) return;
    if (boardOf(role).noticeOn(wanted)) role.explain(ALREADY_WANTED);
    else role.send("SCComMatch", { type: TO_PUBLISH, comMatch: [{ simRole: wanted.simple }] });
  },

  /** The notice is paid for only once, even if the answer gets lost and the player asks again. */
  CSPublishWanted(role, { wantedRoleId, type }) {
    const board = boardOf(role);
    const wanted = role.server.role(wantedRoleId);
    const itemId = wantedItems[type - 1];
    if (!wanted || wanted === role || !itemId) return;
    const hanging = board.noticeOn(wanted);
    const isPosted = hanging?.publisher === role;
    const canPost = !hanging && role.bag.pay([[itemId, 1]]);
    if (canPost) board.post(role, wanted, itemId);
    role.reply("SCPublishWanted", isPosted || canPost);
    // Another player has posted a notice first.
    if (hanging && !isPosted) role.explain(ALREADY_WANTED);
  },

  CSChase(role, { wantedId }) {
    const target = targetOf(role, wantedId);
    if (!target) role.explain(OUT_OF_REACH);
    role.reply("SCChase", !!target, { type: target?.type });
  },

  CSWantedSendGuest(role, { batleGuestData, wantedId }) {
    const heroIds = inOrder(batleGuestData);
    const target = targetOf(role, wantedId);
    if (!target) {
      // Others have taken the last places, so the heroes stay at home.
      role.explain(OUT_OF_REACH);
      warOf(role).tellHeroes(HOME);
      return;
    }
    if (!warOf(role).canSend(heroIds)) {
      warOf(role).tellHeroes(BEAT_BACK);
      return;
    }
    warOf(role).meet(target.type, heroIds, [rivalFrom(target.who)]);
    warOf(role).tellMatch();
  },
};

export const commands: Feature["commands"] = {
  /** `wanted 3`: somebody wants the player, and three have followed the notice. */
  wanted(role, [chasers = "3"]) {
    const board = boardOf(role);
    const [neighbour] = role.server.neighbours;
    const notice = board.noticeOn(role) ?? (neighbour && board.post(neighbour, role, wantedItems[0] ?? 0));
    for (let i = 0; i < Number(chasers) && notice; i++) board.chase(notice);
  },
};
