import { msgNames, NetMsg } from "../../net/NetMsg";

/** An answer has the id of its request, raised by this. */
const ANSWER = 10_000;
/** Except for requests that are answered by what they change. */
const otherAnswers: Readonly<Record<number, number>> = {
  [NetMsg.CSConstructGang]: NetMsg.SCGangConstructDate,
  [NetMsg.CSWant]: NetMsg.SCComMatch,
  [NetMsg.CSOtherFight]: NetMsg.SCComMatch,
  [NetMsg.CSWantedSendGuest]: NetMsg.SCComMatch,
  [NetMsg.CSCreateGuestTeam]: NetMsg.SCGetGuestTeamList,
};

export const answerTo = (id: number): number => otherAnswers[id] ?? id + ANSWER;

interface Question {
  readonly answer: number;
  /** What is asked, in full: one board is known, another isn't. */
  readonly content: string;
}

/** What the server was asked in this run, and whether it has ever answered that. What was known once stays known. */
class Questions {
  private readonly answered = new Set<string>();
  /** On their way, the oldest first. */
  private open: Question[] = [];
  private noted: Set<string> | undefined;
  private isAnew = false;

  /** All that is asked meanwhile and was never answered, also what can't be sent now; `anew`: all that is asked. */
  unknownTo(ask: () => void, anew = false): ReadonlySet<string> {
    const outer = this.noted;
    const noted = new Set<string>();
    this.noted = noted;
    this.isAnew = anew;
    ask();
    this.noted = outer;
    this.isAnew = false;
    return noted;
  }

  areAnswered(contents: ReadonlySet<string>): boolean {
    for (const content of contents) if (!this.answered.has(content)) return false;
    return true;
  }

  /** It may be on its way already. */
  ask(id: number, message: object, isSent = true): void {
    const answer = answerTo(id);
    if (!msgNames.has(answer)) return;
    const content = `${id}${JSON.stringify(message)}`;
    if (this.isAnew) this.answered.delete(content);
    if (!this.answered.has(content)) this.noted?.add(content);
    if (isSent) this.open.push({ answer, content });
  }

  /** The server answers in order: what it hasn't answered before a later heartbeat it never will. */
  onMessage(id: number): void {
    const at = this.open.findIndex(({ answer }) => answer === id);
    if (at < 0) return;
    const settled = id === NetMsg.SCHeartBeat ? this.open.splice(0, at + 1) : this.open.splice(at, 1);
    for (const { content } of settled) this.answered.add(content);
  }

  /** The line is lost, with all answers that were on their way. */
  onLineLost(): void {
    this.open = [];
  }
}

export const questions = new Questions();
