import type { MsgName } from "../../src/net/NetMsg";
import { proto } from "../../src/net/proto";
import { HOUR_MS } from "../../src/platform/time/units";
import type { GameServer } from "../../standin/game/GameServer";
import type { MessageFields } from "../../standin/game/messages";
import type { Role } from "../../standin/game/Role";
import { Session } from "../../standin/game/Session";

const deaf = { send() {}, terminate() {} };
/** From one tap to the next. */
const TAP_SECONDS = 2;

/** A connection that only remembers whether the last request was granted. */
class Ear extends Session {
  asked = "";
  granted: boolean | undefined;

  override send(): void {}

  override reply(name: MsgName, outcome: unknown): void {
    if (name.slice(2) === this.asked.slice(2)) this.granted ??= !!outcome;
  }
}

/**
 * A player without a screen, for whom time passes with each tap. He sees what screens would show him, and changes
 * things only as a client does: by messages.
 */
export class Visitor {
  private session: Ear;
  /** When he has to leave. */
  private until = 0;

  constructor(
    readonly server: GameServer,
    private readonly userName: string,
  ) {
    this.session = new Ear(server, 0, deaf);
  }

  get role(): Role {
    return this.server.roles.get(this.userName) as Role;
  }

  get hasTime(): boolean {
    return this.server.now() < this.until;
  }

  come(hours: number): void {
    this.until = this.server.now() + hours * HOUR_MS;
    this.session = new Ear(this.server, 0, deaf);
    const { userName } = this;
    if (!this.role) this.ask("CSCreateRole", { userName, roleName: userName, sex: 1, job: 1 });
    this.ask("CSLogin", { userName });
  }

  leave(): void {
    this.server.left(this.session);
  }

  /** Sends a request, and tells whether the server granted it. */
  ask<Name extends MsgName>(name: Name, fields?: MessageFields<Name>, seconds = TAP_SECONDS): boolean {
    const { session, server } = this;
    Object.assign(session, { asked: name, granted: undefined });
    server.hear(session, name, Object.assign(new proto[name](), fields));
    this.wait(seconds);
    const silver = this.role?.silver;
    if (!Number.isSafeInteger(silver)) throw new Error(`after ${name} there are ${silver} silver`);
    return session.granted ?? false;
  }

  wait(seconds: number): void {
    this.server.passTo(this.server.now() + seconds * 1000);
  }
}
