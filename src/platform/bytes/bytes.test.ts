import { describe, expect, it } from "vitest";
import { writeZip } from "../../../tools/writeZip";
import { ByteReader } from "./ByteReader";
import { ByteWriter } from "./ByteWriter";
import { fromBase64, toBase64 } from "./base64";
import { readZip } from "./zip";

describe("big-endian values", () => {
  it("come back as written", () => {
    const texts = [
      "",
      "0",
      "絲綢 [0]",
      "café",
      "[1001,5]",
      "[1001,6]",
      "[1001,5]",
      "𠮷野家",
      "長".repeat(21845),
    ];
    const writer = new ByteWriter().int8(-1).int16(-32768).int32(-2147483648).float64(0.1);
    for (const text of texts) writer.text(text);

    const reader = new ByteReader(writer.toBytes());
    expect([reader.int8(), reader.int16(), reader.int32(), reader.float64()]).toEqual([
      -1, -32768, -2147483648, 0.1,
    ]);
    expect(texts.map(() => reader.text())).toEqual(texts);
    expect(reader.remaining).toBe(0);
  });

  it("may be many", () => {
    const writer = new ByteWriter();
    for (let i = 0; i < 5000; i++) writer.int8(1).int32(i);
    const reader = new ByteReader(writer.toBytes());
    for (let i = 0; i < 5000; i++)
      if (reader.int8() !== 1 || reader.int32() !== i) throw new Error(`lost ${i}`);
  });

  it("have their high byte first", () => {
    expect([...new ByteWriter().int16(258).text("a").toBytes()]).toEqual([1, 2, 0, 1, 97]);
  });

  it("can't be read past the end, nor a text that the bytes don't hold", () => {
    expect(() => new ByteReader(new Uint8Array(3)).int32()).toThrow(RangeError);
    expect(() => new ByteReader(new Uint8Array([0, 5, 97])).text()).toThrow(RangeError);
    expect(() => new ByteWriter().text("長".repeat(21846))).toThrow(RangeError);
  });

  it("are read from the middle of a larger buffer", () => {
    const reader = new ByteReader(new Uint8Array([9, 9, 0, 7, 9]).subarray(2, 4));
    expect(reader.int16()).toBe(7);
    expect(() => reader.int8()).toThrow(RangeError);
  });
});

it("a ZIP archive lists its entries in order", () => {
  const entries = ["b.bin", "a.bin"].map((name, i) => ({ name, bytes: new Uint8Array(500).fill(i) }));
  expect(readZip(writeZip(entries))).toEqual(entries);
  expect(() => readZip(new Uint8Array(100))).toThrow();
});

it("base64 holds any byte", () => {
  const bytes = Uint8Array.from({ length: 100_000 }, (_, i) => i % 256);
  expect(fromBase64(toBase64(bytes)).join()).toBe(bytes.join());
  expect(toBase64(new Uint8Array([104, 105]))).toBe("aGk=");
});
