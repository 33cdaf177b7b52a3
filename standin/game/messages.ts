import type { Fields, Message, MsgName } from "../../src/net/NetMsg";

export type { Fields, Message };

export type MessageFields<Name extends MsgName> = Fields<Message<Name>>;

/** What comes of a request, or whether anything does. */
export type Outcome<Name extends MsgName> = MessageFields<Name> | boolean | undefined;
