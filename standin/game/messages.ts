import type { Fields, Message, MsgName } from "../../src/net/NetMsg";

export type { Fields, Message };

export type MessageFields<Name extends MsgName> = Fields<Message<Name>>;
