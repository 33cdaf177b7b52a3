import { afterEach, expect, it, vi } from "vitest";
import { Log } from "../Log";
import { Hash } from "./Hash";
import { PoolMgr } from "./PoolMgr";

afterEach(() => vi.restoreAllMocks());

const [a, b] = [{ name: "a" }, { name: "b" }];

it("a Hash keeps the first value of a key, whether text or number", () => {
  const hash = new Hash<object>();
  hash.put("5", a);
  hash.put(5, b);
  expect([hash.take(5), hash.length]).toEqual([a, 1]);
  hash.put(5, b, true);
  expect([hash.take("5"), hash.take("05"), hash.length]).toEqual([b, null, 1]);

  hash.put(null, a);
  expect([hash.take(null), hash.has(undefined), hash.remove("x"), hash.length]).toEqual([
    null,
    false,
    null,
    1,
  ]);
  expect([hash.remove(5), hash.length, hash.has(5)]).toEqual([b, 0, false]);
});

it("a Hash is walked by ascending whole numbers, then in the order of storing", () => {
  const hash = new Hash<object>();
  for (const key of [10, "3|4", 2, 33, "x", -1]) hash.put(key, a);
  expect(Object.keys(hash.proto)).toEqual(["2", "10", "33", "3|4", "x", "-1"]);
  for (const key of [10, "3|4"]) {
    hash.remove(key);
    hash.put(key, a);
  }
  expect(Object.keys(hash.proto)).toEqual(["2", "10", "33", "x", "-1", "3|4"]);
  hash.dispose();
  expect([hash.length, Object.keys(hash.proto)]).toEqual([0, []]);
});

it("a Hash lists its values as they are now", () => {
  const hash = new Hash<object>();
  const steps = [
    () => hash.put(7, a),
    () => hash.put(5, b),
    () => hash.put(5, a, true),
    () => hash.remove(7),
    () => hash.clear(),
  ];
  const lists = steps.map((step) => {
    step();
    return hash.values;
  });
  expect(lists).toEqual([[a], [b, a], [a, a], [a], []]);
});

it("a pooled object comes back after use, and waits only once", () => {
  class Tip {
    pos = "";
    calls: string[] = [];
    onInit() {
      this.calls.push(`init ${this.pos}`);
    }
    recover() {
      this.calls.push("recover");
    }
  }
  const log = vi.spyOn(Log, "log");
  const tip = PoolMgr.create(Tip, "first");
  PoolMgr.recover(tip);
  expect(PoolMgr.create(Tip, "second")).toBe(tip);
  expect(tip.calls).toEqual(["init first", "recover", "recover", "init second"]);

  PoolMgr.recover(tip);
  expect(log).not.toHaveBeenCalled();
  PoolMgr.recover(tip);
  expect(log).toHaveBeenCalledWith("对象重复归还到对象池:Tip  second");
  expect(PoolMgr.poolDict.Tip).toMatchObject({ arr: [tip], hitCnt: 1, missCnt: 1 });
});
