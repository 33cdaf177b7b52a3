import { App } from "../../core/App";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { drawBadges, hangBadge } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import { canSellProfits } from "./businesses";
import { getMinMaxTime } from "./catalogue";
import { getLastDrawTime } from "./ownBuildings";

/** The button over the estate that leads to what the businesses have made. Its badge tells when that can be sold. */
export class MainBuildProfit extends BaseSimpleView.of("Main/MainBuildProfit") {
  private isOverEstate: boolean;

  override initSkin(): void {
    this.isOverEstate = true;
    hangBadge(this.parts.btn_profit, canSellProfits);
  }

  override addEvent(): void {
    this.onTaps({ btn_profit: this.open });
    this.onNotices({ HIDE_MAIN_BUILD_ICON: this.onPlace });
    this.drawnOn("UPDATE_SYSTEM_OPEN", "UPDATE_ROLE_LVL", "UPDATE_BUILD", "PROFIT_SELL");
  }

  draw(): void {
    this.visible = this.isOverEstate && App.SysOpenMgr.checkIsOpen(EsystemType.AUTO_PROFIT).val;
    const seconds = getMinMaxTime() - getLastDrawTime();
    drawBadges();
    if (seconds > 0) this.addTimer(seconds * 1000, 1, drawBadges, this);
  }

  private onPlace(isOverEstate: boolean): void {
    this.isOverEstate = isOverEstate;
    this.draw();
  }

  private open(): void {
    App.ViewMgr.openPanel("BuildTradeView");
  }
}
