import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, expect, test } from "vitest";
import { boundClasses } from "./boundClasses";

const folder = mkdtempSync(join(tmpdir(), "sources-"));
afterAll(() => rmSync(folder, { recursive: true }));

test("an item is of the one class that claims it, or of its shared one", () => {
  const sources = {
    FeastRow: 'export class FeastRow extends BaseItemView.of("Feast/row") {}',
    FeastMain: 'export class FeastMain extends BaseView.of("Feast/Main") {}',
    Guest: 'export class Guest extends BaseSimpleView.of("Feast/guest") {}',
    OtherGuest: 'export class OtherGuest extends BaseItemView.of("Feast/guest") {}',
    ResCostComp: 'export class ResCostComp extends BaseItemView.of("UILibNew/btnResCost") {}',
  };
  mkdirSync(join(folder, "feast"));
  for (const [name, code] of Object.entries(sources)) writeFileSync(join(folder, `feast/${name}.ts`), code);
  const found = [...boundClasses(folder)].flatMap(([item, bound]) => (bound ? [[item, bound.file]] : []));
  expect(Object.fromEntries(found)).toEqual({
    "Feast/row": "feast/FeastRow",
    "UILibNew/btnResAdd": "feast/ResCostComp",
    "UILibNew/btnResCost": "feast/ResCostComp",
    "UILibNew/btnResCostNoBG": "feast/ResCostComp",
  });
});
