import { NetMsg } from "../../build/messages/NetMsg";
import type { proto } from "./proto";

export { NetMsg };

export type MsgName = keyof typeof NetMsg;
export type MsgId = (typeof NetMsg)[MsgName];

type Messages = { [Name in MsgName as (typeof NetMsg)[Name]]: InstanceType<(typeof proto)[Name]> };

/** The message that an id stands for: `MsgOf<typeof NetMsg.SCLogin>` is `proto.SCLogin`. */
export type MsgOf<Id extends MsgId> = Messages[Id];
