import type { Tile } from "./Tile";

/** One number for a place; coordinates have 16 bits. */
export const placeOf = (tileX: number, tileY: number) => (tileX << 16) | (tileY & 0xffff);

/** Tiles by their coordinates, in the order they came. The first tile of a place stays. */
export class TileGroup {
  readonly tiles: readonly Tile[] = [];
  private readonly byPlace = new Map<number, Tile>();

  get length(): number {
    return this.tiles.length;
  }

  put(tile: Tile): void {
    const place = placeOf(tile.tileX, tile.tileY);
    if (this.byPlace.has(place)) return;
    this.byPlace.set(place, tile);
    (this.tiles as Tile[]).push(tile);
  }

  takeTile(tileX: number, tileY: number): Tile | null {
    return this.byPlace.get(placeOf(tileX, tileY)) ?? null;
  }

  has(tileX: number, tileY: number): boolean {
    return this.byPlace.has(placeOf(tileX, tileY));
  }

  remove(tileX: number, tileY: number): Tile | null {
    const tile = this.takeTile(tileX, tileY);
    if (!tile) return null;
    this.byPlace.delete(placeOf(tileX, tileY));
    (this.tiles as Tile[]).splice(this.tiles.indexOf(tile), 1);
    return tile;
  }

  clear(): void {
    this.byPlace.clear();
    (this.tiles as Tile[]).length = 0;
  }
}
