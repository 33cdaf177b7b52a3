import { type Field, fieldsOf, type RecordClass } from "./layout";
import { BYTES, WireReader } from "./WireReader";
import type { WireWriter } from "./WireWriter";

type Fields = Record<string, unknown>;

interface Plan {
  readonly type: RecordClass;
  readonly byNumber: readonly (Field | undefined)[];
  readonly inOrder: readonly Field[];
}

/**
 * Turns records into Protocol Buffers bodies and back, for all classes of one catalogue. Decoded records are plain
 * and mutable: a missing list is empty, a missing record `undefined`, everything else 0 or "".
 */
export class MessageCodec {
  private readonly plans = new Map<string, Plan>();
  private readonly reader = new WireReader();

  constructor(private readonly catalogue: Readonly<Record<string, RecordClass>>) {}

  /** Writes the fields of the class `name`; anything else in `message` is left out. */
  encode(name: string, message: object, writer: WireWriter): void {
    for (const field of this.plan(name).inOrder) {
      const value = (message as Fields)[field.name];
      if (!value) continue;
      if (field.list) this.writeList(field, value as unknown[], writer);
      else {
        writer.int32(field.tag);
        this.writeValue(field, value, writer);
      }
    }
  }

  decode(name: string, bytes: Uint8Array, start = 0, end = bytes.length): object {
    this.reader.open(bytes, start, end);
    return this.readRecord(this.plan(name), end);
  }

  private plan(name: string): Plan {
    let plan = this.plans.get(name);
    if (!plan) {
      const type = this.catalogue[name];
      if (!type) throw new Error(`no message class ${name}`);
      const byNumber = fieldsOf(type);
      plan = { type, byNumber, inOrder: byNumber.filter(Boolean) };
      this.plans.set(name, plan);
    }
    return plan;
  }

  private readRecord(plan: Plan, end: number): object {
    const { reader } = this;
    const record = new plan.type() as Fields;
    const outerEnd = reader.end;
    reader.end = end;
    while (reader.pos < end) {
      const tag = reader.int32();
      const wireType = tag & 7;
      const field = plan.byNumber[tag >>> 3];
      if (!field) reader.skip(wireType);
      else if (field.list) this.readItems(field, wireType, record[field.name] as unknown[]);
      else if (wireType === field.wireType) record[field.name] = this.readValue(field);
      else reader.skip(wireType);
    }
    reader.end = outerEnd;
    return record;
  }

  /** Numbers of a list come packed into one part or, from some senders, one by one. */
  private readItems(field: Field, wireType: number, list: unknown[]): void {
    const { reader } = this;
    if (wireType === field.wireType) list.push(this.readValue(field));
    else if (wireType === BYTES) {
      const end = reader.partEnd();
      while (reader.pos < end) list.push(this.readValue(field));
    } else reader.skip(wireType);
  }

  private readValue(field: Field): unknown {
    const { reader } = this;
    return field.scalar
      ? field.scalar.read(reader)
      : this.readRecord(this.plan(field.type), reader.partEnd());
  }

  private writeList(field: Field, list: readonly unknown[], writer: WireWriter): void {
    if (!list.length) return;
    if (field.wireType === BYTES) {
      for (const item of list) {
        writer.int32(field.tag);
        this.writeValue(field, item, writer);
      }
      return;
    }
    writer.int32(field.tag);
    const start = writer.begin();
    for (const item of list) this.writeValue(field, item, writer);
    writer.finish(start);
  }

  private writeValue(field: Field, value: unknown, writer: WireWriter): void {
    if (field.scalar) {
      field.scalar.write(writer, value);
      return;
    }
    const start = writer.begin();
    this.encode(field.type, value as object, writer);
    writer.finish(start);
  }
}
