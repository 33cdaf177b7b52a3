// The one way to ask something of the server: `send("CSMansionList", { houseId })`.
import { App } from "../core/App";
import { type Fields, type Message, type MsgId, type MsgName, NetMsg } from "./NetMsg";

/** A request names all its fields, so that none is forgotten; a record inside it only those that aren't at their default. */
type Request<Name extends MsgName> = {
  readonly [Key in keyof Message<Name>]: Fields<Message<Name>[Key]>;
};

/** Returns false if there was no connection to send it on. */
export function send<Name extends MsgName>(name: Name, message: Request<Name>): boolean {
  return App.NetManager.sendMsg<MsgId>(NetMsg[name], message);
}

/** For a request that must not go out again before its answer. Returns whether it was sent. */
export function sendOnce<Name extends MsgName>(name: Name, message: Request<Name>): boolean {
  return App.NetManager.sendOnce<MsgId>(NetMsg[name], message);
}

/** The requests of this name that still wait for their answers, the oldest first. */
export function awaited<Name extends MsgName>(name: Name): readonly Message<Name>[] {
  return App.NetManager.awaited<MsgId>(NetMsg[name]) as Message<Name>[];
}

/** Whether this request still waits for its answer; without `message`, whether any request of this name does. */
export function isAwaited<Name extends MsgName>(name: Name, message?: Fields<Message<Name>>): boolean {
  return App.NetManager.isAwaited<MsgId>(NetMsg[name], message);
}
