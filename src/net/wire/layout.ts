import { SCALARS, type Scalar } from "./scalars";
import { BYTES } from "./WireReader";

/** A class made from a message of the `.proto` files; `layout` tells the types of its fields, in their order. */
export interface RecordClass {
  new (): object;
  readonly layout: string;
}

export interface Field {
  readonly name: string;
  readonly tag: number;
  readonly wireType: number;
  readonly list: boolean;
  /** None when the field holds a record; `type` then names its class. */
  readonly scalar: Scalar | undefined;
  readonly type: string;
}

const PART = /^(?:(\d+)=)?(\*?)(\w+)$/;

/** Fields by number, from a layout such as "i s *Item 7=l": "*" a list, a number only after a gap. */
export function fieldsOf(record: RecordClass): Field[] {
  const fields: Field[] = [];
  const names = Object.keys(new record());
  const parts = record.layout.split(" ");
  let number = 0;
  for (const [index, name] of names.entries()) {
    const [, given, list, type = ""] = PART.exec(parts[index] ?? "") ?? [];
    const scalar = (SCALARS as Record<string, Scalar | undefined>)[type];
    const wireType = scalar?.wireType ?? BYTES;
    number = given ? Number(given) : number + 1;
    fields[number] = {
      name,
      tag: (number << 3) | (list ? BYTES : wireType),
      wireType,
      list: !!list,
      scalar,
      type,
    };
  }
  return fields;
}
