import { App } from "../core/App";
import { AppConst, type NotificationName } from "../core/notice/AppConst";
import type { GameNotification } from "../core/notice/GameNotification";
import { type NotificationListener, NotificationMgr } from "../core/notice/NotificationMgr";
import { ActConst } from "../engine/avatar/ActConst";
import { TileUtils } from "../engine/map/TileUtils";
import type { BuildData } from "../game/build/BuildData";
import { BuildUtils } from "../game/build/BuildUtils";
import { EBuildType } from "../game/build/EBuildType";
import { showAuras } from "./auras";
import { Build } from "./Build";
import { LabelMode } from "./BuildNameTxt";
import { lookOf } from "./buildingLooks";
import type { MapView } from "./MapView";

/** The castle before its owner has moved in. */
const RUINED_CASTLE = "B_101000";
/** New workers rise beside a new building. */
const WORKERS_X = 50;

/** Keeps the player's buildings on the map as the model has them. */
export class OwnBuildings {
  /** By type; only the types of which there is one are asked for. */
  private readonly byType = new Map<number, Build>();

  constructor(private readonly map: MapView) {
    this.listen(AppConst.ADD_BUILD, this.onBuilt);
    this.listen(AppConst.MOVE_BUILD, this.onChanged);
    this.listen(AppConst.UPDATE_BUILD_SKIN, this.onChanged);
    this.listen(AppConst.MERGE_BUILD, this.onMerged);
    this.listen(AppConst.UPDATE_DECORATION, this.onPrisonChanged);
  }

  private listen(name: NotificationName, listener: NotificationListener<this>): void {
    NotificationMgr.addNotification(name, listener, this);
  }

  ofType(type: EBuildType): Build | null {
    const display = this.byType.get(type);
    return display && !display.isDisposed ? display : null;
  }

  /** What the list doesn't name is gone. An empty one tells nothing. */
  refresh(): void {
    const { estate } = this.map;
    const { ownList } = BuildUtils.getGuildModel();
    if (!ownList.length) return;
    const listed = new Set(ownList.map(({ objId }) => String(objId)));
    for (const display of [...estate.itemDisplayQueue]) {
      if (display instanceof Build && display.isOwn && !listed.has(display.itemId))
        this.map.delBuild(display);
    }
    for (const data of ownList) this.show(data);
    showAuras(estate);
  }

  /** Makes a building's display, or brings the one it has up to date. */
  private show(data: BuildData): Build | null {
    const { entityInfo, cbuildBasic: kind, objId } = data;
    if (!entityInfo || !data.itemMode) return null;
    const { map } = this;
    const look = lookOf(data);
    const known = map.estate.take(String(objId));
    const display = known instanceof Build ? known : new Build();
    display.itemId = String(objId);
    display.setData(data, look.mid?.(data));
    if (look.dir !== undefined) display.dir = look.dir;
    const { x, y } = TileUtils.tileToPixel(entityInfo.gx, entityInfo.gy);
    display.setXY(x, y);
    map.place(display);
    if (!look.hasOwnGround) display.showGrass();
    if (look.label) map.setBuildName2(display, look.label);
    if (!kind) return display;
    this.byType.set(kind.type, display);
    if (kind.type === EBuildType.BANK && !entityInfo.level) display.play(ActConst.Dealth);
    if (kind.type === EBuildType.CASTLE && App.roleData.openingAni === -1) display.showIcon(RUINED_CASTLE);
    return display;
  }

  private onBuilt({ body: objId }: GameNotification<number>): void {
    const data = BuildUtils.getBuildVoByBuildId(objId);
    const display = data && this.show(data);
    if (!display) return;
    const { map } = this;
    map.sortBuild();
    showAuras(map.estate);
    BuildUtils.showAddPerson(data.cbuildGrade?.recruit_limit ?? 0, display.toStage(WORKERS_X));
    map.sceneMoveTo(display.x, display.y, true);
  }

  private onChanged({ body: objId }: GameNotification<number>): void {
    const data = BuildUtils.getBuildVoByBuildId(objId);
    if (data && this.map.estate.take(String(objId))) this.show(data);
    showAuras(this.map.estate);
  }

  /** Of two buildings one is left. */
  private onMerged({ body }: GameNotification<number[]>): void {
    const { map } = this;
    for (const objId of body.slice(0, 2)) {
      const data = BuildUtils.getBuildVoByBuildId(objId);
      const display = map.estate.take(String(objId));
      if (data) this.show(data);
      else if (display instanceof Build) map.delBuild(display);
    }
    showAuras(map.estate);
  }

  private onPrisonChanged(): void {
    this.showLevel(EBuildType.CHURCH);
  }

  showLevel(type: EBuildType): void {
    const display = this.ofType(type);
    if (display) this.map.setBuildName2(display, LabelMode.level);
  }
}
