import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { writeZip } from "../../../tools/writeZip";
import { Urgency } from "./LoadQueue";
import { Resources } from "./Resources";

const manifest = {
  resources: Object.fromEntries(["a", "b", "c"].map((key) => [key, { url: `${key}.txt` }])),
  groups: { first: ["a", "b"], second: ["b", "c"] },
};

let files: Record<string, string>;
let asked: string[];
let resources: Resources;

beforeEach(async () => {
  files = { "r/a.txt": "A", "r/b.txt": "B", "r/c.txt": "C", manifest: JSON.stringify(manifest) };
  asked = [];
  vi.spyOn(globalThis, "fetch").mockImplementation(async (url) => {
    asked.push(String(url));
    const file = files[String(url)];
    return new Response(file, { status: file === undefined ? 404 : 200 });
  });
  resources = new Resources();
  await resources.loadManifest("manifest", "r/");
  asked = [];
});
afterEach(() => void vi.restoreAllMocks());

it("shares one load among parallel requests, by key or URL, and tells each of a failure", async () => {
  const both = await Promise.all([resources.load("a"), resources.load("r/a.txt", "text")]);
  expect([both, asked, resources.get("a")]).toEqual([["A", "A"], ["r/a.txt"], "A"]);
  const lost = await Promise.allSettled([resources.load("none.txt"), resources.load("none.txt")]);
  expect([lost.map(({ status }) => status), asked.length]).toEqual([["rejected", "rejected"], 2]);
});

it("reports how a group loads, and loads one again that failed", async () => {
  const log: string[] = [];
  for (const type of ["groupProgress", "groupComplete", "groupError"] as const) {
    resources.on(type, ({ group, loaded, total }) => log.push(`${type} ${group} ${loaded}/${total}`));
  }
  resources.on("itemError", ({ group, key }) => log.push(`itemError ${group} ${key}`));
  delete files["r/b.txt"];
  await resources.loadGroup("first");
  expect(log.splice(0).sort()).toEqual([
    "groupError first 1/2",
    "groupProgress first 1/2",
    "itemError first b",
  ]);
  files["r/b.txt"] = "B";
  await resources.loadGroup("first");
  expect(log.at(-1)).toBe("groupComplete first 2/2");
  expect(asked).toEqual(["r/a.txt", "r/b.txt", "r/b.txt"]);
});

it("keeps what another loaded group holds, unless it is forced", async () => {
  await resources.loadGroup("first");
  await resources.loadGroup("second");
  const inMemory = () => ["a", "b", "c"].map((key) => resources.get(key));
  resources.release("first");
  expect(inMemory()).toEqual([null, "B", "C"]);
  resources.release("b");
  expect(inMemory()).toEqual([null, "B", "C"]);
  resources.release("b", true);
  expect(inMemory()).toEqual([null, null, "C"]);
});

describe("on a bad connection", () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());
  const answer = (status: number) =>
    vi.mocked(fetch).mockImplementation(async () => new Response("A", { status }));

  it("asks again after growing pauses, and gives up only where nobody waits on", async () => {
    vi.mocked(fetch).mockClear();
    answer(503);
    let isSeen = true;
    const once = resources.load("a").catch(() => "given up");
    const shown = resources.loadWhile(() => isSeen, "a");
    const times = async (ms: number) => {
      await vi.advanceTimersByTimeAsync(ms);
      return vi.mocked(fetch).mock.calls.splice(0).length;
    };
    expect([await times(0), await times(500), await times(900), await times(2200)]).toEqual([1, 1, 0, 2]);
    expect([await once, await times(3800), await times(200)]).toEqual(["given up", 0, 1]);
    answer(200);
    await times(10_000);
    expect(await shown).toBe("A");

    isSeen = false;
    answer(503);
    const left = resources.loadWhile(() => isSeen, "b").catch(() => "left");
    await times(20_000);
    expect([await left, await times(60_000)]).toEqual(["left", 0]);
  });

  it("hangs up when nothing comes any more", async () => {
    vi.mocked(fetch).mockImplementationOnce(
      (_, options) => new Promise((_resolve, reject) => options?.signal?.addEventListener("abort", reject)),
    );
    const file = resources.load("a");
    await vi.advanceTimersByTimeAsync(41_000);
    expect(await file).toBe("A");
  });
});

it("loads first what the player has asked for, even if it was queued for later", async () => {
  const open: (() => void)[] = [];
  vi.mocked(fetch).mockImplementation((url) => {
    asked.push(String(url));
    return new Promise((resolve) => open.push(() => resolve(new Response("x"))));
  });
  const settled = () => new Promise((resolve) => setTimeout(resolve));
  for (const name of ["music", "next", "next2"]) void resources.load(name, "text", Urgency.later);
  for (let i = 0; i < 9; i++) void resources.load(`seen${i}`, "text");
  void resources.load("next2", "text", Urgency.asked);
  await settled();
  expect(asked.splice(0)).toEqual(["music", "next", ...[0, 1, 2, 3, 4, 5].map((i) => `seen${i}`), "next2"]);
  for (const answer of open.splice(0)) answer();
  await expect.poll(() => asked).toEqual(["seen6", "seen7", "seen8"]);
});

it("loads only what shows while the title covers the screen", async () => {
  resources.isCovered = true;
  const loads = ["a", "b"].map((key, i) => resources.load(key, "text", [Urgency.passing, Urgency.seen][i]));
  await loads[1];
  expect(asked).toEqual(["r/b.txt"]);
  resources.isCovered = false;
  expect(await loads[0]).toBe("A");
});

it("fetches ahead what may come next, without holding it", async () => {
  await resources.load("a");
  resources.fetchAhead(["first", "c"]);
  await expect.poll(() => asked).toEqual(["r/a.txt", "r/b.txt", "r/c.txt"]);
  expect(["b", "c"].map((key) => resources.get(key))).toEqual([null, null]);
});

it("takes files out of the bundle that they travel in", async () => {
  const entries = ["x", "y"].map((name) => ({ name: `${name}.txt`, bytes: new TextEncoder().encode(name) }));
  const bundle = writeZip(entries) as Uint8Array<ArrayBuffer>;
  files.manifest = JSON.stringify({ ...manifest, bundles: { "b.zip": ["x.txt", "y.txt", "z.txt"] } });
  await resources.loadManifest("manifest", "r/");
  asked = [];
  vi.mocked(fetch).mockImplementation(async (url) => {
    asked.push(String(url));
    return new Response(bundle);
  });
  const loads = ["x.txt", "y.txt?ver=1", "z.txt"].map((url) => resources.load(url).catch(() => "missing"));
  expect([await Promise.all(loads), asked]).toEqual([["x", "y", "missing"], ["b.zip"]]);
});
