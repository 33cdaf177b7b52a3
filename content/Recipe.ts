/** How a file of the content is made: from a text, a drawing, or by code. The same key always gives the same bytes. */
export type Recipe =
  | { text: string }
  | { svg: string; scale?: number }
  | { key: string; make(): Uint8Array | Promise<Uint8Array> };
