import { afterEach, beforeEach, expect, it, vi } from "vitest";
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

it("tells how a group comes in, and loads one again that failed", async () => {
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
