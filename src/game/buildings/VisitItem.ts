import { App } from "../../core/App";
import { agoText } from "../../core/text/durations";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { showPlayer } from "../../ui/players/showPlayer";
import { inColour } from "./visits";

const LIKE = 1;

/** A visitor of the player's estate, with a button that leads to the visitor's own. */
export class VisitItem extends BaseItemView.of("Build/VisitItem") {
  private player: proto.SimpleRoleData;

  override addEvent(): void {
    this.onTaps({ btn_visit: this.visit });
  }

  setData(player: proto.SimpleRoleData, type: number): void {
    this.player = player;
    showPlayer(this, player);
    const { txt_operate, txt_time } = this.parts;
    txt_operate.text =
      type === LIKE ? `給妳${inColour("點贊了", true)}` : `對妳${inColour("使用了搗亂卡", false)}`;
    const seconds = App.TimerMgr.serverUnixTimeSec - Math.floor(player.data / 1000);
    txt_time.text = agoText(seconds);
  }

  private visit(event: TouchEvent): void {
    event.stop();
    App.MainUtils.openVisitView(this.player.roleId);
    App.ViewMgr.closePanel("VisitRecordView");
  }
}
