import { rowsOf } from "../../src/data/rows";
import { CPartyflag, CPartyGrade, CPartypower } from "../../src/data/tables";
import { EGuildAppointment } from "../../src/game/guild/guildConsts";
import type { proto } from "../../src/net/proto";
import { getOrMake } from "../../src/platform/util/getOrMake";
import { perRole } from "./Feature";
import type { GameServer } from "./GameServer";
import type { Fields } from "./messages";
import type { Role } from "./Role";

const { HUIZHANG, FUHUIZHANG, JINGYING, CHENGYUAN } = EGuildAppointment;

interface Membership {
  position: EGuildAppointment;
  today: number;
  total: number;
}

interface Details {
  headId: number;
  gName: string;
  notice: string;
  declaration: string;
  /** 1 if everybody may join at once, without being approved. */
  auto: number;
  gRu?: string;
  gPelam?: string;
}

const HIDEABLE = 1;
const LOG_LENGTH = 50;
const FIRST_ID = 10_001;
/** One neighbour in this many belongs to no guild. */
const LONERS = 9;

const founded: readonly [name: string, notice: string, declaration: string][] = [
  ["鴻運商會", "本月商隊初八啟程，記得備貨。", "鴻運當頭，有財同發！"],
  ["臨江十三行", "碼頭新到一批瓷器，先到先得。", "十三行裡坐，天下貨自來。"],
  ["錦繡堂", "繡坊招工，會員家眷優先。", "一針一線，織就錦繡前程。"],
  ["四海船幫", "近日風大，出船務必結伴。", "四海之內皆兄弟，上船便是一家人！"],
  ["同福會館", "今晚會館設宴，諸位莫遲。", "有福同享，異鄉也是故鄉。"],
  ["青瓷社", "新窯已開，歡迎來看火色。", "不求日進斗金，但求件件傳家。"],
  ["聚義鹽號", "鹽引已到，按貢獻分派。", "買賣不成仁義在。"],
  ["雲錦織造局", "蠶季將至，各家早備桑葉。", "新開織局，廣納賢才！"],
];

export class Guild {
  readonly members = new Map<Role, Membership>();
  readonly applicants = new Set<Role>();
  readonly log: Fields<proto.GangLogStruct>[] = [];

  constructor(
    readonly server: GameServer,
    readonly id: string,
    readonly details: Details,
    public level = 1,
  ) {
    this.exp = Math.floor(this.fullExp * ((level * 0.37) % 1)) * Math.sign(level - 1);
  }

  private exp: number;
  private get fullExp(): number {
    return CPartyGrade.take(this.level)?.exp ?? 0;
  }

  /** The income of all members, in silver a second. */
  get moneySpeed(): number {
    return [...this.members.keys()].reduce((sum, one) => sum + one.moneySpeed, 0);
  }

  /** Credits a member with points, and the guild with experience. */
  contribute(role: Role, points: number, experience: number): void {
    const membership = this.members.get(role);
    if (membership) {
      membership.today += points;
      membership.total += points;
    }
    this.exp += experience;
    for (; this.exp >= this.fullExp && CPartyGrade.take(this.level + 1); this.level++)
      this.exp -= this.fullExp;
  }

  get president(): Role | undefined {
    return [...this.members].find(([, { position }]) => position === HUIZHANG)?.[0];
  }

  get isFull(): boolean {
    return this.members.size >= (CPartyGrade.take(this.level)?.member ?? 0);
  }

  get gang(): Fields<proto.Gang> {
    return {
      ...this.details,
      gId: this.id,
      gLv: this.level,
      exp: Math.min(this.exp, this.fullExp),
      gNumber: this.members.size,
      moneySpeed: this.moneySpeed,
      gWealth: (this.level - 1) * 52_000,
      gPersidentName: this.president?.simple,
    };
  }

  get memberList(): Fields<proto.GangMemberStruct>[] {
    return [...this.members].map(([role, { position, today, total }]) => ({
      primission: position,
      simpleRoleData: faceOf(role),
      contributionToday: today,
      contributionTotal: total,
    }));
  }

  add(role: Role, position = CHENGYUAN, total = 0): void {
    this.members.set(role, { position, today: 0, total });
    role.guild = this;
    for (const { applicants } of guildsOf(this.server)) applicants.delete(role);
  }

  remove(role: Role): void {
    this.members.delete(role);
    role.guild = undefined;
  }

  write(text: string, canHide = HIDEABLE): void {
    this.log.unshift({ timeStap: this.server.now(), text, canHide });
    this.log.length = Math.min(this.log.length, LOG_LENGTH);
  }
}

const awayMs = (role: Role) => (Number(role.id) % 4 ? ((Number(role.id) * 7919) % 4000) * 60_000 : 0);

/** A person as lists show them, with the time when they were last there; that of neighbours is made up. */
export const faceOf = (role: Role): Fields<proto.SimpleRoleData> => {
  const away = awayMs(role);
  const isHere = role.isPlayer ? role.session : !away;
  const leftAt = role.isPlayer ? role.leftAt : role.server.now() - away;
  return { ...role.simple, lastOnlineTime: isHere ? 0 : leftAt };
};

const made = new WeakMap<GameServer, Guild[]>();

/** The guilds of the neighbours, and those that players have founded. */
export const guildsOf = (server: GameServer): Guild[] =>
  getOrMake(made, server, () => neighbourGuilds(server));

export function found(server: GameServer, details: Details): Guild {
  const guilds = guildsOf(server);
  const guild = new Guild(server, String(Number(guilds.at(-1)?.id ?? FIRST_ID) + 1), details);
  guilds.push(guild);
  return guild;
}

/** The richest neighbour presides; the next are vice president and elites. Every third guild approves its members. */
function neighbourGuilds(server: GameServer): Guild[] {
  const guilds = founded.map(([gName, notice, declaration], i) => {
    const headId = rowsOf(CPartyflag)[i]?.id ?? 0;
    const details = { headId, gName, notice, declaration, auto: i % 3 ? 1 : 0 };
    return new Guild(server, String(FIRST_ID + i), details, 9 - i);
  });
  made.set(server, guilds);
  const joined = server.neighbours.filter((_, i) => i % LONERS !== LONERS - 1);
  for (const [i, role] of joined.entries()) {
    const place = Math.floor(i / guilds.length);
    const position = [HUIZHANG, FUHUIZHANG, JINGYING, JINGYING, JINGYING][place] ?? CHENGYUAN;
    const asked = CPartypower.take(position)?.contribute ?? 0;
    const guild = guilds[i % guilds.length];
    guild?.add(role, position, asked + ((i * 433) % 2900));
    const membership = guild?.members.get(role);
    if (membership) membership.today = (i * 70) % 310;
    if (place > 4) guild?.write(`${role.name}加入了公會`);
  }
  return guilds;
}

export const pastOf = perRole(() => ({ joined: 0, freeAt: 0 }));

export function tellGuild(role: Role): void {
  const gang = role.guild && { ...role.guild.gang, joinInGangCount: pastOf(role).joined };
  role.send("SCGangMessage", gang ? { gang } : {});
}

/** Tells all members who are there what has changed. */
export function share(guild: Guild): void {
  for (const role of guild.members.keys()) {
    if (!role.session) continue;
    tellGuild(role);
    role.send("SCGangMemberList", { gangId: guild.id, gmStructList: guild.memberList });
  }
}
