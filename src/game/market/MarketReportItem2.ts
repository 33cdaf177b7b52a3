import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseItemView } from "../../core/view/BaseItemView";
import { CMerchants } from "../../data/tables";
import type { proto } from "../../net/proto";
import { showPlayer } from "../../ui/players/showPlayer";
import { MarketUtil } from "./MarketUtil";

/** A project of the person whom the player has searched for. */
export class MarketReportItem2 extends BaseItemView.of("Market/MarketReportItem2") {
  private projectId = "";

  override addEvent(): void {
    this.onTaps({ btn_go: this.go });
  }

  setData({ simpleRole, baseProjectId, projectId }: proto.ProjectData): void {
    const { txt_title, txt_desc } = this.parts;
    const name = CMerchants.take(baseProjectId)?.project_name ?? "";
    this.projectId = projectId;
    showPlayer(this, simpleRole ?? null);
    txt_title.text = simpleRole?.title ?? "";
    txt_desc.text = App.LangMgr.format(CTextId.cId_419028, [`[color=#32A758]${name}[/color]`]);
  }

  private go(): void {
    App.ViewMgr.closePanel("MarketReportView");
    MarketUtil.Ctrl.CS_ProjectDetail(this.projectId);
  }
}
