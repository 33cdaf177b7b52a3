import { App } from "../core/App";
import { AvatarUnitDisplay } from "../engine/avatar/AvatarUnitDisplay";
import type { ItemDisplay } from "../engine/map/ItemDisplay";
import { ItemModeData } from "../engine/map/ItemModeData";
import type { MainSceneData } from "../engine/map/MainSceneData";
import { MapConst } from "../engine/map/MapConst";
import type { SceneData } from "../engine/map/SceneData";
import { TileUtils } from "../engine/map/TileUtils";
import type { proto } from "../net/proto";
import { Display, movedAsAWhole } from "../platform/display/Display";
import { stopTweens, tween } from "../platform/time/Tween";
import type { Actor, ActorOwner } from "./Actor";
import { type Area, meets } from "./Area";
import type { Build } from "./Build";
import { BuildLayer } from "./BuildLayer";
import { BuildNameTxt, type LabelMode } from "./BuildNameTxt";
import { cameraTo, LIFT } from "./camera";
import { MapLayer } from "./MapLayer";
import { Boat, Ornament } from "./Ornament";
import { RoadLayer } from "./RoadLayer";
import { TouchMapCom } from "./TouchMapCom";

/** How far off the screen things are on the stage already, so that they are there when they come into sight. */
const MARGIN = 200;
/** The size that is assumed for a figure, and for a picture that hasn't come yet. */
const REACH = 300;
const SORT_MS = 100;
/** How far the map may move until the displays in sight are looked through again. */
const SORT_PIXELS = 100;
const GLIDE_MS = 200;

/** An estate as the player sees it: the ground, what stands on it in the right order, names, and a camera. */
export abstract class MapView extends Display implements ActorOwner {
  // The layers, from the ground up.
  readonly mapLayer = this.addLayer(new MapLayer());
  readonly backGroundLayer = this.addLayer();
  readonly terrainLayer = this.addLayer();
  readonly roadLayer = this.addLayer(new RoadLayer());
  readonly shoawdLayer = this.addLayer();
  readonly buildLayer = this.addLayer(new BuildLayer());
  readonly uiTxtLayer = this.addLayer();
  readonly lightLayer = this.addLayer();
  /** The only layer that takes touches: for widgets on the map. */
  readonly uiLayer = this.addChild(new Display());
  readonly effLayer2 = this.addLayer();
  readonly topLayer = this.addLayer();

  readonly touchMapCom: TouchMapCom;
  tempMapData: SceneData | null = null;
  /** People, and others who walk about. */
  protected readonly figures = new Set<ItemDisplay>();
  private ornaments: readonly Ornament[] = [];
  private readonly labels = new Map<Build, BuildNameTxt>();
  private readonly area: Area = { left: 0, top: 0, right: 0, bottom: 0 };
  private readonly inSight: ItemDisplay[] = [];
  private sortedAt = Number.NEGATIVE_INFINITY;
  private sortedX = 0;
  private sortedY = 0;
  private drawnX = Number.NaN;
  private drawnY = Number.NaN;
  private drawnScale = 0;

  constructor(readonly estate: MainSceneData) {
    // The map is drawn as a group of its own: panning moves it as a whole, without a look at each picture.
    super(movedAsAWhole());
    this.touchMapCom = new TouchMapCom(this, MapConst.mapMaxWidth, MapConst.mapMaxHeight, () =>
      this.isCanScroll(),
    );
    this.on("added", this.takeShadows, this);
    App.stage.on("frame", this.onFrame, this);
    App.stage.on("resize", this.onResize, this);
  }

  private addLayer<Layer extends Display = Display>(layer = new Display() as Layer): Layer {
    layer.touchSelf = layer.touchChildren = false;
    return this.addChild(layer);
  }

  /** The map takes every touch that nothing above it takes. */
  protected override hitsSelf(): boolean {
    return true;
  }

  protected isCanScroll(): boolean {
    return true;
  }

  isCarriedOver(_actor: Actor): boolean {
    return false;
  }

  /** Whether the player is about to build on a tile. */
  isWanted(_tileX: number, _tileY: number): boolean {
    return false;
  }

  /** Figures draw their shadows in the layer of the map that shows now. */
  private takeShadows(): void {
    AvatarUnitDisplay.shoawdLayer = this.shoawdLayer;
  }

  initMap(map: SceneData): void {
    this.tempMapData = map;
    const { pixel_width: width, pixel_height: height } = map;
    this.touchMapCom.mapW = width;
    this.touchMapCom.mapH = height;
    this.mapLayer.setMapSize(width, height);
    this.roadLayer.setMapSize(width, height);
  }

  /** Plants the trees and sets the boats afloat. */
  adorn(items: readonly ItemModeData[]): void {
    for (const ornament of this.ornaments) ornament.dispose();
    this.ornaments = items.map((item) =>
      item.itemType === ItemModeData.TYPE_BWATER
        ? new Boat(item)
        : new Ornament(item, this.estate.getGrid(item.tileX, item.tileY)),
    );
  }

  // --- every frame ---

  protected onFrame(_ms: number): void {
    if (!this.isSeen || !this.tempMapData) return;
    const { x, y, scaleX } = this;
    if (x !== this.drawnX || y !== this.drawnY || scaleX !== this.drawnScale) {
      this.drawnX = x;
      this.drawnY = y;
      this.drawnScale = scaleX;
      this.showGround();
    }
    for (const label of this.labels.values()) label.follow(this);
    const moved = Math.abs(x - this.sortedX) + Math.abs(y - this.sortedY);
    if (moved >= SORT_PIXELS || App.stage.now - this.sortedAt >= SORT_MS) this.sortBuild();
  }

  private showGround(): void {
    const area = this.areaInSight();
    this.mapLayer.show(area);
    this.roadLayer.show(area);
  }

  /** Shows the roads that the server has for this estate. */
  setLaidRoads(points: readonly proto.Point[]): void {
    const tiles = points.map(({ gx, gy }) => this.estate.getGrid(gx, gy)).filter((tile) => tile !== null);
    this.roadLayer.setLaidRoads(tiles);
    this.showGround();
  }

  private areaInSight(): Area {
    const { area, x, y, scaleX: scale } = this;
    const { width, height } = App.stage;
    area.left = (-MARGIN - x) / scale;
    area.top = (-MARGIN - y) / scale;
    area.right = (width + MARGIN - x) / scale;
    area.bottom = (height + MARGIN - y) / scale;
    return area;
  }

  /** Keeps the displays in sight on the stage, in the right order, and takes the others off it. */
  sortBuild(): void {
    this.sortedAt = App.stage.now;
    this.sortedX = this.x;
    this.sortedY = this.y;
    const { inSight } = this;
    const area = this.areaInSight();
    inSight.length = 0;
    for (const display of this.estate.itemDisplayQueue) if (isInArea(display, area)) inSight.push(display);
    for (const ornament of this.ornaments) {
      if (!ornament.isFelled && isInArea(ornament, area)) inSight.push(ornament);
    }
    for (const figure of this.figures) if (isInArea(figure, area)) inSight.push(figure);
    this.buildLayer.show(inSight, this.onTop);
  }

  /** The display that is drawn above all others, wherever it stands. */
  protected get onTop(): ItemDisplay | null {
    return null;
  }

  // --- camera ---

  /** Shows a point of the map in the middle; at once, or gliding there. */
  sceneMoveTo(x: number, y: number, animate = false, maxMs = GLIDE_MS, onArrived?: () => void): void {
    const { mapW: width, mapH: height } = this.touchMapCom;
    const to = cameraTo(x, y, this.scaleX, App.stage, { width, height }, this.lift);
    // Others ask the building itself where it is on the screen, so it has to be on the stage by now.
    const arrive = () => {
      this.sortBuild();
      onArrived?.();
    };
    stopTweens(this);
    if (animate) {
      const ms = Math.min(Math.hypot(to.x - this.x, to.y - this.y), maxMs);
      tween<MapView>(this).to(to, ms).call(arrive);
      return;
    }
    this.setXY(to.x, to.y);
    arrive();
  }

  /** Glides to a building. On an enlarged map it aims higher, else the building would end up under the upper bars. */
  goTo({ x, y }: Build, maxMs?: number): void {
    const above = (App.stage.height / 2) * (1 - 1 / this.scaleX);
    this.sceneMoveTo(x, y - Math.max(0, above), true, maxMs);
  }

  isLowerPartCovered(): boolean {
    return false;
  }

  protected get lift(): number {
    return this.isLowerPartCovered() ? LIFT : 0;
  }

  /** Once a panel has closed, the map glides back over the part of the stage that it had left bare. */
  protected coverStage(): void {
    this.glideBy(0, 0);
  }

  /** Glides the map by a distance, as far as it still covers the stage. */
  glideBy(dx: number, dy: number): void {
    const { x, y } = this.touchMapCom.covering({ x: this.x + dx, y: this.y + dy });
    if (x === this.x && y === this.y) return;
    stopTweens(this);
    tween<MapView>(this).to({ x, y }, GLIDE_MS);
  }

  onResize(): void {
    this.touchMapCom.cover();
    this.drawnScale = 0;
  }

  // --- what stands on the map ---

  /** Puts a display down where it is. */
  place(display: Build): void {
    display.owner = this;
    this.estate.place(display);
    this.sortedAt = Number.NEGATIVE_INFINITY;
  }

  delBuild(display: Build): void {
    this.labels.get(display)?.dispose();
    this.labels.delete(display);
    this.estate.del(display);
    display.dispose();
  }

  /** The display under a point of the stage. */
  getUnderItem(stageX: number, stageY: number): ItemDisplay | null {
    const point = this.fromStage(stageX, stageY);
    const { x, y } = TileUtils.pixeToTile(point.x, point.y);
    const tile = this.estate.getGrid(x, y);
    return tile && this.estate.take(tile.itemTag || tile.blockOwner);
  }

  // --- names ---

  setBuildName2(display: Build, mode: LabelMode): void {
    if (!display.data) return;
    let label = this.labels.get(display);
    if (!label) {
      label = this.uiTxtLayer.addChild(new BuildNameTxt(display));
      this.labels.set(display, label);
    }
    label.setBuildName(display.data, mode);
    label.follow(this);
  }

  hideBuildName(): void {
    for (const label of this.labels.values()) label.hideBuildName();
  }
}

function isInArea(display: ItemDisplay, area: Area): boolean {
  const { x, y, icon } = display;
  const width = icon?.width || REACH;
  const height = icon?.height || REACH;
  return meets(area, x - width, y - height, x + width, y + 2 * TileUtils.TileHH);
}
