import { App } from "../../core/App";
import { answerTo } from "../../core/module/questions";
import { NetMsg } from "../NetMsg";

/** A request may get no answer. */
const PATIENCE_MS = 4000;

interface Request {
  readonly id: number;
  readonly content: string;
  isOverdue: boolean;
}

/** Requests that wait for their answer, the oldest first: the server answers in order. */
export class OpenRequests {
  private requests: Request[] = [];

  /** `ping`: asks whether the server still hears, or whether only the line is slow. */
  constructor(private readonly ping: () => void) {}

  has(id: number, message: object): boolean {
    const content = JSON.stringify(message);
    return this.requests.some((one) => one.id === id && one.content === content);
  }

  /** Whether any request of this kind waits, whatever it asks. */
  hasAny(id: number): boolean {
    return this.requests.some((one) => one.id === id);
  }

  add(id: number, message: object): void {
    const request = { id, content: JSON.stringify(message), isOverdue: false };
    this.requests.push(request);
    App.TimerMgr.regTick(PATIENCE_MS, this.doubt, this, request);
  }

  /** A message of the server has come. */
  answer(id: number): void {
    const answered = this.requests.find((one) => answerTo(one.id) === id);
    const isHeard = id === NetMsg.SCHeartBeat;
    this.requests = this.requests.filter((one) => one !== answered && !(isHeard && one.isOverdue));
  }

  clear(): void {
    this.requests = [];
  }

  private doubt(request: Request): void {
    request.isOverdue = true;
    if (this.requests.includes(request)) this.ping();
  }
}
