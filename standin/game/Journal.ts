import { appendFileSync, existsSync, mkdirSync, readFileSync } from "node:fs";
import { dirname } from "node:path";
import type { MsgName } from "../../src/net/NetMsg";
import type { Source } from "../../tools/tables/source";
import type { Payment } from "./GameServer";

/** What a client said, and when. */
interface Said {
  at: number;
  session: number;
  /** The state of the dice, so that a replay gives the player the same, however late something else happened. */
  dice?: number;
  name: MsgName;
  message: object;
  /**
   * Whether the player's income was paid before the request was answered. Older journals hold requests that were
   * refused for want of it: there only `CSSilver` and `CSGetBuildingList` pay, by themselves.
   */
  earned?: true;
}

/** A player's connection has ended. */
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

/** The server has started, or the computer has woken up: what fell due meanwhile happens late, and only once. */
interface Begun {
  at: number;
  begun: true;
}

/** Tables that have changed, each of them in full. They hold from here on. */
interface Changed {
  at: number;
  tables: Source;
  /** Noted by a version that replays whatever is older than the first tables by the rules of that time. */
  isExact?: true;
}

/** Only time has passed, as with a heartbeat. */
interface Passed {
  at: number;
}

export type Entry = Said | Left | Paid | Begun | Changed | Passed;

/** With more requests than this a replay takes so long that a message has to explain it. */
const MANY = 7000;

/** All that clients said to a server, in a file. A new server replays it, and so has the same players. */
export class Journal {
  readonly entries: readonly Entry[];

  constructor(private readonly path: string) {
    mkdirSync(dirname(path), { recursive: true });
    const text = existsSync(path) ? readFileSync(path, "utf8") : "";
    // The last server was ended while it wrote, so its line isn't complete.
    if (text && !text.endsWith("\n")) appendFileSync(path, "\n");
    this.entries = text.split("\n").flatMap((line) => {
      try {
        return line ? [JSON.parse(line) as Entry] : [];
      } catch {
        return [];
      }
    });
    const count = this.entries.filter((entry) => "name" in entry).length;
    if (count > MANY)
      console.log(`The town lives through ${count} requests again; delete ${path} to begin anew`);
  }

  add(entry: Entry): void {
    appendFileSync(this.path, `${JSON.stringify(entry)}\n`);
  }
}
