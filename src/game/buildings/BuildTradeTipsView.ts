import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";

/** Where the goods of the estate come from, and how they are sold. */
export class BuildTradeTipsView extends BaseView.of("Build/BuildTradeTipsView") {
  override initData(): void {
    this.parts.txt_lingdishouyi.text = App.LangMgr.format(CTextId.cId_407031);
    this.parts.txt_maoyi.text = App.LangMgr.format(CTextId.cId_407032);
  }
}
