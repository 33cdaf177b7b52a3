import { App } from "../../core/App";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import type { proto } from "../../net/proto";
import { ServantPowerChangedTips } from "../heroes/ServantPowerChangedTips";
import { ServantUtil } from "../heroes/ServantUtil";
import { BusinessUtil } from "./BusinessUtil";
import { BusinessWarData } from "./BusinessWarData";

const TOLD = 416017;
const POWER_MS = 200;

/** The heroes who have grown stronger by a won fight. */
export class BusinessWarWinTotal extends BasePopupCDView.of("BusinessWar/winTotal") {
  private heroes: readonly proto.GuestRewardStruct[] = [];

  override initSkin(): void {
    this.clickClose = true;
  }

  override initData(): void {
    const fight = BusinessUtil.Model.battleResultData;
    this.heroes = fight?.guestRewardData ?? [];
    this.parts.list_hero.show(this.heroes, (item, hero) => item.setData(hero));
    this.parts.txt_des.text = App.LangMgr.format(TOLD, [App.roleData.lvl, fight?.conWin, fight?.scoreMul]);
    this.addTimer(POWER_MS, 1, this.tellPower, this);
  }

  /** The war was entered again meanwhile. If its answer is here already, the main screen can open. */
  override onDispose(): void {
    if (BusinessWarData.menKeData) App.ViewMgr.bringPanel("BusinessWarMainView");
    this.sendNotification("Business_WarWinTotal_Clsoe");
  }

  private tellPower(): void {
    const gained = this.heroes.reduce((sum, { addMonSpeed }) => sum + addMonSpeed, 0);
    const total = ServantUtil.AllServantMoney;
    ServantPowerChangedTips.open([total - gained, total]);
  }
}
