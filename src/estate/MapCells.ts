import { MapConst } from "../engine/map/MapConst";
import { Display } from "../platform/display/Display";
import type { Area } from "./Area";

const { mapScreenW: WIDTH, mapScreenH: HEIGHT } = MapConst;

/** A flat layer of the map, in cells of a screen's size. Only the cells in sight are on the stage. */
export abstract class MapCells<Cell extends Display = Display> extends Display {
  protected readonly cells = new Map<number, Cell>();
  private columns = 0;
  private rows = 0;
  /** The cells in sight: the first column and row, and the last ones. */
  private left = 0;
  private top = 0;
  private right = -1;
  private bottom = -1;
  private isStale = false;
  /** Cells that are further out of sight than this many cells are dropped, and made anew when the view comes back. */
  protected readonly keptAround: number = Number.POSITIVE_INFINITY;

  constructor() {
    super();
    this.touchSelf = this.touchChildren = false;
  }

  protected abstract makeCell(column: number, row: number): Cell;

  setMapSize(width: number, height: number): void {
    this.columns = Math.ceil(width / WIDTH);
    this.rows = Math.ceil(height / HEIGHT);
  }

  protected cellAt(x: number, y: number): number {
    return this.numberOf(Math.floor(x / WIDTH), Math.floor(y / HEIGHT));
  }

  protected numberOf(column: number, row: number): number {
    return row * this.columns + column;
  }

  /** Drops all cells, so that they are made anew. */
  protected clear(): void {
    this.removeChildren();
    this.cells.clear();
    this.isStale = true;
  }

  /** Shows the cells of an area. Does nothing as long as the same ones are in sight. */
  show(area: Area): void {
    const left = Math.max(0, Math.floor(area.left / WIDTH));
    const top = Math.max(0, Math.floor(area.top / HEIGHT));
    const right = Math.min(this.columns - 1, Math.floor(area.right / WIDTH));
    const bottom = Math.min(this.rows - 1, Math.floor(area.bottom / HEIGHT));
    const isSame = left === this.left && top === this.top && right === this.right && bottom === this.bottom;
    if (isSame && !this.isStale) return;
    Object.assign(this, { left, top, right, bottom });
    this.isStale = false;
    for (const [number, cell] of this.cells) {
      const distance = this.distance(number);
      if (distance > 0) this.removeChild(cell);
      if (distance > this.keptAround) {
        this.cells.delete(number);
        cell.dispose();
      }
    }
    for (const number of this.inSight(area)) {
      let cell = this.cells.get(number);
      if (!cell) {
        cell = this.makeCell(number % this.columns, Math.floor(number / this.columns));
        this.cells.set(number, cell);
      }
      if (!cell.parent) this.addChild(cell);
    }
  }

  /** How many cells a cell is out of sight. */
  private distance(number: number): number {
    const column = number % this.columns;
    const row = Math.floor(number / this.columns);
    return Math.max(this.left - column, column - this.right, this.top - row, row - this.bottom, 0);
  }

  /** The nearest to the middle of the view first: they are loaded in this order. */
  private inSight(area: Area): number[] {
    const found: { number: number; distance: number }[] = [];
    for (let column = this.left; column <= this.right; column++) {
      for (let row = this.top; row <= this.bottom; row++) {
        const dx = (column + 0.5) * WIDTH - (area.left + area.right) / 2;
        const dy = (row + 0.5) * HEIGHT - (area.top + area.bottom) / 2;
        found.push({ number: this.numberOf(column, row), distance: Math.hypot(dx, dy) });
      }
    }
    return found.sort((a, b) => a.distance - b.distance).map(({ number }) => number);
  }
}
