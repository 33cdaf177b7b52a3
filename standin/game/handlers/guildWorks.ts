import { ChatChannel } from "../../../src/game/chat/chatConsts";
import { GuildConst } from "../../../src/game/guild/guildConsts";
import { countDeed, deeds } from "../deeds";
import type { Feature } from "../Feature";
import type { GameServer } from "../GameServer";
import { shareOf } from "../GuildShare";
import { type Guild, guildsOf, share } from "../Guilds";
import { worksOf } from "../GuildWorks";
import { habitOf } from "../guildHabits";
import type { Role } from "../Role";
import { talkOf } from "../Talk";

/** "請另選一位英雄" of `CText` */
const CHOOSE_ANOTHER = 405032;
/** Time between two things that members do while a player is there. */
const NEXT_MS = 35_000;
const THINKS_MS = 4000;
const { CHANNEL_GUILD } = ChatChannel;

const playersOf = ({ members }: Guild) => [...members.keys()].filter(({ session }) => session);

function tellConstruction(role: Role): void {
  if (role.guild) role.send("SCGangConstructDate", worksOf(role.guild).construction(role));
}

function tellHall(role: Role): void {
  const { entries, income } = worksOf(role.guild as Guild).hall;
  role.send("SCGetAssmeblyHallDate", { dgObj: entries, moneySpeedPlus: income });
}

/** Lets a neighbour build, send another hero to the hall, or just talk, if a player of the guild is there. */
function liveOn(guild: Guild, turn: number): void {
  const players = playersOf(guild);
  if (!players.length) return;
  const works = worksOf(guild);
  const who = works.neighbours[(turn * 7) % works.neighbours.length];
  if (!who) return;
  const { built, says, works: shifts } = habitOf(who);
  if (shifts && shareOf(who).energy) shareOf(who).work();
  const has = turn % 3 < 2 && works.goOn(who);
  if (has) for (const player of players) tellConstruction(player);
  else if (turn % 5 === 4 && works.hall.settle(who, turn)) for (const player of players) tellHall(player);
  const lines = has ? built : says;
  talkOf(who).say(who, lines[turn % lines.length] as string, CHANNEL_GUILD);
}

/** A neighbour thanks the player for the first thing that he has built today. */
function thank(role: Role): void {
  const { neighbours } = worksOf(role.guild as Guild);
  const who = neighbours[role.server.today % neighbours.length];
  const built = [...shareOf(role).built.values()].reduce((sum, one) => sum + one, 0);
  if (!who || built !== 1) return;
  const words = habitOf(who).thanks.replace("[0]", role.name);
  role.server.after(THINKS_MS, () => talkOf(who).say(who, words, CHANNEL_GUILD));
}

const going = new WeakSet<GameServer>();

/** Lets the guilds live on as long as a player is in the game. */
function goOn(server: GameServer, turn = 0): void {
  if (![...server.roles.values()].some(({ session }) => session)) {
    going.delete(server);
    return;
  }
  for (const guild of guildsOf(server)) liveOn(guild, turn);
  server.after(NEXT_MS, () => goOn(server, turn + 1));
}

export function welcome({ server }: Role): void {
  if (going.has(server)) return;
  going.add(server);
  server.after(NEXT_MS, () => goOn(server));
}

export function newDay(role: Role): void {
  for (const guild of guildsOf(role.server)) worksOf(guild).keepUp();
  shareOf(role).newDay();
}

export const commands: Feature["commands"] = {
  /** `addGangSideHustleSpirit 10`: energy for the side business. */
  addGangSideHustleSpirit(role, [energy = "10"]) {
    const own = shareOf(role);
    own.energy = Math.min(GuildConst.MAXSPIRIT, own.energy + Number(energy));
  },
  addGangConstructProgress(role, [progress = "100"]) {
    if (!role.guild) return;
    worksOf(role.guild).advance(Number(progress));
    tellConstruction(role);
  },
  addContribution(role, [points = "100"]) {
    role.guild?.contribute(role, Number(points), 0);
    if (role.guild) share(role.guild);
  },
  addGangExp(role, [experience = "100"]) {
    role.guild?.contribute(role, 0, Number(experience));
    if (role.guild) share(role.guild);
  },
};

export const answers: Feature["answers"] = {
  CSGangConstructDate: tellConstruction,

  /** A refused request gets no answer. */
  CSConstructGang(role, { type }) {
    if (!role.guild || !worksOf(role.guild).donate(role, type)) return;
    countDeed(role, deeds.buildGuild);
    thank(role);
    for (const player of playersOf(role.guild)) tellConstruction(player);
    share(role.guild);
  },

  CSReceivedGangConstructReward(role, { id }) {
    const isHad = role.guild && worksOf(role.guild).claim(role, id);
    role.reply("SCReceivedGangConstructReward", isHad, { id });
  },

  CSSideHustleData(role) {
    const works = role.guild && worksOf(role.guild);
    if (works) role.send("SCSideHustleData", { ...works.sideBusiness(role), roleDateList: works.workers });
  },

  CSManagement(role) {
    if (!role.guild) return;
    worksOf(role.guild).work(role);
    role.send("SCManagement", worksOf(role.guild).sideBusiness(role));
  },

  CSSideHustleRoleDateStruct(role) {
    role.send("SCSideHustleRoleDateStruct", { roleDateList: role.guild && worksOf(role.guild).workers });
  },

  CSGetAssmeblyHallDate(role) {
    if (role.guild) tellHall(role);
  },

  CSReplaceDg(role, { dgId }) {
    if (!role.guild) return role.refuse("SCReplaceDg");
    const { hall } = worksOf(role.guild);
    const dgId2 = hall.entryOf(role);
    if (!hall.seat(role, dgId)) return role.refuse("SCReplaceDg", CHOOSE_ANOTHER);
    const dgId1 = hall.entryOf(role);
    role.reply("SCReplaceDg", { dgId1, dgId2, moneySpeedPlus: hall.income });
    for (const player of playersOf(role.guild)) tellHall(player);
  },
};
