import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import type { BuildData } from "./BuildData";

/** What a building adds to its neighbours, and how far. */
export class BuildBuffTipsView extends BaseView.of("Build/BuildBuffTipsView") {
  static override sample(): unknown[] {
    return [App.BuildUtils.findBuildDataById(1) ?? App.BuildUtils.createBuildData(1, 1)];
  }

  override initData(): void {
    const [building] = this.extraParams as [BuildData];
    const { txt_desc, txt_add, txt_num } = this.parts;
    txt_desc.text = App.LangMgr.format(CTextId.cId_407043);
    txt_add.text = `${EuiUtils.thousandForm(building.cbuildGrade?.buff ?? 0)}%`;
    txt_num.text = String(building.getBuffAreaCount());
  }
}
