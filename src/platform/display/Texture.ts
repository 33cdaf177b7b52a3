import { Rectangle, Texture } from "pixi.js";

/** A picture in memory, or a rectangle of one. */
export type { Texture } from "pixi.js";

/** One white pixel, for areas of one colour. */
export const white = Texture.WHITE;

export type Box = readonly [x: number, y: number, width: number, height: number];

/** A rectangle of a shared image. */
export const pieceOf = ({ source }: Texture, box: Box): Texture =>
  new Texture({ source, frame: new Rectangle(...box) });
