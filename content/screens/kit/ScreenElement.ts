import type { Hosts } from "./hosts";

/** The place in the source where an element was written, for error messages. */
export interface Source {
  fileName: string;
  lineNumber: number;
  /** For an element in a shared piece: the place in a drawing that uses the piece. */
  user?: Source;
}

export type Tag = keyof Hosts;

/** What the TSX of a screen evaluates to: plain data that the screen compiler lays out. */
export type ScreenElement = {
  [T in Tag]: { tag: T; props: Hosts[T]; children: readonly ScreenElement[]; text: string; source?: Source };
}[Tag];

export type Children = ScreenElement | string | number | boolean | null | undefined | readonly Children[];
