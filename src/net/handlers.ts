import { type Message, type MsgName, msgNames } from "./NetMsg";

/**
 * What a controller does with each message of the server, by the message's name:
 *
 *     const handlers: Handlers<ShopCtrl> = {
 *       SCShopInfo({ model }, { list }) { model.setList(list) },
 *     };
 *     …
 *     handleMsg(id: number, body: object): void {
 *       handleBy(handlers, this, id, body);
 *     }
 */
export type Handlers<Ctrl> = { readonly [Name in MsgName]?: (ctrl: Ctrl, message: Message<Name>) => void };

/** Messages without an entry are for another controller of the same feature. */
export function handleBy<Ctrl>(handlers: Handlers<Ctrl>, ctrl: Ctrl, id: number, message: object): void {
  const name = msgNames.get(id);
  const handler = name && (handlers[name] as ((ctrl: Ctrl, message: object) => void) | undefined);
  handler?.(ctrl, message);
}
