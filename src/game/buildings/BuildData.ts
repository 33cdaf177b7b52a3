import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import type { ItemModeData } from "../../engine/map/ItemModeData";
import { MainSceneData } from "../../engine/map/MainSceneData";
import type { proto } from "../../net/proto";
import { type Grade, getBuildGradeInfo, type Kind, ownerLevelFor } from "./catalogue";
import { getChapterName } from "./conditions";
import { type Cost, priceOf, readCost } from "./costs";
import { autoMoney } from "./income";

const FLIPPED = 1;

/** A building of an estate, or one that is only shown, as on the cards of the build tool. */
export class BuildData {
  /** The id of its `CBuildingBasic` row. */
  buildId = 0;
  /** The id of this one building, also of its sprite on the map. */
  objId = -1;
  entityInfo: proto.BuildingEntityDataPB | null = null;
  /** All buildings of a kind share this record. */
  buildBaseData: proto.BuildingDataPB | null = null;
  cbuildBasic: Kind | null = null;
  cbuildGrade: Grade | null = null;
  /** The name of its template and of its picture. */
  build_model = "";
  /** Its own copy of the template. */
  itemMode: ItemModeData | null = null;
  /** 1 when the server placed it for good, 2 when visitors read its name. */
  buildType = 0;
  /** Whether these are goods that lie on the map. */
  isProduct = false;

  setGrade(grade: Grade): void {
    this.cbuildGrade = grade;
    this.setModel(grade.build_model);
  }

  /** Takes a fresh copy of a template, turned as the building is. */
  setModel(name: string): void {
    this.build_model = name;
    this.itemMode = MainSceneData.instance.getModeData(name);
    if (!this.itemMode || !this.entityInfo) return;
    this.itemMode.interType = this.entityInfo.interType;
    this.itemMode.isFlip = this.entityInfo.flip === FLIPPED;
  }

  // --- levels ---

  getBuildLv(): number {
    return this.entityInfo?.level ?? 0;
  }

  /** A bank that isn't activated yet shows what its first level gives. */
  getCurrentLvInfo(): Grade | null {
    return getBuildGradeInfo(this.buildId, this.getBuildLv() || 1);
  }

  getNextLvInfo(): Grade | null {
    return getBuildGradeInfo(this.buildId, this.getBuildLv() + 1);
  }

  getUpLvInfo(): Grade | null {
    return getBuildGradeInfo(this.buildId, this.getBuildLv() - 1);
  }

  checkIsFullLv(): boolean {
    return !this.getNextLvInfo();
  }

  /** The level that the player must reach before this building can rise; 0 when nothing is missing. */
  get missingOwnerLevel(): number {
    const grade = this.getCurrentLvInfo();
    const level = grade ? ownerLevelFor(grade) : 0;
    return App.roleData.lvl < level ? level : 0;
  }

  // --- costs and income ---

  getUpLvlCost(): Cost {
    return readCost(this.getCurrentLvInfo()?.consume_level);
  }

  /** What one more building of the kind costs. */
  getCreateBuildCost(): Cost {
    return this.cbuildBasic ? priceOf(this.cbuildBasic, this.cbuildGrade?.level) : {};
  }

  getAutoMoney(): number {
    return autoMoney(this.cbuildBasic, this.getCurrentLvInfo(), this.buildBaseData);
  }

  getBuffAreaCount(): number {
    const areas = this.itemMode?.buffGridsRects ?? [];
    return areas.filter(({ width, height }) => width > 0 && height > 0).length;
  }

  // --- looks: the addresses of pictures; empty where there is none ---

  getBuildTexture(): string {
    return pictureOf(this.build_model);
  }

  getBuildUpLvTexture(): string {
    return pictureOf(this.getUpLvInfo()?.build_model);
  }

  getBuildNextLvTexture(): string {
    return pictureOf(this.getNextLvInfo()?.build_model);
  }

  getChapterName(condition: readonly number[]): string {
    return getChapterName(condition.slice(0, 1));
  }

  dispose(): void {
    this.itemMode = this.cbuildBasic = this.cbuildGrade = this.entityInfo = this.buildBaseData = null;
    this.buildId = 0;
    this.objId = -1;
  }
}

const pictureOf = (model: string | undefined) => (model ? PathConfig.getMapPictureUrl(model) : "");
