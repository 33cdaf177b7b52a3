import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { giveIconBack, takeIcon } from "../../core/effects/flight";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { CItem } from "../../data/tables";
import type { Point } from "../../platform/display/geometry";
import { Component } from "../../platform/kit/Component";
import { Loader } from "../../platform/kit/Loader";
import { createObject } from "../../platform/kit/Packages";
import { frames, type Stepper } from "../../platform/time/Frames";
import { Delay } from "../../platform/time/Timers";
import { stopTweens, tween } from "../../platform/time/Tween";
import { shake, steady } from "../battle/shake";
import { DigMineConst, DigMineDjType, MineSoilType } from "./DigMineConst";
import type { DigMineGrid } from "./DigMineGrid";
import type { BlowStep, DigMineModel } from "./DigMineModel";
import { DigMineUtil } from "./DigMineUtil";
import { isVisible, type Place, type Tile } from "./shaft";

type Grid = Screens["DigMine/Main"]["comp_grid"];

const { hammer, cannon, bomb, clean_screen } = DigMineDjType;
const { grid_width, grid_height } = DigMineConst;

const ROW_MS = 150;
const COLUMN_MS = 150;
/** From the ball to the break, and from the landing of a bomb to it. */
const BREAK_MS = 150;
const BLAST_MS = 200;
/** When tiles that weren't struck show what has changed, and when things begin to fall, if there was a bang. */
const [OTHERS_MS, FALL_MS] = [740, 770];
/** From a blow to the scroll, but for a hammer's. */
const SCROLL_AFTER_MS = 600;
const SCROLL_SPEED = 0.25;
/** Seven rows: where one digs, and what is below it. */
const IN_SIGHT = 7 * grid_height;
const SILENT_AFTER_MS = 800;
const SCROLL_SOUNDS = ["mapMove", "cilun"];
/** For one row, and for more. */
const FALL_MS_BY_ROWS = [275, 550] as const;
/** Of what falls, so that it is as large as what lies. */
const ICON_SCALE = 0.74;
const SHAKE = 9;

interface Fall {
  readonly picture: Loader;
  readonly from: Place;
  readonly itemId: number;
  landing: number;
  readonly startY: number;
  /** The server has been told. */
  isDown: boolean;
}

const keyOf = ({ row, col }: Place) => `${row}_${col}`;
const placeOf = ({ posY, posX }: Tile): Place => ({ row: posY, col: posX });

/** From below upwards; what is under fog covers the rest. */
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

/** The shaft on the screen: its cells, how they break, what falls in them, and the way down. */
export class ShaftView implements Stepper {
  private readonly layers: Readonly<Record<LayerName, Component>>;
  private readonly cells = new Map<string, DigMineGrid>();
  private readonly resting: DigMineGrid[] = [];
  private readonly falls = new Map<string, Fall>();
  private readonly delays = new Set<Delay>();
  /** How far it has scrolled, and still has to, in pixels. */
  private scrolled = 0;
  private toGo = 0;
  private isScrolling = false;

  private silence: Delay | undefined;

  constructor(
    private readonly grid: Grid,
    /** Hears when the way down begins and ends. */
    private readonly onScroll: (isOn: boolean) => void,
  ) {
    const layers = layerNames.map((name) => {
      const layer = grid.parts.comp_conten.addChild(new Component());
      layer.name = name;
      return [name, layer];
    });
    this.layers = Object.fromEntries(layers);
  }

  private get model(): DigMineModel {
    return DigMineUtil.Model;
  }
  /** New rows come up, or will. */
  get isMoving(): boolean {
    return this.toGo > 0;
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
    const cell = createObject("DigMine/btn_grid") as DigMineGrid;
    cell.on("tap", () => !this.isScrolling && this.collect(cell), this);
    return cell;
  }

  private drawAll(but: readonly DigMineGrid[] = []): void {
    for (const cell of this.cells.values()) if (!but.includes(cell)) cell.draw(this.model.shaft);
  }

  clear(): void {
    frames.remove(this);
    for (const delay of this.delays) delay.cancel();
    this.delays.clear();
    steady(Object.values(this.layers));
    for (const key of this.falls.keys()) this.endFall(key);
    for (const cell of this.cells.values()) this.drop(cell);
    this.cells.clear();
    this.toGo = 0;
    if (this.isScrolling) this.stop();
    this.scrolled = 0;
    this.fit();
  }

  /** What one digs is in sight: on a low screen the upper rows aren't. */
  fit(): void {
    const { comp_conten, comp_green } = this.grid.parts;
    comp_conten.y = comp_green.y = -this.scrolled - Math.max(0, IN_SIGHT - this.grid.height);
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

  /** In the stage's space. */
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

  /** What a tool would strike is green. */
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

  /** What the model has just applied; cells keep their look until their turn comes. */
  play(step: BlowStep): void {
    const { type, rows, target, isFirst } = step;
    const struck = step.tiles.flatMap((tile) => this.cells.get(keyOf(placeOf(tile))) ?? []);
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
    }
    this.later(isLoud ? FALL_MS : 0, () => this.fallAll());
    if (rows.length) this.comeUp(rows, type === hammer ? 0 : SCROLL_AFTER_MS);
  }

  private blast(target: Place): void {
    this.cells.get(keyOf(target))?.play(this.layers.effectLayer, ["KJ004"]);
    App.SoundMgr.playEffect("miningBomb");
    shake(Object.values(this.layers), SHAKE);
  }

  /** A wave runs down the screen. */
  private clean(): void {
    const [first] = this.cells.values();
    for (const cell of this.cells.values())
      this.later((cell.row - (first?.row ?? 0)) * ROW_MS, () => this.break(cell, clean_screen));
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

  // --- the way down ---

  private comeUp(rows: readonly (readonly Tile[])[], delayMs: number): void {
    for (const row of rows) this.addRow(row);
    for (const tile of rows.flat()) this.cells.get(keyOf(placeOf(tile)))?.draw(this.model.shaft);
    this.toGo += rows.length * grid_height;
    this.later(delayMs, () => this.scroll());
  }

  private scroll(): void {
    if (this.isScrolling || !this.toGo) return;
    this.isScrolling = true;
    this.silence?.cancel();
    for (const sound of SCROLL_SOUNDS) App.SoundMgr.playEffect(sound);
    this.onScroll(true);
    frames.add(this);
  }

  step(ms: number): void {
    const { comp_bg } = this.grid.parts;
    const way = Math.min(this.toGo, ms * SCROLL_SPEED);
    this.toGo -= way;
    this.scrolled += way;
    this.fit();
    const { loader_BG_2: one, loader_BG_3: other } = comp_bg.parts;
    one.y -= way;
    other.y -= way;
    // The wall never ends: what has left at the top comes again from below.
    if (one.y + one.height <= 0) one.y = other.y + other.height;
    if (other.y + other.height <= 0) other.y = one.y + one.height;
    for (const cell of this.leaving()) this.collect(cell);
    if (!this.toGo) this.stop();
  }

  /** They stand in the order in which they came, row by row. */
  private *leaving(): Generator<DigMineGrid> {
    for (const cell of this.cells.values()) {
      if (cell.y >= this.scrolled) return;
      yield cell;
    }
  }

  private stop(): void {
    frames.remove(this);
    this.isScrolling = false;
    for (const cell of this.leaving()) {
      this.cells.delete(keyOf(placeOf(cell.tile)));
      this.model.removeNotViewData(cell.row, cell.col);
      this.drop(cell);
    }
    this.silence = new Delay(SILENT_AFTER_MS, () => {
      for (const sound of SCROLL_SOUNDS) App.SoundMgr.stopSoundEffct(sound);
    });
    this.onScroll(false);
  }

  // --- what lies free ---

  private fallAll(): void {
    for (const cell of this.cells.values()) this.fall(cell);
  }

  /** Begins to fall, or falls further than it seemed at first. */
  private fall(cell: DigMineGrid): void {
    const key = keyOf(placeOf(cell.tile));
    const landing = this.model.rewardDropRow(cell.row, cell.col);
    const known = this.falls.get(key);
    if (known) {
      if (landing > known.landing && !known.isDown) this.sink(key, Object.assign(known, { landing }));
      return;
    }
    if (!cell.isOpen || landing <= cell.row) return;
    const { itemId, row, col } = cell;
    const picture = this.layers.dropLayer.addChild(takeIcon(EuiUtils.getItemUrl(itemId), ICON_SCALE));
    picture.setXY(cell.x + grid_width / 2, cell.y + grid_height / 2);
    cell.tile.reward = [];
    cell.drawReward();
    const fall = { picture, from: { row, col }, itemId, landing, startY: picture.y, isDown: false };
    this.falls.set(key, fall);
    this.sink(key, fall);
  }

  private sink(key: string, fall: Fall): void {
    const { picture, from, landing, itemId, startY } = fall;
    const rows = landing - from.row;
    stopTweens(picture);
    App.SoundMgr.playEffect("putdown");
    tween(picture)
      .to({ y: startY + rows * grid_height }, FALL_MS_BY_ROWS[Math.min(rows, 2) - 1] ?? 0, "bounceOut")
      .call(() => {
        if (this.falls.get(key) !== fall) return;
        fall.isDown = true;
        DigMineUtil.Ctrl.CS_MoveTileReward(from, { row: landing, col: from.col }, itemId);
      });
  }

  private endFall(key: string): void {
    const picture = this.falls.get(key)?.picture;
    if (!picture) return;
    stopTweens(picture);
    giveIconBack(picture);
    this.falls.delete(key);
  }

  /** The server has told where it lies now. */
  lie(from: Place, to: Place, itemId: number): void {
    this.endFall(keyOf(from));
    const tile = this.model.getGridData(to.row, to.col);
    if (tile && !tile.reward.length && CItem.take(itemId)) tile.reward = [{ baseId: itemId, count: 1 }];
    const cell = this.cells.get(keyOf(to));
    if (!cell) return;
    cell.draw(this.model.shaft);
    this.fall(cell);
  }

  private collect(cell: DigMineGrid): void {
    if (!cell.isOpen || !cell.tile.reward.length || !DigMineUtil.Ctrl.CS_ReceivedTile(cell.tile)) return;
    cell.itemId = 0;
    App.SoundMgr.playEffect("guestup");
    NotificationMgr.sendNotification("DigMine_Start_Get_Goods", [false]);
  }

  /** What lay there is the player's: what lies above falls. Tells from where it flies, in the stage's space. */
  release(place: Place): Point | undefined {
    for (const cell of this.cells.values())
      if (cell.col === place.col && cell.row < place.row) this.fall(cell);
    const cell = this.cells.get(keyOf(place));
    cell?.drawReward();
    return cell?.toStage(grid_width / 2, grid_height / 2);
  }
}
