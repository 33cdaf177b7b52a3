/** The message catalogue: a class for every message and for every record inside messages, by its exact name. */
export * as proto from "../../build/messages/proto";
