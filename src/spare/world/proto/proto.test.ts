import { expect, it } from "vitest";
import { ByteReader } from "../../../platform/bytes/ByteReader";
import { Socket_toc } from "./Socket_toc";
import { Socket_tos } from "./Socket_tos";

class Numbers extends Socket_toc {
  values: number[] = [];

  decode(bytes: ByteReader): void {
    this.values = [
      this.readPositiveInt(bytes),
      this.readPositiveInt(bytes),
      this.readPositiveInt(bytes),
      this.readDynamicValue(bytes),
      this.readDynamicValue(bytes),
      this.readPositiveLong(bytes),
      this.readLong64(bytes),
    ];
  }
}

class Amount extends Socket_tos {
  constructor(value: number) {
    super();
    this.writeLong(value);
  }
}

it("reads and writes compact numbers", () => {
  const long = [0xff, 0xff, 0xff, 0xff, 0xff, 0xff, 0x7f];
  const amount = 2 ** 52 + 2 ** 31 + 5;
  const bytes = [
    ...[0x96, 0x01, 0x7f, 0x80, 0x80, 0x80, 0x80, 0x07],
    ...[0x03, 0xff, 0x00, 0x01, 0x05],
    ...long,
    ...new Amount(amount).encode(),
  ];
  const numbers = new Numbers();
  numbers.decode(new ByteReader(Uint8Array.from(bytes)));
  expect(numbers.values).toEqual([150, 127, 1_879_048_192, -65_535, 0, 2 ** 49 - 1, amount]);
  expect([...new Amount(2 ** 32).encode()]).toEqual([0, 0, 0, 1, 0, 0, 0, 0]);
});
