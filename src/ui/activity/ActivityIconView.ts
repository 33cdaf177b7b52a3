import { BaseView } from "../../core/view/BaseView";
import { fitRows } from "../../core/view/fitRows";
import { ActivityUtils } from "./ActivityUtils";

/** All activities that are announced or run. */
export class ActivityIconView extends BaseView.of("Main/ActivityIcon") {
  override initSkin(): void {
    this.default_show_hide_animation = false;
  }

  override addEvent(): void {
    this.onNotices({ UPDATE_ACT_LIST: this.showList });
  }

  override initData(): void {
    this.showList();
  }

  private showList(): void {
    const { list } = this.parts;
    list.show(ActivityUtils.getAllActList(), (icon, activity) => icon.setData(activity));
    fitRows(this, list);
  }
}
