import { App } from "../core/App";
import { CFog } from "../data/tables";
import type { Tile } from "../engine/map/Tile";
import { TileUtils } from "../engine/map/TileUtils";
import { Bitmap } from "../platform/display/Bitmap";
import { Display } from "../platform/display/Display";
import { timers } from "../platform/time/Timers";
import { tween } from "../platform/time/Tween";
import type { MapView } from "./MapView";
import { showPicture } from "./mapPicture";

/** A part of the map whose fog is lifted as a whole. */
export interface FogLevel {
  readonly id: string;
  readonly tiles: readonly Tile[];
}

const ALL = -1;
const LOOK_MS = 200;
/** Clouds lie this many pixels apart, both ways, and each reaches into the next ones. */
const CLOUD = 120;
const SIZE = 4;
const BEYOND = 300;
/** Each cloud of a level takes this much longer to fade than the one before. */
const FADE_MS = 100;

/**
 * Fog over an estate: nobody walks or builds there until the server lifts it. The estate's map has no fog yet, so
 * nothing calls `start`, and this only remembers what the server has lifted.
 *
 *     FogCtrl.ins.start(scene, levels);
 */
export class FogCtrl {
  private static only: FogCtrl | undefined;
  /** Ids of the rows of `CFog` that the server has lifted. */
  unLockFogs: number[] = [];
  private view: MapView | null = null;
  private fogQueue: readonly FogLevel[] = [];
  private currLevel = 0;
  private readonly layer = new Display();
  /** By the tile whose fog they show. */
  private readonly clouds = new Map<Tile, Bitmap>();
  private seen = "";

  static get ins(): FogCtrl {
    FogCtrl.only ??= new FogCtrl();
    return FogCtrl.only;
  }

  /** Covers an estate with fog. The first level is open from the start. */
  start(view: MapView, levels: readonly FogLevel[]): void {
    this.view = view;
    this.fogQueue = levels;
    this.currLevel = 0;
    this.layer.touchSelf = this.layer.touchChildren = false;
    view.addChild(this.layer);
    for (const { tiles } of levels) for (const tile of tiles) tile.isFogged = true;
    this.doNext();
    this.unlockFog();
    timers.start(LOOK_MS, -1, this.autoFogTileVisible, this);
    this.autoFogTileVisible();
  }

  takeFogTile(x: number, y: number): Tile | null {
    const tile = this.view?.estate.getGrid(x, y);
    return tile?.isFogged ? tile : null;
  }

  getFogQueueData(id: string): FogLevel | undefined {
    return this.fogQueue.find((level) => level.id.toLowerCase() === id.toLowerCase());
  }

  // --- lifting ---

  /** Lifts the fog of a row of `CFog`, or of all rows that the server has lifted. */
  unlockFog(id = ALL): void {
    for (const one of id === ALL ? this.unLockFogs : [id]) {
      const level = this.getFogQueueData(CFog.take(one)?.fog ?? "");
      if (level) this.lift(level);
    }
  }

  doNext(): void {
    const level = this.fogQueue[this.currLevel];
    if (!level) return;
    this.currLevel++;
    this.lift(level);
  }

  /** The ground is free at once; the clouds go one after the other. */
  private lift({ tiles }: FogLevel): void {
    let fadeMs = 0;
    for (const tile of tiles) {
      tile.isFogged = false;
      const cloud = this.clouds.get(tile);
      if (!cloud) continue;
      this.clouds.delete(tile);
      fadeMs += FADE_MS;
      tween<Bitmap>(cloud)
        .to({ alpha: 0 }, fadeMs)
        .call(() => cloud.dispose());
    }
  }

  // --- clouds, only where the player looks ---

  private autoFogTileVisible(): void {
    const { view } = this;
    if (!view?.isSeen) return;
    const from = view.fromStage(-BEYOND, -BEYOND);
    const to = view.fromStage(App.stage.width + BEYOND, App.stage.height + BEYOND);
    const edges = [from.x, from.y, to.x, to.y].map((edge) => Math.round(edge / CLOUD));
    if (this.seen === `${edges}`) return;
    this.seen = `${edges}`;
    const [left = 0, top = 0, right = 0, bottom = 0] = edges;
    const inSight = new Set<Tile>();
    for (let column = left; column <= right; column++) {
      for (let row = top; row <= bottom; row++) {
        if (column % 2 && row % 2) continue;
        const { x, y } = TileUtils.pixeToTile(column * CLOUD, row * CLOUD);
        const tile = this.takeFogTile(x, y);
        if (tile) inSight.add(tile);
      }
    }
    for (const [tile, cloud] of this.clouds) {
      if (inSight.has(tile)) continue;
      this.clouds.delete(tile);
      cloud.dispose();
    }
    for (const tile of inSight) if (!this.clouds.has(tile)) this.clouds.set(tile, this.cloudOver(tile));
  }

  private cloudOver(tile: Tile): Bitmap {
    const cloud = this.layer.addChild(new Bitmap());
    cloud.scaleX = cloud.scaleY = SIZE;
    cloud.setXY(tile.pixel_x - 40 * SIZE, tile.pixel_y - 30 * SIZE);
    showPicture(cloud, "fog");
    return cloud;
  }
}
