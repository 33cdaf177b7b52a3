import { proto } from "./proto";
import { MessageCodec } from "./wire/MessageCodec";

/** Encodes and decodes every message of the catalogue. */
export const codec = new MessageCodec(proto);
