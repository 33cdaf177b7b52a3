import { AvatarUnitDisplay } from "../../engine/avatar/AvatarUnitDisplay";
import { FPSUtils } from "../../engine/schedule/FPSUtils";
import { Tolvex } from "../../engine/schedule/Tolvex";
import type { TolvexOrder } from "../../engine/schedule/TolvexOrder";
import { Display } from "../../platform/display/Display";
import type { Point } from "../../platform/display/geometry";
import { stage } from "../../platform/stage/Stage";
import { QuadTrees } from "../quad/QuadTrees";
import { TileUtils } from "./grid/TileUtils";

/** Something that can stand in a scene. Only items with a `point` and a `tilePoint` can be found. */
export interface SceneItem extends Display {
  /** The middle of its tile. */
  readonly point?: Point;
  readonly tilePoint?: Point;
  readonly isDeath?: boolean;
  readonly isMainChar?: boolean;
}

/** The pauses between two sortings by depth, which get longer as the frame rate drops. */
const sortPauses = [
  { above: 0, below: 10, ms: 1500 },
  { above: 10, below: 15, ms: 1100 },
  { above: 15, below: 20, ms: 550 },
];
const SORT_MS = 450;
const SPACE = { x: 0, y: 0, width: 15_000, height: 15_000 };
const SMALLEST_CELL = 80;

/**
 * A world larger than the screen. Shadows and the dead lie in the bottom layer, the living stand in the middle one,
 * sorted by depth, and their names are in the top one. The camera moves the scene itself.
 */
export class Scene extends Display {
  /** The scene that was made last. Characters put their shadows and names there. */
  static display: Scene | null = null;

  readonly bomLayer = new Display();
  readonly topLayer = new Display();
  readonly layers = [this.bomLayer, new Display(), this.topLayer] as const;
  /** The items of the middle layer, the newest first. */
  readonly midLayerQueue: SceneItem[] = [];
  pixel_width = 10_000;
  pixel_height = 10_000;
  onMoveHander: TolvexOrder | null = null;
  private sortedAt = Number.NEGATIVE_INFINITY;

  constructor() {
    super();
    Scene.display = this;
    AvatarUnitDisplay.shoawdLayer = this.bomLayer;
    QuadTrees.getNew("gameStageQuadTree").build(SPACE, SMALLEST_CELL);
    for (const layer of this.layers) {
      layer.touchSelf = layer.touchChildren = false;
      this.addChild(layer);
    }
  }

  addItem(item: SceneItem, layer: 0 | 1 | 2 = 1): void {
    if (layer === 1 && !this.midLayerQueue.includes(item)) this.midLayerQueue.unshift(item);
    this.layers[layer].addChild(item);
  }

  removeItem(item: SceneItem, layer: 0 | 1 | 2 = 1): void {
    const at = layer === 1 ? this.midLayerQueue.indexOf(item) : -1;
    if (at >= 0) this.midLayerQueue.splice(at, 1);
    item.removeFromParent();
  }

  removeAll(): void {
    this.midLayerQueue.length = 0;
    for (const layer of this.layers) layer.removeChildren();
  }

  find(x: number, y: number, radius: number): SceneItem[] {
    return this.midLayerQueue.filter(({ point }) => point && Math.hypot(point.x - x, point.y - y) <= radius);
  }

  /** The living characters within `range` tiles, without the player's own. */
  findBySize(tile: Point, range: number): SceneItem[] {
    return this.midLayerQueue.filter(
      ({ tilePoint, isDeath, isMainChar }) =>
        tilePoint && !isDeath && !isMainChar && TileUtils.getPtDis(tilePoint, tile) <= range,
    );
  }

  // --- camera ---

  /** Shows a point in the middle of the screen, as far as the world reaches. */
  sceneMoveTo(x: number, y: number): void {
    this.moveCamera(this.getCameraFocusTo(x, y));
  }

  /** The same, but a world smaller than the screen stays at an edge. */
  uniformSpeedMoveTo(x: number, y: number): void {
    this.moveCamera(this.getCameraFocusPoint(x, y));
  }

  getCameraFocusTo(x: number, y: number): Point {
    return {
      x: focusCentred(x, stage.width, this.pixel_width),
      y: focusCentred(y, stage.height, this.pixel_height),
    };
  }

  getCameraFocusPoint(x: number, y: number): Point {
    return {
      x: focus(x, stage.width, this.pixel_width),
      y: focus(y, stage.height, this.pixel_height),
    };
  }

  private moveCamera({ x, y }: Point): void {
    this.setXY(x, y);
    this.doDepth();
    this.onMoveHander?.apply(x, y);
  }

  /** Sorts the middle layer, so that what stands lower on the screen covers the rest. */
  doDepth(): void {
    const now = Tolvex.getTimer();
    if (now - this.sortedAt < sortPause(FPSUtils.fps)) return;
    this.sortedAt = now;
    const [, middle] = this.layers;
    const sorted = middle.children.toSorted((a, b) => a.y - b.y);
    sorted.forEach((item, i) => {
      middle.setChildIndex(item, i);
    });
  }

  override dispose(): void {
    if (Scene.display === this) Scene.display = null;
    if (AvatarUnitDisplay.shoawdLayer === this.bomLayer) AvatarUnitDisplay.shoawdLayer = null;
    super.dispose();
  }
}

/** Where the scene begins on the screen when the camera looks at one of its points. */
const focus = (at: number, view: number, world: number) =>
  at <= view / 2 ? 0 : Math.max(view / 2 - at, view - world);

const focusCentred = (at: number, view: number, world: number) =>
  world < view ? view / 2 - at : focus(at, view, world);

const sortPause = (fps: number) =>
  sortPauses.find(({ above, below }) => fps < below && fps > above)?.ms ?? SORT_MS;
