import { Log } from "../../../core/Log";
import { seenPartOf } from "../../../engine/avatar/seenPartOf";
import { HearbeatFactory } from "../../../engine/schedule/HearbeatFactory";
import { Tolvex } from "../../../engine/schedule/Tolvex";
import type { TolvexOrder } from "../../../engine/schedule/TolvexOrder";
import { ByteReader } from "../../../platform/bytes/ByteReader";
import { fromBase64 } from "../../../platform/bytes/base64";
import { Bitmap } from "../../../platform/display/Bitmap";
import { Display } from "../../../platform/display/Display";
import { resources } from "../../../platform/resources/Resources";
import { after, type Delay } from "../../../platform/time/Timers";
import { PICTURE_HEIGHT, PICTURE_WIDTH, TerrainData } from "./TerrainData";

const MAP = "resource/assets/map/data/1001.bin";
const PICTURES = "resource/assets/image/bigBgmap/";
const LOOK_MS = 65;
const AT_ONCE = 2;
/** Pictures this far outside the view still show. */
const MARGIN = 250;
const FIRST_RETRY_MS = 1000;
const LONGEST_RETRY_MS = 60_000;

/** The ground of a scene: its tiles, and pictures that are loaded as they come into view, the middle one first. */
export class SceneTerrain extends Display {
  readonly map = new TerrainData();
  /** While this is set, no more pictures are loaded. */
  isStop = false;
  /** The map of the scene has been loaded. */
  isReady = false;
  onReadyOrder: TolvexOrder | null = null;
  private sceneId = "";
  private readonly key = `SceneTerrain${Tolvex.soleKey()}`;
  /** The pictures by address; null while one is loading, and for good if it can't be loaded. */
  private pictures = new Map<string, Bitmap | null>();
  private onTheWay = 0;
  private lookedAt = 0;
  /** Counts the scenes, so that late answers for an earlier one are recognised. */
  private visit = 0;
  private retry: Delay | undefined;

  constructor() {
    super();
    this.touchSelf = this.touchChildren = false;
  }

  change(sceneId: number): void {
    this.leave();
    this.sceneId = String(sceneId);
    HearbeatFactory.addFrameOrder(this.loop, this, this.key, this);
    if (sceneId > 0) void this.loadMap(this.visit, FIRST_RETRY_MS);
  }

  private leave(): void {
    this.clear();
    this.retry?.cancel();
    this.visit++;
    this.isReady = false;
  }

  /** Drops all pictures; those still in view are loaded anew. */
  clear(): void {
    const { pictures } = this;
    this.pictures = new Map();
    this.onTheWay = 0;
    for (const [url, picture] of pictures) {
      picture?.dispose();
      if (picture) resources.release(url, true);
    }
  }

  override dispose(): void {
    HearbeatFactory.removeFrameOrder(this.key);
    this.leave();
    super.dispose();
  }

  private loop(): void {
    const { left, top, right, bottom } = seenPartOf(this);
    for (const picture of this.pictures.values()) {
      if (!picture) continue;
      const { x, y } = picture;
      const isAcross = x < right + MARGIN && x + PICTURE_WIDTH > left - MARGIN;
      picture.visible = isAcross && y < bottom + MARGIN && y + PICTURE_HEIGHT > top - MARGIN;
    }
    const now = Tolvex.getTimer();
    if (this.isStop || this.onTheWay >= AT_ONCE || now - this.lookedAt < LOOK_MS) return;
    this.lookedAt = now;
    this.loadNearest();
  }

  private loadNearest(): void {
    const { left, top, right, bottom } = seenPartOf(this);
    const middleX = Math.round((left + right) / 2 / PICTURE_WIDTH);
    const middleY = Math.round((top + bottom) / 2 / PICTURE_HEIGHT);
    const { pixel_width: width, pixel_height: height } = this.map;
    let least = Number.POSITIVE_INFINITY;
    let [nearestX, nearestY] = [0, 0];
    const [fromX, toX] = [
      Math.floor(left / PICTURE_WIDTH),
      Math.ceil(Math.min(right, width) / PICTURE_WIDTH),
    ];
    const [fromY, toY] = [
      Math.floor(top / PICTURE_HEIGHT),
      Math.ceil(Math.min(bottom, height) / PICTURE_HEIGHT),
    ];
    for (let x = Math.max(0, fromX); x < toX; x++) {
      for (let y = Math.max(0, fromY); y < toY; y++) {
        const distance = Math.abs(x - middleX) + Math.abs(y - middleY);
        if (distance > least || this.pictures.has(urlOf(x, y))) continue;
        least = distance;
        [nearestX, nearestY] = [x, y];
      }
    }
    if (least < Number.POSITIVE_INFINITY) void this.loadPicture(nearestX, nearestY);
  }

  private async loadPicture(x: number, y: number): Promise<void> {
    const { pictures } = this;
    const url = urlOf(x, y);
    pictures.set(url, null);
    this.onTheWay++;
    const texture = await resources.load(url, "image").catch((error) => {
      Log.error(`a picture of the ground can't be had: ${error}`);
      return null;
    });
    if (pictures !== this.pictures) {
      if (!this.pictures.has(url)) resources.release(url, true);
      return;
    }
    this.onTheWay--;
    if (!texture) return;
    const picture = this.addChild(new Bitmap(texture));
    picture.setXY(x * PICTURE_WIDTH, y * PICTURE_HEIGHT);
    pictures.set(url, picture);
  }

  /** Every scene has the same file so far. The address is a new one each time, so that no cache answers. */
  private async loadMap(visit: number, retryMs: number): Promise<void> {
    const url = `${MAP}?ver=${Math.random()}`;
    const { map } = this;
    try {
      const bytes = await resources.load(url, "bytes");
      resources.release(url, true);
      if (visit !== this.visit) return;
      map.tileHash.clear();
      map.uncodeNewByte(fromBase64(new ByteReader(bytes).text()));
      map.scene_id = this.sceneId;
    } catch (error) {
      if (visit !== this.visit) return;
      Log.error(`the map of scene ${this.sceneId} can't be had: ${error}`);
      this.retry = after(retryMs, () => this.loadMap(visit, Math.min(retryMs * 2, LONGEST_RETRY_MS)));
      return;
    }
    this.isReady = true;
    this.onReadyOrder?.apply();
  }
}

/** A picture's name is its column and row in Base64. */
const urlOf = (x: number, y: number) => `${PICTURES}${btoa(`${x}_${y}`)}.jpg`;
