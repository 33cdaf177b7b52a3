import { App } from "../../core/App";
import { TweenUtils } from "../../core/effects/TweenUtils";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CN } from "../../core/text/CN";
import { CTextId } from "../../core/text/CTextId";
import { clockText } from "../../core/text/durations";
import { BaseView } from "../../core/view/BaseView";
import { CBuildingBasic } from "../../data/tables";
import type { ItemClick } from "../../platform/kit/list/List";
import { SECOND_MS } from "../../platform/time/units";
import { BagConsts } from "../../ui/items/BagConsts";
import { BuildReq } from "./BuildReq";
import { canSellProfits } from "./businesses";
import { cardOf, openCard } from "./cards";
import { getMinMaxTime } from "./catalogue";
import { getAllBuildGDP, getGuildModel, getLastDrawTime } from "./ownBuildings";

/** How often the server is asked anew what the businesses have made. */
const NEWS_MS = 60 * SECOND_MS;
const FLIGHT_SPEED = 600;
const SILVER_ICON = 15;

/** What the businesses have made since the last sale, to be sold all at once. */
export class BuildTradeView extends BaseView.of("Build/BuildTradeView") {
  override readonly asksAnew = true;

  override initSkin(): void {
    this.parts.bar_time.title = "";
    this.parts.btn_sell.parts.cost.isChangedRed(false);
  }

  override addEvent(): void {
    this.onTaps({
      btn_sell: this.sell,
      btn_tip: () => App.ViewMgr.openPanel("BuildTradeTipsView"),
      btn_all: this.showAll,
      list: this.openKind,
    });
    this.onNotices({ PROFIT_SELL: this.onSold });
    this.drawnOn("PROFIT_LIST");
  }

  override initData(): void {
    this.addTimer(SECOND_MS, -1, this.showTime, this);
    this.addTimer(NEWS_MS, -1, BuildReq.reqCSProfitList, this);
  }

  override askServer(): void {
    BuildReq.reqCSProfitList();
  }

  draw(): void {
    const { profitList } = getGuildModel();
    this.parts.list.show(profitList, (row, profit) => row.show(profit));
    this.pages.goods.selectedPage = profitList.length ? "some" : "none";
    this.parts.txt_gdp.text = EuiUtils.overLength(getAllBuildGDP()) + CN.BUILD_SECOND;
    const total = profitList.reduce((sum, { profitCount }) => sum + profitCount, 0);
    this.parts.btn_sell.parts.cost.setBagResInfo(BagConsts.Sliver_Coin, total, undefined, false);
    this.showTime();
  }

  private showTime(): void {
    const { txt_time, bar_time, btn_sell } = this.parts;
    const most = getMinMaxTime(false);
    const seconds = Math.max(0, Math.min(getLastDrawTime(), most));
    txt_time.text = clockText(Math.floor(seconds));
    bar_time.max = most;
    bar_time.value = seconds;
    btn_sell.grayed = !canSellProfits();
  }

  private showAll(): void {
    this.hide();
    App.ViewMgr.openPanel("MainSceneBuildUI");
  }

  /** A tap on goods opens the shops that made them, which can be staffed and raised there. */
  private openKind({ index }: ItemClick): void {
    const kind = CBuildingBasic.take(getGuildModel().profitList[index]?.baseId ?? 0);
    if (kind) openCard(cardOf(kind));
  }

  private sell(): void {
    if (canSellProfits()) BuildReq.reqCSProfitTrade();
    else App.TipsMgr.ErrorInfo(App.LangMgr.format(CTextId.cId_407030));
  }

  private onSold(): void {
    const silver = App.MainUtils.getSilverPostion();
    const to = { x: silver.x + SILVER_ICON, y: silver.y + SILVER_ICON };
    getGuildModel().profitList.forEach((_, index) => {
      const row = this.parts.list.rowAt(index);
      const from = row?.parts.txt_val.toStage();
      if (from) TweenUtils.itemTween(BagConsts.Sliver_Coin, to, { from, speed: FLIGHT_SPEED });
    });
    this.hide();
  }
}
