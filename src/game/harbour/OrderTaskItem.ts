import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseItemView } from "../../core/view/BaseItemView";
import { CItem, COrder } from "../../data/tables";
import { BagUtils } from "../../ui/items/BagUtils";
import { showTips } from "../../ui/items/tooltip";
import { type Mission, MissionState, type Order, OrderState } from "./OrderModel";

const FRAMES = 4;

const harbour = () => App.ViewMgr.getView("OrderMainView");

/** One kind of goods that a ship waits for. */
export class OrderTaskItem extends BaseItemView.of("Order/OrderDemandItem") {
  private mission: Mission;

  override initSkin(): void {
    this.parts.bar_need.title = "";
  }

  override addEvent(): void {
    this.onTaps({ btn_go: this.goForIt, btn_clickTips: this.explain });
  }

  show(order: Order, index: number): void {
    const mission = order.orderMissionList[index];
    if (!mission) return;
    this.mission = mission;
    const { reqItem, curValue, maxValue, state } = mission;
    const { txt_itemName, txt_itemNeed, loader_res_0, bar_need } = this.parts;
    const isOver = order.state === OrderState.back || order.state === OrderState.settled;
    const needed = EuiUtils.overLength(maxValue);
    this.pages.c2.selectedIndex = index < FRAMES ? index : 1;
    txt_itemName.text = CItem.take(reqItem)?.itemName ?? "";
    txt_itemNeed.text = isOver ? `数量:${needed}` : `${EuiUtils.overLength(curValue)}/${needed}`;
    loader_res_0.url = EuiUtils.getItemUrl(reqItem);
    bar_need.max = maxValue;
    bar_need.value = isOver ? maxValue : curValue;
    if (isOver) this.pages.c1.selectedPage = order.state === OrderState.back ? "back" : "settled";
    else this.pages.c1.selectedPage = state === MissionState.fulfilled ? "aboard" : "open";
  }

  private goForIt(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    const row = COrder.take(this.mission.orderMissionId);
    if (!row) return;
    App.TaskUtil.goBy(row, {
      forTown: () => harbour()?.showTown(),
      forScreen: () => App.ViewMgr.closePanel("OrderMainView"),
    });
  }

  private explain(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    const { reqItem, curValue } = this.mission;
    if (CItem.take(reqItem)) showTips(BagUtils.createDto(reqItem, 0, curValue), this.parts.btn_clickTips);
  }
}
