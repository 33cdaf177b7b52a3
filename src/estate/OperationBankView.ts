import { App } from "../core/App";
import { EffUtils } from "../core/effects/EffUtils";
import { BaseSimpleView } from "../core/view/BaseSimpleView";
import { Effect } from "../engine/avatar/Effect";
import { BuildUtils } from "../game/buildings/BuildUtils";
import { hangBadge } from "../ui/badge/news";
import { EsystemType } from "../ui/open/EsystemType";

/** `CTask.condition` of the task to raise the bank. */
const BANK_LEVEL_TASK = 108;

/** Buttons below the bank: to the mine, and to the bank's next level. */
export class OperationBankView extends BaseSimpleView.of("Build/OperationBankView") {
  override initSkin(): void {
    hangBadge(this.parts.btn_upLvl, BuildUtils.checkCanUpBank);
    hangBadge(this.parts.btn_mining, EsystemType.DigMine);
    const { btn_mining } = this.parts;
    const halo = btn_mining.addChildAt(new Effect(), 0);
    halo.setXY(btn_mining.width / 2, btn_mining.height / 2 - 4);
    halo.loadEffect("UIT001");
  }

  override addEvent(): void {
    this.onTaps({ btn_mining: this.onMine, btn_upLvl: this.onUpgrade });
  }

  override initData(): void {
    const hasOrders = App.SysOpenMgr.checkIsOpen(EsystemType.Order_1).val;
    this.pages.c1.selectedPage = hasOrders ? "trading" : "alone";
  }

  private onMine(): void {
    App.ViewMgr.openPanel("DigMineMainView");
  }

  private onUpgrade(): void {
    if (App.LayerMgr.mainScene?.isEditMode) return;
    EffUtils.removeGlow();
    App.ViewMgr.openPanel("BuildBankView", [App.TaskUtil.currTaskCfg()?.condition === BANK_LEVEL_TASK]);
  }
}
