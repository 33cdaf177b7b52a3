import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, expect, test } from "vitest";
import { boundClasses, sourceClasses } from "./sourceClasses";

const folder = mkdtempSync(join(tmpdir(), "sources-"));
mkdirSync(join(folder, "feast"));
afterAll(() => rmSync(folder, { recursive: true }));

function read(sources: Record<string, string>) {
  for (const [name, code] of Object.entries(sources)) writeFileSync(join(folder, `feast/${name}.ts`), code);
  const found = [...boundClasses(sourceClasses(folder))].map(([item, { file }]) => [item, file]);
  return Object.fromEntries(found);
}

test("an item is of the one class that claims it, or of its shared one", () => {
  const found = read({
    FeastRow: 'export class FeastRow extends BaseItemView.of("Feast/row") {}',
    FeastMain: 'export class FeastMain extends BaseView.of("Feast/Main") {}',
    FeastPopup: "export abstract class FeastPopup<T> extends BaseView {}",
    FeastPrize: 'export class FeastPrize extends FeastPopup.of("Feast/Prize") {}',
    Column: "export abstract class Column extends BaseSimpleView {}",
    Guest: 'export class Guest extends Column.of("Feast/guest") {}',
    ResCostComp: 'export class ResCostComp extends BaseItemView.of("UILibNew/btnResCost") {}',
  });
  expect(found).toEqual({
    "Feast/row": "feast/FeastRow",
    "Feast/guest": "feast/Guest",
    "UILibNew/btnResAdd": "feast/ResCostComp",
    "UILibNew/btnResCost": "feast/ResCostComp",
    "UILibNew/btnResCostNoBG": "feast/ResCostComp",
    "UILibNew/costInButton": "feast/ResCostComp",
  });

  const second = { Visitor: 'export class Visitor extends BaseItemView.of("Feast/guest") {}' };
  expect(() => read(second)).toThrow(
    "Feast/guest can't be both Guest (feast/Guest.ts) and Visitor (feast/Visitor.ts)",
  );
});

test("two classes of one name are refused, since the client would only find one of them", () => {
  const second = { Hall: "export class FeastMain {}" };
  expect(() => read(second)).toThrow(
    /Two classes are called FeastMain: in .*feast\/\w+\.ts and .*feast\/\w+\.ts/,
  );
});
