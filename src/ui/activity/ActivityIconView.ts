import { BaseView } from "../../core/view/BaseView";
import { fitRows } from "../../core/view/fitRows";
import type { ActivityIconItem } from "./ActivityIconItem";
import { ActivityUtils } from "./ActivityUtils";

/** All activities that are announced or run. */
export class ActivityIconView extends BaseView.of("Main/ActivityIcon") {
  override initSkin(): void {
    this.default_show_hide_animation = false;
    this.parts.list.setRenderer(this.drawIcon, this);
  }

  override addEvent(): void {
    this.onNotices({ UPDATE_ACT_LIST: this.showList });
  }

  override initData(): void {
    this.showList();
  }

  private showList(): void {
    const { list } = this.parts;
    list.count = ActivityUtils.getAllActList().length;
    fitRows(this, list);
  }

  private drawIcon(index: number, icon: ActivityIconItem): void {
    icon.setData(ActivityUtils.getAllActList()[index]);
  }
}
