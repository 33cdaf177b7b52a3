import { App } from "../../core/App";
import type { PanelName } from "../../core/registry/PanelResCfg";
import { BaseView } from "../../core/view/BaseView";

/** The panels that make no sense after the end; the gate of the ruins stays open. */
const over = [
  "WorldBossBattlePanel",
  "WorldBossAppoint",
  "WorldBossCallPanel",
  "HuntBattlePanel",
  "HuntBoxRewardPanel",
  "HuntBoxEffectPanel",
  "WorldBossRankHuntPanel",
  "HuntScenePanel",
] as const satisfies readonly PanelName[];

export class WorldBossEndPanel extends BaseView.of("WorldBoss/WorldBossEnd") {
  override initSkin(): void {
    this.outTouchAndClose = false;
  }

  override addEvent(): void {
    this.onTaps({ btn_stop: this.hide });
  }

  override onDispose(): void {
    for (const name of over) App.ViewMgr.closePanel(name);
  }
}
