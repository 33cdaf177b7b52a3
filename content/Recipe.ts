/**
 * How a file of the content comes into being: as a text, as a drawing, or made by code, where the same key gives the
 * same bytes.
 */
export type Recipe =
  | { text: string }
  | { svg: string; scale?: number }
  | { key: string; make(): Uint8Array | Promise<Uint8Array> };
