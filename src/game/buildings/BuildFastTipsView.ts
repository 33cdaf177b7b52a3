import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { EsystemType } from "../../ui/open/EsystemType";
import { SystemUtils } from "../../ui/open/SystemUtils";
import { BuildReq } from "./BuildReq";
import { getGuildModel } from "./ownBuildings";

const ON = 1;
const OFF = 2;

/** The switch by which the build tool offers higher levels at once. */
export class BuildFastTipsView extends BaseSimpleView.of("Build/BuildFastTipsView") {
  override addEvent(): void {
    this.onTaps({ btn_quick: this.onQuick });
  }

  override initData(): void {
    this.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_407082);
    this.parts.btn_quick.selected = getGuildModel().quickStatus === ON;
  }

  private onQuick(): void {
    const { btn_quick } = this.parts;
    if (!SystemUtils.checkIsOpenBySysId(EsystemType.build_quick)) {
      btn_quick.selected = false;
      return;
    }
    const quickBuild = btn_quick.selected ? ON : OFF;
    getGuildModel().quickStatus = quickBuild;
    BuildReq.reqCSQuickBuild(quickBuild);
    this.sendNotification("SET_FASTBUILD");
  }
}
