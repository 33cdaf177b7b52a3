import { BaseView } from "../../core/view/BaseView";

/** Tells that there is no edition yet. */
export class KingBulletinEmptyPanel extends BaseView.of("KingBulletin/KingEmpty") {
  override addEvent(): void {
    this.onTaps({ btn_clickView: this.hide });
  }
}
