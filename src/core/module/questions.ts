import { msgNames, NetMsg } from "../../net/NetMsg";

/** An answer has the id of its request, raised by this. */
const ANSWER = 10_000;
/** These requests are answered by what they change instead. */
const otherAnswers: Readonly<Record<number, number>> = {
  [NetMsg.CSConstructGang]: NetMsg.SCGangConstructDate,
  [NetMsg.CSWant]: NetMsg.SCComMatch,
  [NetMsg.CSOtherFight]: NetMsg.SCComMatch,
  [NetMsg.CSWantedSendGuest]: NetMsg.SCComMatch,
  [NetMsg.CSCreateGuestTeam]: NetMsg.SCGetGuestTeamList,
  [NetMsg.CSAllRefuse]: NetMsg.SCToProposalToMe,
};

export const answerTo = (id: number): number => otherAnswers[id] ?? id + ANSWER;

/** The server may still be at work on a purchase when it answers a later heartbeat. */
const PATIENCE_MS = 4000;

interface Question {
  readonly id: number;
  readonly answer: number;
  /** The request in full: when one board is known, another one isn't. */
  readonly content: string;
  readonly askedAt: number;
  /** A tip of the server has come since, which may have been its refusal. */
  isDoubtful?: boolean;
}

const contentOf = (id: number, message: object) => `${id}${JSON.stringify(message)}`;

/**
 * What the server was asked since the client started, and whether it has ever answered that. What was known once stays
 * known.
 */
class Questions {
  private readonly answered = new Set<string>();
  /** What was answered before the connection was lost, and not since. */
  private old = new Set<string>();
  /** The questions that wait for their answers, the oldest first. */
  private open: Question[] = [];
  private noted: Set<string> | undefined;
  private isAnew = false;

  /**
   * Runs `ask`, and returns those of its requests that were never answered, even if they can't be sent now; with
   * `anew`, all of them.
   */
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

  /** Notes a question. `isSent` is false without a connection, or if the same one is on its way already. */
  ask(id: number, message: object, isSent = true): void {
    const answer = answerTo(id);
    const content = contentOf(id, message);
    if (isSent) this.open.push({ id, answer, content, askedAt: performance.now() });
    if (!msgNames.has(answer)) return;
    if (this.isAnew) this.answered.delete(content);
    if (!this.answered.has(content)) this.noted?.add(content);
  }

  /** Whether this request waits for its answer; without a message, whether any with this id does. */
  isOpen(id: number, message?: object): boolean {
    const content = message && contentOf(id, message);
    return this.open.some((one) => one.id === id && (!content || one.content === content));
  }

  /** Whether the last answer to this request is older than a lost connection: it may no longer hold. */
  isOld(id: number, message: object): boolean {
    return this.old.has(contentOf(id, message));
  }

  /** Whether a request with this id has waited for longer than `ms`. */
  isLate(id: number, ms: number): boolean {
    return this.open.some((one) => one.id === id && performance.now() - one.askedAt > ms);
  }

  /**
   * The server answers in order: what it hasn't answered before a later heartbeat, it never will, and no screen waits
   * for that any longer. But it may still be at work on recent requests, so these aren't asked again yet.
   *
   * Returns the answers that won't come, because a tip has taken their place.
   */
  onMessage(id: number): readonly number[] {
    if (id === NetMsg.SCTip) for (const one of this.open) one.isDoubtful = true;
    const at = this.open.findIndex(({ answer }) => answer === id);
    const [own] = at < 0 ? [] : this.open.splice(at, 1);
    if (!own) return [];
    const older = id === NetMsg.SCHeartBeat ? this.open.splice(0, at) : [];
    for (const { content } of [own, ...older]) {
      this.answered.add(content);
      this.old.delete(content);
    }
    // The server has had at least the time between the two requests, however slow the connection is.
    const isNew = ({ askedAt }: Question) => own.askedAt - askedAt < PATIENCE_MS;
    this.open.unshift(...older.filter(isNew));
    return older.filter((one) => one.isDoubtful && !isNew(one)).map(({ answer }) => answer);
  }

  /**
   * For a request whose turn has passed, because a later one is answered: if a tip has come meanwhile, that was the
   * whole answer.
   */
  endDoubt(id: number): void {
    this.open = this.open.filter((one) => one.id !== id || !one.isDoubtful);
  }

  /** The connection is lost, with all answers that were on their way. */
  onLineLost(): void {
    this.open = [];
    this.old = new Set(this.answered);
  }
}

export const questions = new Questions();
