import { beforeEach, expect, it, vi } from "vitest";
import { findItem } from "../../platform/kit/Packages";
import { PictureSource } from "../../platform/resources/PictureSource";
import { resources } from "../../platform/resources/Resources";
import { App } from "../App";
import { pass, startTrial } from "../view/trial";
import { LoaderManager } from "./LoaderManager";

let loader: LoaderManager;
let log: string[];
const owner = {};

/** Makes a group and a package of one item for each name. */
async function giveGroups(...names: string[]): Promise<void> {
  const url = URL.createObjectURL;
  const manifest = { resources: {}, groups: {} };
  for (const name of names) {
    const data = url(new Blob([JSON.stringify({ name, items: { box: { kind: "component" } } })]));
    Object.assign(manifest.resources, { [name]: { url: data, kind: "json" } });
    Object.assign(manifest.groups, { [name]: [name] });
  }
  await resources.loadManifest(url(new Blob([JSON.stringify(manifest)])), "");
}

const ask = (name: string, groups: string[], packages: string[], text = name, shown?: string) =>
  loader
    .addModuleLoad(name, (line: string) => log.push(line), owner, text)
    .setGroupNames(groups)
    .setUIPackage(packages)
    .setShown(shown)
    .load();

const settled = () => expect.poll(() => log).not.toEqual([]);

beforeEach(async () => {
  await startTrial({}, []);
  loader = new LoaderManager();
  log = [];
});

it("adds the packages of a screen whose groups another screen has brought", async () => {
  await giveGroups("Quick");
  ask("both", ["Quick", "Missing"], ["Quick"]);
  await expect.poll(() => loader.isLoaded("Quick")).toBe(true);
  expect(findItem("Quick/box")).toBe(null);
  ask("one", ["Quick"], ["Quick", "NoSuchPackage"]);
  expect(log).toEqual(["one"]);
  expect(findItem("Quick/box")).not.toBe(null);
});

it("gives each request of one name its own groups and packages", async () => {
  await giveGroups("Guide", "Award");
  ask("shared", ["Guide"], ["Guide"], "guide");
  ask("shared", ["Award"], ["Award"], "award");
  await expect.poll(() => log.length).toBe(2);
  expect(["Guide/box", "Award/box"].map(findItem)).not.toContain(null);
});

it("waits for pictures that have left the memory only if the panel shows them itself", async () => {
  const url = (parts: BlobPart) => URL.createObjectURL(new Blob([parts]));
  const canvas = new OffscreenCanvas(1, 1);
  canvas.getContext("2d");
  const picture = await canvas.convertToBlob();
  const items = {
    own: { kind: "component", children: [{ url: "ui://Bag/mine" }] },
    mine: { kind: "picture" },
    others: { kind: "picture", page: 1 },
  };
  const pages = ["Bag_atlas0", "Bag_atlas1"];
  const resourcesOf = pages.map((key) => [key, { url: url(picture), kind: "image" }]);
  const Bag = { url: url(JSON.stringify({ name: "Bag", items })), kind: "json" };
  const manifest = {
    resources: { Bag, ...Object.fromEntries(resourcesOf) },
    groups: { Bag: ["Bag", ...pages] },
  };
  await resources.loadManifest(url(JSON.stringify(manifest)), "");
  ask("first", ["Bag"], ["Bag"], "first", "Bag/own");
  await settled();

  const sources = pages.map((key) => resources.get<"image">(key)?.source);
  let gone = sources[1];
  vi.spyOn(PictureSource.prototype, "isHere", "get").mockImplementation(function (this: PictureSource) {
    return this !== gone;
  });
  ask("sister's", ["Bag"], ["Bag"], "sister's", "Bag/own");
  expect(log).toEqual(["first", "sister's"]);
  gone = sources[0];
  ask("own", ["Bag"], ["Bag"], "own", "Bag/own");
  expect(log).toHaveLength(2);
  await expect.poll(() => log).toEqual(["first", "sister's", "own"]);
  vi.restoreAllMocks();
});

it("runs every request once and in order, past a failing one", async () => {
  await giveGroups("Shared");
  const report = vi.spyOn(globalThis, "reportError").mockImplementation(() => {});
  const broken = () => {
    throw new Error("broken");
  };
  loader.addModuleLoad("a", broken, owner, null).setGroupNames(["Shared"]).load();
  ask("a", ["Shared"], [], "first");
  ask("a", ["Shared"], [], "second");
  await settled();
  ask("a", ["Shared"], [], "third");
  expect(log).toEqual(["first", "second", "third"]);
  expect(report).toHaveBeenCalledOnce();
  vi.restoreAllMocks();
});

it("reports a group that can't be had after a second, and tries again as soon as it is asked for", async () => {
  const warn = vi.spyOn(App, "pushDebugLog");
  ask("late", ["Late"], [], "old");
  await pass();
  await giveGroups("Late");
  ask("late", ["Late"], [], "new");
  await settled();
  expect(log).toEqual(["old", "new"]);
  await pass(900);
  expect(warn).not.toHaveBeenCalled();
  await pass(200);
  expect(warn).toHaveBeenCalledExactlyOnceWith("加載失敗：Late\n");
  vi.restoreAllMocks();
});
