import type { Server } from "node:http";
import { WebSocketServer } from "ws";
import type { MsgName } from "../../src/net/NetMsg";
import { loadTables } from "../../tools/tables/pack";
import { formServer, type Listening, listen } from "../formServer";
import { control } from "./control";
import { type Feature, loadFeatures } from "./Feature";
import type { MessageFields } from "./messages";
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
  /** Hears of every message on its way; a test may change the world or cut the line there. */
  watch?(traffic: Traffic): void;
}

/**
 * Stands in for the game server: real frames over a real WebSocket, all state in memory. Each feature is a file of
 * `handlers/`. Tests steer it through this object, a person through the addresses under `/control`.
 */
export class GameServer {
  static async start(options: GameServerOptions = {}): Promise<GameServer> {
    loadTables();
    const server = new GameServer(options, await loadFeatures());
    await server.comeBack();
    return server;
  }

  readonly sessions = new Set<Session>();
  /** Roles by the account that made them. */
  readonly roles = new Map<string, Role>();
  /** The end of each ban, by account. */
  readonly bans = new Map<string, number>();
  readonly opened: number;
  /** How the network treats what the server sends. */
  readonly weather = { delayMs: 0, pieceSize: Number.POSITIVE_INFINITY };

  private readonly http: Server = formServer((path, form) => control(this, path, form));
  private listening: Listening | undefined;
  private port: number;
  private randomState: number;

  private constructor(
    private readonly options: GameServerOptions,
    private readonly features: readonly Feature[],
  ) {
    this.port = options.port ?? 0;
    this.randomState = options.seed ?? 1;
    this.opened = this.now() - 30 * 24 * 3600 * 1000;
    const lines = new WebSocketServer({ noServer: true });
    this.http.on("upgrade", (request, socket, head) => {
      lines.handleUpgrade(request, socket, head, (line) => this.sessions.add(new Session(this, line)));
    });
  }

  get address(): { host: string; port: number } {
    return { host: "127.0.0.1", port: this.port };
  }

  now(): number {
    return this.options.clock?.() ?? Date.now();
  }

  /** From 0 up to 1, the same row of numbers for the same seed. */
  random(): number {
    this.randomState = (this.randomState + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.randomState ^ (this.randomState >>> 15), 1 | this.randomState);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 0x1_0000_0000;
  }

  pick<T>(list: readonly T[]): T {
    return list[Math.floor(this.random() * list.length)];
  }

  role(id: string): Role | undefined {
    return [...this.roles.values()].find((role) => role.id === id);
  }

  watch(traffic: Traffic): void {
    this.options.watch?.(traffic);
  }

  /** Sends to everyone in the game. */
  push<Name extends MsgName>(name: Name, message?: MessageFields<Name>): void {
    for (const session of this.sessions) session.send(name, message);
  }

  answer(session: Session, name: MsgName, message: object): void {
    type Answer = ((asker: unknown, message: object) => void) | undefined;
    try {
      for (const { answers, lineAnswers } of this.features) {
        (lineAnswers?.[name] as Answer)?.(session, message);
        if (session.role) (answers?.[name] as Answer)?.(session.role, message);
      }
    } catch (error) {
      console.error(`${name} failed:`, error);
    }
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
    for (const feature of this.features) feature.welcome?.(role);
  }

  left(session: Session): void {
    this.sessions.delete(session);
    if (session.role?.session === session) session.role.session = undefined;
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
