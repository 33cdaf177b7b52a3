import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { CItem } from "../../data/tables";
import type { Point } from "../../platform/display/geometry";
import { Component } from "../../platform/kit/Component";
import { Loader } from "../../platform/kit/Loader";
import { Delay } from "../../platform/time/Timers";
import { shake, steady } from "../battle/shake";
import { Descent } from "./Descent";
import { DigMineConst, DigMineDjType, MineSoilType } from "./DigMineConst";
import { DigMineGrid } from "./DigMineGrid";
import type { BlowStep, DigMineModel } from "./DigMineModel";
import { DigMineUtil } from "./DigMineUtil";
import { Falls } from "./Falls";
import { isVisible, keyOf, type Place, placeOf, type Tile } from "./shaft";

type Grid = Screens["DigMine/Main"]["comp_grid"];

const { hammer, cannon, bomb, clean_screen } = DigMineDjType;
const { columns, grid_width, grid_height } = DigMineConst;

const ROW_MS = 150;
const COLUMN_MS = 150;
/** How long after a ball's hit, and after a bomb's landing, a tile breaks. */
const BREAK_MS = 150;
const BLAST_MS = 200;
/** After a bang: when the tiles that weren't struck show what has changed, and when items begin to fall. */
const [OTHERS_MS, FALL_MS] = [740, 770];
/** How long after a blow the shaft begins to move. After a hammer's blow, it does so at once. */
const SCROLL_AFTER_MS = 600;
const SHAKE = 9;

/** The layers of the shaft, from below upwards. Tiles under fog cover the others. */
const layerNames = [
  "emptyLayer",
  "soilLayer",
  "otherLayer",
  "noViewLayer",
  "dropLayer",
  "effectLayer",
] as const;
type LayerName = (typeof layerNames)[number];

function layerOf(tile: Tile): LayerName {
  if (!isVisible(tile)) return "noViewLayer";
  if (tile.type === MineSoilType.soil) return "soilLayer";
  return tile.type === MineSoilType.space ? "emptyLayer" : "otherLayer";
}

/** The shaft on the screen: its cells, and what blows do to them. */
export class ShaftView {
  private readonly layers: Readonly<Record<LayerName, Component>>;
  private readonly cells = new Map<string, DigMineGrid>();
  private readonly resting: DigMineGrid[] = [];
  private readonly delays = new Set<Delay>();
  private readonly falls: Falls;
  readonly descent: Descent;

  constructor(
    private readonly grid: Grid,
    /** Called when the way down begins and ends. */
    private readonly onDescent: (isOn: boolean) => void,
  ) {
    const layers = layerNames.map((name) => {
      const layer = grid.parts.comp_conten.addChild(new Component());
      layer.name = name;
      return [name, layer];
    });
    this.layers = Object.fromEntries(layers);
    this.falls = new Falls(this.layers.dropLayer);
    this.descent = new Descent(grid, {
      start: () => onDescent(true),
      // Items that leave the screen are collected, not lost.
      step: () => [...this.leaving()].forEach(this.collect, this),
      end: () => this.dropLeaving(),
    });
  }

  private get model(): DigMineModel {
    return DigMineUtil.Model;
  }
  private cellOf(place: Place): DigMineGrid | undefined {
    return this.cells.get(keyOf(place));
  }

  // --- cells ---

  fill(): void {
    this.clear();
    for (const row of this.model.mineGridAry) this.addRow(row);
    this.drawAll();
  }

  private addRow(row: readonly Tile[]): void {
    for (const tile of row) {
      const cell = this.resting.pop() ?? this.makeCell();
      cell.take(tile, this.model.startRow);
      cell.name = keyOf(placeOf(tile));
      this.cells.set(cell.name, cell);
      this.layers[layerOf(tile)].addChild(cell);
    }
  }

  private makeCell(): DigMineGrid {
    const cell = DigMineGrid.make();
    cell.sound = "";
    cell.on("tap", () => !this.descent.isRunning && this.collect(cell), this);
    return cell;
  }

  private drawAll(but: readonly DigMineGrid[] = []): void {
    for (const cell of this.cells.values()) if (!but.includes(cell)) cell.draw(this.model.shaft);
  }

  clear(): void {
    for (const delay of this.delays) delay.cancel();
    this.delays.clear();
    steady(Object.values(this.layers));
    this.falls.clear();
    for (const cell of this.cells.values()) this.drop(cell);
    this.cells.clear();
    this.descent.reset();
  }

  private drop(cell: DigMineGrid): void {
    cell.rest();
    this.resting.push(cell);
  }

  dispose(): void {
    this.clear();
    for (const cell of this.resting.splice(0)) cell.dispose();
  }

  private later(ms: number, act: () => void): void {
    if (ms <= 0) {
      act();
      return;
    }
    const delay = new Delay(ms, () => {
      this.delays.delete(delay);
      act();
    });
    this.delays.add(delay);
  }

  /** The middle of a tile, in the stage's space. */
  middleOf({ row, col }: Place): Point {
    const y = (row - this.model.startRow + 0.5) * grid_height;
    return this.grid.parts.comp_conten.toStage((col + 0.5) * grid_width, y);
  }

  /** The tile at a point of the stage, if the frame shows one there. */
  placeAt({ x, y }: Point): Place | undefined {
    const { grid, model } = this;
    const inFrame = grid.fromStage(x, y);
    if (inFrame.y < 0 || inFrame.y >= grid.height) return undefined;
    const inShaft = grid.parts.comp_conten.fromStage(x, y);
    const place = {
      row: Math.floor(inShaft.y / grid_height) + model.startRow,
      col: Math.floor(inShaft.x / grid_width),
    };
    return this.cells.has(keyOf(place)) ? place : undefined;
  }

  /** Marks in green what a tool would strike. */
  mark(places: readonly Place[]): void {
    const { comp_green } = this.grid.parts;
    while (comp_green.children.length < places.length) {
      const mark = comp_green.addChild(new Loader());
      mark.setSize(grid_width, grid_height);
      mark.url = "ui://DigMine/mark";
    }
    for (const [i, mark] of comp_green.children.entries()) {
      const place = places[i];
      mark.visible = !!place;
      if (place) mark.setXY(place.col * grid_width, (place.row - this.model.startRow) * grid_height);
    }
  }

  // --- blows ---

  /** Shows a step that the model has just applied. Cells keep their look until their turn comes. */
  play(step: BlowStep): void {
    const { type, rows, target, isFirst } = step;
    const struck = step.tiles.flatMap((tile) => this.cellOf(placeOf(tile)) ?? []);
    for (const cell of this.cells.values()) {
      const layer = this.layers[layerOf(cell.tile)];
      if (cell.parent !== layer) layer.addChild(cell);
    }
    const isLoud = (type === cannon || type === bomb) && struck.length > 0;
    if (type === bomb && isFirst) this.blast(target);
    if (type === clean_screen) this.clean();
    else {
      for (const cell of struck) this.strike(cell, step);
      this.later(isLoud ? OTHERS_MS : 0, () => this.drawAll(struck));
      this.later(isLoud ? FALL_MS : 0, () => this.fallAll());
    }
    if (rows.length) this.comeUp(rows, type === hammer ? 0 : SCROLL_AFTER_MS);
  }

  private blast(target: Place): void {
    this.cellOf(target)?.play(this.layers.effectLayer, ["KJ004"]);
    App.SoundMgr.playEffect("miningBomb");
    shake(Object.values(this.layers), SHAKE);
  }

  /** Shows the great blow as a wave that runs down the screen. Nothing falls before all is seen. */
  private clean(): void {
    const [first] = this.cells.values();
    for (const cell of this.cells.values())
      this.later((cell.row - (first?.row ?? 0)) * ROW_MS, () => this.break(cell, clean_screen));
    this.later((this.cells.size / columns) * ROW_MS, () => this.settle());
    shake(Object.values(this.layers), SHAKE);
  }

  private strike(cell: DigMineGrid, { type, target }: BlowStep): void {
    if (type === cannon) {
      const ms = COLUMN_MS * Math.max(0, Math.abs(target.col - cell.col) - 1);
      this.later(ms, () => cell.play(this.layers.effectLayer, ["KJ012"]));
      this.later(ms + BREAK_MS, () => this.break(cell, type));
    } else this.later(type === bomb ? BLAST_MS : 0, () => this.break(cell, type));
  }

  private break(cell: DigMineGrid, type: number): void {
    if (type !== hammer || cell.kind === MineSoilType.lava) App.SoundMgr.playEffect("miningBomb");
    if (cell.itemId) App.SoundMgr.playEffect("wkshow");
    cell.burst(this.layers.effectLayer);
    cell.draw(this.model.shaft);
  }

  /** Lets free items fall. On the way down they are collected instead, and the rest falls when the shaft stands. */
  private settle(): void {
    if (!this.descent.isDue) this.fallAll();
  }

  private fallAll(): void {
    for (const cell of [...this.cells.values()].reverse()) this.falls.try(cell);
  }

  // --- new rows ---

  private comeUp(rows: readonly (readonly Tile[])[], delayMs: number): void {
    for (const row of rows) this.addRow(row);
    for (const tile of rows.flat()) this.cellOf(placeOf(tile))?.draw(this.model.shaft);
    this.descent.add(rows.length);
    this.later(delayMs, () => this.descent.start());
  }

  /** The cells that have left the screen. Cells are kept in the order in which they came, row by row. */
  private *leaving(): Generator<DigMineGrid> {
    for (const cell of this.cells.values()) {
      if (cell.y >= this.descent.way) return;
      yield cell;
    }
  }

  private dropLeaving(): void {
    for (const cell of this.leaving()) {
      this.cells.delete(cell.name);
      this.model.removeNotViewData(cell.row, cell.col);
      this.drop(cell);
    }
    this.fallAll();
    this.onDescent(false);
  }

  // --- what lies free ---

  /** Puts an item where the server says that it has come to lie. */
  lie(from: Place, to: Place, itemId: number): void {
    const cell = this.putBack(from, to, itemId);
    if (cell) this.falls.try(cell);
  }

  /** Puts an item back where it lay. */
  stay(place: Place, itemId: number): void {
    this.putBack(place, place, itemId);
  }

  private putBack(from: Place, to: Place, itemId: number): DigMineGrid | undefined {
    if (!this.falls.end(from)) return undefined;
    const tile = this.model.getGridData(to.row, to.col);
    // The row has left the screen meanwhile, so the item is collected.
    if (!tile) DigMineUtil.Ctrl.CS_ReceivedTile(to);
    else if (!tile.reward.length && CItem.take(itemId)) tile.reward = [{ baseId: itemId, count: 1 }];
    const cell = this.cellOf(to);
    cell?.draw(this.model.shaft);
    return cell;
  }

  private collect(cell: DigMineGrid): void {
    if (!cell.isOpen || !cell.tile.reward.length || !DigMineUtil.Ctrl.CS_ReceivedTile(cell)) return;
    cell.itemId = 0;
    App.SoundMgr.playEffect("guestup");
    NotificationMgr.sendNotification("DigMine_Start_Get_Goods", [false]);
  }

  /**
   * Frees the place of an item that is now the player's, so that those above it fall. Returns where it flies from, in
   * the stage's space.
   */
  release(place: Place): Point {
    this.settle();
    this.cellOf(place)?.drawReward();
    return this.middleOf(place);
  }
}
