import { pairIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CLuckyLoot } from "../../src/data/tables";
import { LuckyConst } from "../../src/game/luckyDraw/LuckyConst";
import { prizes } from "../../src/game/luckyDraw/wishes";
import { bringsSomebody, coinsFor, isThere } from "./arrivals";
import type { Pair } from "./Bag";
import { perRole } from "./Feature";
import type { GameServer } from "./GameServer";
import type { Role } from "./Role";

/** How often each row of `CLuckyLoot` is won, in percent. */
export const odds: Readonly<Record<number, number>> = {
  1: 14,
  2: 1,
  3: 4,
  4: 1,
  5: 4,
  6: 12,
  7: 16,
  8: 1,
  9: 8,
  10: 4,
  11: 17,
  12: 18,
};
/** The luck that each wish adds. When it is full, the next wish wins the greatest prize. */
const LUCK = 2;
const EARLIER = 12;
/** Steps of this size, without their whole part, spread evenly between 0 and 1. */
const GOLDEN = 0.618_034;

export interface Win {
  readonly who: Role;
  readonly prize: Pair;
  /** Worth telling everybody. */
  readonly isRare: boolean;
}

export const luckOf = perRole(() => ({ value: 0 }));

function rowAt(roll: number): Readonly<CLuckyLoot> | undefined {
  let left = roll * 100;
  return rowsOf(CLuckyLoot).find(({ id }) => {
    left -= odds[id] ?? 0;
    return left < 0;
  });
}

/** The wishing pond, which the whole town shares. */
export class WishingPond {
  /** The latest wins, the oldest of them first. */
  wins: readonly Win[] = [];
  made = 0;
  private turn = 0;

  constructor(private readonly server: GameServer) {
    while (this.wins.length < EARLIER) this.neighbourWishes();
  }

  /** `roll` is a number from 0 up to 1. */
  wish(who: Role, roll = this.server.random()): Win {
    const luck = luckOf(who);
    const [greatest] = prizes();
    const row = luck.value < LuckyConst.luckyFullValue ? rowAt(roll) : greatest;
    luck.value = row === greatest ? 0 : Math.min(luck.value + LUCK, LuckyConst.luckyFullValue);
    const won = pairIn(row?.count);
    const isLate = bringsSomebody(won[0]) && isThere(who, won[0]);
    const win = { who, prize: isLate ? coinsFor(won[0]) : won, isRare: odds[row?.id ?? 0] === 1 };
    this.wins = [...this.wins, win].slice(-LuckyConst.recordCount);
    this.made++;
    return win;
  }

  /** The wins after the first `made` wishes, as far as they are kept. */
  since(made: number): readonly Win[] {
    return this.wins.slice(Math.max(0, this.wins.length - (this.made - made)));
  }

  /** A neighbour makes a wish. No dice are used, so that players win what they would have won without it. */
  neighbourWishes(): Win {
    const { neighbours } = this.server;
    const who = neighbours[(this.turn * 17 + 3) % neighbours.length] as Role;
    return this.wish(who, (this.turn++ * GOLDEN) % 1);
  }
}
