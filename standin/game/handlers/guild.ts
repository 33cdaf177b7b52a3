import { numbersIn } from "../../../src/data/lists";
import { settings } from "../../../src/data/settings";
import type { ListCell } from "../../../src/data/table";
import { CPartypower } from "../../../src/data/tables";
import { EGuildAppointment, EGuildApprovalType, GuildConst } from "../../../src/game/guild/guildConsts";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { setBadge } from "../badges";
import type { Feature } from "../Feature";
import { faceOf, found, type Guild, guildsOf, pastOf, share, tellGuild } from "../Guilds";
import { worksOf } from "../GuildWorks";
import type { Role } from "../Role";

const ANY = 2;
const YES = 1;
const APPLICATIONS = 2;
/** How long a president thinks about an application, and when the first neighbours hear of a new guild. */
const [THINKS_MS, HEARD_MS] = [20_000, 15_000];
const { HUIZHANG, FUHUIZHANG, JINGYING, CHENGYUAN } = EGuildAppointment;
const { GUILD_AGREE, GUILD_ONEKEY_AGREE, GUILD_ONEKEY_REFUSE } = EGuildApprovalType;

const places: Partial<Record<EGuildAppointment, number>> = {
  [FUHUIZHANG]: GuildConst.maxFuhuizhang,
  [JINGYING]: GuildConst.maxJingying,
};

const titles = { [HUIZHANG]: "會長", [FUHUIZHANG]: "副會長", [JINGYING]: "精英", [CHENGYUAN]: "成員" };

const positionOf = (role: Role) => role.guild?.members.get(role)?.position;
const powersOf = (role: Role) => CPartypower.take(positionOf(role) ?? 0);

const maySway = (positions: ListCell<number> | undefined, position = 0) =>
  numbersIn(positions).includes(position);

function join(role: Role, guild: Guild): void {
  guild.add(role);
  pastOf(role).joined++;
  guild.write(`${role.name}加入了公會`);
  share(guild);
}

function leave(role: Role, guild: Guild): number {
  guild.remove(role);
  const { rejoinSeconds } = settings;
  const past = pastOf(role);
  const coolingTime = (rejoinSeconds[Math.max(0, past.joined - 1)] ?? rejoinSeconds.at(-1) ?? 0) * 1000;
  past.freeAt = role.server.now() + coolingTime;
  return coolingTime;
}

/** Rows of `CText`: why something can't be, and what became of an application. */
const [IS_FULL, HAS_MEMBERS, IS_TAKEN, HAS_TO_WAIT] = [405004, 405007, 405030, 405031];
const [HAS_APPLIED, IS_ACCEPTED, IS_DECLINED, PRESIDES] = [405033, 405034, 405035, 405036];

/** Whether a player may join a guild. If he has just left one, he is told how long to wait. */
function mayJoin(role: Role): boolean {
  const wait = pastOf(role).freeAt - role.server.now();
  if (wait > 0) role.explain(HAS_TO_WAIT, `${Math.ceil(wait / 60_000)}`);
  return !role.guild && wait <= 0;
}

const isTaken = (name: string, { server, guild }: Role) =>
  guildsOf(server).some((one) => one !== guild && one.details.gName === name);

/** Asks to join a guild. Where a neighbour presides, he decides after a while; players are asked. */
function apply(role: Role, guild: Guild): void {
  if (guild.details.auto === YES) {
    join(role, guild);
    return;
  }
  guild.applicants.add(role);
  tellReviewers(guild);
  const { server } = role;
  if (guild.president && server.neighbours.includes(guild.president)) {
    server.after(THINKS_MS, () => {
      if (guild.applicants.has(role)) decide(guild, role, !guild.isFull);
    });
  }
}

/** Accepts or declines somebody who has applied, and tells him. */
function decide(guild: Guild, one: Role, isAccepted: boolean): void {
  if (isAccepted) join(one, guild);
  else guild.applicants.delete(one);
  const { gName } = guild.details;
  one.server.whenThere(one, () => {
    one.explain(isAccepted ? IS_ACCEPTED : IS_DECLINED, gName);
    if (!isAccepted) listGuilds(one);
  });
}

function listGuilds(role: Role): void {
  const guilds = guildsOf(role.server);
  role.send("SCGangList", {
    gList: guilds.map(({ gang }) => gang).sort((a, b) => (b.moneySpeed ?? 0) - (a.moneySpeed ?? 0)),
    gangId: guilds.filter(({ applicants }) => applicants.has(role)).map(({ id }) => id),
  });
}

function tellApplicants(role: Role): void {
  const applicants = powersOf(role)?.review ? [...(role.guild?.applicants ?? [])] : [];
  role.send("SCApprovalList", { simpleRoleData: applicants.map(faceOf) });
}

function tellReviewers({ members }: Guild): void {
  for (const one of members.keys()) if (powersOf(one)?.review) tellApplicants(one);
}

/** Some neighbours without a guild ask to join a new one. */
function attract(guild: Guild): void {
  const { server } = guild.president ?? {};
  const free = server?.neighbours.filter((one) => !one.guild && !guild.applicants.has(one)) ?? [];
  for (const one of free.slice(0, 4)) apply(one, guild);
}

/** Puts the neighbours into their guilds, with which lists show them from the beginning. */
export function welcome({ server }: Role): void {
  guildsOf(server);
}

export function afterwards(role: Role): void {
  const places = role.guild ? worksOf(role.guild).waitingFor(role) : [];
  if (powersOf(role)?.review && role.guild?.applicants.size) places.push(APPLICATIONS);
  setBadge(role, EsystemType.Guild, places.length > 0, places);
}

export function newDay(role: Role): void {
  const membership = role.guild?.members.get(role);
  if (membership) membership.today = 0;
}

export const commands: Feature["commands"] = {
  /** "guild 1 5000": makes the player president of a guild, with a contribution of 5000. */
  guild(role, [position, total]) {
    const guild = role.guild ?? guildsOf(role.server).find((one) => !one.isFull);
    if (!guild) return;
    if (!role.guild) join(role, guild);
    const rank: EGuildAppointment = Number(position) || CHENGYUAN;
    const [, before] = [...guild.members].find(([, one]) => one.position === rank) ?? [];
    if (before && places[rank] !== GuildConst.maxJingying) before.position = CHENGYUAN;
    guild.add(role, rank, Number(total) || 0);
    share(guild);
  },
};

export const answers: Feature["answers"] = {
  CSGangList: listGuilds,

  CSGangMessage: tellGuild,

  CSGangMemberList(role, { gangId }) {
    const guild = guildsOf(role.server).find(({ id }) => id === gangId);
    role.send("SCGangMemberList", { gangId, gmStructList: guild?.memberList });
  },

  CSGangLog: (role) => role.send("SCGangLog", { gangLog: role.guild?.log }),

  CSJoinInGang(role, { type, gangId }) {
    const open = guildsOf(role.server).filter((one) => !one.isFull);
    const guild =
      type === ANY
        ? role.server.pick(open.filter(({ details }) => details.auto === YES))
        : open.find(({ id }) => id === gangId);
    if (!guild) role.explain(IS_FULL);
    if (!guild || !mayJoin(role)) return role.reply("SCJoinInGang", false, { type, gangId });
    apply(role, guild);
    role.reply("SCJoinInGang", { type, gangId: guild.id });
    if (!role.guild) role.explain(HAS_APPLIED);
  },

  CSCreateGang(role, { headId, gName, notice, declaration, auto }) {
    const { server } = role;
    if (isTaken(gName, role)) return role.refuse("SCCreateGang", IS_TAKEN);
    if (!gName || !mayJoin(role) || role.gold < settings.guildPrice) return role.refuse("SCCreateGang");
    role.change({ gold: -settings.guildPrice });
    const guild = found(server, { headId, gName, notice, declaration, auto });
    guild.add(role, HUIZHANG);
    pastOf(role).joined++;
    guild.write(`${role.name}創建了公會`, 0);
    server.after(HEARD_MS, () => attract(guild));
    role.reply("SCCreateGang", true);
  },

  CSUpdateGangMessage(role, { headId, name, notice, declaration, ru, pe, auto }) {
    const { guild } = role;
    const price = guild && name !== guild.details.gName ? GuildConst.CHANGENAMECOST : 0;
    if (isTaken(name, role)) return role.refuse("SCUpdateGangMessage", IS_TAKEN);
    if (!guild || !powersOf(role)?.reviseInfo || !name || role.gold < price)
      return role.refuse("SCUpdateGangMessage");
    if (price) role.change({ gold: -price });
    Object.assign(guild.details, { headId, gName: name, notice, declaration, gRu: ru, gPelam: pe, auto });
    role.reply("SCUpdateGangMessage", true);
    share(guild);
  },

  CSApprovalList: tellApplicants,

  CSApprovalJoinInApplication(role, { type, theRoleId }) {
    const { guild } = role;
    const isForAll = type === GUILD_ONEKEY_AGREE || type === GUILD_ONEKEY_REFUSE;
    const meant = [...(guild?.applicants ?? [])].filter(({ id }) => isForAll || id === theRoleId);
    if (!guild || !powersOf(role)?.review || !meant.length) {
      role.refuse("SCApprovalJoinInApplication");
      // The applicant has found another guild meanwhile.
      return tellApplicants(role);
    }
    const isAgreed = type === GUILD_AGREE || type === GUILD_ONEKEY_AGREE;
    for (const one of meant) if (!isAgreed || !guild.isFull) decide(guild, one, isAgreed);
    if (isAgreed && meant.some((one) => guild.applicants.has(one))) role.explain(IS_FULL);
    role.reply("SCApprovalJoinInApplication", true);
    tellReviewers(guild);
  },

  CSAppointment(role, { theRoleId, jurisdiction }) {
    const { guild } = role;
    const [, member] = [...(guild?.members ?? [])].find(([{ id }]) => id === theRoleId) ?? [];
    const appoint = powersOf(role)?.appoint;
    const holders = [...(guild?.members.values() ?? [])].filter(({ position }) => position === jurisdiction);
    const isFree = holders.length < (places[jurisdiction as EGuildAppointment] ?? Number.POSITIVE_INFINITY);
    const isWorthy = (member?.total ?? 0) >= (CPartypower.take(jurisdiction)?.contribute ?? 0);
    const mayAppoint = maySway(appoint, member?.position) && maySway(appoint, jurisdiction);
    if (!guild || !member || !mayAppoint || !isFree || !isWorthy) return role.refuse("SCAppointment");
    member.position = jurisdiction;
    const name = role.server.role(theRoleId)?.name;
    guild.write(`${name}被任命為${titles[jurisdiction as EGuildAppointment]}`, 0);
    role.reply("SCAppointment", true);
    share(guild);
  },

  CSKickMember(role, { roleId }) {
    const { guild, server } = role;
    const member = server.role(roleId);
    const position = member && guild?.members.get(member)?.position;
    if (!guild || !member || !maySway(powersOf(role)?.kick, position)) return role.refuse("SCKickMember");
    leave(member, guild);
    guild.write(`${member.name}被請出了公會`, 0);
    server.whenThere(member, () => member.send("SCClearGangMessage"));
    role.reply("SCKickMember", true);
    share(guild);
  },

  CStransferPresident(role, { theRoleId }) {
    const { guild } = role;
    const heir = [...(guild?.members ?? [])].find(([{ id }]) => id === theRoleId)?.[1];
    const own = guild?.members.get(role);
    const asked = CPartypower.take(HUIZHANG)?.contribute ?? 0;
    if (!guild || own?.position !== HUIZHANG || !heir || heir === own || heir.total < asked) return;
    own.position = CHENGYUAN;
    heir.position = HUIZHANG;
    guild.write(`${guild.president?.name}成為新會長`, 0);
    role.send("SCtransferPresident");
    share(guild);
  },

  CSExitGang(role) {
    const { guild } = role;
    if (!guild) return role.refuse("SCExitGang");
    // The player may have become president while he was asked whether he is sure.
    if (positionOf(role) === HUIZHANG) return role.refuse("SCExitGang", PRESIDES);
    role.reply("SCExitGang", { coolingTime: leave(role, guild) });
    guild.write(`${role.name}離開了公會`);
    share(guild);
  },

  CSDissolutionGang(role) {
    const { guild, server } = role;
    if (!guild || positionOf(role) !== HUIZHANG) return role.refuse("SCDissolutionGang");
    // A new member may have joined while the president was asked whether she is sure.
    if (guild.members.size > 1) return role.refuse("SCDissolutionGang", HAS_MEMBERS);
    leave(role, guild);
    const guilds = guildsOf(server);
    guilds.splice(guilds.indexOf(guild), 1);
    for (const one of guild.applicants) decide(guild, one, false);
    role.reply("SCDissolutionGang", true);
  },
};
