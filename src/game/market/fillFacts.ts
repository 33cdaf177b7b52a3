import type { Button } from "../../platform/kit/Button";
import type { List } from "../../platform/kit/list/List";

/** One short line after the other. */
export function fillFacts(list: List, lines: readonly string[]): void {
  list.setRenderer((index: number, row: Button) => {
    row.title = lines[index] ?? "";
  });
  list.count = lines.length;
}
