import type { ScreenElement } from "../../content/screens/kit/ScreenElement";

/** "file:line: ", where the element was written. */
export const placeOf = ({ source }: ScreenElement) =>
  source ? `${source.fileName}:${source.lineNumber}: ` : "";

/** A mistake in a screen, at the place where its author can mend it. */
export class ScreenError extends Error {
  constructor(element: ScreenElement, message: string, cause?: Error) {
    super(placeOf(element) + message, { cause });
  }
}
