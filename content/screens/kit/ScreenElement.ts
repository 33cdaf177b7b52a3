import type { Hosts } from "./hosts";

/** Where an element was written: for messages. */
export interface Source {
  fileName: string;
  lineNumber: number;
}

export type Tag = keyof Hosts;

/** What TSX gives: plain data that the screen compiler lays out. */
export type ScreenElement = {
  [T in Tag]: { tag: T; props: Hosts[T]; children: readonly ScreenElement[]; text: string; source?: Source };
}[Tag];

export type Children = ScreenElement | string | number | boolean | null | undefined | readonly Children[];
