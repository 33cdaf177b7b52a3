import { App } from "../core/App";
import { NotificationMgr } from "../core/notice/NotificationMgr";
import { SoundConst } from "../core/sound/SoundConst";
import { ItemModeData } from "../engine/map/ItemModeData";
import { TileUtils } from "../engine/map/TileUtils";
import { BuildReq } from "../game/buildings/BuildReq";
import type { Point } from "../platform/display/geometry";
import { EsystemType } from "../ui/open/EsystemType";
import { showAuras } from "./auras";
import type { Build } from "./Build";
import { BuildCanUpLvlTipsView } from "./BuildCanUpLvlTipsView";
import { floatOver } from "./floatOver";
import type { MainScene } from "./MainScene";
import { canMerge, findTwin } from "./merging";
import { PlaceMarks } from "./PlaceMarks";

/** The map's speed while a building is held at the edge of the screen: pixels a millisecond, and the most a frame. */
const SCROLL_SPEED = 0.3;
const MOST_SCROLL = 60;
/** How much of the map is covered: by the bars above and below, or by a panel below. */
const BAR = 200;
const PANEL = 360;

/** Carries one building over the map, from tile to tile under the finger: one that stands there, or a new one. */
export class Carrier {
  carried: Build | null = null;
  /** Where the finger that carries the building is on the stage. */
  private finger: Point | null = null;
  private readonly marks: PlaceMarks;
  /** The building under the carried one with which it would merge, and the hint that says so. */
  private twin: Build | null = null;
  private hint: BuildCanUpLvlTipsView | null = null;

  constructor(private readonly scene: MainScene) {
    this.marks = new PlaceMarks(scene);
  }

  /** Takes up a building that stands on the map. */
  lift(building: Build): void {
    building.freeTiles();
    building.isShowBuffEff = false;
    this.hold(building);
    this.carried = building;
    this.scene.sortBuild();
  }

  /** Shows where a building could stand. */
  hold(building: Build): void {
    this.marks.show(building);
    this.showPlace(building);
  }

  /** Moves the carried building to the tile under a point of the stage. */
  follow(stageX: number, stageY: number): void {
    const { carried, scene } = this;
    if (!carried) return;
    this.finger = { x: stageX, y: stageY };
    const point = scene.fromStage(stageX, stageY);
    const { x, y } = TileUtils.pixelFitTile(point.x, point.y);
    if (x === carried.x && y === carried.y) return;
    carried.setXY(x, y);
    this.showPlace(carried);
  }

  private showPlace(building: Build): void {
    const { scene } = this;
    const hasRoom = scene.estate.hasRoom(building);
    this.twin = hasRoom ? null : findTwin(scene, building);
    const merges = !!this.twin && App.SysOpenMgr.checkIsOpen(EsystemType.BUILD_UPLVL).val;
    this.marks.follow(building, hasRoom ? "free" : merges ? "twin" : "taken");
    this.showHint(merges);
  }

  private showHint(merges: boolean): void {
    const { twin, scene } = this;
    if (!merges || !twin?.data) {
      this.hint?.hide();
      return;
    }
    this.hint ??= BuildCanUpLvlTipsView.make();
    this.hint.show(scene.uiLayer);
    this.hint.setData(twin.data, twin.data.getBuildLv() + 1);
    floatOver(this.hint, twin);
  }

  /** Scrolls the map as long as the finger holds the building at the edge of the screen. */
  onFrame(ms: number): void {
    const { carried, scene, finger, twin } = this;
    if (!carried || !finger) return;
    // The map stays while the building is over the one on which the guide wants it dropped, which may be at the edge.
    if (twin && scene.touch.guideMode) return;
    const { width, height } = carried.tilesGroup.getBounds();
    const at = carried.toStage();
    const { width: right, height: bottom } = App.stage;
    const step = Math.min(Math.round(ms * SCROLL_SPEED), MOST_SCROLL);
    const dx = at.x >= right - width / 2 ? -step : at.x <= width / 2 ? step : 0;
    const lowest = bottom - height / 2 - (scene.isLowerPartCovered() ? PANEL : BAR);
    const dy = dx ? 0 : at.y >= lowest ? -step : at.y <= height / 2 + BAR ? step : 0;
    if (!dx && !dy) return;
    scene.touchMapCom.stepMove(dx, dy);
    this.follow(finger.x, finger.y);
  }

  /** Puts the building down, or merges it with its twin. If neither works, or there is no connection, it goes back. */
  drop(): void {
    const { carried, twin } = this;
    if (!carried) return;
    if (twin ? this.merge(carried, twin) : this.settle(carried)) return;
    App.SoundMgr.playEffect("buildfail");
    this.putBack();
  }

  private merge(building: Build, twin: Build): boolean {
    if (!canMerge(building, twin) || !this.scene.askToMerge(building, twin)) return false;
    this.scene.isHitTestBuild = true;
    this.letGo(building);
    building.setXY(twin.x, twin.y);
    building.updateGrassPos();
    return true;
  }

  private settle(building: Build): boolean {
    const { x, y } = building.tileXY;
    const { estate } = this.scene;
    if (!building.data || !estate.hasRoom(building)) return false;
    if (!BuildReq.reqCSMoveBuilding(building.data.objId, x, y)) return false;
    App.SoundMgr.playEffect(SoundConst.BTN_PUTDOWN);
    this.standOn(building, x, y);
    building.land();
    return true;
  }

  /** Takes the building back to its place on the server. A new one goes on waiting where it is. */
  putBack(): void {
    const { carried } = this;
    this.carried = this.finger = null;
    if (!carried?.data?.entityInfo) return;
    const { gx, gy, id } = carried.data.entityInfo;
    this.standOn(carried, gx, gy);
    // Its look may have changed while it was in the air.
    NotificationMgr.sendNotification("UPDATE_BUILD_SKIN", id);
  }

  private standOn(building: Build, tileX: number, tileY: number): void {
    this.letGo(building);
    building.standOn(tileX, tileY);
    showAuras(this.scene.estate);
  }

  /** Ends the search for a place: the marks and the hint go. */
  letGo(building: Build): void {
    if (this.carried === building) this.carried = this.finger = null;
    this.twin = null;
    this.hint?.hide();
    this.marks.clear(building);
  }
}

export const isMovable = ({ model: { interType } }: Build) =>
  interType === ItemModeData.INTER_CLICK_MOVE || interType === ItemModeData.INTER_MOVE;
