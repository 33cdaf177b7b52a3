import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { EsystemType } from "../../ui/open/EsystemType";
import type { BosomData } from "../confidants/BosomData";
import { BosomUtils } from "../confidants/BosomUtils";
import { leastFree } from "./leastFree";
import { WeaveRoomUtil } from "./WeaveRoomUtil";

export class WeaveAppointItem extends BaseItemView.of("WeaveRoom/WeaveAppointItem") {
  private confidant: BosomData;
  private loom: number;

  override addEvent(): void {
    this.onTaps({ btn_waeve: this.employ });
  }

  setData(confidant: BosomData, loom: number): void {
    Object.assign(this, { confidant, loom });
    const { btn_head, txt_name, txt_value } = this.parts;
    btn_head.setItemData(PathConfig.getHeadIcon(confidant.Config?.head ?? ""), "");
    btn_head.isShowName(false);
    txt_name.text = confidant.Config?.beautyName ?? "";
    txt_value.text = String(confidant.fovar);
  }

  private employ(): void {
    if (!App.SysOpenMgr.checkIsOpen(EsystemType.WeaveRoom_Buy_Seat, true).val) return;
    if (BosomUtils.getNoWeaveAry().length < leastFree()) {
      App.TipsMgr.ScaleTips(`贵族数量至少${leastFree()}个`);
      return;
    }
    WeaveRoomUtil.Ctrl.employ(this.confidant.ID, this.loom);
    App.ViewMgr.closePanel("WeaveAppointPanel");
  }
}

/** Here the player chooses who sits down at a loom; the least influential confidants come first. */
export class WeaveAppointPanel extends BaseView.of("WeaveRoom/WeaveAppoint") {
  static override sample = () => [1];

  override extraParams: [loom: number];

  override initData(): void {
    const [loom] = this.extraParams;
    const free = BosomUtils.getNoWeaveAry().sort(
      (a, b) => a.fovar - b.fovar || (a.Config?.quality ?? 0) - (b.Config?.quality ?? 0) || a.ID - b.ID,
    );
    this.parts.list.show(free, (item, confidant) => item.setData(confidant, loom));
    this.pages.c1.selectedPage = free.length ? "list" : "nobody";
  }
}
