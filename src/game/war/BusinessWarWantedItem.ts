import { App } from "../../core/App";
import { clockText } from "../../core/text/durations";
import { countDown } from "../../core/time/countDown";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { showPlayer } from "../../ui/players/showPlayer";
import { gradeTitle } from "./gradeTitle";
import { takenDownAt } from "./wanted";

const CHASED = 1;

/** A wanted player. */
export class BusinessWarWantedItem extends BaseItemView.of("BusinessWar/WantedItem") {
  private wantedId = "";

  override addEvent(): void {
    this.onTaps({
      btn_look: () => App.ViewMgr.openPanel("BusinessWarWantedDetails", [this.wantedId]),
    });
  }

  setData({ wantedId, simpleRole, publisherName, publishTime, pursuit }: proto.WantedSimpleRoleData): void {
    const { txt_title, txt_publisher, txt_time, img_chased } = this.parts;
    this.wantedId = wantedId;
    showPlayer(this, simpleRole ?? null);
    txt_title.text = gradeTitle(simpleRole?.roleLevel ?? 0);
    txt_publisher.text = `發布者：${publisherName}`;
    img_chased.visible = pursuit === CHASED;
    countDown(txt_time, takenDownAt(publishTime * 1000), {
      format: (seconds) => (seconds ? clockText(seconds) : "已结束"),
    });
  }
}
