import { App } from "../core/App";
import { CTextId } from "../core/text/CTextId";
import { BaseSimpleView } from "../core/view/BaseSimpleView";
import type { BuildData } from "../game/buildings/BuildData";

/** A hint over a building while its twin is held above it: the level that the two would reach together. */
export class BuildCanUpLvlTipsView extends BaseSimpleView.of("Build/BuildCanUplvlTips") {
  setData({ cbuildBasic }: BuildData, level: number): void {
    this.parts.tips.text = App.LangMgr.format(CTextId.cId_407025, [cbuildBasic?.build_nanme, level]);
  }
}
