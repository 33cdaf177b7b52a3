import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join, resolve } from "node:path";
import { afterAll, expect, test } from "vitest";
import type { ComponentData, PackageData } from "../../src/platform/kit/format";
import { compileScreens } from "./compileScreens";
import { KeptPackages } from "./keptPackages";
import { loadPackage } from "./loadPackage";
import { ScreenPackage } from "./ScreenPackage";

const folder = mkdtempSync(join(tmpdir(), "screens-"));
afterAll(() => rmSync(folder, { recursive: true }));

test("every address in every package leads to an item that is there", async () => {
  await compileScreens(folder);
  const packages = readdirSync(folder)
    .filter((file) => file.endsWith(".json"))
    .map((file) => JSON.parse(readFileSync(join(folder, file), "utf8")) as PackageData);
  const known = new Set(
    packages.flatMap(({ name, items }) => Object.keys(items).map((item) => `ui://${name}/${item}`)),
  );
  const components = packages.flatMap(({ items }) =>
    Object.values(items).filter((item): item is ComponentData => item.kind === "component"),
  );
  const used = components.flatMap(({ children }) =>
    children.flatMap(({ source, options }) => [source, options?.icon, options?.item]),
  );
  const lost = used.filter((address) => address?.startsWith("ui://") && !known.has(address));
  expect(lost).toEqual([]);
  expect(used.length).toBeGreaterThan(100);
});

test("a mistake is told with its file and line, and doesn't hide those of other items", async () => {
  const kit = resolve("content/screens/kit");
  const write = (file: string, element: string) =>
    writeFileSync(
      join(folder, "Broken", file),
      `import { Component, Fact, Text, Use } from "${kit}";\nexport default (\n  <Component>\n    ${element}\n  </Component>\n);\n`,
    );
  mkdirSync(join(folder, "Broken"));
  write("Fact.tsx", '<Fact look="numbr" />');
  write("Look.tsx", '<Text look="tital">中</Text>');
  write("One.tsx", '<Use item="Nothing" />');
  write("Other.tsx", '<Use item="One" />');
  write("Two.tsx", '<Use item="Two" />');
  write("Width.tsx", '<Text width="wide">中</Text>');
  const source = await loadPackage("Broken", folder);
  const messages = new ScreenPackage(source, new Map()).compile().map(({ message }) => message);
  expect(messages).toEqual([
    expect.stringMatching(/pieces\.tsx:\d+: there is no look "numbr"\n {2}used in .*Fact\.tsx:4$/),
    expect.stringMatching(/Look\.tsx:4: there is no look "tital"$/),
    expect.stringMatching(/One\.tsx:4: there is no item "Nothing"$/),
    expect.stringMatching(/One\.tsx:4: there is no item "Nothing"$/),
    expect.stringMatching(/Two\.tsx:4: "Two" stands inside itself; state its width and height$/),
    expect.stringMatching(/Width\.tsx:4: Invalid value wide for setWidth$/),
  ]);
  for (const [element, reason] of [
    ["<Nowhere />", /^\S+Three\.tsx:4: Nowhere is not defined$/],
    ["<nowhere />", /^\S+Three\.tsx:4: unknown element: nowhere/],
  ] as const) {
    write("Three.tsx", element);
    await expect(loadPackage("Broken", folder)).rejects.toThrow(reason);
  }
});

test("a package is kept until it changes, or one that it uses", async () => {
  const write = (name: string, content: string) => writeFileSync(join(folder, name, "Item.tsx"), content);
  const names = ["Own", "Used", "Other"];
  for (const name of names) {
    mkdirSync(join(folder, name));
    write(name, "1");
  }
  const kept = () => new KeptPackages(names, folder, join(folder, "kept"));
  const own = { name: "Own", components: {}, parts: [], warnings: [] };
  await kept().keep(own, ["Used"]);
  write("Other", "2");
  expect(await kept().find("Own")).toEqual(own);
  for (const name of ["Used", "Own"]) {
    write(name, "2");
    expect(await kept().find("Own")).toBeUndefined();
    write(name, "1");
  }
});
