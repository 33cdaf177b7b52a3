import type { CStory } from "../../data/tables";

/** The `CStory.type` of lines that the winner of a duel of words says. */
const WINNERS_LINE = 5;
const [REPLY_MS, READING_MS] = [300, 1600];
/** How often the winner grows at most. */
const MOST_STEPS = 3;

/** Groups of `CStory` whose first line names the title of the opponent, or that of the winner. */
const [OF_THE_OPPONENT, OF_THE_WINNER] = [2, 3];

/** One line of a duel of words. */
export interface Word {
  readonly text: string;
  readonly byWinner: boolean;
  /** How often the winner has grown, and the loser shrunk, once the line is said. */
  readonly steps: number;
  /** How long it takes until the next line, or the result. */
  readonly waitMs: number;
}

export interface Titles {
  /** The opponent's plain title. */
  readonly opponent: string;
  /** The title that the winner wears. */
  readonly winner: string;
}

type Line = Pick<Readonly<CStory>, "group" | "order" | "talk" | "type">;

/** Two lines are a round: a claim and, right after it, the answer. After each round but the last the winner grows. */
export function planTalk(lines: readonly Line[], titles: Titles): Word[] {
  const rounds = Math.ceil(lines.length / 2);
  return lines
    .toSorted((a, b) => a.order - b.order)
    .map((line, i) => ({
      text: fillIn(line, titles),
      byWinner: line.type === WINNERS_LINE,
      steps: Math.min(Math.floor((i + 1) / 2), rounds - 1, MOST_STEPS),
      waitMs: i % 2 ? READING_MS : REPLY_MS,
    }));
}

function fillIn({ group, order, talk }: Line, { opponent, winner }: Titles): string {
  if (order !== 1) return talk;
  if (group === OF_THE_OPPONENT) return talk.replace("[0]", () => opponent);
  if (group === OF_THE_WINNER) return talk.replace("[0]", () => winner);
  return talk;
}
