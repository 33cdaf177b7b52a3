import { App } from "../../core/App";
import { countUp } from "../../core/eui/countUp";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseView } from "../../core/view/BaseView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import { EAttrType } from "../../net/role/EAttrType";

const COUNTING_MS = 700;

/** 3725 gives "1時2分5秒"; from a day on the seconds don't matter. */
export function timeAway(seconds: number): string {
  const days = Math.floor(seconds / 86_400);
  const hours = Math.floor(seconds / 3600) % 24;
  const minutes = Math.floor(seconds / 60) % 60;
  if (days) return `${days}天${hours}時${minutes}分`;
  return `${hours ? `${hours}時` : ""}${minutes}分${seconds % 60}秒`;
}

/** The silver that came in while the player was away. */
export class MainOfflinePanel extends BaseView.of("Main/MainOffline") {
  override initSkin(): void {
    this.outTouchAndClose = false;
    this.exclusion = ViewExclusionEnum.Main_Offline_Panel;
  }

  override addEvent(): void {
    this.onTaps({ btn_close: this.take });
  }

  override initData(): void {
    const { roleData } = App;
    const { loader_icon, txt_time, txt_money } = this.parts;
    loader_icon.url = EuiUtils.getItemUrl(EAttrType.SILVER);
    txt_time.text = timeAway(roleData.offlineTime);
    countUp(txt_money, roleData.offlineMoney, COUNTING_MS, EuiUtils.overLength);
  }

  private take(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_LEVEL_UP);
    this.hide();
  }
}
