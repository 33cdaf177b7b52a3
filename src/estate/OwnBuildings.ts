import { App } from "../core/App";
import { NotificationMgr } from "../core/notice/NotificationMgr";
import { ActConst } from "../engine/avatar/ActConst";
import type { BuildData } from "../game/buildings/BuildData";
import { BuildReq } from "../game/buildings/BuildReq";
import { BuildUtils } from "../game/buildings/BuildUtils";
import { EBuildType } from "../game/buildings/EBuildType";
import { showAuras } from "./auras";
import { Build } from "./Build";
import { LabelMode } from "./BuildNameTxt";
import type { MapView } from "./MapView";
import { playGrowth, playMeeting } from "./merging";
import { putUp } from "./putUp";

/** The castle before its owner has moved in. */
const RUINED_CASTLE = "B_101000";
/** How far beside a building the number of new workers rises. */
const WORKERS_X = 50;
/** Stands in `MERGE_BUILD` in place of a building's id when the server refused to merge. */
const REFUSED = -100;

/** Keeps the player's buildings on the map as the model has them. */
export class OwnBuildings {
  /** The building of each type. Used only for types of which a town has just one. */
  private readonly byType = new Map<number, Build>();
  private isRestored = false;

  constructor(private readonly map: MapView) {
    const changes = {
      ADD_BUILD: this.onBuilt,
      MOVE_BUILD: this.onChanged,
      UPDATE_BUILD_SKIN: this.onChanged,
      BUILD_CD_REDUCE: this.onHurried,
      MERGE_BUILD: this.onMerged,
      BUILD_FLIP: this.flip,
      UPDATE_BUILD_FLIP: this.onFlipped,
      UPDATE_DECORATION: this.onPrisonChanged,
    };
    NotificationMgr.listen(changes, this);
  }

  /** Before the opening story the castle is a ruin, since its owner hasn't come back. */
  private get isCastleRuined(): boolean {
    return App.roleData.openingAni === -1 && !this.isRestored;
  }

  restoreCastle(): void {
    this.isRestored = true;
    const data = this.ofType(EBuildType.CASTLE)?.data;
    if (data) this.show(data);
  }

  ofType(type: EBuildType): Build | null {
    const display = this.byType.get(type);
    return display && !display.isDisposed ? display : null;
  }

  /** Brings the map in line with the model: buildings that aren't listed go. An empty list is ignored. */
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
    const known = map.estate.take(String(objId));
    const display = known instanceof Build ? known : new Build();
    if (display.isLifted) {
      display.data = data;
      return display;
    }
    putUp(map, display, data);
    if (!kind) return display;
    this.byType.set(kind.type, display);
    if (kind.type === EBuildType.BANK) {
      if (!entityInfo.level) display.play(ActConst.Dealth);
      else if (display.act === ActConst.Dealth) display.play(ActConst.Stand);
    }
    if (kind.type === EBuildType.CASTLE && this.isCastleRuined) display.showIcon(RUINED_CASTLE);
    return display;
  }

  private onBuilt(objId: number): void {
    const data = BuildUtils.getBuildVoByBuildId(objId);
    const display = data && this.show(data);
    if (!display) return;
    const { map } = this;
    display.land();
    map.sortBuild();
    showAuras(map.estate);
    this.tellWorkers(display, data.cbuildGrade?.recruit_limit ?? 0);
    map.goTo(display);
  }

  private tellWorkers(display: Build, places: number): void {
    if (places && this.map.isSeen) BuildUtils.showAddPerson(places, display.toStage(WORKERS_X));
  }

  private onChanged(objId: number): void {
    const data = BuildUtils.getBuildVoByBuildId(objId);
    if (data && this.map.estate.take(String(objId))) this.show(data);
    showAuras(this.map.estate);
  }

  private onHurried(objId: number): void {
    const display = this.map.estate.take(String(objId));
    if (display instanceof Build) display.showWorks();
  }

  /** Turns a building that stands, if it has room that way, too. */
  private flip(objId: number): void {
    const { estate } = this.map;
    const display = estate.take(String(objId));
    if (!(display instanceof Build) || !display.data) return;
    display.freeTiles();
    display.flip();
    const { sideX, sideY } = display.model;
    const hasRoom = sideX === sideY || estate.hasRoom(display);
    if (!hasRoom) App.TipsMgr.ErrorInfo("没有空间可翻转!");
    if (!hasRoom || !BuildReq.reqCSFlipBuilding(objId, display.isFlip ? 1 : 0)) display.flip();
    estate.place(display);
    showAuras(estate);
  }

  private onFlipped(objId: number): void {
    if (this.map.estate.take(String(objId))) App.TipsMgr.ErrorInfo("翻转OK!");
  }

  /** Shows that two buildings have become one. If the player has dropped one on the other, they are seen to meet. */
  private onMerged([first, second, isElsewhere]: readonly number[]): void {
    if (first === REFUSED) {
      App.SoundMgr.playEffect("buildfail");
      this.refresh();
      return;
    }
    const displays = [first, second].map((objId) => this.map.estate.take(String(objId)));
    const [stays, goes] = displays.filter((display) => display instanceof Build);
    if (stays && goes && !isElsewhere) playMeeting(stays, goes, () => this.finishMerge([stays, goes]));
    else this.finishMerge([stays, goes]);
  }

  private finishMerge(displays: readonly (Build | undefined)[]): void {
    const { map } = this;
    // The labels tell old levels; the task strip may have brought them up again while the server decided.
    map.hideBuildName();
    for (const display of displays) {
      if (!display || display.isDisposed) continue;
      const data = BuildUtils.getBuildVoByBuildId(display.data?.objId ?? 0);
      if (!data) {
        map.delBuild(display);
        continue;
      }
      this.show(data);
      playGrowth(display);
      App.SoundMgr.playEffect("buildmix");
      NotificationMgr.sendNotification("BUILD_UP_LVL_SUCCEED", data.buildId);
      const places = (data.cbuildGrade?.recruit_limit ?? 0) - 2 * (data.getUpLvInfo()?.recruit_limit ?? 0);
      this.tellWorkers(display, places);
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
