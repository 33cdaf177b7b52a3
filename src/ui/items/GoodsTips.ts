import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { Display } from "../../platform/display/Display";
import type { BagData } from "./BagData";
import { createDto, getCountById } from "./records";
import { sourcesOf } from "./sources";

/** Explains an item: what it is, how many the player has, and where more come from. */
export class GoodsTips extends BaseSimpleView.of("Tips/comp_goodsTips") {
  /** The object and the item for which the tip was last opened. */
  static lastTarget: Display | null = null;
  static lastVo: BagData | null = null;

  override initSkin(): void {
    this.parts.btn_get.on("tap", this.onGet, this);
    this.parts.grid.touchable = false;
  }

  setData(record: BagData, anchor: Display): void {
    GoodsTips.lastTarget = anchor;
    GoodsTips.lastVo = record;
    const { txt_name, txt_num, txt_desc, btn_get, grid } = this.parts;
    grid.setData(record);
    grid.isShowNum = false;
    txt_name.text = record._staticVo?.itemName ?? "";
    txt_num.text = String(getCountById(record.id));
    txt_desc.text = App.LangMgr.formatStr(record._staticVo?.dec ?? "");
    this.height = this.designHeight - txt_desc.designHeight + txt_desc.textHeight;
    btn_get.visible = sourcesOf(record).length > 0;
    Log.log("====>>>>id=", record.id);
  }

  private onGet(): void {
    const record = GoodsTips.lastVo;
    if (record) App.ViewMgr.openPanel("BagGetAccess", [createDto(record.id), 1]);
    this.removeFromParent();
  }
}
