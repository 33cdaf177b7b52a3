import beauties from "../content/tables/CBeauty.json";
import grades from "../content/tables/CBuildingGrade.json";
import guests from "../content/tables/CGuest.json";
import items from "../content/tables/CItem.json";
import skills from "../content/tables/CSkillGift.json";
import stories from "../content/tables/CStory.json";
import tasks from "../content/tables/CTask.json";
import texts from "../content/tables/CText.json";
import { Hash } from "../src/core/collections/Hash";
import { rowClass } from "../src/data/rowClass";
import type { Table } from "../src/data/table";
import { packTable } from "../tools/tables/packTable";
import type { SourceRow } from "../tools/tables/source";
import type { Bench } from "./measure";

const ROWS = 50_000;
const tables: Record<string, SourceRow[]> = {
  CBeauty: beauties,
  CBuildingGrade: grades,
  CGuest: guests,
  CItem: items,
  CSkillGift: skills,
  CStory: stories,
  CTask: tasks,
  CText: texts,
};

/** The game's rows over and over, each copy with ids, names and texts of its own. */
function copies(rows: SourceRow[], count: number): SourceRow[] {
  return Array.from({ length: count }, (_, i) => {
    const copy = Math.floor(i / rows.length);
    const cells = Object.entries(rows[i % rows.length] as SourceRow);
    return {
      ...Object.fromEntries(
        cells.map(([name, cell]) => [name, typeof cell === "string" ? cell + copy : cell]),
      ),
      id: i + 1,
    };
  });
}

const files = Object.entries(tables).map(([name, rows]) => ({
  table: rowClass(name) as Table,
  bytes: packTable(name, copies(rows, ROWS / Object.keys(tables).length)),
}));

/** Reads all tables into empty ones, as at the start of the client. */
function decode(): void {
  for (const { table, bytes } of files) {
    table.hash = new Hash();
    table.parse(bytes);
  }
}

decode();
const json = files.map(({ table }) => JSON.stringify(Object.values(table.hash.proto)));

function parseJson(): unknown[] {
  return json.map((text) => JSON.parse(text));
}

const kept: { result?: unknown } = {};

/** Measures the memory that a result holds. The browser must run with --expose-gc and --enable-precise-memory-info. */
async function heldMb(make: () => unknown): Promise<string> {
  const { gc, performance } = globalThis as unknown as {
    gc(): void;
    performance: { memory: { usedJSHeapSize: number } };
  };
  const used = async () => {
    for (let i = 0; i < 3; i++) {
      gc();
      await new Promise((settled) => setTimeout(settled, 100));
    }
    return performance.memory.usedJSHeapSize / 1e6;
  };
  kept.result = undefined;
  for (const { table } of files) table.hash = new Hash();
  const before = await used();
  kept.result = make();
  return `${((await used()) - before).toFixed(1)} MB`;
}

async function tellMemory(): Promise<void> {
  if (!("gc" in globalThis)) return;
  console.log(`50,000 table rows hold ${await heldMb(decode)}, parsed from JSON ${await heldMb(parseJson)}`);
}

export const benches: Bench[] = [
  {
    name: "decoding 50,000 table rows, against JSON.parse of them",
    aim: 1,
    setUp: tellMemory,
    ours: decode,
    base: parseJson,
  },
];
