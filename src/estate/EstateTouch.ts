import { App } from "../core/App";
import { NotificationMgr } from "../core/notice/NotificationMgr";
import { SoundConst } from "../core/sound/SoundConst";
import { ItemModeData } from "../engine/map/ItemModeData";
import { BuildConts } from "../game/buildings/BuildConts";
import type { BuildData } from "../game/buildings/BuildData";
import { BuildReq } from "../game/buildings/BuildReq";
import { EBuildType } from "../game/buildings/EBuildType";
import { findSameLvBuilds } from "../game/buildings/mapSearches";
import type { Point } from "../platform/display/geometry";
import type { TouchEvent } from "../platform/touch/TouchInput";
import { Build } from "./Build";
import { LabelMode } from "./BuildNameTxt";
import { type Carrier, isMovable } from "./Carrier";
import { JoyCtrl } from "./JoyCtrl";
import type { MainScene } from "./MainScene";
import { openBuilding } from "./openBuilding";

declare module "../platform/events/Emitter" {
  interface EventMap {
    /** A touch began on a building; the guide waits for it. */
    BUILD_TOUCH: Build;
  }
}

/** How long a building is pressed until it is lifted. */
const HOLD_MS = 550;
const HOLD_IN_EDIT_MODE_MS = 280;
/** A finger that moves this far only pans the map, and lets go of the building. */
const STILL = 50;
/** A building that was carried less far than this goes back to its place. */
const CARRIED_FROM = 30;
/** A tap on the ground closes the build tool only if it is quicker than this. */
const TAP_MS = 300;

/** What fingers do on the player's estate: tap a building to open it, hold it to lift it, carry it. */
export class EstateTouch {
  isEditMode = false;
  /** Set by the guide: buildings are lifted as soon as they are touched. */
  guideMode = false;
  /** The building under the finger. */
  touchItem: Build | null = null;
  private finger: number | null = null;
  private from: Point = { x: 0, y: 0 };
  private at: Point = { x: 0, y: 0 };
  private since = 0;
  /** The guide's hand points at the building, so holding it doesn't lift it. */
  private isLed = false;
  /** How long the last tap on a building took, in milliseconds. */
  clickPassTime = 0;

  constructor(
    private readonly scene: MainScene,
    private readonly carrier: Carrier,
  ) {
    scene.on("touchBegin", this.onBegin, this);
    scene.on("removed", this.forget, this);
    const { capture } = App.stage.touches;
    capture.on("touchMove", this.onMove, this);
    capture.on("touchEnd", this.onEnd, this);
  }

  private onBegin({ target, touchId, stageX: x, stageY: y }: TouchEvent): void {
    if (target !== this.scene) return;
    const { carried } = this.carrier;
    const isSecond = App.stage.touches.countOn(this.scene) > 1;
    // Two fingers zoom, even if the first one has lifted a building at once, as it does in the guide. A thumb that
    // merely rests keeps neither the building beneath it nor the road that it has begun.
    const isHeld = carried && (this.moved >= CARRIED_FROM || (isSecond && !this.guideMode));
    if (!isHeld && (isSecond || carried || this.scene.roads.isDrawing)) this.forget();
    if (isSecond || isHeld) return;
    this.finger = touchId;
    this.from = this.at = { x, y };
    this.since = App.stage.now;
    this.letGo();
    this.scene.hideBars();
    const { carrier, scene } = this;
    if (JoyCtrl.ins.catchAt(scene, x, y)) {
      this.finger = null;
      return;
    }
    const { newBuilding, roads } = scene;
    // No road begins under a house.
    if (roads.isCreateRoad && isTouchable(scene.getUnderItem(x, y))) return;
    if (roads.begin(x, y)) return;
    // While a new building waits for its place, others can't be touched.
    if (newBuilding.building) {
      if (newBuilding.isAt(x, y)) carrier.carried = newBuilding.building;
      return;
    }
    const building = this.buildingAt(x, y);
    if (!building) return;
    this.isLed = building === App.guideView?.build;
    this.scene.emit("BUILD_TOUCH", building);
    if (this.isEditMode && isMovable(building) && building.data && !mayLift(building.data)) {
      this.finger = null;
      this.closeTool();
      this.open(building.data);
      return;
    }
    this.press(building);
    // A tap that hurries construction on doesn't count as a tap on the ground.
    if (building.building) this.finger = null;
    // The guide has the building lifted right now: before the next frame, a quick finger might pan the map instead.
    this.onFrame();
  }

  /** The building that stands at a point, else the one whose walls or roof the player sees there. */
  private buildingAt(x: number, y: number): Build | null {
    const { scene } = this;
    const owner = scene.getUnderItem(x, y);
    if (isTouchable(owner)) return owner;
    const seen = scene.buildLayer.children.findLast((child) => child instanceof Build && child.shows(x, y));
    return isTouchable(seen) ? seen : null;
  }

  /** Marks a building as the chosen one. One under construction is hurried on instead. */
  press(building: Build): void {
    building.clickEff();
    if (building.building && building.data) {
      BuildReq.reqCSBuildSpeedUp(building.data.objId);
      return;
    }
    this.touchItem = building;
    if (!isMovable(building) || !building.data) return;
    building.markGround(BuildConts.XUANZE_TXTURE);
    for (const twin of [building, ...findSameLvBuilds(building.data)]) {
      if (twin instanceof Build) this.scene.setBuildName2(twin, LabelMode.plain);
    }
  }

  onFrame(): void {
    const { touchItem: building, scene, carrier } = this;
    // The building may have merged into another since it was touched.
    if (!building || building.isDisposed || this.finger === null || carrier.carried) return;
    const held = App.stage.now - this.since;
    if (building.isGoods && scene.products.hold(building, held)) this.forget();
    if (!isMovable(building) || held < this.holdMs) return;
    if (!this.isEditMode) NotificationMgr.sendNotification("BUILD_SET_EDIT_MODE_TRUE");
    carrier.lift(building);
  }

  private get holdMs(): number {
    if (this.guideMode) return 0;
    if (this.isLed) return Number.POSITIVE_INFINITY;
    return this.isEditMode ? HOLD_IN_EDIT_MODE_MS : HOLD_MS;
  }

  private onMove({ touchId, stageX: x, stageY: y }: TouchEvent): void {
    if (touchId !== this.finger) return;
    this.at = { x, y };
    if (this.scene.roads.drawTempRoad(x, y)) return;
    if (this.carrier.carried) this.carrier.follow(x, y);
    else if (this.moved >= STILL) this.forget();
  }

  private get moved(): number {
    return Math.hypot(this.at.x - this.from.x, this.at.y - this.from.y);
  }

  private onEnd({ touchId, cancelled }: TouchEvent): void {
    // Any touch closes the castle's bar. Its own buttons still get their tap after this.
    this.scene.operationView2?.hide();
    if (touchId !== this.finger) return;
    if (cancelled) {
      this.forget();
      return;
    }
    const { touchItem: building, carrier, moved, scene } = this;
    this.finger = null;
    if (scene.roads.drawEndRoad(this.at.x, this.at.y)) return;
    this.letGo();
    if (carrier.carried || scene.newBuilding.building) {
      if (moved < CARRIED_FROM || scene.newBuilding.building) carrier.putBack();
      else carrier.drop();
    } else if (building?.data) {
      this.clickPassTime = App.stage.now - this.since;
      // Goods and crops can be collected while the build tool stays open.
      if (!building.isGoods && building.data.cbuildBasic?.type !== EBuildType.FARMLAND) this.closeTool();
      App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
      this.open(building.data, this.at);
      building.btnClickEff();
    } else {
      if (App.stage.now - this.since <= TAP_MS) this.closeTool();
      App.ViewMgr.closePanel("BuildInfoView");
    }
  }

  private closeTool(): void {
    if (this.isEditMode) NotificationMgr.sendNotification("HIDE_TOOLVIEW");
  }

  open(data: BuildData, at?: Point): void {
    openBuilding(data, this.scene, at);
  }

  private letGo(): void {
    this.touchItem?.markGround();
    this.touchItem = null;
    this.scene.products.letGo();
    this.scene.hideBuildName();
  }

  /** Drops the touch that is under way, and puts a carried building back. */
  forget(): void {
    this.finger = null;
    this.letGo();
    this.carrier.putBack();
    this.scene.roads.resetDraw();
  }
}

function mayLift({ buildId }: BuildData): boolean {
  const tool = App.ViewMgr.getView("BuildToolView");
  return !tool || tool.getLockBuildState(buildId);
}

const isTouchable = (display: unknown): display is Build =>
  display instanceof Build && display.model.interType !== ItemModeData.INTER_UNABLED;
