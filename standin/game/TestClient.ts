import { WebSocket } from "ws";
import { codec } from "../../src/net/codec";
import { type MsgName, NetMsg } from "../../src/net/NetMsg";
import { FrameReader } from "../../src/net/wire/FrameReader";
import { FrameWriter } from "../../src/net/wire/FrameWriter";
import { Socket } from "../../src/platform/net/Socket";
import type { Message, MessageFields } from "./messages";

Object.assign(globalThis, { WebSocket });
Socket.addressOf = (host, port) => `ws://${host}:${port}`;

/**
 * A player without a screen, to try a stand-in feature:
 *
 *     const player = await TestClient.enter(server, "ann");
 *     const { count } = await player.ask("CSSilver", "SCSilver");
 */
export class TestClient {
  static async connect({ address }: { address: { host: string; port: number } }): Promise<TestClient> {
    const client = new TestClient();
    client.socket.connect(address.host, address.port);
    await client.event("socketOpen");
    return client;
  }

  /** Connects, makes a role where the account has none, and logs in. */
  static async enter(
    server: { address: { host: string; port: number } },
    userName: string,
  ): Promise<TestClient> {
    const client = await TestClient.connect(server);
    await client.ask("CSCreateRole", "SCCreateRole", { userName, roleName: userName, sex: 1, job: 1 });
    await client.ask("CSLogin", "SCRoleData", { userName });
    return client;
  }

  readonly socket = new Socket();
  private readonly reader = new FrameReader();
  private readonly writer = new FrameWriter(codec);
  private readonly waiting: { name: MsgName; take(message: object): void }[] = [];

  private constructor() {
    this.socket.on("socketData", this.receive, this);
  }

  send<Name extends MsgName>(name: Name, fields?: MessageFields<Name>): void {
    this.socket.send(this.writer.write(NetMsg[name], name, fields ?? {}));
  }

  /** The next message of that name. */
  next<Name extends MsgName>(name: Name): Promise<Message<Name>> {
    return new Promise((resolve) => {
      this.waiting.push({ name, take: (message) => resolve(message as Message<Name>) });
    });
  }

  ask<Question extends MsgName, Reply extends MsgName>(
    question: Question,
    reply: Reply,
    fields?: MessageFields<Question>,
  ): Promise<Message<Reply>> {
    const answer = this.next(reply);
    this.send(question, fields);
    return answer;
  }

  event(type: "socketOpen" | "socketClose" | "socketError"): Promise<void> {
    return new Promise((resolve) => this.socket.on(type, () => resolve()));
  }

  private receive(data: Uint8Array<ArrayBuffer>): void {
    const { reader } = this;
    reader.push(data);
    while (reader.next() === "frame") {
      const found = this.waiting.find(({ name }) => NetMsg[name] === reader.id);
      if (!found) continue;
      this.waiting.splice(this.waiting.indexOf(found), 1);
      found.take(codec.decode(found.name, reader.bytes, reader.start, reader.end));
    }
  }
}
