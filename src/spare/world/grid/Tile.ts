import { TileConst } from "./TileConst";

/** One cell of the upright grid. */
export class Tile {
  /** The map has an item here. */
  isEffect = false;
  isSafe = false;
  isSell = false;
  /** Characters on this tile are half transparent. */
  isAlpha = false;

  constructor(
    readonly x: number,
    readonly y: number,
    /** Above 0 people can walk here. */
    public type: number = TileConst.BLOCK_TYPE,
  ) {}

  get isOpen(): boolean {
    return this.type > TileConst.BLOCK_TYPE;
  }
}
