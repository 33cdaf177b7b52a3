import { App } from "../core/App";
import { questions } from "../core/module/questions";
import { NotificationMgr } from "../core/notice/NotificationMgr";
import { SoundConst } from "../core/sound/SoundConst";
import { TileUtils } from "../engine/map/TileUtils";
import { BuildConts } from "../game/buildings/BuildConts";
import type { BuildData } from "../game/buildings/BuildData";
import { BuildReq } from "../game/buildings/BuildReq";
import { BuildUtils } from "../game/buildings/BuildUtils";
import { countKinds } from "../game/buildings/ownBuildings";
import { NetMsg } from "../net/NetMsg";
import { isAwaited } from "../net/send";
import type { Point } from "../platform/display/geometry";
import { Build } from "./Build";
import { BuildOperationView } from "./BuildOperationView";
import { lookOf } from "./buildingLooks";
import { isOfKind } from "./findBuilding";
import { floatOver, takeAway } from "./floatOver";
import { findFreePlace } from "./freePlace";
import type { MainScene } from "./MainScene";

const CAMERA_MS = 400;
/**
 * Players with fewer businesses than this, no more kinds of them and a lower level get fixed places for new buildings.
 */
const BEGINNER = { businesses: 6, kinds: 3, belowLevel: 4 };
/** The body of `BUILD_FLIP` for the building that waits. */
const WAITING = -100;
const BAR_GAP = 20;

/** The building that the player is about to build: it waits on the map to be confirmed, given up or turned round. */
export class NewBuilding {
  building: Build | null = null;
  bar: BuildOperationView | null = null;
  /** The server was asked for a building and hasn't told yet whether it stands. The player may have called it off since. */
  private isAsked = false;

  constructor(private readonly scene: MainScene) {
    const notices = {
      READY_BUILD: this.begin,
      READY_BUILD_OK: this.confirm,
      READY_BUILD_CANCEL: this.cancel,
      BUILD_FLIP: this.onFlip,
      ADD_BUILD: this.onBuilt,
    };
    NotificationMgr.listen(notices, this);
  }

  /** Puts a new building on the map. Choosing the same kind once more confirms it. */
  private begin(data: BuildData): void {
    questions.endDoubt(NetMsg.CSBuildBuilding);
    // The server may also put up a building that was called off meanwhile. With a second one the player would pay twice.
    if (isAwaited("CSBuildBuilding")) return;
    this.dropAsked();
    const { scene, building: waiting } = this;
    if (waiting?.data?.buildId === data.buildId) {
      this.confirm();
      return;
    }
    this.cancel();
    // The place of a building that another finger has lifted isn't free.
    scene.touch.forget();
    // A template of its own, so that the one of the card doesn't turn along with this building.
    data.setModel(data.build_model);
    const building = new Build();
    building.owner = scene;
    building.setData(data, lookOf(data).mid?.(data));
    building.showGrass();
    const place = this.placeFor(building);
    if (!place) {
      App.TipsMgr.ErrorInfo("当前没有合适的空间");
      building.dispose();
      return;
    }
    const { x, y } = TileUtils.tileToPixel(place.x, place.y);
    building.setXY(x, y);
    this.turn(building);
    this.building = building;
    scene.carrier.hold(building);
    scene.goTo(building, CAMERA_MS);
  }

  /** Turns a new building the other way round than the nearest of its kind, so that a street of them looks grown. */
  private turn(building: Build): void {
    const { estate } = this.scene;
    const far = ({ x, y }: Point) => Math.hypot(x - building.x, y - building.y);
    const [nearest] = estate.itemDisplayQueue
      .filter((one) => isOfKind(one, building.data?.buildId))
      .sort((a, b) => far(a) - far(b));
    if (!nearest || nearest.isFlip) return;
    building.flip();
    if (!estate.hasRoom(building)) building.flip();
  }

  private placeFor(building: Build): Point | null {
    const { estate } = this.scene;
    const { myBuildCount, ownList } = BuildUtils.getGuildModel();
    const kinds = countKinds(ownList.filter(({ buildType }) => buildType !== 1));
    const isBeginner =
      myBuildCount < BEGINNER.businesses && kinds <= BEGINNER.kinds && App.roleData.lvl < BEGINNER.belowLevel;
    const fixed = isBeginner ? BuildConts.defaultPos[myBuildCount] : undefined;
    if (fixed && estate.isEnabledPushDown(fixed.x, fixed.y, building)) return fixed;
    const { width, height } = App.stage;
    const middle = this.scene.fromStage(width / 2, height / 2);
    return findFreePlace(estate, building, TileUtils.pixeToTile(middle.x, middle.y));
  }

  private onFlip(target: number): void {
    const { building } = this;
    if (target !== WAITING || !building) return;
    building.flip();
    this.scene.carrier.hold(building);
  }

  private confirm(): void {
    const { building, scene } = this;
    if (!building?.data || this.isAsked) return;
    if (!scene.estate.hasRoom(building)) {
      App.TipsMgr.ErrorInfo("不可以放置在该区域！！！");
      return;
    }
    const { x, y } = building.tileXY;
    this.isAsked = BuildReq.reqCSBuildBuilding(building.data.buildId, x, y, building.isFlip ? 1 : 0);
    if (this.isAsked) App.SoundMgr.playEffect(SoundConst.BTN_PUTDOWN);
  }

  /** Takes away the waiting building if the server was asked for it: by now that stands in the town, or was refused. */
  dropAsked(): void {
    // A list of buildings that comes before the answer doesn't tell yet whether the new one stands.
    if (!this.isAsked || isAwaited("CSBuildBuilding")) return;
    this.isAsked = false;
    NotificationMgr.sendNotification("READY_BUILD_CANCEL");
  }

  /** Takes away a new building that has no room: the way to the task would lead back to it for ever. */
  dropMisplaced(): void {
    const { building, scene } = this;
    if (building && !scene.estate.hasRoom(building)) NotificationMgr.sendNotification("READY_BUILD_CANCEL");
  }

  private onBuilt(): void {
    this.isAsked = false;
    this.cancel();
  }

  cancel(): void {
    const { building, scene } = this;
    if (!building) return;
    this.building = null;
    scene.carrier.letGo(building);
    building.dispose();
    if (this.bar) takeAway(this.bar);
    NotificationMgr.sendNotification("UPDATE_GUIDE_POS");
  }

  /** Whether a finger at a point of the stage takes up the waiting building. */
  isAt(stageX: number, stageY: number): boolean {
    const { building, scene } = this;
    if (!building) return false;
    const point = scene.fromStage(stageX, stageY);
    const { x, y } = TileUtils.pixeToTile(point.x, point.y);
    return building.isContains(x, y) || building.shows(stageX, stageY);
  }

  onFrame(): void {
    const { building, scene } = this;
    if (!building) return;
    this.bar ??= BuildOperationView.make();
    this.bar.show(scene.uiLayer);
    floatOver(this.bar, building, BAR_GAP);
  }
}
