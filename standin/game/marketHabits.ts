// What the town does in its market by itself: founders call for people, guests come, and rivals fight for seats.
import { ChatChannel } from "../../src/game/chat/chatConsts";
import { marketOf, type Project, traderOf } from "./Market";
import type { Role } from "./Role";
import { chatter } from "./Talk";

const { CHANNEL_ZHAOSHANG } = ChatChannel;
/** Time between two events in the hall while a player is there. */
const STIR_MS = 12_000;
/** Time until somebody wants a player's seat, and until the next neighbour joins a player's project. */
const [WANTED_MS, JOINS_MS] = [150_000, 25_000];
const SETTLES_MS = 100;

/** What neighbours call out. The strip of the hall shows only the first words. */
const calls = {
  wants: ["[0]缺人！茶水管夠，誰來？", "[0]招人！會算帳的優先，會說笑的更優先。"],
  joins: ["[0]我來了！聽說油水足。", "[0]算我一個，凳子自帶。"],
  wins: ["[0]換我坐！承讓承讓。", "[0]我贏了！嘴皮子磨了三年，值。"],
  loses: ["[0]惹不起！我先去潤潤嗓子。", "[0]輸了……那椅子看著就硬。"],
};

const call = (who: Role, lines: readonly string[], { row }: Project) =>
  chatter(who, who.server.pick(lines).replace("[0]", row.project_name), CHANNEL_ZHAOSHANG);

/** Shows a change to all who look at the project, except for a player who learns of it by his duel. */
export function show(project: Project, duellist?: Role): void {
  for (const viewer of project.founder.server.roles.values())
    if (viewer !== duellist && traderOf(viewer).looksAt === project.id)
      viewer.send("SCProjectDetail", project.detail(viewer));
}

/** A neighbour takes a free seat, or fights for a taken one. */
export function visit(project: Project, seat = project.nextSeat): void {
  const market = marketOf(project.founder);
  const guest = market.guestFor(project);
  if (!project.at(seat)) {
    project.sit(guest, seat, guest.server.now());
    call(guest, calls.joins, project);
  } else call(guest, market.challenge(project, guest, seat) ? calls.wins : calls.loses, project);
  show(project);
}

const isGoingOn = (project: Project) => marketOf(project.founder).all.includes(project);
const soon = ({ server }: Role, ms: number, act: () => void) =>
  server.after(ms * (0.6 + 0.8 * server.random()), act);

/** Neighbours join a player's project one by one. */
export function expectGuests(project: Project): void {
  soon(project.founder, JOINS_MS, () => {
    if (!isGoingOn(project) || project.isFull) return;
    visit(project);
    expectGuests(project);
  });
}

/** As long as a player keeps his seat, neighbours fight for it now and then. */
export function expectRivals(role: Role, project: Project): void {
  const seat = project.seatOf(role);
  const held = project.at(seat);
  soon(role, WANTED_MS, () => {
    if (!isGoingOn(project) || project.at(seat) !== held) return;
    visit(project, seat);
    if (project.at(seat) === held) expectRivals(role, project);
  });
}

/** Pays what a project has yielded as soon as it ends, whether or not anybody asks. */
export function expectEnd({ server }: Role, project: Project): void {
  server.after(project.end - server.now() + SETTLES_MS, () => marketOf(project.founder).keepUp());
}

const stirring = new WeakSet<Role>();

/** In the hall people come, go and quarrel, as long as the player is there. */
export function stir(role: Role): void {
  if (stirring.has(role)) return;
  stirring.add(role);
  soon(role, STIR_MS, () => {
    stirring.delete(role);
    if (!role.session || !traderOf(role).isHere) return;
    const { server } = role;
    const project = server.pick(marketOf(role).all.filter(({ founder }) => !founder.session));
    const rivals = project.seats.flatMap((seat, i) => (i && !seat.role.session ? [i + 1] : []));
    if (!project.isFull && server.random() < 0.3) visit(project);
    else if (rivals.length) visit(project, server.pick(rivals));
    else call(project.founder, calls.wants, project);
    stir(role);
  });
}

/** A neighbour talks about a duel with a player. */
export const comment = (who: Role, hasWon: boolean, project: Project) =>
  soon(who, STIR_MS, () => call(who, hasWon ? calls.wins : calls.loses, project));
