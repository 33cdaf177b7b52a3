import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CN } from "../../core/text/CN";
import { CTextId } from "../../core/text/CTextId";
import { agoText } from "../../core/text/durations";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { showPlayer } from "../../ui/players/showPlayer";
import { MoveHouseConst } from "./MoveHouseConst";
import { MoveHouseReq } from "./MoveHouseReq";
import { MoveHouseUtils } from "./MoveHouseUtils";

/** Reports that somebody has moved to where the player lived. */
export class ReportItem extends BaseItemView.of("MoveHouse/ReportItem") {
  private reportId = "";

  override addEvent(): void {
    this.onTaps({ btn_replay: this.replay });
  }

  setData({ simpleRole, mansionId, deltaFloor, time, reportId }: proto.HousemovingReportRoundupData): void {
    const { btn_head, txt_title, txt_name, txt_desc, txt_time, btn_replay } = this.parts;
    const age = Math.floor(App.TimerMgr.serverUnixTimeSec - time / 1000);
    this.reportId = reportId;
    if (simpleRole) showPlayer(this, simpleRole);
    btn_head.setClickHeadInfo(null);
    txt_title.text = EuiUtils.getTitleByLv(simpleRole?.roleLevel ?? 0);
    txt_name.x = txt_title.x + txt_title.textWidth;
    txt_desc.text = App.LangMgr.format(CTextId.cId_417006, [
      MoveHouseUtils.getMansionName(mansionId),
      deltaFloor,
    ]);
    txt_time.text = time ? agoText(age) : CN.MARRY_ONLINE;
    btn_replay.visible = age <= MoveHouseConst.MAX_SECOND;
  }

  private replay(): void {
    if (this.reportId) MoveHouseReq.CSMansionFightReport(this.reportId);
  }
}
