import { cpSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { afterAll, afterEach, expect, it } from "vitest";
import { streetPeople } from "../content/art/figures/cast";
import { askedFiles } from "../tools/askedFiles";
import { MAP_DATA, site } from "../tools/build";
import { addPictures, addVersions } from "../tools/release";
import { Client } from "./Client";

/** The files that the town and a few panels show; `npm run check` walks through all of them. */
const shown = new RegExp(
  [
    "image/(loader|itemIcon|funcIcon|bigBg/map|head/(player|frame|title)_|place/storeroom|.*/pass_[a-z_]+_1)",
    "assets/(map|effect|audio/sound|audio/bgm)/",
    `parts/(eids|outputs|mids/mid_(${[...streetPeople, "xnp002", "xnz003", "ms003", "ldjk001", "sc10000", "sc10001"].join("|")}))/`,
  ].join("|"),
);
/** Makes a browser as old as one that `INSTALLING.md` still allows. Runs in the page, before its own scripts. */
function growOld(): void {
  const newer: [holder: object, names: string][] = [
    [Array.prototype, "at findLast findLastIndex toReversed toSorted toSpliced with"],
    [Object.getPrototypeOf(Uint8Array.prototype), "at findLast findLastIndex toReversed toSorted with"],
    [String.prototype, "at isWellFormed toWellFormed"],
    [Set.prototype, "difference intersection isSubsetOf union"],
    [
      Object.getPrototypeOf(Object.getPrototypeOf([].values())),
      "drop every filter find flatMap forEach map some take toArray",
    ],
    [Object, "groupBy hasOwn"],
    [Map, "groupBy"],
    [Promise, "try withResolvers"],
    [Array, "fromAsync"],
    [AbortSignal, "any timeout"],
    [globalThis, "structuredClone requestIdleCallback OffscreenCanvas reportError scheduler"],
    [Crypto.prototype, "randomUUID"],
  ];
  for (const [holder, names] of newer)
    for (const name of names.split(" ")) Reflect.deleteProperty(holder, name);
}

const folder = "build/installed";
let client: Client;
afterEach(() => {
  client.errors.length = 0;
});
afterAll(() => rmSync(folder, { recursive: true }));

it("can be played behind any web server and by an old browser, and each file has a name that changes with it", async () => {
  cpSync(site, folder, { recursive: true });
  await addPictures(
    folder,
    [...askedFiles()].filter((path) => shown.test(path)),
  );
  addVersions(folder);
  client = await Client.start({ release: folder });
  const addresses: string[] = [];
  client.page.on("request", (request) => addresses.push(request.url()));
  await client.page.addInitScript(growOld);
  await client.page.reload();
  await client.shows("LoginMainView");
  await client.enter();
  // The first view of the town is one file, so no piece of the map was asked for.
  expect(addresses.filter((address) => address.includes("bigBg/map/"))).toEqual([]);
  for (const panel of ["BagMainPanel", "MainSetView", "MailMain"] as const) {
    expect(await client.open(panel)).toBe(true);
    await client.settled();
    await client.close(panel);
  }
  expect(client.missing).toEqual([]);
  expect(client.errors).toEqual([]);
  const plain = addresses.filter(
    (address) => address.includes("resource/") && !/\.[\w-]{5}\.\w+(\?.*)?$/.test(address),
  );
  expect(plain.every((address) => address.includes(MAP_DATA))).toBe(true);
}, 300_000);

it("doesn't take the sign-in page of somebody's network for the next release", async () => {
  const { page } = client;
  await page.route("**/manifest.json*", (route) =>
    route.fulfill({ body: "<html>", contentType: "text/html" }),
  );
  const answered = page.waitForResponse("**/manifest.json*");
  client.standins.game.dropAll();
  await (await answered).finished();
  await page.waitForFunction(() => App.NetManager.state === "playing");
  expect(await client.showing()).not.toContain("NetOfflineView");
  await page.unroute("**/manifest.json*");
});

it.each<[string, () => unknown]>([
  ["the connection is cut", () => client.standins.game.dropAll()],
  [
    "a web server that was busy answers",
    async () => {
      await client.page.route("**/manifest.json*", (route) => route.fulfill({ status: 503 }), { times: 1 });
      client.standins.game.dropAll();
    },
  ],
  [
    "a file of theirs is gone",
    () => {
      const screens = `${folder}/resource/ui`;
      for (const file of readdirSync(screens)) if (file.startsWith("Mail.")) rmSync(`${screens}/${file}`);
      return client.call("MailMain");
    },
  ],
])("those who play on while the next release comes are asked to load it, once %s", async (_, goOn) => {
  await client.page.reload();
  await client.enter();
  const file = `${folder}/manifest.json`;
  writeFileSync(file, `${readFileSync(file)} `);
  await goOn();
  await client.shows("NetOfflineView");
  expect(await client.textOf("NetOfflineView", "n1")).toContain("已更新");
});
