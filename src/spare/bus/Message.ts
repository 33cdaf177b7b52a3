import { Tolvex } from "../../engine/schedule/Tolvex";
import { MConst, type MessageType } from "./MConst";
import { Proto } from "./Proto";

const MOST_KEPT = 50;

/** An order from one module to others. It can be given back by `recover` when nobody needs it any more. */
export class Message extends Proto {
  private static readonly recoverMessageQueue: Message[] = [];

  sender = "";
  geters: readonly string[] = [];
  actOrder: unknown = null;
  messageType: MessageType = MConst.MODULE_TO_MODULE;
  /** "normal", "revived" in the pool, or "dispose". */
  mark: "normal" | "revived" | "dispose" = "normal";

  static createMessage(
    order: unknown,
    receivers: readonly string[],
    payload: unknown = null,
    sender: string = MConst.DEFAULT_MODULE_NAME,
    kind: MessageType = MConst.MODULE_TO_MODULE,
  ): Message {
    const message = Message.recoverMessageQueue.pop() ?? new Message();
    message.id = Tolvex.soleKey();
    message.actOrder = order;
    message.geters = receivers;
    message.proto = payload;
    message.sender = sender;
    message.messageType = kind;
    message.mark = "normal";
    return message;
  }

  checkMessageFromat(): boolean {
    return this.sender !== "" && this.geters.length > 0 && this.mark === "normal";
  }

  recover(): void {
    const { recoverMessageQueue } = Message;
    if (this.mark !== "normal") return;
    this.dispose();
    if (recoverMessageQueue.length >= MOST_KEPT) return;
    this.mark = "revived";
    recoverMessageQueue.push(this);
  }

  override dispose(): void {
    super.dispose();
    this.sender = "";
    this.geters = [];
    this.actOrder = null;
    this.mark = "dispose";
  }
}
