import { settings } from "../../src/data/settings";
import { DigMineConst, DigMineDjType, MineSoilType, toolItems } from "../../src/game/mine/DigMineConst";
import {
  canBreak,
  forget,
  isHollow,
  isVisible,
  keep,
  type Place,
  play,
  refusal,
  type Shaft,
  type Step,
  struckBy,
  type Tile,
  tileAt,
} from "../../src/game/mine/shaft";
import { BagConsts } from "../../src/ui/items/BagConsts";
import type { Pair } from "./Bag";
import { perRole } from "./Feature";
import type { Role } from "./Role";

const { soil, silver, rock, lava, space } = MineSoilType;
const { clean_screen } = DigMineDjType;
const { columns } = DigMineConst;
const VISIBLE = 1;

/** Rows in the window, and how far below its top row somebody can dig before it moves down. */
const HEIGHT = 8;
const DIGGING = 5;
/** Rows that stay after a great blow, for things to be thrown onto. */
const CLEARED = 3;
/** Rows above the window that are kept, since things in them may still be on their way to the player. */
const REMEMBERED = 16;

/** The first rows of a new shaft: dots are dug out already. */
const opening = ["......", "s..s..", "s.ss.s", "s.s..s", "s....s", "ss.sss"];

/** How many blows break a tile of each kind, and how much force each blow gives. */
const hits: readonly number[] = [1, 2, 1, 1, 0];
const forces: readonly number[] = [3, 4, 0, 5, 0];
const NOT_ENOUGH_FORCE = 10028;

/** How often each kind of tile comes, in percent; the deeper, the more ore and lava. */
const strata: readonly (readonly [below: number, shares: readonly number[]])[] = [
  [12, [72, 8, 5, 2, 13]],
  [40, [62, 13, 7, 5, 13]],
  [100, [54, 17, 9, 7, 13]],
  [Number.POSITIVE_INFINITY, [46, 21, 10, 9, 14]],
];
/** How often something lies in a tile of each kind, in percent. */
const filled: readonly number[] = [22, 60, 0, 30, 26];

/** How often each thing is found, and how many of it. Silver is counted in seconds of the player's income. */
export const finds: readonly (readonly [share: number, itemId: number, least: number, most: number])[] = [
  [40, BagConsts.blcak_stone, 1, 4],
  [21, BagConsts.Sliver_Coin, 20, 90],
  [7, BagConsts.Gold_Coin, 1, 4],
  [20, BagConsts.Mine_hammer, 1, 2],
  [4, BagConsts.Mine_rocket, 1, 1],
  [4, BagConsts.Mine_bomb, 1, 1],
  [2, BagConsts.blue_tears, 1, 1],
  [2, BagConsts.Emerald_Diamond, 1, 1],
];

/** Lays the shares end to end from 0 to 100, and finds the one in which `point` lies. */
function landsOn<T>(point: number, shares: readonly (readonly [share: number, what: T])[]): T {
  let left = point;
  const found = shares.find(([share]) => {
    left -= share;
    return left < 0;
  });
  return (found ?? (shares.at(-1) as readonly [number, T]))[1];
}

export interface Blow {
  readonly target: Place;
  readonly steps: readonly Step[];
}

/** A player's shaft. It goes down for ever. */
export class Mine {
  readonly shaft: Shaft = { rows: [], tiles: new Map() };
  force = 0;
  private depth = 0;

  constructor(private readonly role: Role) {
    const rows = Array.from({ length: HEIGHT }, () => this.newRow());
    const dug = rows.flat().filter(({ posX, posY }) => opening[posY]?.[posX] === ".");
    for (const tile of dug) Object.assign(tile, { type: space, hit: 0 });
    this.shaft.rows = rows;
    this.change(0, [{ ...(dug[0] as Tile), canSee: VISIBLE }]);
  }

  get mostForce(): number {
    return settings.minePower;
  }

  /** The deepest row that is dug out. */
  get layer(): number {
    const lit = this.shaft.rows.flat().filter((tile) => isHollow(tile) && isVisible(tile));
    return Math.max(0, ...lit.map(({ posY }) => posY));
  }

  private get isTooDeep(): boolean {
    return this.layer - this.top > DIGGING;
  }
  private get top(): number {
    return this.shaft.rows[0]?.[0]?.posY ?? 0;
  }

  // --- what is in the earth ---

  private newRow(): Tile[] {
    const { server } = this.role;
    const posY = this.depth++;
    const shares = strata.find(([below]) => posY < below)?.[1] ?? [];
    const row: Tile[] = [];
    for (let posX = 0; posX < columns; posX++) {
      const rolled = landsOn(
        server.random() * 100,
        shares.map((share, type) => [share, type]),
      );
      // Rocks that touch from row to row could close the way down.
      const isClosed = [-1, 0, 1].some((c) => tileAt(this.shaft, posY - 1, posX + c)?.type === rock);
      const isFull = row.filter(({ type }) => type === rock).length > 1;
      const type = rolled === rock && (isClosed || isFull) ? soil : rolled;
      const reward = server.random() * 100 < (filled[type] ?? 0) ? [this.find(type)] : [];
      row.push({ posX, posY, type, canSee: 0, hit: hits[type] ?? 0, reward });
    }
    keep(this.shaft, row);
    return row;
  }

  private find(type: number): Tile["reward"][number] {
    const { server, moneySpeed } = this.role;
    const [baseId, least, most] = landsOn(
      server.random() * 100,
      finds.map(([share, ...find]) => [share, find]),
    );
    const count = least + Math.floor(server.random() * (most - least + 1));
    const richer = type === silver ? 2 : 1;
    const isSilver = baseId === BagConsts.Sliver_Coin;
    return { baseId, count: count * richer * (isSilver ? Math.max(1, moneySpeed) : 1) };
  }

  // --- blows ---

  /** The text that tells why a tool can't be used there; 0 when it can. */
  refusal(type: number, mapRow: number, col: number): number {
    if (type === clean_screen) return this.force < this.mostForce ? NOT_ENOUGH_FORCE : 0;
    return refusal(this.shaft, type, { row: this.top + mapRow, col });
  }

  strike(type: number, mapRow: number, posX: number): Blow {
    const target = { row: this.top + mapRow, col: posX };
    if (type === clean_screen) {
      this.force = 0;
      const all = this.shaft.rows.flat().map((tile) => this.crush(tile));
      return { target, steps: [this.change(type, all, HEIGHT - CLEARED)] };
    }
    const steps: Step[] = [];
    let struck = struckBy(this.shaft, type, target);
    while (struck.length) {
      const tiles = struck.flatMap(({ row, col }) => tileAt(this.shaft, row, col) ?? []);
      const burst = tiles.filter((tile) => tile.type === lava);
      for (const tile of tiles) this.force = Math.min(this.mostForce, this.force + (forces[tile.type] ?? 0));
      steps.push(
        this.change(
          type,
          tiles.map((tile) => this.hit(tile)),
        ),
      );
      // Lava bursts, and strikes what is around it.
      const around = burst.flatMap(({ posY, posX }) => this.around(posY, posX));
      struck = [...new Set(around)].map((tile) => ({ row: tile.posY, col: tile.posX }));
    }
    // A cave may have opened that goes deeper than the window showed.
    while (this.isTooDeep) steps.push(this.change(type, []));
    return { target, steps };
  }

  private around(row: number, col: number): Tile[] {
    const near = [-1, 0, 1].flatMap((r) => [-1, 0, 1].map((c) => tileAt(this.shaft, row + r, col + c)));
    return near.filter(canBreak).filter(({ posY }) => posY >= this.top);
  }

  private hit(tile: Tile): Tile {
    const left = tile.hit - 1;
    return { ...tile, canSee: VISIBLE, hit: Math.max(0, left), type: left > 0 ? tile.type : space };
  }
  private crush(tile: Tile): Tile {
    return tile.type === rock
      ? { ...tile, canSee: VISIBLE }
      : { ...tile, canSee: VISIBLE, hit: 0, type: space };
  }

  /** Changes tiles just as the client will, and moves the window down by the rows that have been dug through. */
  private change(type: number, tiles: readonly Tile[], rowsUp?: number): Step {
    const { shaft } = this;
    play(shaft, { type, tiles, moves: 0, rows: [] });
    const moves = rowsUp ?? Math.max(0, this.layer - this.top - DIGGING);
    const rows = Array.from({ length: moves }, () => this.newRow());
    // A hollow below a lit one is lit, too.
    for (const tile of rows[0] ?? []) {
      const above = tileAt(shaft, tile.posY - 1, tile.posX);
      if (isHollow(tile) && isHollow(above) && isVisible(above)) tile.canSee = VISIBLE;
    }
    const step = { type, tiles, moves, rows: rows.map((row) => row.map((tile) => ({ ...tile }))) };
    play(shaft, { type: 0, tiles: [], moves, rows });
    for (const tile of shaft.tiles.values())
      if (tile.posY < this.top - REMEMBERED) forget(shaft, tile.posY, tile.posX);
    return step;
  }

  // --- what lies free ---

  /** Lets a thing fall. It may lie for a moment on another one that is still to fall from there. */
  fall(from: Place, to: Place, itemId: number): boolean {
    const [above, below] = [tileAt(this.shaft, from.row, from.col), tileAt(this.shaft, to.row, to.col)];
    const thing = above?.reward.find(({ baseId }) => baseId === itemId);
    if (!thing || !isHollow(above) || !isHollow(below) || from.col !== to.col || to.row <= from.row)
      return false;
    for (let row = from.row; row < to.row; row++)
      if (!isHollow(tileAt(this.shaft, row, from.col))) return false;
    above.reward = above.reward.filter((one) => one !== thing);
    below.reward = [...below.reward, thing];
    return true;
  }

  take(row: number, col: number): Tile["reward"] {
    const tile = tileAt(this.shaft, row, col);
    if (!isHollow(tile) || !isVisible(tile)) return [];
    return tile.reward.splice(0);
  }

  /** Lets fall what hung loose when the player left, and returns what was already on its way to him. */
  settle(): Pair[] {
    const left: Pair[] = [];
    const tiles = [...this.shaft.tiles.values()].filter((tile) => isHollow(tile) && isVisible(tile));
    for (const tile of tiles.sort((a, b) => b.posY - a.posY)) {
      const things = tile.reward.splice(0);
      if (tile.posY < this.top) {
        left.push(...things.map(({ baseId, count }): Pair => [baseId, count]));
        continue;
      }
      let ground = tile;
      for (const thing of things) {
        for (let next = ground; isHollow(next); next = tileAt(this.shaft, next.posY + 1, next.posX) as Tile)
          if (!next.reward.length) ground = next;
        if (ground.reward.length) left.push([thing.baseId, thing.count]);
        else ground.reward.push(thing);
      }
    }
    return left;
  }
}

export const mineOf = perRole((role) => new Mine(role));

/** Uses up the tool for a blow; false if the player has none. */
export function useTool(role: Role, type: number): boolean {
  const item = toolItems[type];
  return item === undefined ? type === clean_screen : role.bag.pay([[item, 1]]);
}
