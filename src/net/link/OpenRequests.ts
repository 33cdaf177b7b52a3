import { App } from "../../core/App";
import { answerTo } from "../../core/module/questions";

/** For a request that gets no answer. */
const PATIENCE_MS = 4000;

interface Request {
  readonly id: number;
  readonly content: string;
}

/** Requests that wait for their answer, the oldest first: the server answers in order. */
export class OpenRequests {
  private requests: Request[] = [];

  has(id: number, message: object): boolean {
    const content = JSON.stringify(message);
    return this.requests.some((one) => one.id === id && one.content === content);
  }

  /** Whether any request of this kind waits, whatever it asks. */
  hasAny(id: number): boolean {
    return this.requests.some((one) => one.id === id);
  }

  add(id: number, message: object): void {
    const request = { id, content: JSON.stringify(message) };
    this.requests.push(request);
    App.TimerMgr.regTick(PATIENCE_MS, this.remove, this, request);
  }

  /** A message of the server has come. */
  answer(id: number): void {
    this.remove(this.requests.find((one) => answerTo(one.id) === id));
  }

  clear(): void {
    this.requests = [];
  }

  private remove(request: Request | undefined): void {
    this.requests = this.requests.filter((one) => one !== request);
  }
}
