import beauties from "../content/tables/CBeauty.json";
import grades from "../content/tables/CBuildingGrade.json";
import guests from "../content/tables/CGuest.json";
import items from "../content/tables/CItem.json";
import skills from "../content/tables/CSkillGift.json";
import stories from "../content/tables/CStory.json";
import tasks from "../content/tables/CTask.json";
import texts from "../content/tables/CText.json";
import { rowClass } from "../src/data/rowClass";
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

export const files = Object.entries(tables).map(([name, rows]) => ({
  table: rowClass(name),
  bytes: packTable(name, copies(rows, ROWS / Object.keys(tables).length)),
}));

function decode(): void {
  for (const { table, bytes } of files) table?.parse(bytes);
}

decode();
const json = files.map(({ table }) => JSON.stringify(Object.values(table?.hash.proto ?? {})));

export const benches: Bench[] = [
  {
    name: "decoding 50,000 table rows, against JSON.parse of them",
    aim: 1,
    ours: decode,
    base() {
      for (const text of json) JSON.parse(text);
    },
  },
];
