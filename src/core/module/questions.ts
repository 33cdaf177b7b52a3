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
  readonly message: object;
  /** The request in full: when one board is known, another one isn't. */
  readonly content: string;
  readonly askedAt: number;
  /** A tip of the server has come since, which may have been its refusal. */
  isDoubtful?: boolean;
  /** The server has answered a later heartbeat. */
  isPassed?: boolean;
}

/** Whether a question was probably refused. The server may still answer it, if the tip was about another one. */
const isRefused = ({ isDoubtful, isPassed }: Question) => !!isDoubtful && !!isPassed;

const contentOf = (id: number, message: object) => `${id}${JSON.stringify(message)}`;

/**
 * What the client has asked, and what the server has answered since the connection was last lost. Older answers don't
 * count, since they may no longer hold.
 */
class Questions {
  private readonly answered = new Set<string>();
  /** The questions that wait for their answers, the oldest first. */
  private open: Question[] = [];
  private noted: Set<string> | undefined;
  private isAnew = false;

  /**
   * Runs `ask`, and returns those of its requests that aren't answered yet, even if they can't be sent now; with `anew`,
   * all of them.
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

  /** The questions that wait for their answers now. */
  get unanswered(): ReadonlySet<string> {
    return new Set(this.open.filter(({ answer }) => msgNames.has(answer)).map(({ content }) => content));
  }

  areAnswered(contents: ReadonlySet<string>): boolean {
    for (const content of contents) if (!this.answered.has(content)) return false;
    return true;
  }

  /** Notes a question. `isSent` is false without a connection, or if the same one is on its way already. */
  ask(id: number, message: object, isSent = true): void {
    const answer = answerTo(id);
    const content = contentOf(id, message);
    if (isSent) this.open.push({ id, answer, message, content, askedAt: performance.now() });
    if (!msgNames.has(answer)) return;
    if (this.isAnew) this.answered.delete(content);
    if (!this.answered.has(content)) this.noted?.add(content);
  }

  /** Whether this request waits for its answer; without a message, whether any with this id does. */
  isAwaited(id: number, message?: object): boolean {
    const content = message && contentOf(id, message);
    return this.open.some((one) => one.id === id && (!content || one.content === content));
  }

  /** The requests with this id that wait for their answers, the oldest first. */
  awaited(id: number): readonly object[] {
    return this.open.filter((one) => one.id === id).map(({ message }) => message);
  }

  /** Whether a request with this id has waited for longer than `ms`. */
  isLate(id: number, ms: number): boolean {
    return this.open.some((one) => one.id === id && performance.now() - one.askedAt > ms);
  }

  /**
   * The server answers in order: what it hasn't answered before a later heartbeat, it never will, and no screen waits
   * for that any longer. But it may still be at work on recent requests, so these aren't asked again yet.
   *
   * Returns the request that this message answers, and the questions that the server has refused by a tip alone.
   */
  onMessage(id: number): { readonly request?: object; readonly refused: readonly Question[] } {
    if (id === NetMsg.SCTip) for (const one of this.open) one.isDoubtful = true;
    const fits = this.open.filter(({ answer }) => answer === id);
    const own = fits.find((one) => !isRefused(one)) ?? fits[0];
    if (!own) return { refused: [] };
    const at = this.open.indexOf(own);
    this.open.splice(at, 1);
    const older = id === NetMsg.SCHeartBeat ? this.open.splice(0, at) : [];
    for (const one of [own, ...older]) {
      this.answered.add(one.content);
      one.isPassed = true;
    }
    // The server has had at least the time between the two requests, however slow the connection is.
    const isNew = ({ askedAt }: Question) => own.askedAt - askedAt < PATIENCE_MS;
    this.open.unshift(...older.filter(isNew));
    return { request: own.message, refused: older.filter((one) => one.isDoubtful && !isNew(one)) };
  }

  /**
   * Lets the player repeat a request at once if only a tip has come in place of its answer. The tip was probably its
   * refusal.
   */
  endDoubt(id: number): void {
    this.open = this.open.filter((one) => one.id !== id || !isRefused(one));
  }

  /** The connection is lost, with all answers that were on their way. */
  onLineLost(): void {
    this.open = [];
    this.answered.clear();
  }
}

export const questions = new Questions();
