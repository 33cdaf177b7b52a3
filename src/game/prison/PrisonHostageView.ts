import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { PrisonConsts } from "./PrisonConsts";
import type { CellVo } from "./PrisonModel";
import { PrisonReq } from "./PrisonReq";
import { PrisonUtils } from "./PrisonUtils";
import { showHead } from "./showCaptive";

/** Asks whether the player wants a ransom for captives. */
export class PrisonHostageView extends BaseView.of("Prison/PrisonHostageView") {
  static override sample = (): [cells: readonly CellVo[]] => [
    PrisonUtils.Model.cellData.filter(({ hasPOW }) => hasPOW),
  ];

  override extraParams: [cells: readonly CellVo[]];

  override addEvent(): void {
    this.onTaps({ btn_confirm: this.demand, btn_cancel: this.cancel });
  }

  override initData(): void {
    const { captives } = this;
    const { list, txt_desc, cost } = this.parts;
    const ransom = captives.reduce((sum, { ransomPrice }) => sum + ransomPrice, 0);
    list.show(captives, showHead);
    txt_desc.text = App.LangMgr.format(CTextId.cId_447004, [ransom]);
    cost.setBagResInfo(PrisonConsts.itemId, ransom, ransom, false);
  }

  private get captives() {
    return this.extraParams[0].flatMap(({ pow }) => pow ?? []);
  }

  private demand(): void {
    PrisonReq.reqCScalcHostageRequest(this.captives.map(({ prisonerOfWarId }) => prisonerOfWarId));
    this.hide();
  }

  private cancel(): void {
    this.hide();
    this.sendNotification("PRISON_CANCEL");
  }
}
