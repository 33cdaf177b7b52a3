import { readdirSync } from "node:fs";
import type { MsgName } from "../../src/net/NetMsg";
import { getOrMake } from "../../src/platform/util/getOrMake";
import type { Message } from "./messages";
import type { Role } from "./Role";
import type { Session } from "./Session";

type Answers<Asker> = { [Name in MsgName]?: (asker: Asker, message: Message<Name>) => void };

/** Hands over what a player has paid for; `extra` came with the order. */
type Delivery = (role: Role, extra: string) => void;

/** What a file of `handlers/` exports. */
export interface Feature {
  /** Answers to a player whose role is in the game. */
  answers?: Answers<Role>;
  /** Answers to any connection, with or without a role. */
  lineAnswers?: Answers<Session>;
  /** What the server tells of its own accord after each login. */
  welcome?(role: Role): void;
  /** A new day has begun for a player: at midnight, or with the first login after it. */
  newDay?(role: Role): void;
  /** After each message of a player, once all features have answered: what has changed with it? */
  afterwards?(role: Role): void;
  /** What it sells for real money, by the ids of `CRechargeGoods`. */
  goods?(): Record<number, Delivery>;
  /** A player has paid for goods, whoever sells them; they are handed over already. */
  paid?(role: Role, goodsId: number): void;
  /** Commands of the developer console: `addhero 2011` calls `addhero(role, ["2011"])`. */
  commands?: Record<string, (role: Role, words: string[]) => void>;
}

/**
 * What a feature keeps for each player, made when it's first needed:
 *
 *     const mailsOf = perRole((role) => [greeting(role)]);
 *     mailsOf(role).push(mail);
 */
export function perRole<State>(make: (role: Role) => State): (role: Role) => State {
  const states = new WeakMap<Role, State>();
  return (role) => getOrMake(states, role, () => make(role));
}

/** Like `perRole`, for what neighbours have the more of, the higher they stand: `grow` is called after each rise. */
export function perStanding<State>(
  make: (role: Role) => State,
  grow: (role: Role, state: State) => void,
): (role: Role) => State {
  const kept = perRole((role) => ({ state: make(role), standing: 0 }));
  return (role) => {
    const one = kept(role);
    if (one.standing !== role.standing) {
      one.standing = role.standing;
      grow(role, one.state);
    }
    return one.state;
  };
}

export async function loadFeatures(): Promise<Feature[]> {
  const names = readdirSync("standin/game/handlers").flatMap((file) => /^([^.]+)\.ts$/.exec(file)?.[1] ?? []);
  return Promise.all(names.sort().map((name) => import(`./handlers/${name}.ts`)));
}
