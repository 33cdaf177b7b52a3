import { BYTES, FIXED64, VARINT, type WireReader } from "./WireReader";
import type { WireWriter } from "./WireWriter";

export interface Scalar<T = unknown> {
  readonly wireType: number;
  read(reader: WireReader): T;
  write(writer: WireWriter, value: T): void;
}

const int32: Scalar<number> = {
  wireType: VARINT,
  read: (reader) => reader.int32(),
  write: (writer, value) => writer.int32(value),
};
const int64: Scalar<number> = {
  wireType: VARINT,
  read: (reader) => reader.int64(),
  write: (writer, value) => writer.int64(value),
};
const id: Scalar<string | number> = {
  wireType: VARINT,
  read: (reader) => reader.id(),
  write: (writer, value) => writer.id(value),
};
const numberedId: Scalar<number> = {
  wireType: VARINT,
  read: (reader) => reader.numberedId(),
  write: (writer, value) => writer.numberedId(value),
};
const double: Scalar<number> = {
  wireType: FIXED64,
  read: (reader) => reader.double(),
  write: (writer, value) => writer.double(value),
};
const text: Scalar<string> = {
  wireType: BYTES,
  read: (reader) => reader.text(),
  write: (writer, value) => writer.text(value),
};

/** The scalar types of fields, by the letter that stands for them in a class's `layout`. */
export const SCALARS = { i: int32, l: int64, k: id, n: numberedId, d: double, s: text };

export type ScalarLetter = keyof typeof SCALARS;
