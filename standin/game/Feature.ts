import { readdirSync } from "node:fs";
import type { MsgName } from "../../src/net/NetMsg";
import type { Message } from "./messages";
import type { Role } from "./Role";
import type { Session } from "./Session";

type Answers<Asker> = { [Name in MsgName]?: (asker: Asker, message: Message<Name>) => void };

/** What a file of `handlers/` exports. */
export interface Feature {
  /** Answers to a player whose role is in the game. */
  answers?: Answers<Role>;
  /** Answers to any connection, with or without a role. */
  lineAnswers?: Answers<Session>;
  /** What the server tells of its own accord after each login. */
  welcome?(role: Role): void;
}

export async function loadFeatures(): Promise<Feature[]> {
  const names = readdirSync("standin/game/handlers").map((file) => file.replace(/\.ts$/, ""));
  return Promise.all(names.sort().map((name) => import(`./handlers/${name}.ts`)));
}
