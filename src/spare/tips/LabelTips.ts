import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import { stage } from "../../platform/stage/Stage";

/** Shows a word until the next touch, which reaches what lies below. */
export class LabelTips extends BaseView.of("Spare/lblTips") {
  static override sample(): unknown[] {
    return ["點到為止"];
  }

  override extraParams: [text: string];

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_TIP;
    this.isNeedGreyLayer = this.touchable = false;
  }

  override addEvent(): void {
    stage.touches.capture.on("touchBegin", this.hide, this);
  }

  override initData(): void {
    const { title } = this.parts;
    [title.text] = this.extraParams;
    this.width = title.textWidth + 2 * title.x;
    this.setDialogPos();
  }

  override onDispose(): void {
    stage.touches.capture.off("touchBegin", this.hide, this);
  }
}
