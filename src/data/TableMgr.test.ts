import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { writeZip } from "../../tools/writeZip";
import { Log } from "../core/Log";
import { ByteWriter } from "../platform/bytes/ByteWriter";
import { listsIn, pairsIn } from "./lists";
import { TableMgr } from "./TableMgr";
import { CPupilName, CQuality, CText } from "./tables";

let errors: string[];
beforeEach(() => {
  errors = [];
  vi.spyOn(Log, "error").mockImplementation((text) => errors.push(text));
  vi.spyOn(console, "error").mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

function texts(count: number, ...rows: [number, string][]): Uint8Array {
  const writer = new ByteWriter().text("any head").int16(99).int16(count);
  for (const [id, des] of rows) writer.int32(id).text(des);
  return writer.toBytes();
}

function decode(files: Record<string, Uint8Array>): void {
  const complete = vi.fn();
  new TableMgr().decodeTable(
    writeZip(Object.entries(files).map(([name, bytes]) => ({ name, bytes }))),
    complete,
  );
  expect(complete).toHaveBeenCalledOnce();
}

const ids = () => Object.values(CText.hash.proto).map(({ id }) => id);

it("rows are found by id and walked in ascending order", () => {
  decode({ "CText.bin": texts(3, [10, "十"], [2, "二"], [33, ""]) });
  expect([CText.take(2)?.des, CText.take("2")?.des, CText.take("02"), CText.take(null)]).toEqual([
    "二",
    "二",
    null,
    null,
  ]);
  expect([ids(), CText.count, errors]).toEqual([[2, 10, 33], 3, []]);
  expect(CText.take(10)?.copy()).toEqual(CText.take(10));
});

it("the first row of a repeated id stays, and the file's count holds", () => {
  decode({ "CText.bin": texts(2, [1, "first"], [1, "second"]) });
  expect([CText.take(1)?.des, CText.hash.length, CText.count]).toEqual(["first", 1, 2]);
});

it("a second file of a table replaces the first", () => {
  decode({ "CText.a": texts(1, [1, "old"]), "CText.b.c": texts(1, [2, "new"], [3, "behind the last row"]) });
  expect(ids()).toEqual([2]);
});

it("a broken table keeps the rows before the break, and the others go on", () => {
  decode({
    "CText.bin": texts(3, [1, "一"], [2, "二"]),
    "CGone.bin": texts(0),
    CQuality: texts(0),
    "table.bin": texts(0),
    "CQuality.bin": new ByteWriter()
      .text("")
      .int16(0)
      .int16(1)
      .int32(101)
      .text("資質+[0]")
      .int32(1)
      .text("")
      .toBytes(),
  });
  expect(errors).toEqual(["表CText配置有问题", "不存在CGone類文件", "不存在類文件", "不存在table類文件"]);
  expect([ids(), CText.count, CQuality.take(101)?.dec]).toEqual([[1, 2], 3, "資質+[0]"]);
});

it("a negative row count means no rows; a table without a file is empty", () => {
  decode({ "CText.bin": texts(-1, [1, "一"]) });
  expect([ids(), CPupilName.count, Object.keys(CPupilName.hash.proto)]).toEqual([[], 0, []]);
});

it("numbers in a list may stand there as texts", () => {
  const cell = '[["1001","5"]]' as never;
  expect([pairsIn(cell), listsIn(cell)]).toEqual([[[1001, 5]], [[1001, 5]]]);
});
