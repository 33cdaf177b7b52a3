// The cards of the building list.
import { App } from "../../core/App";
import { rowsOf } from "../../data/rows";
import { CBuildingBasic } from "../../data/tables";
import { BuildVo } from "./BuildVo";
import type { Kind } from "./catalogue";
import { NO_CHAPTER } from "./conditions";
import { EBuildType } from "./EBuildType";
import { getBuildingDataPB } from "./ownBuildings";

export const cardOf = (kind: Kind): BuildVo => new BuildVo(kind, getBuildingDataPB(kind.id));

/** Opens a panel with what the player has of a kind, or with what it takes to build the first one. */
export function openCard(card: BuildVo): void {
  App.ViewMgr.openPanel(card.buildData ? "BuildView" : "BuildCreateView", [card]);
}

export const getAllStaticBuilds = (): BuildVo[] =>
  rowsOf(CBuildingBasic)
    .filter(({ type }) => type !== EBuildType.BANK)
    .map(cardOf);

/** The first kind that the player doesn't have; 0 without one. */
export const getNeedOpenBuild = (all: readonly BuildVo[]): number =>
  all.find(({ buildData }) => !buildData)?.staticVo.id ?? 0;

export const checkIsOpenBuild = (level: number): boolean => level > 0;

/** Whether the chapter that opens a kind is passed. */
export function checkIsCanCreate([chapterId = NO_CHAPTER]: readonly number[]): boolean {
  const { passInfo } = App.PassUtil.Model;
  if (chapterId === NO_CHAPTER) return true;
  return !!passInfo && (passInfo.passed > 0 || chapterId < passInfo.chapterId);
}
