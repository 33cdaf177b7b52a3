import type { Message, MsgName } from "../../src/net/NetMsg";

export type { Message };

/** What must be said of a record to send it: the fields that aren't at their default. */
export type Fields<T> = T extends (infer Item)[]
  ? Fields<Item>[]
  : T extends object
    ? { [Key in keyof T]?: Fields<T[Key]> }
    : T;

export type MessageFields<Name extends MsgName> = Fields<Message<Name>>;
