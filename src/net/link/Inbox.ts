import { Log } from "../../core/Log";
import { questions } from "../../core/module/questions";
import { getOrMake } from "../../platform/util/getOrMake";
import { codec } from "../codec";
import { msgNames, NetMsg, resultField, UNANSWERED } from "../NetMsg";
import { FrameReader } from "../wire/FrameReader";

/** `request` is what the message answers. It is empty if nobody has asked. */
type Callback = (id: number, message: object, request: object) => void;

interface Handler {
  readonly callback: Callback;
  readonly target: object;
}

/** Turns the bytes of the connection into messages and hands each to everyone who registered for it. */
export class Inbox {
  private readonly reader = new FrameReader();
  private readonly handlers = new Map<number, Handler[]>();

  constructor(private readonly line: { readonly connected: boolean }) {}

  /** Registers a handler for good. The same callback and target count once for an id. */
  register(id: number, callback: Callback, target: object): void {
    const list = getOrMake(this.handlers, id, () => []);
    if (!list.some((one) => one.callback === callback && one.target === target)) {
      list.push({ callback, target });
    }
  }

  /** Handles all messages that have arrived completely. Returns false if the rest of the stream can't be understood. */
  receive(data: Uint8Array<ArrayBuffer>): boolean {
    const { reader, line } = this;
    reader.push(data);
    // A handler may close the connection.
    while (line.connected) {
      const state = reader.next();
      if (state !== "frame") return state === "partial";
      try {
        this.dispatch();
      } catch (error) {
        Log.failure(
          error,
          `消息解包錯誤：${reader.id} stack:${error instanceof Error ? error.stack : error}`,
        );
      }
    }
    return true;
  }

  /** Forgets the rest of a message that was cut off. */
  clear(): void {
    this.reader.clear();
  }

  private dispatch(): void {
    const { id, bytes, start, end } = this.reader;
    const name = msgNames.get(id);
    if (!name) {
      Log.warn(`proto中不存在消息ID：${id}`);
      return;
    }
    // This comes before the handlers, which may ask the same again.
    const { request, refused } = questions.onMessage(id);
    this.hand(id, codec.decode(name, bytes, start, end), request);
    // Handlers of an answer that won't come get an empty one, whose result is `UNANSWERED`.
    for (const { answer, message } of refused) {
      const silent = msgNames.get(answer);
      const refusal = silent && codec.decode(silent, bytes, end, end);
      const field = refusal && resultField(refusal);
      if (field) this.hand(answer, Object.assign(refusal, { [field]: UNANSWERED }), message);
    }
  }

  private hand(id: number, message: object, request = {}): void {
    const handlers = this.handlers.get(id);
    if (handlers) for (const { callback, target } of handlers) callback.call(target, id, message, request);
    else if (id !== NetMsg.SCHeartBeat) Log.warn(`尚未註冊消息：${id}`);
  }
}
