import { mkdtempSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, it } from "vitest";
import { numbersIn, pairIn } from "../../src/data/lists";
import { rowClass } from "../../src/data/rowClass";
import { CBuildingBasic, CGuest, CItem, CMail, CQuality } from "../../src/data/tables";
import { readZip } from "../../src/platform/bytes/zip";
import { packTables } from "./pack";
import { packTable } from "./packTable";
import { readRows, type Source } from "./source";

function decode(archives: Record<string, Uint8Array>): void {
  for (const { name, bytes } of Object.values(archives).flatMap(readZip))
    rowClass(name.slice(0, name.indexOf(".")))?.parse(bytes);
}

const silver = { id: 1001, itemName: "銀兩" };

it("readable rows become rows of the client", () => {
  decode(
    packTables({
      CItem: [{ ...silver, params: [[1]], price: 5, dec: "[0]" }],
      CBuildingBasic: [
        { id: 1, recruit: 0.5, consume: [1001, 3] },
        { id: 2, consume: null, build_nanme: null },
      ],
    }),
  );
  const { itemName, Icon, params, goTo, price, dec } = CItem.take(1001) ?? {};
  expect([itemName, Icon, params, goTo, price, dec]).toEqual(["銀兩", 0, "[[1]]", "[]", "5", "[0]"]);
  expect([1, 2].map((id) => CBuildingBasic.take(id)?.consume)).toEqual(["[1001,3]", "[]"]);
  expect([1, 2].map((id) => pairIn(CBuildingBasic.take(id)?.consume))).toEqual([
    [1001, 3],
    [0, 0],
  ]);
  // @ts-expect-error: a column tells how its cells are read
  numbersIn(CBuildingBasic.take(1)?.consume);
  // @ts-expect-error: and that it may hold several pairs
  pairIn(CMail.take(1)?.goods);
  expect(CBuildingBasic.take(1)?.recruit).toBe(0.5);
  expect(CBuildingBasic.take(2)?.build_nanme).toBe("");
});

const faults: [string, Source, string][] = [
  [
    "an item in a price",
    { CGuest: [{ id: 1, creatItem: [7, 1] }] },
    "CGuest 1 creatItem: CItem has no row 7",
  ],
  [
    "an item in a list",
    {
      CVip: [
        {
          id: 1,
          reward2: [
            [1001, 1],
            [8, 1],
          ],
        },
      ],
      CItem: [silver],
    },
    "CVip 1 reward2: CItem has no row 8",
  ],
  [
    "a second price where one is read",
    { CShop: [{ id: 101, price: Array(2).fill([1001, 5]) }], CItem: [silver] },
    "CShop 101 price: [[1001,5],[1001,5]] holds more than one pair",
  ],
  [
    "a building by its condition",
    { CTask: [{ id: 5, condition: 106, param: [9] }] },
    "CTask 5 param: CBuildingBasic has no row 9",
  ],
  [
    "a way to get an item",
    { CItem: [{ id: 1, goTo: ["888888-4"] }] },
    "CItem 1 goTo: CBuildingBasic has no row 4",
  ],
  [
    "a pet that can't rise",
    { CAnimal: [{ id: 6012 }], CAnimalUpgrade: [{ id: 6011 }] },
    "CAnimal 6012 id: CAnimalUpgrade has no row 6012",
  ],
  ["a dialogue", { CPrisonEvent: [{ id: 1, desc: 6 }] }, "CPrisonEvent 1 desc: CStory has no group 6"],
  [
    "a constant",
    { CPublic: [{ id: 910, value: "3001,3002" }] },
    "CPublic 910 value: CBeauty has no row 3002",
  ],
  [
    "a gap in a ladder",
    { CIdentityGrade: [{ id: 1 }, { id: 3 }] },
    "CIdentityGrade 3 id: the ids must run from 1",
  ],
  [
    "a gap in a chain",
    {
      CSkin: [
        { id: 1, skinGroup: 1 },
        { id: 3, skinGroup: 1 },
      ],
    },
    "CSkin 3 skinGroup",
  ],
  [
    "two chains in one",
    {
      CSkin: [
        { id: 1, skinGroup: 1 },
        { id: 2, skinGroup: 2 },
      ],
    },
    "CSkin 2 skinGroup",
  ],
  ["an unknown table", { CNone: [] }, "no table CNone"],
  ["an unknown field", { CQuality: [{ id: 1, descr: "" }] }, "CQuality 1: there is no field descr"],
  ["an id told twice", { CQuality: [{ id: 1 }, { id: 1 }] }, "CQuality 1: the id stands twice"],
  [
    "a number out of range",
    { CQuality: [{ id: 1, type: 2 ** 31 }] },
    "CQuality 1 type: 2147483648 should be a whole number up to 2147483647",
  ],
  [
    "a list of another kind",
    { CTeach: [{ id: 1, type: [[1, 2]] }] },
    "CTeach 1 type: [[1,2]] should be like [2, 3]",
  ],
  [
    "a price without its item",
    { CShop: [{ id: 101, price: 5 }] },
    "CShop 101 price: 5 should be like [1001, 5]",
  ],
  [
    "a price unlike that of another row",
    {
      CShop: [
        { id: 101, price: 5 },
        { id: 102, price: [] },
        { id: 103, price: [1002, 80] },
      ],
    },
    "CShop 101 price: 5 should be like [1002,80]",
  ],
  [
    "a text for a number",
    { CQuality: [{ id: 1, type: "1" }] },
    'CQuality 1 type: "1" should be a whole number',
  ],
  [
    "mistakes in two tables",
    { CQuality: [{ id: 1, type: "1" }], CNone: [] },
    "number up to 2147483647\nconfig tables: there is no table CNone",
  ],
];

it.each(faults)("refuses %s", (_, source, message) => {
  expect(() => packTables(source)).toThrow(message);
});

it.each([
  ["a comma too few", '{ "id": 2 }\n  { "id": 3 }', "json:5: Expected"],
  ["a comma too many", '{ "id": 2 },', "json:5: Unexpected token ']'"],
  ["a word that isn't known", '{ "id": tru },\n  { "id": 3 }', "json:4: Unexpected token"],
  ["a row without id", '{ "id": null }', "json: row 3 has no id"],
  [
    "a wrong cell",
    '{ "id": 2, "dec": "\\"id\\": 7" },\n  { "id": 3, "type": "5" }',
    'json:5: CItem 3 type: "5"',
  ],
])("tells where %s stands", (_, rows, message) => {
  const file = join(mkdtempSync(join(tmpdir(), "tables-")), "CItem.json");
  writeFileSync(file, `[\n  { "id": 0 },\n  { "id": 1 },\n  ${rows}\n]\n`);
  expect(() => packTable("CItem", readRows(file))).toThrow(message);
});

it("refuses more rows than a table's count can tell", () => {
  const rows = Array.from({ length: 32768 }, (_, id) => ({ id }));
  expect(() => packTables({ CQuality: rows })).toThrow("32767");
  decode(packTables({ CQuality: rows.slice(1) }));
  expect(CQuality.hash.length).toBe(32767);
});

it("the game's own tables hold together", () => {
  decode(packTables());
  expect(CGuest.hash.length).toBeGreaterThan(10);
});
