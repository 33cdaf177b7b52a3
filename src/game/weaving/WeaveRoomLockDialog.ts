import { BaseView } from "../../core/view/BaseView";
import { yesOrNo } from "./yesOrNo";

/** Asks whether the player wants another loom for gold. */
export class WeaveRoomLockDialog extends BaseView.of("WeaveRoom/WeaveRoomLock") {
  static override sample = () => ["resource/assets/image/itemIcon/1002.png", 500, () => {}];

  override extraParams: [icon: string, price: number, onYes: () => void];

  override addEvent(): void {
    const [, , onYes] = this.extraParams;
    this.onTaps(yesOrNo(this, onYes));
  }

  override initData(): void {
    const [icon, price] = this.extraParams;
    this.parts.loader_icon.url = icon;
    this.parts.txt_cost.text = String(price);
  }
}
