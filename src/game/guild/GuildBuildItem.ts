import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { minutesText } from "../../core/text/durations";
import { PathConfig } from "../../core/text/PathConfig";
import { countDown, stopCountDown } from "../../core/time/countDown";
import { BaseItemView } from "../../core/view/BaseItemView";
import { pairIn, pairsIn } from "../../data/lists";
import type { CPartyBuild } from "../../data/tables";
import { BagConsts } from "../../ui/items/BagConsts";
import { BagUtils } from "../../ui/items/BagUtils";
import { bagInitCFG_1_Data } from "../../ui/items/cells";
import { Shortage } from "../giftBags/LimitTimeGBCtrl";
import { LimitTimeGBUtil } from "../giftBags/LimitTimeGBUtil";
import { GuildReq } from "./GuildReq";
import { GuildUtils } from "./GuildUtils";
import { EGuildBuild } from "./guildConsts";

/** A way to build the guild's hall, with its price and reward. */
export class GuildBuildItem extends BaseItemView.of("Guild/buildItem") {
  private row: Readonly<CPartyBuild>;

  override addEvent(): void {
    this.onTaps({ btn_build: this.build });
  }

  setData(row: Readonly<CPartyBuild>): void {
    this.row = row;
    const { loader_pic, txt_name, list_reward, mark_1, mark_2, mark_3, mark_4, btn_build } = this.parts;
    const count = GuildUtils.getBuildCount(row.id);
    loader_pic.url = PathConfig.getBuildIconUrl(row.background);
    txt_name.text = row.type;
    // The marks of used turns stand at the right.
    for (const [i, mark] of [mark_1, mark_2, mark_3, mark_4].entries()) {
      mark.visible = i < row.times;
      mark.pages.c1.selectedPage = i < row.times - count ? "free" : "used";
    }
    bagInitCFG_1_Data(list_reward, pairsIn(row.reward));
    this.pages.c1.selectedPage = count < row.times ? "open" : "done";
    btn_build.parts.cost.setBagResInfo(...pairIn(row.cost));
    this.showWait();
  }

  /** Only the lowest kind of construction has a waiting time. */
  private showWait(): void {
    const { btn_build, group_time, txt_time } = this.parts;
    const { coolingEnd } = GuildUtils.Model;
    const isLow = this.row.id === EGuildBuild.LOW_BUILD;
    const waits = isLow && coolingEnd > App.TimerMgr.serverUnixtime;
    group_time.visible = waits;
    btn_build.visible = !waits;
    EuiUtils.showRedPoint(btn_build, isLow && !waits && btn_build.parts.cost.isEnough);
    stopCountDown(txt_time);
    if (waits)
      countDown(txt_time, coolingEnd, {
        format: (seconds) => minutesText(seconds),
        over: () => this.showWait(),
      });
  }

  private build(): void {
    const { id, cost } = this.row;
    const [itemId, count] = pairIn(cost);
    if (BagUtils.getCountById(itemId) >= count) GuildReq.reqCSConstructGang(id);
    else if (itemId === BagConsts.Sliver_Coin) BagUtils.openAddGoldView();
    else BagUtils.openBagGetAccessView(itemId, count);
    if (id === EGuildBuild.ITEM_BUILD) LimitTimeGBUtil.Ctrl.CS_CheckLimitPage(Shortage.guildPlans);
  }
}
