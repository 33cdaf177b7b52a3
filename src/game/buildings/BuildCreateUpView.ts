import { App } from "../../core/App";
import { CN } from "../../core/text/CN";
import { BaseView } from "../../core/view/BaseView";
import { bankGains } from "./BuildBankView";
import { getBuildVoByBuildId, getMyBankInfo } from "./ownBuildings";

/** The bank has reached a new level: shows what it gave before, and what it gives now. */
export class BuildCreateUpView extends BaseView.of("Build/BuildCreateUpView") {
  override extraParams: [objId: number];

  static override sample(): [objId: number] {
    return [getMyBankInfo()?.objId ?? 0];
  }

  override initSkin(): void {
    this.clickClose = true;
    this.outTouchAndClose = false;
  }

  override initData(): void {
    const { parts } = this;
    const building = getBuildVoByBuildId(this.extraParams[0]);
    App.SoundMgr.playEffect("buildup");
    if (!building) return;
    const now = building.getCurrentLvInfo();
    const [before, after] = [bankGains(building.getUpLvInfo()), bankGains(now)];
    parts.buildLoaderOld.url = building.getBuildTexture();
    parts.txt_lvl.text = building.getBuildLv() + CN.SYS_LVL_STR;
    parts.txt_moneySpeed.text = before.click;
    parts.txt_moneySpeedNext.text = after.click;
    parts.txt_guyNum.text = before.shops;
    parts.txt_guyNumNext.text = after.shops;
    parts.txt_autoClick.text = before.auto;
    parts.txt_autoClickNext.text = after.auto;
    parts.autoGroup.visible = !!now?.smart_click;
  }

  override onShown(): void {
    this.sendNotification("UPDATE_GUIDE_POS");
  }
}
