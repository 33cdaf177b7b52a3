import type { Both } from "../battle/planBattle";

export interface Blow {
  /** What either side loses. */
  readonly loss: number;
  readonly before: Both<number>;
  readonly left: Both<number>;
}

/** Where a piece goes after a blow: pixels short of its own place, towards the other one. */
export type Distance = 0 | 60 | 100;

/** What happens between the two pieces in front. */
export type DuelStep =
  | { readonly what: "meet" }
  | ({ readonly what: "hit" } & Blow)
  | { readonly what: "part"; readonly short: Both<Distance> }
  | { readonly what: "settle"; readonly fallen: Both<boolean> }
  | { readonly what: "advance"; readonly sides: Both<boolean> }
  | { readonly what: "end" };

/** How fast a duel is played. */
export interface Pace {
  /** Multiplies the time after a blow, in which the pieces part and their strength runs down. */
  readonly factor: number;
  /** Milliseconds that a piece slides. */
  readonly moveMs: number;
}

export const usualPace: Pace = { factor: 1, moveMs: 300 };
/** For players in a hurry: the first is chosen before the duel, the second while it is played. */
export const fastPace: Pace = { factor: 0.25, moveMs: 75 };
export const hastened: Pace = { factor: 0.25, moveMs: 100 };

const waits: Readonly<Record<DuelStep["what"], (pace: Pace) => number>> = {
  meet: () => 100,
  hit: () => 200,
  part: ({ factor, moveMs }) => moveMs * factor,
  settle: ({ factor }) => 1000 * factor,
  advance: () => 1000,
  end: () => 0,
};

/** Milliseconds until the next step. */
export const waitAfter = ({ what }: DuelStep, pace: Pace): number => waits[what](pace);

/**
 * A duel from the strengths of both line-ups, in the order in which they fight. The two in front wear each other down
 * in one round or two, as chance has it; the one that has nothing left makes room for the next.
 */
export function planDuel(strengths: Both<readonly number[]>, random: () => number): DuelStep[] {
  const steps: DuelStep[] = [];
  const waiting: Both<number[]> = [[...strengths[0]], [...strengths[1]]];
  while (waiting.every((side) => side.some((strength) => strength > 0))) {
    let left: Both<number> = [waiting[0][0] ?? 0, waiting[1][0] ?? 0];
    const rounds = 1 + Math.round(random());
    const loss = Math.ceil(Math.min(...left) / rounds);
    for (let round = 1; round <= rounds; round++) {
      const before = left;
      left = [Math.max(0, before[0] - loss), Math.max(0, before[1] - loss)];
      const fallen: Both<boolean> = [round === rounds && !left[0], round === rounds && !left[1]];
      const distance = (isHome: boolean): Distance => (isHome ? 0 : random() < 0.5 ? 60 : 100);
      steps.push(
        { what: "meet" },
        { what: "hit", loss, before, left },
        { what: "part", short: [distance(fallen[0]), distance(fallen[1])] },
        { what: "settle", fallen },
      );
    }
    for (const side of [0, 1] as const) {
      if (left[side]) waiting[side][0] = left[side];
      else waiting[side].shift();
    }
    steps.push({ what: "advance", sides: [!left[0], !left[1]] });
  }
  steps.push({ what: "end" });
  return steps;
}
