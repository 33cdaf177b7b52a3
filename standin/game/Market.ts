import { rowsOf } from "../../src/data/rows";
import { settings } from "../../src/data/settings";
import { CMerchants, CVip } from "../../src/data/tables";
import type { proto } from "../../src/net/proto";
import { MINUTE_MS } from "../../src/platform/time/units";
import { getOrMake } from "../../src/platform/util/getOrMake";
import { asItems } from "./Bag";
import { experienceOf, gain, rateOf } from "./experience";
import { perRole } from "./Feature";
import type { GameServer } from "./GameServer";
import { heroesOf } from "./Heroes";
import type { Fields, MessageFields } from "./messages";
import type { Role } from "./Role";

const SEATS = 5;
const [FOUNDED, JOINED, CONQUERED] = [1, 2, 3];
/** How a challenge has ended for the holder of the seat. */
const [KEPT_SEAT, LOST] = [1, 2];
const ARRIVES_MS = 3000;
/** How many contracts one project may use. */
export const MOST_CONTRACTS = 8;
/** For this much talent of all heroes together the player may have one more project, up to a limit. */
const [TALENT, MOST_GIFTED] = [1500, 3];
/** Projects of neighbours that go on at any time. */
const STANDS = 9;
const KEPT = 20;
/** The least chance to win a duel, and what everybody counts for before any experience. */
const [LEAST_CHANCE, NEWCOMER] = [0.15, 6000];

const secondsOf = (ms: number) => Math.floor(ms / 1000);

interface Seat {
  readonly role: Role;
  readonly since: number;
}

/** Five seats, of which the first is the founder's; they fill in order. */
export class Project {
  readonly seats: Seat[] = [];
  readonly records: Fields<proto.ProjectRecordData>[] = [];

  constructor(
    readonly id: string,
    readonly row: Readonly<CMerchants>,
    readonly founder: Role,
    begun: number,
    public end: number,
  ) {
    this.sit(founder, 1, begun);
  }

  get isFull(): boolean {
    return this.seats.length >= SEATS;
  }
  get nextSeat(): number {
    return this.seats.length + 1;
  }
  /** 0 for somebody without a seat. */
  seatOf(role: Role): number {
    return this.seats.findIndex((seat) => seat.role === role) + 1;
  }
  at(seat: number): Seat | undefined {
    return this.seats[seat - 1];
  }

  /** Puts somebody on a free seat, or in the place of another one. */
  sit(role: Role, seat: number, since: number): void {
    const before = this.at(seat)?.role;
    this.seats[seat - 1] = { role, since };
    this.records.push({
      eventType: before ? CONQUERED : seat === 1 ? FOUNDED : JOINED,
      roleName: role.name,
      beAttRoleName: before?.name,
      time: secondsOf(since),
    });
    this.records.splice(0, this.records.length - KEPT);
  }

  joiner(seat: number): Fields<proto.JoinerData> {
    const role = this.at(seat)?.role;
    return { seat, simpleRole: role?.simple, qualifications: role && experienceOf(role, this.row.type) };
  }

  /** The project as lists show it. */
  listed(viewer: Role): Fields<proto.ProjectData> {
    const { id, row, founder, seats, end } = this;
    return {
      ...{ projectId: id, baseProjectId: row.id, simpleRole: founder.simple, founderRoleId: founder.id },
      ...{ curJoinerNum: seats.length, quaData: this.rateFor(viewer), endTime: secondsOf(end) },
    };
  }

  detail(viewer: Role): MessageFields<"SCProjectDetail"> {
    const { id, row, seats, records, end } = this;
    return {
      ...{ projcetId: id, baseProjectId: row.id, joinerList: seats.map((_, i) => this.joiner(i + 1)) },
      ...{ recordList: records, quaData: this.rateFor(viewer), endTime: secondsOf(end) },
    };
  }

  /** What a player gains on his seat, or would gain on the next free one. */
  private rateFor(viewer: Role) {
    return rateOf(viewer, this.seatOf(viewer) || Math.min(SEATS, this.nextSeat));
  }
}

// --- players ---

type Notices = { [Name in "SCDefeatTip" | "SCProjectFinish"]?: MessageFields<Name> };

/** What the market knows of a player. */
export const traderOf = perRole(() => ({
  reports: [] as Fields<proto.BattleReportData>[],
  hasNews: false,
  /** Notices that may not have reached the player. */
  missed: {} as Notices,
  /** Whether the player is in the hall, and the id of the project that he looks at. */
  isHere: false,
  looksAt: "",
  /** After a lost duel the player can't challenge anybody before this moment. */
  restsUntil: 0,
  /** Weeks and boards for which the player has liked last week's best. */
  liked: new Set<string>(),
}));

/** Sends a notice, and keeps it for players who are away, or whose connection may have broken just now. */
export function notify<Name extends keyof Notices>(role: Role, name: Name, message: Notices[Name]): void {
  const { missed } = traderOf(role);
  missed[name] = message;
  role.send(name, message as MessageFields<Name>);
  role.server.after(ARRIVES_MS, () => {
    if (role.session && missed[name] === message) delete missed[name];
  });
}

export function limitsOf(role: Role) {
  const talent = heroesOf(role).list.reduce((sum, { intell }) => sum + intell, 0);
  const baseAdd = 1 + (CVip.take(role.vip)?.addition1 ?? 0);
  const guestAdd = Math.min(MOST_GIFTED, Math.floor(talent / TALENT));
  return { baseAdd, guestAdd, maxCount: baseAdd + guestAdd };
}

/** Pays the holder of a seat what it has yielded in whole minutes, and returns that. */
function settle(project: Project, seat: number): MessageFields<"SCDefeatTip">["rewardData"] {
  const { role, since } = project.at(seat) as Seat;
  const minutes = Math.floor((Math.min(role.server.now(), project.end) - since) / MINUTE_MS);
  return asItems(gain(role, project.row, minutes * rateOf(role, seat).totalQua));
}

// --- the town ---

/** All projects of a town. Neighbours found them one after the other; players come and go. */
export class Market {
  /** The neighbours' projects, by stand. */
  private readonly stands = new Map<number, Project>();
  private readonly own = new Set<Project>();
  private count = 0;

  constructor(private readonly server: GameServer) {}

  get all(): Project[] {
    this.keepUp();
    return [...this.own, ...this.stands.values()];
  }

  /** Closes and pays projects that are over, and lets neighbours begin new ones. */
  keepUp(): void {
    for (const project of this.own)
      if (this.isOver(project)) {
        this.own.delete(project);
        this.close(project);
      }
    for (let stand = 0; stand < STANDS; stand++) this.tend(stand);
  }

  find(id: string): Project | undefined {
    return this.all.find((project) => project.id === id);
  }
  /** The projects in which somebody has a seat. */
  of(role: Role): Project[] {
    return this.all.filter((project) => project.seatOf(role));
  }

  found(role: Role, row: Readonly<CMerchants>, contracts: number): Project {
    const project = this.make(row, role, this.server.now(), contracts);
    this.own.add(project);
    return project;
  }

  /** A duel for a seat, decided by experience and by luck. */
  challenge(project: Project, challenger: Role, seat: number): boolean {
    const { server } = this;
    const holder = project.at(seat)?.role as Role;
    const [ours, theirs] = [challenger, holder].map(
      (role) => NEWCOMER + experienceOf(role, project.row.type),
    );
    const chance = (ours as number) / ((ours as number) + (theirs as number));
    const isWon = server.random() < Math.min(1 - LEAST_CHANCE, Math.max(LEAST_CHANCE, chance));
    this.report(project, challenger, seat, isWon);
    if (isWon) project.sit(challenger, seat, server.now());
    return isWon;
  }

  /** A neighbour who has no seat there. */
  guestFor(project: Project): Role {
    return this.server.pick(this.server.neighbours.filter((role) => !project.seatOf(role)));
  }

  /** Reports a challenge to the holder of the seat, who is told at once if he has lost it. */
  private report(project: Project, challenger: Role, seat: number, isLost: boolean): void {
    const { role, since } = project.at(seat) as Seat;
    const now = this.server.now();
    const where = { projectId: project.id, baseProjectId: project.row.id, simpleRole: challenger.simple };
    const trader = traderOf(role);
    trader.reports.unshift({ ...where, win: isLost ? LOST : KEPT_SEAT, time: secondsOf(now) });
    trader.reports.splice(KEPT);
    trader.hasNews = true;
    const rewardData = isLost ? settle(project, seat) : [];
    if (isLost) notify(role, "SCDefeatTip", { ...where, time: secondsOf(now - since), rewardData });
  }

  private isOver({ end }: Project): boolean {
    return this.server.now() >= end;
  }

  private close(project: Project): void {
    for (const [i, { role, since }] of project.seats.entries())
      notify(role, "SCProjectFinish", {
        ...{ baseProjectId: project.row.id, time: secondsOf(since), rewardData: settle(project, i + 1) },
      });
  }

  private make(row: Readonly<CMerchants>, founder: Role, begun: number, contracts: number): Project {
    const id = `${(this.server.opened % 1_000_000) + 1}${String(++this.count).padStart(6, "0")}`;
    return new Project(id, row, founder, begun, begun + contracts * settings.projectSeconds * 1000);
  }

  /** Begins another project at a stand when the last one is over. The very first ones are already under way. */
  private tend(stand: number): void {
    const { neighbours } = this.server;
    const before = this.stands.get(stand);
    if (before && !this.isOver(before)) return;
    if (before) this.close(before);
    const rows = rowsOf(CMerchants);
    const seed = stand * 7 + this.count * 4;
    const row = rows[(before ? this.count : stand) % rows.length] as Readonly<CMerchants>;
    const founder = neighbours[(seed * 5 + 1) % neighbours.length] as Role;
    const contracts = 2 + (seed % (MOST_CONTRACTS - 2));
    const gone = before ? 0 : (contracts * settings.projectSeconds * 1000 * (((stand * 4) % 9) + 0.4)) / 12;
    const project = this.make(row, founder, this.server.now() - gone, contracts);
    this.stands.set(stand, project);
    // Some projects are full from the start, others still have free seats.
    while (project.nextSeat <= 1 + (seed % SEATS))
      project.sit(this.guestFor(project), project.nextSeat, this.server.now() - gone / project.nextSeat);
  }
}

const markets = new WeakMap<GameServer, Market>();
export const marketOf = ({ server }: Role): Market => getOrMake(markets, server, () => new Market(server));
