import { formatThousand } from "../../core/eui/numbers";
import { PathConfig } from "../../core/text/PathConfig";
import { numbersIn } from "../../data/lists";
import type { proto } from "../../net/proto";
import { type Grade, getBuildGradeInfo, type Kind } from "./catalogue";
import { getChapterName, NO_CHAPTER } from "./conditions";
import { type Cost, readCost } from "./costs";
import { EBuildCondition } from "./EBuildCondition";
import { autoMoney } from "./income";

/** A kind of building on the cards of the building list, whether or not the player has one. */
export class BuildVo {
  readonly entityList: readonly proto.BuildingEntityDataPB[] = [];

  constructor(
    readonly staticVo: Kind,
    readonly buildData: proto.BuildingDataPB | null,
  ) {}

  getCurrentLvInfo(): Grade | null {
    return getBuildGradeInfo(this.staticVo.id, 0);
  }

  getNextLvInfo(): Grade | null {
    return getBuildGradeInfo(this.staticVo.id, 1);
  }

  getUpLvInfo(): Grade | null {
    return null;
  }

  checkIsFullLv(): boolean {
    return !this.getNextLvInfo();
  }

  getUpLvlCost(): Cost {
    return readCost(this.getCurrentLvInfo()?.consume_level);
  }

  getCreateCost(): Cost {
    return readCost(this.staticVo.consume);
  }

  getEmployNum(): number {
    return this.buildData?.guyNum ?? 0;
  }

  getOtherAddtion(): number {
    return formatThousand(this.buildData?.otherAddition ?? 0);
  }

  getAutoMoney(): number {
    return autoMoney(this.staticVo, this.getCurrentLvInfo(), this.buildData);
  }

  getBuildImgUrl(): string {
    return PathConfig.getBuildIconUrl(this.staticVo.initial_build);
  }

  /** The chapter and its section that open the kind. */
  getChapterId(): readonly number[] {
    const { condition, param } = this.staticVo;
    const chapter = condition === EBuildCondition.CONDITION_1 ? numbersIn(param) : [];
    return chapter.length ? chapter : [NO_CHAPTER];
  }

  getChapterName(condition: readonly number[]): string {
    return getChapterName(condition);
  }
}
