import type { ScreenElement, Source } from "../../content/screens/kit/ScreenElement";
import { getOrMake } from "../../src/platform/util/getOrMake";

const USED = "\n  used in ";
/** If more drawings use a faulty piece, only so many are named. */
const MOST_USERS = 3;

const lineOf = ({ fileName, lineNumber }: Source) => `${fileName}:${lineNumber}`;

/** A remark on an element, with its file and line. For one in a shared piece, a second line names the drawing. */
export function remarkOn({ source }: ScreenElement, text: string): string {
  if (!source) return text;
  return `${lineOf(source)}: ${text}${source.user ? USED + lineOf(source.user) : ""}`;
}

/** Tells each remark once, however many drawings use the piece that it is about. */
export function mergeRemarks(remarks: readonly string[]): string[] {
  const users = new Map<string, Set<string>>();
  for (const remark of remarks) {
    const [first = "", ...others] = remark.split(USED);
    const known = getOrMake(users, first, () => new Set());
    for (const other of others) known.add(other);
  }
  return [...users].map(([first, others]) => [first, ...[...others].slice(0, MOST_USERS)].join(USED));
}

/** A mistake in a screen, at the place where its author can mend it. */
export class ScreenError extends Error {
  constructor(element: ScreenElement, message: string, cause?: Error) {
    super(remarkOn(element, message), { cause });
  }
}
