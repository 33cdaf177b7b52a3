import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CTextId } from "../../core/text/CTextId";
import { agoText } from "../../core/text/durations";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { showPlayer } from "../../ui/players/showPlayer";
import { PrisonUtils } from "./PrisonUtils";

/** A player who holds people of this one. */
export class PrisonReportItem extends BaseItemView.of("Prison/ReportItem") {
  private entry: proto.FactoryLogStruct;

  override addEvent(): void {
    this.onTaps({ btn_detail: this.openNotice });
  }

  setData(entry: proto.FactoryLogStruct): void {
    this.entry = entry;
    const { simpleRoleData, time, hostageNumber, deBuff } = entry;
    const { txt_time, txt_desc } = this.parts;
    if (simpleRoleData) showPlayer(this, simpleRoleData);
    txt_time.text = agoText(App.TimerMgr.serverUnixTimeSec - time);
    txt_desc.text = App.LangMgr.format(CTextId.cId_447025, [hostageNumber, EuiUtils.thousandForm(deBuff)]);
  }

  /** Opens the notice; the server makes its id of its sender and its time. */
  private openNotice(): void {
    const { simpleRoleData, time } = this.entry;
    const notice = PrisonUtils.Model.hostageNoticeData.get(`${simpleRoleData?.roleId}${time}`);
    if (notice) App.ViewMgr.openPanel("PrisonHostageRedeemView", [notice]);
  }
}
