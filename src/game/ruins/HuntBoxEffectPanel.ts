import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import { AwardKind, type AwardRecord } from "../../ui/reward/AwardRecord";

/** A box that a beast has left springs open; then shows what was in it. */
export class HuntBoxEffectPanel extends BaseView.of("WorldBoss/HuntBoxEffect") {
  static override sample = (): unknown[] => [[{ type: AwardKind.item, baseId: 1020, count: 30, cId: 0 }]];
  override extraParams: [records: readonly AwardRecord[]];

  override initSkin(): void {
    this.clickClose = true;
    this.exclusion = ViewExclusionEnum.hunt_boxEffect_panel;
  }

  override onDispose(): void {
    App.ViewMgr.bringPanel("HuntBoxRewardPanel", [this.extraParams[0]]);
  }
}
