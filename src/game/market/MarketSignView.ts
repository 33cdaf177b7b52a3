import { App } from "../../core/App";
import { costJudgeJump } from "../../core/eui/costs";
import { ColorUtil } from "../../core/text/ColorUtil";
import { HtmlUtil } from "../../core/text/HtmlUtil";
import { BaseView } from "../../core/view/BaseView";
import { settings } from "../../data/settings";
import { CItem, CMerchants } from "../../data/tables";
import { sendOnce } from "../../net/send";
import { BagUtils } from "../../ui/items/BagUtils";
import { createDto } from "../../ui/items/records";
import { contractOf } from "./contractOf";
import { MarketUtil } from "./MarketUtil";

const coloured = (text: string) => HtmlUtil.createColor2(text, ColorUtil.C_dd6b31_STR);

/** Asks how many contracts a new project gets: each of them makes it last longer. */
export class MarketSignView extends BaseView.of("Market/MarketSign") {
  static override sample = (): unknown[] => [CMerchants.take(4)];

  override extraParams: [project: Readonly<CMerchants>];

  override initSkin(): void {
    this.parts.item.isShowTips = false;
    this.parts.sliderComp.setTitleDes("");
    this.parts.sliderComp.setDefault(0);
  }

  override addEvent(): void {
    this.onTaps({ btn_use: this.use, btn_tips: () => App.ViewMgr.openPanel("MarketTipsView") });
    this.onNotices({ Slider_Change: this.showTime });
  }

  override initData(): void {
    const [project] = this.extraParams;
    const { item, txt_name, txt_dec, txt_has, txt_qua, sliderComp } = this.parts;
    const [itemId] = contractOf(project);
    const owned = BagUtils.getCountById(itemId);
    const { maxItemUse = 0, quaData } = MarketUtil.Model.contractCntData ?? {};
    item.setData(createDto(itemId));
    item.isShowNum = false;
    txt_name.text = CItem.take(itemId)?.itemName ?? "";
    txt_dec.text = CItem.take(itemId)?.dec ?? "";
    txt_has.text = `擁有:${owned}`;
    txt_qua.text = `${CItem.take(project.qualifications)?.itemName ?? ""}：${coloured(`${quaData?.totalQua ?? 0}/分`)}`;
    const most = Math.min(owned, maxItemUse) || 1;
    sliderComp.setData(most, most);
    // With a single contract there is nothing to choose.
    const { slider, btn_left, btn_right } = sliderComp.parts;
    if (most === 1) slider.touchable = btn_left.enabled = btn_right.enabled = false;
  }

  private showTime(): void {
    const minutes = (settings.projectSeconds / 60) * this.parts.sliderComp.getVal();
    this.parts.txt_time.text = `項目時長：${coloured(`${minutes}分鐘`)}`;
  }

  private use(): void {
    const [project] = this.extraParams;
    if (!costJudgeJump([contractOf(project)], true)) return;
    const useItemCount = this.parts.sliderComp.getVal();
    sendOnce("CSContractProject", { baseProjectId: project.id, useItemCount });
    this.hide();
  }
}
