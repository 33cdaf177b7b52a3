import { EsystemType } from "../../../src/ui/open/EsystemType";
import { board, GUILDS, HEROES, NOBLES, showBoard, WEALTH } from "../boards";
import { type Feature, perRole } from "../Feature";
import { ownRow } from "../Races";
import type { Role } from "../Role";
import { isOpenTo } from "../unlocks";

/** The boards on which respect can be paid, once a day on each. */
const revered = [WEALTH, HEROES, NOBLES, GUILDS];
/** Respect is paid to one of this many at the top. */
const REVERED = 3;
const [GOLD, GOLD_PER_VIP] = [20, 2];
const NOWHERE = -1;

const placeOf = (role: Role, type: number): number => ownRow(role, board(role, type))?.rank ?? NOWHERE;

const dayOf = perRole(() => ({
  /** Where the player stood when this day and the one before began. */
  places: new Map<number, number>(),
  earlier: new Map<number, number>(),
  /** The boards on which respect was paid today. */
  paid: new Set<number>(),
}));

const mayPay = (role: Role, type: number): boolean =>
  revered.includes(type) && !dayOf(role).paid.has(type) && board(role, type).length > 0;

export function newDay(role: Role): void {
  const day = dayOf(role);
  day.paid.clear();
  day.earlier = day.places;
  day.places = new Map(revered.map((type) => [type, placeOf(role, type)]));
  welcome(role);
}

export function welcome(role: Role): void {
  role.send("SCSendRedHot", { redHot: revered.map((type) => (mayPay(role, type) ? 1 : 0)) });
}

export const answers: Feature["answers"] = {
  CSGetRankNoOneMessage(role) {
    role.send("SCGetRankNoOneMessage", {
      rankNoOne: revered.flatMap((type) => board(role, type).slice(0, 1)),
    });
  },

  CSgetRankMessage: (role, { type }) => showBoard(role, type),

  CSWorship(role, { type, allRankWorship }) {
    const { server, vip } = role;
    const asked = allRankWorship ? (isOpenTo(role, EsystemType.Rank_OneKey_Worship) ? revered : []) : [type];
    const due = asked.filter((one) => mayPay(role, one));
    if (!due.length) return role.refuse("SCWorship");
    for (const one of due) dayOf(role).paid.add(one);
    role.change({ gold: due.length * (GOLD + vip * GOLD_PER_VIP) });
    role.reply("SCWorship", {
      type: due,
      goldReward: due.map(() => GOLD),
      goldRewardPlus: due.map(() => vip * GOLD_PER_VIP),
      worshipObj: due.map((one) => server.pick(board(role, one).slice(0, REVERED))),
    });
  },

  CSRankDataPrivate(role, { type, roleId }) {
    const row = board(role, type).find(({ simpleRoleDate }) => simpleRoleDate?.roleId === roleId);
    role.send("SCRankDataPrivate", { type, rankStruct: row ?? { rank: NOWHERE } });
  },

  CSLastRankUpdate(role) {
    const { earlier } = dayOf(role);
    const rankData = revered
      .map((type) => ({ type, lastRank: earlier.get(type) ?? NOWHERE, curRank: placeOf(role, type) }))
      .filter(({ type }) => board(role, type).length);
    role.send("SCLastRankUpdate", { rankData });
  },
};
