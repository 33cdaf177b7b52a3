import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { CMerchants } from "../../data/tables";
import { MarketUtil } from "./MarketUtil";

/** The player has founded a project. */
export class MarketContractSucceed extends BaseView.of("Market/MarketContractSucceed") {
  static override sample = (): unknown[] => [4, "1"];

  override extraParams: [baseProjectId: number, projectId: string];

  override initSkin(): void {
    this.outTouchAndClose = false;
    this.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_419011);
  }

  override addEvent(): void {
    this.onTaps({ btn_close: this.hide, btn_go: this.go });
  }

  override initData(): void {
    const project = `[color=#32A758]${CMerchants.take(this.extraParams[0])?.project_name ?? ""}[/color]`;
    this.parts.txt_name.text = App.LangMgr.format(CTextId.cId_419010, [project]);
  }

  private go(): void {
    const [, projectId] = this.extraParams;
    this.hide();
    MarketUtil.Ctrl.CS_ProjectDetail(projectId);
  }
}
