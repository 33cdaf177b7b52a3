import { rowsOf } from "../../src/data/rows";
import { CAnimal, CGuest, CMansion } from "../../src/data/tables";
import { ChatChannel } from "../../src/game/chat/chatConsts";
import { getOrMake } from "../../src/platform/util/getOrMake";
import { feastsOf } from "./Feasts";
import { perRole } from "./Feature";
import type { GameServer } from "./GameServer";
import type { Guild } from "./Guilds";
import type { MessageFields } from "./messages";
import type { Role } from "./Role";
import { calls, congratulations, emojis, replies, voices } from "./voices";

const { CHANNEL_WORLD, CHANNEL_GUILD, CHANNEL_ZHAOSHANG } = ChatChannel;
const SPEAKS_EVERY_MS = 45_000;
const THINKS_MS = 5000;
/** For this long, neighbours don't interrupt players who talk to each other. */
const HEEDED_MS = 60_000;
const REMEMBERED = 30;
/** How many remarks were made before the first player came. */
const EARLIER = 8;

interface Said {
  who: Role;
  msg: string;
  at: number;
  /** The speaker's guild at that time. */
  guild?: Guild;
}

interface Deed {
  /** Who did it; without a name, it can have been anybody. */
  who?: Role;
  /** `CChatNotice` */
  notice: number;
  /** The words of the notice after that person's name. */
  what: string;
  value?: number;
  /** What that person says about it. */
  says: string;
}

/** The same seed always gives the same, since the server's dice aren't used. */
const chosen = <T>(list: readonly T[], seed: number): T => list[seed % list.length] as T;
const named = (line: string, { name }: Role) => line.replaceAll("[0]", name);

/** The `CAnimal.quality` of animals that are woken. */
const MYTHICAL = 6;

const deeds: readonly ((seed: number, server: GameServer) => Deed)[] = [
  (seed) => {
    const { id, guestName } = chosen(rowsOf(CGuest), seed);
    const says = `三顧茅廬，兩罈好酒，總算把${guestName}請來了。`;
    return { notice: 2, what: guestName, value: id, says };
  },
  (seed, server) => {
    const { host, kind } = chosen(feastsOf({ server }).ofNeighbours, seed);
    return { who: host, notice: 3, what: kind.keyId, says: "今晚擺宴，菜管夠，酒管好，話您自己帶。" };
  },
  (seed) => {
    const { house_name } = chosen(rowsOf(CMansion), seed);
    return { notice: 4, what: house_name, says: `${house_name}通風是好，就是算盤聲有回音。` };
  },
  (seed) => ({ notice: 5, what: `${3 + (seed % 6)}`, says: "承讓承讓，輸的那位，茶館裡我請。" }),
  (seed) => {
    const { id, animalName } = chosen(
      rowsOf(CAnimal).filter(({ quality }) => quality === MYTHICAL),
      seed,
    );
    return { notice: 7, what: animalName, value: id, says: `${animalName}醒了，第一件事是吃了我的早飯。` };
  },
];

/** The chat of a town. Neighbours speak by themselves while a player is in the game. */
export class Talk {
  private readonly said = new Map<ChatChannel, Said[]>();
  private turn = 0;
  private isGoingOn = false;

  constructor(
    private readonly server: GameServer,
    /** Whether a player wants to hear somebody. */
    private readonly hears: (player: Role, who: Role) => boolean,
  ) {
    while (this.turn < EARLIER) this.remark();
  }

  /** Sends earlier remarks to a player who has just come, and lets the neighbours talk on. */
  tellOld(player: Role): void {
    for (const [channel, list] of this.said) {
      const heard = list.filter((said) => this.reaches(player, said, channel));
      player.send("SCChatOldMsg", { channel, chatList: heard.map((said) => this.structOf(said)) });
    }
    if (!this.isGoingOn) this.server.after(SPEAKS_EVERY_MS, () => this.goOn());
    this.isGoingOn = true;
  }

  say(who: Role, msg: string, channl: ChatChannel = CHANNEL_WORLD): void {
    const list = getOrMake(this.said, channl, () => []);
    const said = { who, msg, at: this.server.now(), guild: who.guild };
    list.push(said);
    list.splice(0, list.length - REMEMBERED);
    const chatStruct = this.structOf(said);
    for (const one of this.server.roles.values())
      if (this.reaches(one, said, channl)) one.send("SCChat", { channl, chatStruct });
  }

  /** Whether a player hears a remark: what members of a guild say stays among them. */
  private reaches(player: Role, { who, guild }: Said, channel: ChatChannel): boolean {
    const isMeant = channel !== CHANNEL_GUILD || (!!guild && player.guild === guild);
    return isMeant && this.hears(player, who);
  }

  /** A neighbour answers a player by name, unless another player is there to talk to. */
  answer(player: Role, msg: string, channel: ChatChannel): void {
    const since = this.server.now() - HEEDED_MS;
    const isHeeded = ({ who, at }: Said) => who !== player && who.isPlayer && at > since;
    if (this.said.get(channel)?.some((said) => isHeeded(said) && this.reaches(player, said, channel))) return;
    const who = channel === CHANNEL_GUILD ? this.member(player.guild) : this.speaker(this.turn++);
    if (!who) return;
    const [, own] = replies.find(([words]) => words.test(msg)) ?? [];
    const lines = own ?? this.voiceOf(who).answers;
    this.later(() => this.say(who, named(chosen(lines, this.turn), player), channel));
  }

  announce(who: Role, noticeId: number, textList: string[], keValue?: number): void {
    for (const one of this.server.roles.values()) {
      one.send("SCnoticeInfo", { noticeId, textList, keValue, simpleRoleData: who.simple });
    }
  }

  private goOn(): void {
    this.isGoingOn = [...this.server.roles.values()].some(({ session }) => session);
    if (!this.isGoingOn) return;
    if (this.turn % 3) this.remark();
    else this.tellDeed();
    this.server.after(SPEAKS_EVERY_MS, () => this.goOn());
  }

  private remark(): void {
    const { turn } = this;
    const who = this.speaker(this.turn++);
    const voice = this.voiceOf(who);
    this.say(who, turn % 5 === 4 ? chosen(emojis, turn) : chosen(voice.says, turn));
    if (turn % 2) this.say(this.speaker(turn + 40), chosen(calls, turn), CHANNEL_ZHAOSHANG);
  }

  private tellDeed(): void {
    const { turn } = this;
    const anybody = this.speaker(this.turn++);
    const { who = anybody, notice, what, value, says } = chosen(deeds, turn / 3)(turn, this.server);
    this.announce(who, notice, [who.name, what], value);
    this.later(() => {
      this.say(who, says);
      this.later(() => this.say(this.speaker(turn + 20), named(chosen(congratulations, turn), who)));
    });
  }

  private later(act: () => void): void {
    this.server.after(THINKS_MS, act);
  }

  private speaker(turn: number): Role {
    return chosen(this.server.neighbours, turn * 17 + 3);
  }

  private member(guild: Guild | undefined): Role | undefined {
    const others = this.server.neighbours.filter((one) => guild?.members.has(one));
    return others[this.turn++ % others.length];
  }

  private voiceOf(who: Role) {
    return chosen(voices, this.server.neighbours.indexOf(who));
  }

  /** Neighbours count as robots, so that no client takes their words for its own. */
  private structOf({ who, msg }: Said): NonNullable<MessageFields<"SCChat">["chatStruct"]> {
    return { simpleRoleData: who.simple, msg, robot: Number(this.server.neighbours.includes(who)) };
  }
}

/** The ids of those whom a player doesn't want to hear. */
export const unheardBy = perRole(() => new Set<string>());
const talks = new WeakMap<GameServer, Talk>();

export const talkOf = ({ server }: Role) =>
  getOrMake(talks, server, () => new Talk(server, (player, who) => !unheardBy(player).has(who.id)));

/** Lets a neighbour say something unasked. Players choose their own words, so for them it does nothing. */
export function chatter(who: Role, msg: string, channel?: ChatChannel): void {
  if (who.server.neighbours.includes(who)) talkOf(who).say(who, msg, channel);
}

/** Tells everybody of a player, by a row of `CChatNotice`. */
export function announce(role: Role, noticeId: number, textList: string[]): void {
  talkOf(role).announce(role, noticeId, textList);
}
