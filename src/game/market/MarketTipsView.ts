import { App } from "../../core/App";
import { percentDesc } from "../../core/eui/numbers";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { rowsOf } from "../../data/rows";
import { CVip } from "../../data/tables";
import { fillFacts } from "./fillFacts";
import { MarketUtil } from "./MarketUtil";

const coloured = (text: string) => `[color=#ffe08a]${text}[/color]`;
const UNTITLED = "无(获得加成:0%)";

/** What makes up the qualification that the player gains a minute. */
export class MarketTipsView extends BaseView.of("Market/tip2") {
  override initSkin(): void {
    this.default_show_hide_animation = false;
    this.parts.txt_vip.text = App.LangMgr.format(CTextId.cId_419013);
  }

  override initData(): void {
    fillFacts(
      this.parts.list,
      rowsOf(CVip).map(({ id, addition1 }) => `VIP${id}:${addition1}次`),
    );
    const { quaData } = MarketUtil.Model;
    if (!quaData) return;
    const { txt_base, txt_identity, txt_title } = this.parts;
    const { beseQua, identityAdd, titleAdd } = quaData;
    const [, , title] = App.roleData.getTitleUrlAndName();
    txt_base.text = App.LangMgr.format(CTextId.cId_419014, [coloured(`${beseQua}`)]);
    txt_identity.text = App.LangMgr.format(CTextId.cId_419015, [coloured(percentDesc(identityAdd))]);
    txt_title.text = App.LangMgr.format(CTextId.cId_419016, [
      titleAdd <= 0 ? UNTITLED : `${title}(获得加成:${percentDesc(titleAdd)})`,
    ]);
  }
}
