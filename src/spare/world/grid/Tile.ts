import { TileConst } from "./TileConst";

/** One cell of the upright grid. */
export class Tile {
  /** It carries an item. */
  isEffect = false;
  isSafe = false;
  isSell = false;
  /** Whoever stands here is half hidden. */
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
