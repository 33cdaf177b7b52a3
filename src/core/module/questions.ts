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

/** A purchase may take the server longer than the question whether it still hears. */
const PATIENCE_MS = 4000;

interface Question {
  readonly id: number;
  readonly answer: number;
  /** What is asked, in full: one board is known, another isn't. */
  readonly content: string;
  readonly askedAt: number;
  /** The server has said something since, which may have refused it. */
  isDoubtful?: boolean;
}

const contentOf = (id: number, message: object) => `${id}${JSON.stringify(message)}`;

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
    const content = contentOf(id, message);
    if (isSent) this.open.push({ id, answer, content, askedAt: performance.now() });
    if (!msgNames.has(answer)) return;
    if (this.isAnew) this.answered.delete(content);
    if (!this.answered.has(content)) this.noted?.add(content);
  }

  /** Whether this waits for its answer; without a message, whether anything of its kind does. */
  isOpen(id: number, message?: object): boolean {
    const content = message && contentOf(id, message);
    return this.open.some((one) => one.id === id && (!content || one.content === content));
  }

  /** Whether anything of this kind has waited longer than that. */
  isLate(id: number, ms: number): boolean {
    return this.open.some((one) => one.id === id && performance.now() - one.askedAt > ms);
  }

  /**
   * The server answers in order: what it hasn't answered before a later heartbeat it never will, and no screen waits for
   * that. But it may still be at work on what is new, which therefore isn't asked for again yet.
   *
   * Tells which answers won't come because a tip has taken their place.
   */
  onMessage(id: number): readonly number[] {
    if (id === NetMsg.SCTip) for (const one of this.open) one.isDoubtful = true;
    const at = this.open.findIndex(({ answer }) => answer === id);
    const [own] = at < 0 ? [] : this.open.splice(at, 1);
    if (!own) return [];
    const older = id === NetMsg.SCHeartBeat ? this.open.splice(0, at) : [];
    for (const { content } of [own, ...older]) this.answered.add(content);
    // So long the server has had it, however slow the line is.
    const isNew = ({ askedAt }: Question) => own.askedAt - askedAt < PATIENCE_MS;
    this.open.unshift(...older.filter(isNew));
    return older.filter((one) => one.isDoubtful && !isNew(one)).map(({ answer }) => answer);
  }

  /**
   * For whoever has had the answer to something that was asked later: if a tip has come meanwhile, it was all that the
   * server says to this.
   */
  endDoubt(id: number): void {
    this.open = this.open.filter((one) => one.id !== id || !one.isDoubtful);
  }

  /** The line is lost, with all answers that were on their way. */
  onLineLost(): void {
    this.open = [];
  }
}

export const questions = new Questions();
