/** One for the player, one for the opponent. */
export type Both<T> = readonly [mine: T, theirs: T];

export interface Clash {
  /** The places in the line-ups of the two who fight. */
  readonly fighters: Both<number>;
  readonly before: Both<number>;
  readonly left: Both<number>;
}

/** What happens, and how many milliseconds pass at speed 1 before the next step. */
export type BattleStep = { readonly ms: number } & (
  | { readonly what: "skill"; readonly index: number }
  | { readonly what: "lineUp" }
  | ({ readonly what: "clash" } & Clash)
  | { readonly what: "next" | "end"; readonly fighters: Both<number>; readonly left: Both<number> }
);

const SKILL_MS = 2000;
const CLASH_MS = 2000;
const PAUSE_MS = 600;

/**
 * Plans a fight from the powers of both line-ups, in the order in which they fight. Each of two fighters loses as much
 * power as the other has; one who has nothing left makes room for the next.
 */
export function planBattle(powers: Both<readonly number[]>, skills = 0): BattleStep[] {
  const steps: BattleStep[] = Array.from({ length: skills }, (_, index) => ({
    what: "skill",
    ms: SKILL_MS,
    index,
  }));
  steps.push({ what: "lineUp", ms: PAUSE_MS });
  let fighters: Both<number> = [0, 0];
  let left: Both<number> = [powers[0][0] ?? 0, powers[1][0] ?? 0];
  while (true) {
    const before = left;
    left = [Math.max(0, before[0] - before[1]), Math.max(0, before[1] - before[0])];
    steps.push({ what: "clash", ms: CLASH_MS, fighters, before, left });
    for (const side of [0, 1] as const) {
      if (left[side] > 0) continue;
      const next = fighters[side] + 1;
      const power = powers[side][next];
      if (power === undefined) {
        steps.push({ what: "end", ms: 0, fighters, left });
        return steps;
      }
      fighters = side ? [fighters[0], next] : [next, fighters[1]];
      left = side ? [left[0], power] : [power, left[1]];
    }
    steps.push({ what: "next", ms: PAUSE_MS, fighters, left });
  }
}

/** The share of his power that a fighter loses, from 0 to 1: this is the weight of the blow. */
export const shareLost = ({ before, left }: Clash, side: 0 | 1): number =>
  before[side] ? 1 - left[side] / before[side] : 1;
