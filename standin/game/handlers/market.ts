import { rowsOf } from "../../../src/data/rows";
import { CMerchants } from "../../../src/data/tables";
import { contractOf } from "../../../src/game/market/contractOf";
import { MarketRankConst } from "../../../src/game/market/MarketRankConst";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { setBadge } from "../badges";
import { showBoard } from "../boards";
import { weekOf } from "../days";
import { championOf, gain, rateOf } from "../experience";
import type { Feature } from "../Feature";
import { limitsOf, MOST_CONTRACTS, marketOf, notify, type Project, traderOf } from "../Market";
import { comment, expectEnd, expectGuests, expectRivals, show, stir, visit } from "../marketHabits";
import { quarrelOf } from "../quarrels";
import type { Role } from "../Role";
import { isOpenTo } from "../unlocks";

/** `CText` */
const [LIMIT, NO_CONTRACT, HAS_TO_REST, IS_BUSY, IS_OVER, IS_TAKEN, IS_SHORT] = [
  419009, 419041, 419042, 419043, 419044, 419045, 419046,
];
const REST_MS = 30_000;
const JUST_TAKEN_MS = 3000;
/** What a player gets for liking last week's best. */
const THANKS = 500;

function leave(role: Role): void {
  Object.assign(traderOf(role), { isHere: false, looksAt: "" });
}

/** Fights for a taken seat. The answer has all that the client shows before it asks for the seats again. */
function duel(role: Role, project: Project, seat: number, holder: Role): void {
  const market = marketOf(role);
  const isWon = market.challenge(project, role, seat);
  if (!isWon) traderOf(role).restsUntil = role.server.now() + REST_MS;
  role.reply("SCChallenge", isWon, {
    ...{ simpleRole: holder.simple, projcetId: project.id },
    ...{ rule: quarrelOf(role, holder, isWon, project.row.type), recordList: project.records },
    joinerData: isWon ? project.joiner(seat) : undefined,
  });
  comment(holder, !isWon, project);
}

/** The text that tells why a player can't have a seat. The client checks this, too, but may not know the latest. */
function objection(
  role: Role,
  project: Project | undefined,
  seat: number,
): [text: number, ...words: string[]] | undefined {
  if (!project) return [IS_OVER];
  const rest = traderOf(role).restsUntil - role.server.now();
  const others = marketOf(role).of(role);
  if (others.some((one) => one === project || one.founder !== role)) return [IS_BUSY];
  const { since = 0 } = project.at(seat) ?? {};
  // A player who taps a seat that was free a moment ago doesn't want a duel.
  if (role.server.now() - since < JUST_TAKEN_MS) return [IS_TAKEN];
  if (since) return rest > 0 ? [HAS_TO_REST, `${Math.ceil(rest / 1000)}`] : undefined;
  if (others.length) return [IS_BUSY];
  return seat === project.nextSeat && !project.isFull ? undefined : [IS_TAKEN];
}

export function welcome(role: Role): void {
  leave(role);
  const { SCDefeatTip, SCProjectFinish } = traderOf(role).missed;
  if (SCDefeatTip) notify(role, "SCDefeatTip", SCDefeatTip);
  if (SCProjectFinish) notify(role, "SCProjectFinish", SCProjectFinish);
}

export function afterwards(role: Role): void {
  if (role.session && isOpenTo(role, EsystemType.MARKET))
    setBadge(role, EsystemType.MARKET, traderOf(role).hasNews);
}

export const answers: Feature["answers"] = {
  CSintoMerchantsUI(role) {
    traderOf(role).isHere = true;
    stir(role);
  },
  CSleaveMerchantsUI: leave,

  CSMaxContractCount(role) {
    const curCount = marketOf(role).all.filter(({ founder }) => founder === role).length;
    role.send("SCMaxContractCount", {
      ...{ curCount, ...limitsOf(role), maxItemUse: MOST_CONTRACTS, quaData: rateOf(role) },
    });
  },

  CSContractProject(role, { baseProjectId, useItemCount }) {
    const row = CMerchants.take(baseProjectId);
    const refuse = (reason: number) => role.refuse("SCContractProject", reason);
    if (!row) return refuse(IS_OVER);
    const [item, least] = contractOf(row);
    const running = marketOf(role).all.filter(({ founder }) => founder === role).length;
    if (running >= limitsOf(role).maxCount) return refuse(LIMIT);
    if (useItemCount < 1 || useItemCount > MOST_CONTRACTS) return refuse(NO_CONTRACT);
    if (role.bag.count(item) < least || !role.bag.pay([[item, useItemCount]])) return refuse(IS_SHORT);
    const project = marketOf(role).found(role, row, useItemCount);
    role.reply("SCContractProject", { baseProjectId, projcetId: project.id, curCount: running + 1 });
    expectGuests(project);
    expectEnd(role, project);
  },

  CSProjectList(role) {
    const { all } = marketOf(role);
    role.send("SCProjectList", {
      projectList: all.map((project) => project.listed(role)),
      projectIdList: all.filter((project) => project.seatOf(role)).map(({ id }) => id),
    });
  },

  CSProjectDetail(role, { projcetId }) {
    const project = marketOf(role).find(projcetId);
    if (!project) return role.explain(IS_OVER);
    traderOf(role).looksAt = project.id;
    role.send("SCProjectDetail", project.detail(role));
  },

  CSLeaveProject(role) {
    traderOf(role).looksAt = "";
  },

  CSChallenge(role, { projectId, seat }) {
    const market = marketOf(role);
    const project = market.find(projectId);
    const [reason, ...words] = objection(role, project, seat) ?? [];
    if (!project || reason || seat <= 1) return role.refuse("SCChallenge", reason, ...words);
    const holder = project.at(seat)?.role;
    if (!holder) {
      project.sit(role, seat, role.server.now());
      role.reply("SCChallenge", { projcetId: projectId });
    } else duel(role, project, seat, holder);
    if (!project.seatOf(role)) return;
    show(project, role);
    expectRivals(role, project);
    expectEnd(role, project);
  },

  CSReportList(role) {
    traderOf(role).hasNews = false;
    role.send("SCReportList", { reportList: traderOf(role).reports });
  },

  CSSearch(role, { roleId }) {
    const found = marketOf(role).all.flatMap((project) => {
      const seat = project.seats.find((one) => one.role.id === roleId.trim());
      return seat ? [{ ...project.listed(role), simpleRole: seat.role.simple }] : [];
    });
    role.reply("SCSearch", !!found.length, { projectList: found });
  },

  CSFamousRank(role, { type, projectType }) {
    const week = weekOf(role.server) - 1;
    const [champion, lastWeekQualifications] = championOf(role.server, projectType, week) ?? [];
    const likeState = traderOf(role).liked.has(`${week} ${type}`) ? 0 : 1;
    role.send("SCFamousRank", { type, simpleRole: champion?.simple, lastWeekQualifications, likeState });
    showBoard(role, type);
  },

  CSlikeLastWeek(role, { projectType: type }) {
    const week = weekOf(role.server) - 1;
    const { liked } = traderOf(role);
    const projectType = MarketRankConst.idDict[type];
    if (!projectType || liked.has(`${week} ${type}`))
      return role.reply("SClikeLastWeekResult", false, { projectType: type });
    liked.add(`${week} ${type}`);
    role.reply("SClikeLastWeekResult", { projectType: type });
    const row = rowsOf(CMerchants).find((one) => one.type === projectType);
    if (row) role.bag.give([[row.qualifications, THANKS]]);
    role.reply("SCWorship", {
      type: [type],
      goldReward: [THANKS],
      goldRewardPlus: [0],
      worshipObj: [{ type, rank: 1 }],
    });
  },
};

/** The projects of others in which the player has a seat. */
const seatsOf = (role: Role) =>
  marketOf(role)
    .of(role)
    .filter(({ founder }) => founder !== role);

export const commands: Feature["commands"] = {
  /** `rival 3`: that many neighbours want the player's seat. */
  rival(role, [count = "1"]) {
    for (let i = 0; i < Number(count); i++)
      for (const project of seatsOf(role)) visit(project, project.seatOf(role));
  },
  /** All projects in which the player has a seat are over. */
  projectend(role) {
    for (const project of marketOf(role).of(role)) project.end = role.server.now();
    marketOf(role).keepUp();
  },
  /** `experience 2 5000`: that much more this week, in the second type of project. */
  experience(role, [type = "1", count = "1000"]) {
    const row = rowsOf(CMerchants).find((one) => one.type === Number(type));
    if (row) gain(role, row, Number(count));
  },
};
