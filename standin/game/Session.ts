import { codec } from "../../src/net/codec";
import { type MsgName, msgNames, NetMsg, resultField, SUCCESS } from "../../src/net/NetMsg";
import { proto } from "../../src/net/proto";
import { FrameReader } from "../../src/net/wire/FrameReader";
import { FrameWriter } from "../../src/net/wire/FrameWriter";
import type { GameServer } from "./GameServer";
import type { MessageFields, Outcome } from "./messages";
import type { Role } from "./Role";

const REFUSED = 2;
const writer = new FrameWriter(codec);

interface Line {
  send(bytes: Uint8Array): void;
  terminate(): void;
}

/** One connection of a client, from its first byte to its last. */
export class Session {
  role: Role | undefined;
  /** The account that has logged in here last. Only its role can be made on this connection. */
  account = "";
  private readonly reader = new FrameReader();

  constructor(
    readonly server: GameServer,
    readonly id: number,
    private readonly line: Line,
  ) {}

  send<Name extends MsgName>(name: Name, fields?: MessageFields<Name>): void {
    const message = fields ?? {};
    this.server.watch({ session: this, from: "server", name, message });
    this.sendBytes(writer.write(NetMsg[name], name, message).slice());
  }

  reply<Name extends MsgName>(name: Name, outcome: Outcome<Name>, always?: MessageFields<Name>): void {
    const details = typeof outcome === "object" ? outcome : undefined;
    const result = { [resultField(new proto[name]()) ?? ""]: outcome ? SUCCESS : REFUSED };
    this.send(name, { ...always, ...details, ...result } as MessageFields<Name>);
  }

  /** Sends any bytes, also broken ones that a test wants the client to meet. */
  sendBytes(bytes: Uint8Array): void {
    const { delayMs, pieceSize, isSilent } = this.server.weather;
    if (isSilent) return;
    const go = () => {
      for (let at = 0; at < bytes.length; at += pieceSize) this.line.send(bytes.subarray(at, at + pieceSize));
    };
    if (this.server.held) this.server.held.push(go);
    else if (delayMs) setTimeout(go, delayMs);
    else go();
  }

  /** Ends the connection without a word, as a lost network does. */
  drop(): void {
    this.line.terminate();
  }

  receive(data: Uint8Array<ArrayBuffer>): void {
    const { reader } = this;
    reader.push(data);
    let state = reader.next();
    for (; state === "frame"; state = reader.next()) {
      const name = msgNames.get(reader.id);
      if (!name) {
        console.error(`the client sent an unknown message ${reader.id}`);
        continue;
      }
      const message = codec.decode(name, reader.bytes, reader.start, reader.end);
      this.server.hear(this, name, message);
    }
    if (state === "broken") this.drop();
  }
}
