import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { ColorUtil } from "../../core/text/ColorUtil";
import { CTextId } from "../../core/text/CTextId";
import { HtmlUtil } from "../../core/text/HtmlUtil";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { showAbove, tipOf } from "../../ui/tips/tipOf";
import type { FactoryVo } from "./FactoryVo";
import { PrisonConsts } from "./PrisonConsts";
import { PrisonUtils } from "./PrisonUtils";
import { showSums } from "./showCaptive";

const perMinute = (amount: number) =>
  `金粉：${App.LangMgr.format(CTextId.cId_416015, [EuiUtils.overLength(amount)])}`;

/** What the gold washers yield, and what they need to yield more. */
export class PrisonFactorySandView extends BaseView.of("Prison/PrisonFactorySandView") {
  static override sample = (): [factory: FactoryVo | undefined] => [
    PrisonUtils.getFactory(PrisonConsts.FACTORY_TYPE1),
  ];

  override extraParams: [factory: FactoryVo | undefined];

  override addEvent(): void {
    this.onTaps({
      btn_debuff: () => App.ViewMgr.openPanel("PrisonProductTipsView", [...this.extraParams]),
      btn_send: () => App.ViewMgr.openPanel("PrisonWorkerListView", [this.extraParams[0]?.factoryType]),
      btn_attrTips: this.explainVirtues,
      btn_prison: this.goToPrison,
    });
    this.drawnOn("PRISON_BUILD_UPDATE");
  }

  draw(): void {
    const [factory] = this.extraParams;
    if (factory?.factoryType !== PrisonConsts.FACTORY_TYPE1) return;
    const { parts, pages } = this;
    const { cFactory, getNextCFactory: next, sData, factoryLv } = factory;
    const hasPenalty = !!sData?.deBuff;
    const output = HtmlUtil.createColor2(`${Math.round(factory.yield * 100) / 100}`, ColorUtil.C_EA3F3F_STR);
    const limit = HtmlUtil.createColor2(EuiUtils.overLength(cFactory.limit), ColorUtil.C_40AD66_STR);
    parts.loader_build.url = PathConfig.getBuildIconUrl(cFactory.model);
    parts.txt_lv.text = `${factoryLv}級`;
    parts.txt_output.text = hasPenalty ? `金粉：${output}/分鐘` : perMinute(cFactory.addition);
    parts.txt_limit.text = `上限：${limit}个`;
    parts.btn_debuff.visible = hasPenalty;
    pages.next.selectedPage = next ? "level" : "top";
    if (next) {
      parts.txt_nextOutput.text = perMinute(next.addition);
      parts.txt_nextLimit.text = `上限：${EuiUtils.overLength(next.limit)}个`;
    }
    showSums(parts, factory);
  }

  override onDispose(): void {
    App.ViewMgr.closePanel("PrisonPersuadeView");
  }

  private explainVirtues(): void {
    const tip = tipOf("Prison/PrisonAttrTipsView");
    tip.parts.txt_1.text = App.LangMgr.format(CTextId.cId_447031);
    showAbove(tip, this.parts.btn_attrTips);
  }

  private goToPrison(): void {
    // The war leads to this panel earlier than the prison opens.
    if (!App.ViewMgr.checkIsCanOpen("PrisonMainView")) return;
    App.ViewMgr.closePanel("PrisonFactoryView");
    App.ViewMgr.closePanel("PrisonCellView");
    App.ViewMgr.closePanel("BusinessWarMainView");
    App.ViewMgr.openPanel("PrisonMainView");
    this.hide();
  }
}
