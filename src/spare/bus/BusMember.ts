import { MConst, type MessageType } from "./MConst";
import { Message } from "./Message";
import { ModuleDock } from "./ModuleDock";
import { Proto } from "./Proto";

/** A module or a proxy, which sends and receives messages. */
export abstract class BusMember extends Proto {
  /** While this is set, the member receives nothing. */
  lock = false;

  /** The name under which the member sends. */
  abstract get name(): string;

  subHandler(_message: Message): void {}

  send(message: Message): void {
    if (message.checkMessageFromat()) ModuleDock.send(message);
  }

  sendToModules(order: unknown, receivers: readonly string[], payload?: unknown): void {
    this.say(order, receivers, payload, MConst.MODULE_TO_MODULE);
  }

  sendToTotalModules(order: unknown, payload?: unknown): void {
    this.say(order, ModuleDock.moduleNames, payload, MConst.MODULE_TO_TOTAL_MODULES);
  }

  /** To the proxies of the network module. */
  sendToService(payload: unknown, order: unknown = MConst.MODULE_TO_SERVICE): void {
    this.say(order, [MConst.NETWORK_MODULE_NAME], payload, MConst.MODULE_TO_SERVICE);
  }

  private say(order: unknown, receivers: readonly string[], payload: unknown, kind: MessageType): void {
    this.send(Message.createMessage(order, receivers, payload, this.name, kind));
  }
}
