import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { rowsOf } from "../../data/rows";
import { CMerchants } from "../../data/tables";
import { send } from "../../net/send";
import { MarketUtil } from "./MarketUtil";

/** Lets the player choose a project to found. The list waits until the server has told how many there may be. */
export class MarketContractView extends BaseView.of("Market/MarketContract") {
  private projects: readonly Readonly<CMerchants>[] = [];

  override initSkin(): void {
    const { txt_choose, txt_hint, group_detail } = this.parts;
    txt_choose.text = App.LangMgr.format(CTextId.cId_419008);
    txt_hint.text = App.LangMgr.format(CTextId.cId_419035);
    group_detail.parts.comp_box.on("tap", (event) => event.stop());
  }

  override addEvent(): void {
    const { group_detail } = this.parts;
    this.onTaps({
      list: this.choose,
      btn_contract: this.sign,
      btn_tips: () => {
        group_detail.visible = true;
      },
      group_detail: () => {
        group_detail.visible = false;
      },
    });
    this.drawnOn("SNYC_MAX_CONTRACT_COUNT", "UPDATE_ITEM");
  }

  override initData(): void {
    const { list, group_detail } = this.parts;
    group_detail.visible = false;
    list.selectedIndex = -1;
    this.projects = rowsOf(CMerchants);
    MarketUtil.Model.curr_select_Contract_cfg = null;
  }

  override askServer(): void {
    send("CSMaxContractCount", {});
  }

  draw(): void {
    const { contractCntData } = MarketUtil.Model;
    if (!contractCntData) return;
    const { curCount, maxCount, baseAdd, guestAdd } = contractCntData;
    const { txt_count, list, group_detail } = this.parts;
    const { txt_max, txt_base, txt_guest } = group_detail.parts.comp_box.parts;
    txt_count.text = `可以承包项目数：${curCount}/${maxCount}`;
    txt_max.text = `${maxCount}`;
    txt_base.text = `基礎+${baseAdd}`;
    txt_guest.text = `英雄天賦+${guestAdd}`;
    list.show(this.projects, (row, project) => row.setData(project));
    if (list.selectedIndex < 0 && this.projects.length) {
      list.selectedIndex = 0;
      this.choose();
    }
  }

  private choose(): void {
    MarketUtil.Model.curr_select_Contract_cfg = this.projects[this.parts.list.selectedIndex] ?? null;
  }

  private sign(): void {
    const { contractCntData, curr_select_Contract_cfg } = MarketUtil.Model;
    if (!contractCntData || !this.parts.list.count) return;
    if (contractCntData.curCount >= contractCntData.maxCount)
      App.TipsMgr.ErrorInfo(App.LangMgr.format(CTextId.cId_419009));
    else if (curr_select_Contract_cfg) App.ViewMgr.openPanel("MarketSignView", [curr_select_Contract_cfg]);
  }
}
