import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";

/** Covers everything while the connection to the game server is being restored. */
export class NetReConnectTip extends BaseView.of("UILibNew/ReConnectTip") {
  override initSkin(): void {
    this.layer = LayerMgr.LAYER_TOP;
    this.outTouchAndClose = this.default_show_hide_animation = false;
  }
}
