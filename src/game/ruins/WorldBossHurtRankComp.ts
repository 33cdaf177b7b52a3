import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { RankTypeEnum } from "../ranks/RankTypeEnum";
import { RankUtil } from "../ranks/RankUtil";
import { showDamageBoard } from "./damageBoard";

/** The board of damage, over the battle. It fills its holder; `World_Boss_Hurt_Panel_Close` tells to hide it. */
export class WorldBossHurtRankComp extends BaseSimpleView.of("WorldBoss/WorldHurtRank") {
  private activityId = 0;

  override addEvent(): void {
    this.onTaps({ btn_closeView: this.close, btn_hide: this.close });
    this.drawnOn("Rank_Update_Info");
  }

  override askServer(): void {
    RankUtil.Ctrl.CS_getRankMessage(RankTypeEnum.rank_worldBoss_hurt, this.activityId);
  }

  showHurt(activityId: number): void {
    this.activityId = activityId;
    this.parts.btn_closeView.visible = true;
    this.askAndDraw();
  }

  draw(): void {
    showDamageBoard(this.parts);
  }

  private close(event: TouchEvent): void {
    event.stop();
    this.parts.btn_closeView.visible = false;
    this.sendNotification("World_Boss_Hurt_Panel_Close");
  }
}
