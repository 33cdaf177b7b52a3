import { breaksBetween, cantStartLine } from "./characters";
import { NOISE } from "./metrics";

/**
 * Where the lines of a paragraph begin. Blanks at the end of a line take no room; a word longer than the line is
 * cut.
 */
export function wrapLines(characters: readonly string[], widths: readonly number[], limit: number): number[] {
  const starts = [0];
  let start = 0;
  let breakAt = 0;
  let width = 0;
  for (let i = 0; i < characters.length; i++) {
    const character = characters[i] as string;
    const own = widths[i] as number;
    if (i > start && breaksBetween(characters[i - 1] as string, character)) breakAt = i;
    while (character !== " " && i > start && width + own - NOISE > limit) {
      const next = breakAt > start ? breakAt : cutBefore(characters, start, i);
      for (let at = start; at < next; at++) width -= widths[at] as number;
      start = next;
      starts.push(start);
    }
    width += own;
  }
  return starts;
}

function cutBefore(characters: readonly string[], start: number, i: number): number {
  let at = i;
  while (at > start + 1 && cantStartLine(characters[at] as string)) at--;
  return cantStartLine(characters[at] as string) ? i : at;
}
