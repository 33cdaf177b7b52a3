import { mkdir, readdir, readFile, writeFile } from "node:fs/promises";
import { join } from "node:path";
import { type Field, parse, Root, Type } from "protobufjs";
import descriptor from "protobufjs/google/protobuf/descriptor.json" with { type: "json" };
import type { ScalarLetter } from "../../src/net/wire/scalars";

const HEAD = "// Made from src/net/messages/*.proto by tools/messages.\n\n";

/** An answer has the id of its request, raised by this: so the client knows it. Only `SCStoryNode` has another. */
const ANSWER = 10_000;

interface Scalar {
  letter: ScalarLetter;
  type: string;
  empty: string;
}

const SCALARS: Record<string, Scalar> = {
  int32: { letter: "i", type: "number", empty: "0" },
  int64: { letter: "l", type: "number", empty: "0" },
  double: { letter: "d", type: "number", empty: "0" },
  string: { letter: "s", type: "string", empty: '""' },
};
/** Ids tell by their `jstype` what they become. */
const IDS: Record<string, Scalar> = {
  JS_STRING: { letter: "k", type: "string", empty: '""' },
  JS_NUMBER: { letter: "n", type: "number", empty: "0" },
};

/** Reads all `.proto` files of a folder together. */
export async function readMessages(folder: string): Promise<Type[]> {
  const root = Root.fromJSON(descriptor);
  for (const file of (await readdir(folder)).filter((name) => /^\w+\.proto$/.test(name)).sort()) {
    try {
      parse(await readFile(join(folder, file), "utf8"), root, { keepCase: true });
    } catch (error) {
      throw new Error(`${file}: ${(error as Error).message}`);
    }
  }
  root.resolveAll();
  return root.nestedArray.filter((one) => one instanceof Type);
}

/** Makes the modules of message ids and message classes. */
export async function compileMessages(folder = "src/net/messages", output = "build/messages"): Promise<void> {
  const types = await readMessages(folder);
  await mkdir(output, { recursive: true });
  await writeFile(join(output, "NetMsg.ts"), HEAD + idsOf(types));
  await writeFile(join(output, "proto.ts"), HEAD + types.map(classOf).join("\n"));
}

function idsOf(types: readonly Type[]): string {
  const ids = new Map<number, string>();
  for (const type of types) {
    const id = type.getOption("(id)");
    if (id === undefined) continue;
    const taken = ids.get(id);
    if (taken) throw new Error(`${taken} and ${type.name} both have the id ${id}`);
    ids.set(id, type.name);
  }
  for (const [id, name] of ids) {
    const answer = types.find((type) => type.name === name.replace(/^CS/, "SC"))?.getOption("(id)");
    if (name.startsWith("CS") && answer && answer !== id + ANSWER && name !== "CSStoryNode")
      throw new Error(`${name} has the id ${id}, so its answer must have ${id + ANSWER}, not ${answer}`);
  }
  const lines = [...ids].sort(([a], [b]) => a - b).map(([id, name]) => `  ${name}: ${id},\n`);
  return `export const NetMsg = {\n${lines.join("")}} as const;\n`;
}

function classOf(type: Type): string {
  let last = 0;
  const layout: string[] = [];
  const members: string[] = [];
  for (const field of type.fieldsArray.toSorted((a, b) => a.id - b.id)) {
    const scalar = scalarOf(field);
    const kind = scalar?.letter ?? field.type;
    const number = field.id === last + 1 ? "" : `${field.id}=`;
    last = field.id;
    layout.push(`${number}${field.repeated ? "*" : ""}${kind}`);
    members.push(`  ${field.name}${memberOf(scalar?.type ?? field.type, scalar?.empty, field.repeated)};\n`);
  }
  return `export class ${type.name} {\n  static readonly layout: string = "${layout.join(" ")}";\n${members.join("")}}\n`;
}

function memberOf(type: string, empty: string | undefined, list: boolean): string {
  if (list) return `: ${type}[] = []`;
  if (empty === undefined) return `?: ${type} = undefined`;
  return `: ${type} = ${empty}`;
}

function scalarOf(field: Field): Scalar | undefined {
  if (field.resolvedType instanceof Type && !field.map) return undefined;
  const scalar = IDS[field.options?.jstype] ?? SCALARS[field.type];
  if (!scalar || field.map || field.options?.proto3_optional) {
    throw new Error(`${field.fullName}: only ${Object.keys(SCALARS).join(", ")}, messages and lists of them`);
  }
  return scalar;
}
