import { appendFileSync, existsSync, mkdirSync, readFileSync } from "node:fs";
import { dirname } from "node:path";
import type { MsgName } from "../../src/net/NetMsg";
import type { Payment } from "./GameServer";

/** What a client said, and when. */
interface Said {
  at: number;
  session: number;
  /** Where the dice stood: however late something else happened, the player is given the same again. */
  dice?: number;
  name: MsgName;
  message: object;
}

/** A player's line has ended. */
interface Left {
  at: number;
  session: number;
}

/** What the operator's service confirmed. */
interface Paid {
  at: number;
  dice?: number;
  payment: Payment;
}

/** The town opened, however long its first player stayed away. */
interface Begun {
  at: number;
  begun: true;
}

export type Entry = Said | Left | Paid | Begun;

/** More requests take so long that whoever waits wonders. */
const MANY = 7000;

/** Said all the time, and changes nothing. */
const chatter: readonly MsgName[] = ["CSHeartBeat", "CSRedDotList"];

/** All that clients said to a server, in a file. A new server hears it again and so has the same players. */
export class Journal {
  readonly entries: readonly Entry[];

  constructor(private readonly path: string) {
    mkdirSync(dirname(path), { recursive: true });
    const lines = existsSync(path) ? readFileSync(path, "utf8").split("\n") : [];
    this.entries = lines.flatMap((line) => {
      try {
        return line ? [JSON.parse(line) as Entry] : [];
      } catch {
        return []; // The last server was ended while it wrote.
      }
    });
    const count = this.entries.filter((entry) => "name" in entry).length;
    if (count > MANY)
      console.log(`The town lives through ${count} requests again; delete ${path} to begin anew`);
  }

  add(entry: Entry): void {
    if (!("name" in entry && chatter.includes(entry.name)))
      appendFileSync(this.path, `${JSON.stringify(entry)}\n`);
  }
}
