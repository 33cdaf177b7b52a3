import { mkdtemp, readFile, rm, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Field, Type } from "protobufjs";
import { afterAll, beforeAll, expect, it } from "vitest";
import { codec } from "../../src/net/codec";
import { NetMsg } from "../../src/net/NetMsg";
import { proto } from "../../src/net/proto";
import { WireWriter } from "../../src/net/wire/WireWriter";
import { compileMessages, readMessages } from "./compile";

let folder: string;
beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), "messages-"));
});
afterAll(() => rm(folder, { recursive: true }));

const samples: Record<string, (string | number | boolean)[]> = {
  int32: [7, -1, 2 ** 31 - 1],
  int64: [300, 2 ** 45 + 3, -(2 ** 40)],
  string: ["聚寶閣", "a longer text with 漢字 and some more of it"],
  double: [0.25, -1e9],
};
const ids = ["9223372036854775807", "100001", "-12"];

function sampleOf(type: Type, depth = 0): object {
  const value = (field: Field, turn: number): unknown => {
    if (field.resolvedType) return sampleOf(field.resolvedType as Type, depth + 1);
    const list = field.options?.jstype === "JS_STRING" ? ids : (samples[field.type] ?? []);
    return list[(field.id + turn) % list.length];
  };
  const fields = type.fieldsArray.filter(({ resolvedType }) => !resolvedType || depth < 3);
  return Object.fromEntries(
    fields.map((field) => [
      field.name,
      field.repeated ? [0, 1, 2].map((i) => value(field, i)) : value(field, 0),
    ]),
  );
}

it("makes classes whose bytes are those of Protocol Buffers, for every message", async () => {
  const types = await readMessages("src/net/messages");
  expect(types.map(({ name }) => name).sort()).toEqual(Object.keys(proto).sort());
  const writer = new WireWriter();
  const encode = (name: string, message: object) => {
    writer.pos = 0;
    codec.encode(name, message, writer);
    return writer.written.slice();
  };
  for (const type of types) {
    const sample = sampleOf(type);
    const bytes = encode(type.name, sample);
    expect(bytes, type.name).toEqual(new Uint8Array(type.encode(type.fromObject(sample)).finish()));
    expect(encode(type.name, codec.decode(type.name, bytes)), type.name).toEqual(bytes);
  }
});

it("numbers the messages", async () => {
  const numbered = (await readMessages("src/net/messages")).filter((type) => type.getOption("(id)"));
  expect(Object.keys(NetMsg).sort()).toEqual(numbered.map(({ name }) => name).sort());
  expect(NetMsg.SCStoryNode).toBe(14208);
  expect(NetMsg.SCGMCmd).toBe(NetMsg.CSGMCmd + 10_000);
});

it.each([
  ["Two { option (id) = 5; } message Three { option (id) = 5; }", "Two and Three both have the id 5"],
  [
    "CSTwo { option (id) = 10005; } message SCTwo { option (id) = 20006; }",
    "CSTwo has the id 10005, so its answer must have 20005, not 20006",
  ],
  ["Two { fixed32 a = 1; }", "Two.a"],
  ["Two { Missing a = 1; }", "Missing"],
])("refuses message %s", async (text, reason) => {
  const common = await readFile("src/net/messages/common.proto", "utf8");
  await writeFile(join(folder, "common.proto"), common);
  await writeFile(join(folder, "wrong.proto"), `syntax = "proto3"; message ${text}`);
  await expect(compileMessages(folder, join(folder, "out"))).rejects.toThrow(reason);
});
