import { BaseItemView } from "../../core/view/BaseItemView";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import type { CellVo } from "./PrisonModel";
import { captiveLook, showSpirit, showVirtues } from "./showCaptive";

/** The colours of the frames, by quality; an empty cell is grey. */
const frames = ["hui", "lv", "lan", "zi", "cheng", "hong"];
const UNSEEN = 0;

/** A cell, with the captive who sits in it. */
export class PrisonCellItem extends BaseItemView.of("Prison/cellItem") {
  private figure: PersonFigure;

  override initSkin(): void {
    this.figure = new PersonFigure(this.parts.comp_cell.parts.persuadeAvator, "fit");
  }

  setData(cell: CellVo, isBatch: boolean, isPicked: boolean): void {
    const { pow } = cell;
    const { comp_cell, txt_powName, pro_spirit, img_new } = this.parts;
    this.setBtnselVisible(isBatch && !!pow);
    this.setSelectStatus(isPicked);
    this.pages.c1.selectedPage = pow ? "taken" : "empty";
    const frame = frames[pow ? cell.quality : 0];
    comp_cell.parts.qualityBgkuang.url = frame ? `ui://Prison/JY_jianyu_mukuai${frame}` : "";
    img_new.visible = pow?.newJoin === UNSEEN;
    this.figure.show(pow && captiveLook(pow));
    if (!pow) return;
    txt_powName.text = pow.name;
    showSpirit(pro_spirit, pow);
    showVirtues(this.parts, pow);
  }

  setSelectStatus(isPicked: boolean): void {
    this.parts.btn_sel.selected = isPicked;
  }
  setBtnselVisible(isVisible: boolean): void {
    this.parts.btn_sel.visible = isVisible;
  }
  hideNew(): void {
    this.parts.img_new.visible = false;
  }
}
