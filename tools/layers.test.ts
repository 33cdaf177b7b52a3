import { spawnSync } from "node:child_process";
import { cpSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { dirname, join, resolve } from "node:path";
import { afterAll, expect, test } from "vitest";

const folder = mkdtempSync(join(tmpdir(), "layers-"));
afterAll(() => rmSync(folder, { recursive: true }));

const refused = {
  "src/platform/kit/List.ts": 'import "../../core/App";',
  "src/core/view/ViewMgr.ts": 'import type { Item } from "../../ui/items/Item";',
  "src/core/module/BaseModule.ts": 'export * from "../../net/codec";',
  "src/ui/items/Item.ts": 'const bag = import("../../game/bag/BagUtil");',
  "src/ui/items/Grid.ts": 'type Bag = import("../../game/bag/BagUtil").Bag;',
  "src/game/createRole/RoleView.ts": 'type Bag = import("../bag/BagUtil").Bag;',
  "src/game/bag/BagUtil.ts": 'import "../../shell/captcha";',
  "src/game/bag/latest.ts": 'import "../../boot/settings";',
  "src/estate/Build.ts": 'import "../../standin/game/Estate";',
  "src/shell/captcha.ts": 'import "../core/App";',
};

const allowed = {
  "src/core/view/BaseView.ts": 'import "../../platform/kit/List"; import "../../net/NetMsg";',
  "src/game/createRole/NameView.ts": 'import("../../ui/items/Item"); import("./RoleView");',
  "src/game/bag/BagView.ts": 'import "../mail/MailUtil"; import "../../estate/Build";',
  "src/game/bag/bag.test.ts": 'import "../../boot/bindings";',
  "src/boot/Main.ts": 'import "../engine/Engine";',
  "standin/game/Bag.ts": 'import "../../src/game/bag/bags"; import "../../tools/tables/source";',
};

test("the linter refuses the imports that the map in ARCHITECTURE.md forbids", () => {
  for (const file of ["biome.json", "tools/layers.grit"]) cpSync(file, join(folder, file));
  for (const [file, code] of Object.entries({ ...refused, ...allowed })) {
    mkdirSync(join(folder, dirname(file)), { recursive: true });
    writeFileSync(join(folder, file), code);
  }
  const options = ["lint", "--only=plugin", "--vcs-enabled=false", "--reporter=github"];
  const biome = resolve("node_modules/@biomejs/biome/bin/biome");
  const { stdout } = spawnSync(process.execPath, [biome, ...options], { cwd: folder, encoding: "utf8" });
  const told = [...stdout.matchAll(/file=.*?((?:src|standin)\/.*?),/g)].map(([, file]) => file);
  expect(told.sort()).toEqual(Object.keys(refused).sort());
});
