import type { IncomingMessage, Server } from "node:http";
import type { Duplex } from "node:stream";
import { isDeepStrictEqual } from "node:util";
import { WebSocketServer } from "ws";
import { answerTo } from "../../src/core/module/questions";
import { type MsgName, msgNames, NetMsg } from "../../src/net/NetMsg";
import { DAY_MS } from "../../src/platform/time/units";
import { getOrMake } from "../../src/platform/util/getOrMake";
import { loadTables } from "../../tools/tables/pack";
import { readSource, type Source } from "../../tools/tables/source";
import { formServer, type Listening, listen, publicHost } from "../formServer";
import { control } from "./control";
import { dayAt } from "./days";
import { type Feature, loadFeatures } from "./Feature";
import { Journal } from "./Journal";
import type { MessageFields } from "./messages";
import { makeNeighbours, thrive } from "./neighbours";
import type { Role } from "./Role";
import { Session } from "./Session";

export interface Traffic {
  session: Session;
  from: "client" | "server";
  name: MsgName;
  message: object;
}

export interface GameServerOptions {
  port?: number;
  seed?: number;
  /** Server time in milliseconds. */
  clock?(): number;
  /** Hears of every message on its way; a test may change the world or cut the connection there. */
  watch?(traffic: Traffic): void;
  /** New players begin as in the game, with next to nothing. Tests have no time for that. */
  beginners?: boolean;
  /** A file that keeps the players over a restart. */
  journal?: string;
}

/** What the operator's service tells once somebody has paid. */
export interface Payment {
  orderId: string;
  roleId: string;
  goodsId: number;
  extra: string;
}

interface Appointment {
  at: number;
  act(): void;
  timer?: NodeJS.Timeout;
}

/** After this long without any event, the server is taken to have been off, or the computer asleep. */
const ASLEEP_MS = 60_000;
/** Timers can't wait longer. */
const LONGEST_MS = 2 ** 31 - 1;
/** Messages that often change nothing: the journal keeps them only if they bring more than an answer. */
const chatter: readonly MsgName[] = ["CSHeartBeat", "CSRedDotList", "CSLogin"];

/** Loads tables of an earlier day. Where the columns of one have changed since, today's stays. */
function loadFormer(tables: Source): void {
  for (const [name, rows] of Object.entries(tables))
    try {
      loadTables({ [name]: rows });
    } catch (error) {
      console.warn("the past goes by today's table:", (error as Error).message);
    }
}

/**
 * Stands in for the game server: real frames over a real WebSocket, all state in memory. Each feature is a file of
 * `handlers/`. Tests steer it through this object, a person through the addresses under `/control`.
 */
export class GameServer {
  static async start(options: GameServerOptions = {}): Promise<GameServer> {
    loadTables();
    const server = new GameServer(options, await loadFeatures());
    server.hearAgain();
    await server.comeBack();
    return server;
  }

  readonly sessions = new Set<Session>();
  /** Roles by the account that made them. */
  readonly roles = new Map<string, Role>();
  /** The end of each ban, by account. */
  readonly bans = new Map<string, number>();
  /** The token that a login has to bring, by account. Accounts of developers need none. */
  readonly tokens = new Map<string, string>();
  readonly opened: number;
  /** Whether the server replays what is older than the first tables in its journal: older rules hold there. */
  isEarly = false;
  /** How far the town's clock is ahead of the real one, in milliseconds. */
  ahead = 0;
  /** What waits to be sent, while answers are held back. */
  held: (() => void)[] | undefined;
  /** How the network treats what the server sends. */
  readonly weather = { delayMs: 0, pieceSize: Number.POSITIVE_INFINITY, isSilent: false };
  /** How the operator's service treats payments. */
  readonly payments = { isRefused: false, delayMs: 0, confirmations: 1 };

  private readonly http: Server = formServer((path, form) => control(this, path, form));
  private listening: Listening | undefined;
  private port: number;
  private randomState: number;
  private readonly journal: Journal | undefined;
  /** Holds in place of the clock while something is carried out or replayed. */
  private replayed: number | undefined;
  /** With a journal, the moment at which something happened last. */
  private last: number;
  private readonly appointments = new Set<Appointment>();
  /** The features that answer a message. */
  private readonly answering = new Map<MsgName, readonly Feature[]>();
  private readonly credited = new Set<string>();
  /** What waits for players who are away, to happen when they are back. */
  private readonly kept = new Map<Role, (() => void)[]>();
  private madeNeighbours: readonly Role[] | undefined;
  private lastSession: number;
  /** Messages so far, in both directions. */
  private told = 0;

  private constructor(
    private readonly options: GameServerOptions,
    private readonly features: readonly Feature[],
  ) {
    this.port = options.port ?? 0;
    this.randomState = options.seed ?? 1;
    this.journal = options.journal ? new Journal(options.journal) : undefined;
    const heard = this.journal?.entries ?? [];
    this.lastSession = heard.reduce(
      (last, entry) => ("session" in entry ? Math.max(last, entry.session) : last),
      0,
    );
    this.last = heard[0]?.at ?? this.now();
    if (!heard.length) this.journal?.add({ at: this.last, begun: true });
    this.opened = this.last - 30 * DAY_MS;
    const lines = new WebSocketServer({ noServer: true });
    this.http.on("upgrade", (request, socket, head) => {
      lines.handleUpgrade(request, socket, head, (line) => {
        const session = new Session(this, ++this.lastSession, line);
        line.binaryType = "nodebuffer";
        line.on("message", (data: Buffer) => session.receive(new Uint8Array(data)));
        line.on("close", () => this.left(session));
        this.sessions.add(session);
      });
    });
  }

  /** Accepts a connection that came to the page's address. */
  take(request: IncomingMessage, socket: Duplex, head: Buffer): void {
    if (this.listening) this.http.emit("upgrade", request, socket, head);
    else socket.destroy();
  }

  get hasBeginners(): boolean {
    return !!this.options.beginners;
  }

  /**
   * Whether the oldest entries are replayed by old rules for kin and chases, too. The version that noted tables without
   * `isExact` replayed those by rules of its own.
   */
  get isUntouched(): boolean {
    return this.isEarly && !this.journal?.entries.some((entry) => "tables" in entry && !entry.isExact);
  }

  get address(): { host: string; port: number } {
    return { host: publicHost, port: this.port };
  }

  now(): number {
    return this.replayed ?? (this.options.clock?.() ?? Date.now()) + this.ahead;
  }

  /** For the developer console: puts the town's clock this far ahead of the real one. */
  setAhead(ms: number): void {
    const skipped = ms - this.ahead;
    this.ahead = ms;
    if (this.replayed === undefined) this.keepAll();
    else this.replayed += skipped;
    this.push("SCHeartBeat", { sysTime: this.now() });
  }

  /** The number of the day since 1970. Whatever is daily begins anew when it changes. */
  get today(): number {
    return dayAt(this.now());
  }

  /** For what happens by itself: a ship comes back, somebody answers a letter. */
  after(delayMs: number, act: () => void): void {
    const appointment: Appointment = { at: this.now() + delayMs, act };
    this.appointments.add(appointment);
    if (this.replayed === undefined) this.keep(appointment);
  }

  private keepAll(): void {
    for (const appointment of [...this.appointments].sort((a, b) => a.at - b.at)) {
      clearTimeout(appointment.timer);
      this.keep(appointment);
    }
  }

  private keep(appointment: Appointment): void {
    const wait = Math.min(Math.max(0, appointment.at - this.now()), LONGEST_MS);
    const act = () => (this.journal ? this.inTurn() : this.happen(appointment));
    appointment.timer = setTimeout(act, wait).unref();
  }

  /**
   * With a journal, everything that is due happens first, in order and each at its own time, however late the timers
   * are; then time stands still while `act` runs. So a replay comes to the same result.
   */
  private inTurn(act = () => this.journal?.add({ at: this.now() })): void {
    if (!this.journal || this.replayed !== undefined) {
      act();
      return;
    }
    const now = this.now();
    const begun = now - this.last > ASLEEP_MS;
    if (begun) this.journal.add({ at: now, begun });
    this.replayed = begun ? now : this.last;
    try {
      this.passTo(now);
      act();
    } finally {
      this.last = this.now();
      this.replayed = undefined;
      this.keepAll();
    }
  }

  private happen(appointment: Appointment): void {
    this.appointments.delete(appointment);
    try {
      appointment.act();
    } catch (error) {
      console.error("what was to happen failed:", error);
    }
  }

  /** Replays the journal with the tables of its time, so that all players have again what they had. */
  private hearAgain(): void {
    const entries = this.journal?.entries ?? [];
    const tables = entries.flatMap((entry) => ("tables" in entry ? [entry.tables] : []));
    // What is older than the first tables was played by them, too.
    if (tables[0]) loadFormer(tables[0]);
    this.isEarly = true;
    const sessions = new Map<number, Session>();
    const deaf = { send() {}, terminate() {} };
    for (const entry of entries) {
      if ("tables" in entry) {
        loadFormer(entry.tables);
        this.isEarly = false;
      }
      if ("begun" in entry) this.replayed = entry.at;
      this.passTo(entry.at);
      if ("dice" in entry) this.randomState = entry.dice ?? this.randomState;
      if ("payment" in entry) {
        const { at, payment } = entry;
        this.happen({ at, act: () => this.credit(payment) });
        continue;
      }
      if (!("session" in entry)) continue;
      const session = getOrMake(sessions, entry.session, () => new Session(this, entry.session, deaf));
      if ("name" in entry) {
        if (entry.earned) session.role?.earn();
        this.answer(session, entry.name, entry.message);
      } else this.part(session);
    }
    // Players who were still there when the last server ended.
    for (const session of sessions.values()) this.left(session);
    this.isEarly = false;
    this.last = this.replayed ?? this.last;
    this.replayed = undefined;
    if (this.journal) this.renewTables(Object.assign({}, ...tables));
    this.inTurn();
  }

  /** Loads today's tables, and notes in the journal which of them have changed. */
  private renewTables(former: Source): void {
    const source = readSource();
    loadTables(source);
    const changed = Object.entries(source).filter(([name, rows]) => !isDeepStrictEqual(rows, former[name]));
    if (changed.length)
      this.journal?.add({ at: this.last, tables: Object.fromEntries(changed), isExact: true });
  }

  /** Sets the time, after everything that was due by then has happened. From now on the clock itself doesn't count. */
  passTo(moment: number): void {
    // If the computer's clock was set back, appointments move back with it, so that nothing takes longer.
    const back = (this.replayed ?? moment) - moment;
    if (back > 0) for (const one of this.appointments) one.at -= back;
    for (;;) {
      let due: Appointment | undefined;
      for (const one of this.appointments) if (one.at <= moment && (!due || one.at < due.at)) due = one;
      if (!due) break;
      // An appointment that the town's clock has skipped happens late, not at its own time.
      this.replayed = Math.max(this.now(), due.at);
      this.happen(due);
    }
    this.replayed = moment;
  }

  /** A number from 0 up to 1. The same seed gives the same series. */
  random(): number {
    this.randomState = (this.randomState + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.randomState ^ (this.randomState >>> 15), 1 | this.randomState);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 0x1_0000_0000;
  }

  pick<T>(list: readonly T[]): T {
    return list[Math.floor(this.random() * list.length)] as T;
  }

  /** The made-up players of the same town, in the order in which they stood when it began. */
  get neighbours(): readonly Role[] {
    this.madeNeighbours ??= makeNeighbours(this);
    return this.madeNeighbours;
  }

  role(id: string): Role | undefined {
    return [...this.roles.values(), ...this.neighbours].find((role) => role.id === id);
  }

  watch(traffic: Traffic): void {
    this.told++;
    if (this.listening) this.options.watch?.(traffic);
  }

  hear(session: Session, name: MsgName, message: object): void {
    this.watch({ session, from: "client", name, message });
    this.inTurn(() => {
      const at = this.now();
      const said = { at, session: session.id, dice: this.randomState, name, message };
      const isChatter = chatter.includes(name);
      if (!isChatter) {
        this.journal?.add({ ...said, earned: true });
        // The client adds up its income by itself, so a player may spend what has come in since it last asked.
        session.role?.earn();
      }
      const { told } = this;
      this.answer(session, name, message);
      // Where chatter has brought no more than its answer, only the time is noted.
      if (isChatter) this.journal?.add(this.told - told > 1 ? said : { at });
    });
  }

  /** Carries out a line of the developer console, where a feature knows the command. */
  command(role: Role, text: string): boolean {
    const [order = "", ...words] = text.trim().split(/\s+/);
    const command = this.features.find(({ commands }) => commands?.[order])?.commands?.[order];
    command?.(role, words);
    return !!command;
  }

  /** No answer arrives before `act` has ended. */
  async holdWhile(act: () => Promise<void>): Promise<void> {
    this.held = [];
    await act();
    const sent = this.held;
    this.held = undefined;
    for (const go of sent) go();
  }

  /** Sends to everyone in the game. */
  push<Name extends MsgName>(name: Name, message?: MessageFields<Name>): void {
    for (const session of this.sessions) session.send(name, message);
  }

  answer(session: Session, name: MsgName, message: object): void {
    type Answer = ((asker: unknown, message: object) => void) | undefined;
    const asked = getOrMake(this.answering, name, () =>
      this.features.filter(({ answers = {}, lineAnswers = {} }) => name in answers || name in lineAnswers),
    );
    if (!asked.length && msgNames.has(answerTo(NetMsg[name])))
      console.warn(`${name} has no answer in standin/game/handlers/`);
    try {
      if (session.role) this.beginDay(session.role);
      for (const { answers, lineAnswers } of asked) {
        (lineAnswers?.[name] as Answer)?.(session, message);
        if (session.role) (answers?.[name] as Answer)?.(session.role, message);
      }
      if (session.role) this.settle(session.role);
    } catch (error) {
      console.error(`${name} failed:`, error);
    }
  }

  /** Tells a player what time alone has changed. */
  catchUp(role: Role): void {
    this.beginDay(role);
    this.settle(role);
  }

  private settle(role: Role): void {
    for (const feature of this.features) feature.afterwards?.(role);
  }

  /** Hands over goods that were paid for with real money; false if no feature sells them. */
  deliver(role: Role, goodsId: number, extra = ""): boolean {
    const [delivery] = this.features.flatMap((feature) => feature.goods?.()[goodsId] ?? []);
    if (!delivery) return false;
    delivery(role, extra);
    for (const feature of this.features) feature.paid?.(role, goodsId);
    return true;
  }

  /** The operator's service confirms a payment, at times more than once. */
  confirm(payment: Payment): void {
    this.inTurn(() => {
      this.journal?.add({ at: this.now(), dice: this.randomState, payment });
      this.credit(payment);
    });
  }

  private credit({ orderId, roleId, goodsId, extra }: Payment): void {
    const role = this.role(roleId);
    if (!role || this.credited.has(orderId)) return;
    this.credited.add(orderId);
    this.whenThere(role, () => {
      this.beginDay(role);
      if (!this.deliver(role, goodsId, extra)) console.error(`${orderId}: nobody sells goods ${goodsId}`);
      this.settle(role);
    });
  }

  /** At once, or when the player comes back. */
  whenThere(role: Role, act: () => void): void {
    if (role.session) act();
    else if (role.isPlayer) getOrMake(this.kept, role, () => []).push(act);
  }

  private beginDay(role: Role): void {
    if (role.day === this.today) return;
    role.day = this.today;
    thrive(this);
    for (const feature of this.features) feature.newDay?.(role);
  }

  /** Puts a role into the game on a connection. */
  enter(session: Session, role: Role): void {
    const earlier = role.session;
    if (earlier && earlier !== session) {
      earlier.send("SCKickRoleOffline", { reason: 1 });
      earlier.role = undefined;
    }
    session.role = role;
    role.session = session;
    this.beginDay(role);
    for (const feature of this.features) feature.welcome?.(role);
    for (const act of this.kept.get(role)?.splice(0) ?? []) act();
  }

  left(session: Session): void {
    if (!session.role) {
      this.part(session);
      return;
    }
    this.inTurn(() => {
      this.journal?.add({ at: this.now(), session: session.id });
      this.part(session);
    });
  }

  private part(session: Session): void {
    this.sessions.delete(session);
    const { role } = session;
    if (role?.session === session) {
      role.session = undefined;
      role.leftAt = this.now();
    }
    session.role = undefined;
  }

  dropAll(): void {
    for (const session of this.sessions) session.drop();
  }

  /** Nothing answers at the address any more, until `comeBack`. */
  async leave(): Promise<void> {
    this.dropAll();
    await this.listening?.stop();
    this.listening = undefined;
  }

  async comeBack(): Promise<void> {
    this.listening ??= await listen(this.http, this.port);
    this.port = this.listening.port;
  }
}
