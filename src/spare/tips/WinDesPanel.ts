import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";

/** A text to be read at leisure, over everything else. */
export class WinDesPanel extends BaseView.of("Spare/winDes") {
  static override sample(): unknown[] {
    return [
      "春夏之交，河水漲了三尺，運糧的船一早便到碼頭。\n掌櫃的說：貨到得早，價錢便好；貨到得晚，只好[color=#c0392b]堆在倉裡[/color]。",
    ];
  }

  override extraParams: [text: string];

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_TIP;
  }

  override addEvent(): void {
    this.onTaps({ btn_close: this.hide });
  }

  override initData(): void {
    const { txt_des } = this.parts;
    [txt_des.text] = this.extraParams;
    this.height += txt_des.textHeight - txt_des.height;
  }
}
