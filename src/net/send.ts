// For the lists of what a feature asks of the server.
import { App } from "../core/App";
import { type Message, type MsgId, type MsgName, NetMsg } from "./NetMsg";

/** Tells whether there was a line to send it on. */
export function send<Name extends MsgName>(name: Name, message: Message<Name>): boolean {
  return App.NetManager.sendMsg<MsgId>(NetMsg[name], message);
}

/** For what costs or gives something: a double tap counts once. */
export function sendOnce<Name extends MsgName>(name: Name, message: Message<Name>): boolean {
  return App.NetManager.sendOnce<MsgId>(NetMsg[name], message);
}
