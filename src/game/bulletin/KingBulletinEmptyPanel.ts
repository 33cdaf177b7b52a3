import { BaseView } from "../../core/view/BaseView";

/** There is no edition yet. */
export class KingBulletinEmptyPanel extends BaseView.of("KingBulletin/KingEmpty") {
  override initSkin(): void {
    this.modal = this.outTouchAndClose = this.default_show_hide_animation = true;
  }

  override addEvent(): void {
    this.onTaps({ btn_clickView: this.hide });
  }
}
