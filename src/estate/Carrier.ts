import { App } from "../core/App";
import { SoundConst } from "../core/sound/SoundConst";
import { ItemModeData } from "../engine/map/ItemModeData";
import { TileUtils } from "../engine/map/TileUtils";
import { BuildConts } from "../game/build/BuildConts";
import { BuildReq } from "../game/build/BuildReq";
import { Bitmap } from "../platform/display/Bitmap";
import type { Point } from "../platform/display/geometry";
import { tween } from "../platform/time/Tween";
import { helpedTiles, showAuras } from "./auras";
import type { Build } from "./Build";
import { BuildArrow } from "./BuildArrow";
import type { MapView } from "./MapView";
import { showPicture } from "./mapPicture";

const BOB_MS = 800;
const GO_BACK_MS = 150;
/** The map follows a building that is carried to the edge of the screen. */
const SCROLL_STEP = 5;
/** What the bars of the main view cover above and below. */
const COVERED = 200;

/** Carries one building over the map, from tile to tile under the finger. */
export class Carrier {
  carried: Build | null = null;
  private home: Point = { x: 0, y: 0 };
  private arrows: BuildArrow | null = null;

  constructor(private readonly scene: MapView) {}

  lift(building: Build): void {
    const { scene } = this;
    this.carried = building;
    this.home = { x: building.x, y: building.y };
    building.freeTiles();
    building.isShowBuffEff = false;
    building.isDropState(true);
    const { icon } = building;
    if (icon) {
      const { y } = icon;
      tween(icon, { loop: true })
        .to({ y: y - TileUtils.TileHH / 2 }, BOB_MS)
        .to({ y }, BOB_MS);
    }
    for (const tile of helpedTiles(scene.estate, building)) {
      if (!tile.isOpen || tile.isFogged) continue;
      const mark = scene.backGroundLayer.addChild(new Bitmap());
      const { x, y } = tile.getBounds();
      mark.setXY(x, y);
      showPicture(mark, BuildConts.BUFF_IN);
    }
    this.arrows ??= new BuildArrow();
    this.arrows.setArrowPos(building);
    building.addChildAt(this.arrows, 1);
    this.showPlace();
    scene.sortBuild();
  }

  /** To the tile under a point of the stage. */
  follow(stageX: number, stageY: number): void {
    const { carried, scene } = this;
    if (!carried) return;
    const point = scene.fromStage(stageX, stageY);
    const { x, y } = TileUtils.pixelFitTile(point.x, point.y);
    if (x === carried.x && y === carried.y) return;
    carried.setXY(x, y);
    this.showPlace();
  }

  private showPlace(): void {
    const { carried } = this;
    if (!carried) return;
    const { canDown_txture: free, canNotdown_txture: taken } = BuildConts;
    carried.markGround(this.canStand(carried) ? free : taken);
  }

  private canStand(building: Build): boolean {
    const { x, y } = building.tileXY;
    return this.scene.estate.isEnabledPushDown(x, y, building);
  }

  /** Scrolls on while the building is at the edge. */
  onFrame(): void {
    const { carried, scene } = this;
    if (!carried) return;
    const { width, height } = carried.tilesGroup.getBounds();
    const at = carried.toStage();
    const { width: right, height: bottom } = App.stage;
    const dx = at.x >= right - width / 2 ? -SCROLL_STEP : at.x <= width / 2 ? SCROLL_STEP : 0;
    const edge = height / 2 + COVERED;
    const dy = dx ? 0 : at.y >= bottom - edge ? -SCROLL_STEP : at.y <= edge ? SCROLL_STEP : 0;
    if (!dx && !dy) return;
    scene.touchMapCom.stepMove(dx, dy);
    this.follow(at.x, at.y);
  }

  /** Leaves the building where it is, if it can stand there, and tells the server. */
  putDown(): void {
    const { carried } = this;
    if (!carried) return;
    if (!this.canStand(carried)) {
      App.SoundMgr.playEffect("buildfail");
      this.putBack(true);
      return;
    }
    const { x, y } = carried.tileXY;
    if (carried.data) BuildReq.reqCSMoveBuilding(carried.data.objId, x, y);
    App.SoundMgr.playEffect(SoundConst.BTN_PUTDOWN);
    this.stand(carried);
  }

  /** To where it was lifted. */
  putBack(slides = false): void {
    const { carried, home } = this;
    if (!carried) return;
    const { x, y } = carried;
    carried.setXY(home.x, home.y);
    this.stand(carried);
    if (!slides) return;
    carried.setXY(x, y);
    tween<Build>(carried, { onStep: () => carried.updateGrassPos() }).to(home, GO_BACK_MS);
  }

  private stand(building: Build): void {
    this.letGo(building);
    this.scene.place(building);
    showAuras(this.scene.estate);
  }

  private letGo(building: Build): void {
    this.carried = null;
    building.isDropState(false);
    building.markGround();
    this.arrows?.removeFromParent();
    for (const mark of [...this.scene.backGroundLayer.children]) mark.dispose();
  }
}

export const isMovable = ({ model: { interType } }: Build) =>
  interType === ItemModeData.INTER_CLICK_MOVE || interType === ItemModeData.INTER_MOVE;
