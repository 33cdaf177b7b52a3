import { expect, it, vi } from "vitest";

it("adds what an old browser lacks, and it does the same", async () => {
  const names = ["at", "findLast", "findLastIndex", "toReversed", "toSorted"] as const;
  const list = [3, 1, 2, 1];
  const use = () => [
    list.at(-1),
    list.at(1),
    list.at(9),
    "abc".at(-1),
    new Uint8Array([7]).at(-1),
    list.findLast((value) => value > 1),
    list.findLastIndex((value) => value > 1),
    list.findLastIndex((value) => value > 3),
    list.toReversed(),
    list.toSorted((a, b) => b - a),
    Object.hasOwn({ a: 1 }, "a"),
    Object.hasOwn({}, "toString"),
    Object.keys(list),
  ];
  const own = use();
  const kept = [
    ...names.map((name) => [Array.prototype, name] as const),
    [String.prototype, "at"] as const,
    [Object.getPrototypeOf(Uint8Array.prototype), "at"] as const,
    [Object, "hasOwn"] as const,
    [globalThis, "reportError"] as const,
  ].map(([holder, name]) => [holder, name, Object.getOwnPropertyDescriptor(holder, name)] as const);
  for (const [holder, name] of kept) delete (holder as Record<string, unknown>)[name];
  try {
    await import("./builtIns");
    expect(use()).toEqual(own);
    const later = vi.spyOn(globalThis, "setTimeout").mockReturnValue(0 as never);
    reportError(new Error("somebody's"));
    expect(later.mock.lastCall?.[0]).toThrow("somebody's");
  } finally {
    vi.restoreAllMocks();
    for (const [holder, name, descriptor] of kept) Object.defineProperty(holder, name, descriptor ?? {});
  }
});
