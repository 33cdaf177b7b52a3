// The rules of the mine, on plain data: client and server play by the same.
import { DigMineConst, DigMineDjType, MineSoilType } from "./DigMineConst";

export interface Tile {
  /** Column and row; rows grow downwards and keep their numbers. */
  readonly posX: number;
  readonly posY: number;
  type: number;
  /** 1 for what isn't under fog. */
  canSee: number;
  /** How many more blows it takes, for ore. */
  hit: number;
  reward: { baseId: number; count: number }[];
}

/** The rows in the window, and all tiles that are known, also above it. */
export interface Shaft {
  rows: Tile[][];
  readonly tiles: Map<string, Tile>;
}

/** What one moment of a blow changes: some tiles, and how many new rows come up from below. */
export interface Step {
  readonly type: number;
  readonly tiles: readonly Tile[];
  readonly moves: number;
  readonly rows: Tile[][];
}

export interface Place {
  readonly row: number;
  readonly col: number;
}

const { soil, silver, rock, lava, space } = MineSoilType;
const VISIBLE = 1;
/** The blows that untouched ore takes. */
const WHOLE = 2;
/** Up, down, left, right. */
export const beside: readonly (readonly [rows: number, columns: number])[] = [
  [-1, 0],
  [1, 0],
  [0, -1],
  [0, 1],
];
const around = [-1, 0, 1].flatMap((r) => [-1, 0, 1].map((c) => [r, c] as const)).filter(([r, c]) => r || c);

/** Texts that tell why a tool can't be thrown onto a tile. */
const [UNSEEN, TOO_HARD, EMPTY_ALREADY, NOT_EMPTY, NOTHING_NEAR] = [10039, 10032, 10033, 10034, 10035];

export const keyOf = ({ row, col }: Place): string => `${row}_${col}`;
export const placeOf = ({ posY, posX }: Tile): Place => ({ row: posY, col: posX });
export const tileAt = ({ tiles }: Shaft, row: number, col: number): Tile | undefined =>
  tiles.get(keyOf({ row, col }));
export const isVisible = (tile: Tile | undefined): boolean => tile?.canSee === VISIBLE;
export const isHollow = (tile: Tile | undefined): tile is Tile => tile?.type === space;
/** Whole ore only cracks with the first blow, and stops a cannon ball. */
export const isWholeOre = ({ type, hit }: Tile): boolean => type === silver && hit === WHOLE;
const neighbours = (shaft: Shaft, { posY, posX }: Tile) =>
  beside.flatMap(([r, c]) => tileAt(shaft, posY + r, posX + c) ?? []);

export function keep({ tiles }: Shaft, row: readonly Tile[]): void {
  for (const tile of row) tiles.set(keyOf(placeOf(tile)), tile);
}
export function forget({ tiles }: Shaft, row: number, col: number): void {
  tiles.delete(keyOf({ row, col }));
}

// --- light ---

/** Lights all hollows that go on from this one, and all tiles that border them. */
function reveal(shaft: Shaft, from: Tile): void {
  if (!isHollow(from) || !isVisible(from)) return;
  const seen = new Set([from]);
  for (const tile of seen) {
    for (const next of neighbours(shaft, tile)) {
      next.canSee = VISIBLE;
      if (isHollow(next)) seen.add(next);
    }
  }
}

/** Lets a lit hollow light others, and a tile beside a lit hollow be seen. */
function spreadLight(shaft: Shaft, tile: Tile): void {
  if (isVisible(tile)) reveal(shaft, tile);
  else if (neighbours(shaft, tile).some((one) => isHollow(one) && isVisible(one))) tile.canSee = VISIBLE;
}

// --- blows ---

/** Applies a step to the shaft. */
export function play(shaft: Shaft, { type, tiles, moves, rows }: Step): void {
  const cleared = type === DigMineDjType.clean_screen ? shaft.rows.slice(0, moves).flat() : [];
  for (const tile of cleared) {
    tile.canSee = VISIBLE;
    if (tile.type !== rock) tile.type = space;
  }
  const struck = tiles.flatMap((news) => {
    const tile = tileAt(shaft, news.posY, news.posX);
    if (!tile) return [];
    const { reward, type, canSee, hit } = news;
    return Object.assign(tile, { reward: [...reward], type, canSee, hit });
  });
  for (const tile of [...cleared, ...struck]) spreadLight(shaft, tile);
  for (const row of rows) keep(shaft, row);
  for (const tile of rows.flat()) spreadLight(shaft, tile);
  shaft.rows = [...shaft.rows.slice(rows.length), ...rows];
}

/** The tiles that a tool strikes when it is thrown onto this one. */
export function struckBy(shaft: Shaft, type: number, { row, col }: Place): Place[] {
  const target = tileAt(shaft, row, col);
  if (!target) return [];
  if (type === DigMineDjType.hammer) return canBreak(target) ? [{ row, col }] : [];
  if (!isHollow(target)) return [];
  if (type === DigMineDjType.cannon) return [...shot(shaft, row, col, 1), ...shot(shaft, row, col, -1)];
  return around
    .map(([r, c]) => ({ row: row + r, col: col + c }))
    .filter((place) => canBreak(tileAt(shaft, place.row, place.col)));
}

export const canBreak = (tile: Tile | undefined): tile is Tile =>
  tile?.type === soil || tile?.type === silver || tile?.type === lava;

/** A ball flies along the row until rock or whole ore stops it, or nothing is left to strike. */
function shot(shaft: Shaft, row: number, from: number, way: 1 | -1): Place[] {
  const struck: Place[] = [];
  const isInside = (col: number) => col >= 0 && col < DigMineConst.columns;
  for (let col = from + way; isInside(col); col += way) {
    const tile: Tile | undefined = tileAt(shaft, row, col);
    if (tile?.type === space) continue;
    if (!canBreak(tile)) break;
    struck.push({ row, col });
    if (isWholeOre(tile)) break;
  }
  return struck;
}

/** The text that tells why a tool can't be thrown there; 0 when it can. */
export function refusal(shaft: Shaft, type: number, place: Place): number {
  const target = tileAt(shaft, place.row, place.col);
  if (!isVisible(target)) return UNSEEN;
  if (target?.type === rock) return TOO_HARD;
  if (type === DigMineDjType.hammer) return isHollow(target) ? EMPTY_ALREADY : 0;
  if (!isHollow(target)) return NOT_EMPTY;
  return struckBy(shaft, type, place).length ? 0 : NOTHING_NEAR;
}

// --- falls ---

/** The row to which a free item falls. `taken` are rows to which other items are falling already. */
export function landingRow(shaft: Shaft, row: number, col: number, taken: readonly number[] = []): number {
  let landing = row;
  for (let below = row + 1; ; below++) {
    const tile = tileAt(shaft, below, col);
    if (!isHollow(tile)) return landing;
    if (!tile.reward.length && !taken.includes(below)) landing++;
  }
}
