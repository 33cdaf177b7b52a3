import { AppConst } from "../../core/notice/AppConst";
import { BaseView } from "../../core/view/BaseView";
import type { ActivityIconItem } from "./ActivityIconItem";
import { ActivityUtils } from "./ActivityUtils";

/** All activities that are announced or run. */
export class ActivityIconView extends BaseView.of("Main/ActivityIcon") {
  override initSkin(): void {
    this.modal = this.outTouchAndClose = true;
    this.parts.list.setRenderer(this.drawIcon, this);
  }

  override addEvent(): void {
    this.addNotification(AppConst.UPDATE_ACT_LIST, this.showList);
  }

  override initData(): void {
    this.showList();
  }

  override onResize(): void {
    this.setDialogPos();
  }

  private showList(): void {
    this.parts.list.count = ActivityUtils.getAllActList().length;
  }

  private drawIcon(index: number, icon: ActivityIconItem): void {
    icon.setData(ActivityUtils.getAllActList()[index]);
  }
}
