import type { Button } from "../../platform/kit/Button";
import type { List } from "../../platform/kit/list/List";

/** Fills a list with short lines of text. */
export function fillFacts(list: List<Button>, lines: readonly string[]): void {
  list.show(lines, (row, line) => {
    row.title = line;
    row.sound = "";
  });
}
