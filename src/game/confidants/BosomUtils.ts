import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { confidantOfItem } from "../../data/creationItems";
import { CRank, CSkin } from "../../data/tables";
import { sum } from "../../platform/util/sum";
import { tellNews } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import { BosomConst, BosomType } from "./BosomConst";
import type { BosomData } from "./BosomData";
import type { BosomRedPointMgr } from "./BosomRedPointMgr";

const FEMALE = 0;

declare module "../../core/App" {
  interface SharedObjects {
    BosomUtils: typeof BosomUtils;
  }
}

/** What other features ask of confidants. */
export class BosomUtils extends featureFace(CtrlConst.BosomCtrl) {
  static get RedPointMgr(): BosomRedPointMgr {
    return BosomUtils.Ctrl.redPointMgr;
  }

  /** The record of a confidant, also of one still to be met (`isAct` is false then); null for any other id. */
  static getBosomInfo(cId: number): BosomData | null {
    return BosomUtils.Model.getOneInfo(cId);
  }
  static bosomIsAct(cId: number): boolean {
    return !!BosomUtils.getBosomInfo(cId)?.isAct;
  }

  static jumpToBosomPanel(bosomId: number): void {
    App.ViewMgr.openPanel(BosomUtils.bosomIsAct(bosomId) ? "BosomFosterPanel" : "BosomIntroducePanel", [
      bosomId,
    ]);
  }

  /** The confidants whom the player has met. */
  static getActBosomAry(job = BosomType.All): BosomData[] {
    return BosomUtils.Model.activityList(job);
  }
  static getNoActAry(job = BosomType.All): BosomData[] {
    return BosomUtils.Model.noActList(job);
  }
  /** The player's confidants who are free for the weaving room. */
  static getNoWeaveAry(job = BosomType.All): BosomData[] {
    return BosomUtils.getActBosomAry(job).filter(({ inBlackHouse }) => !inBlackHouse);
  }
  static getSameBeautyAry(rankId: number): BosomData[] {
    return BosomUtils.getActBosomAry().filter(({ beautyRank }) => beautyRank === rankId);
  }

  static bosomCount(): number {
    return BosomUtils.getActBosomAry().length;
  }
  static allFriendPoint(): number {
    return sum(BosomUtils.getActBosomAry().map(({ fovar }) => fovar));
  }
  static allCharmPoint(): number {
    return sum(BosomUtils.getActBosomAry().map(({ charm }) => charm));
  }

  /** The title of a rank. */
  static beautyName(sex: number, rankId: number): string {
    const row = CRank.take(rankId);
    return (sex === FEMALE ? row?.femaleName : row?.beautyName) ?? "";
  }
  /** What a confidant is called by their rank. */
  static beautyTypeDes(cId: number): string {
    const confidant = BosomUtils.getBosomInfo(cId);
    return confidant ? BosomUtils.beautyName(confidant.Config?.sex ?? FEMALE, confidant.beautyRank) : "暂无";
  }
  static beautyUrl(rankId: number): string {
    return `ui://UILibNew/ZJ_MM_${rankId}`;
  }

  /** The figure in the clothes that the confidant wears. */
  static getSpineName(cId: number): string {
    const confidant = BosomUtils.getBosomInfo(cId);
    return CSkin.take(confidant?.fId ?? 0)?.model ?? confidant?.Config?.painting ?? "";
  }
  /** Whether an item can be given to confidants as a present. */
  static isGift(itemId: number): boolean {
    return BosomConst.ItemIdAry.some(([id]) => id === itemId);
  }
  /** The confidant who comes with an item; null for other items. */
  static itemIdGetBosomId(itemId: number): number | null {
    return confidantOfItem(itemId) ?? null;
  }
}

App.BosomUtils = BosomUtils;

tellNews(EsystemType.BosomFriend, {
  test: () => BosomUtils.RedPointMgr.totalRedPoint(),
  changedBy: ["Bosom_RedPoint_Update"],
});
