import { appendFileSync, existsSync, mkdirSync, readFileSync } from "node:fs";
import { dirname } from "node:path";
import type { MsgName } from "../../src/net/NetMsg";
import type { Source } from "../../tools/tables/source";
import type { Payment } from "./GameServer";

/** What a client said, and when. */
interface Said {
  at: number;
  session: number;
  /** Where the dice stood: however late something else happened, the player is given the same again. */
  dice?: number;
  name: MsgName;
  message: object;
  /**
   * His income was paid before. Older journals hold requests that were refused for want of it: there only `CSSilver`
   * and `CSGetBuildingList` pay, by themselves.
   */
  earned?: true;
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

/** The town opened, or woke up: what fell due while it slept happens late, and only once. */
interface Begun {
  at: number;
  begun: true;
}

/** From here on these tables were others, each of them as a whole. */
interface Changed {
  at: number;
  tables: Source;
  /** What is older than the first one was lived through wholly by the rules of then. */
  isExact?: true;
}

/** So far time had passed, with whoever was there. */
interface Passed {
  at: number;
}

export type Entry = Said | Left | Paid | Begun | Changed | Passed;

/** More requests take so long that whoever waits wonders. */
const MANY = 7000;

/** All that clients said to a server, in a file. A new server hears it again and so has the same players. */
export class Journal {
  readonly entries: readonly Entry[];

  constructor(private readonly path: string) {
    mkdirSync(dirname(path), { recursive: true });
    const text = existsSync(path) ? readFileSync(path, "utf8") : "";
    // The last server was ended while it wrote.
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
