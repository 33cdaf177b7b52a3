import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { CTextId } from "../../core/text/CTextId";
import type { proto } from "../../net/proto";
import { send, sendOnce } from "../../net/send";
import { after, timers } from "../../platform/time/Timers";
import { SECOND_MS } from "../../platform/time/units";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { type Order, OrderModel } from "./OrderModel";
import { OrderUtil } from "./OrderUtil";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** The order that took another one's place. */
    Order_Update_NewOne: Order;
  }
}

/** From the moment a ship is due until it has made fast. */
const LANDING_MS = 3000;

/** Keeps the ship orders as the server tells, and sees the ships come home. */
export class OrderCtrl extends BaseController {
  override readonly model = new OrderModel();

  override readonly messages: Messages = {
    SCShipOrderList: { done: (list) => this.onList(list), tells: "Order_Info_Update" },
    SCUpdateOrderMissionState: {
      done: ({ updateOrderMissionList }) => {
        for (const mission of updateOrderMissionList) this.model.updateMission(mission);
      },
      tells: "Order_Info_Update",
    },
    SCResetNewShipOrder: {
      done: ({ shipOrderList }) => {
        for (const order of shipOrderList) this.model.putOrder(order);
      },
      tells: "Order_Info_Update",
    },
    SCGetReward: { done: (reply) => this.onReward(reply), tells: "Order_Info_Update" },
    SCTrade: { done: ({ ship }) => this.model.replaceOrder(ship), tells: "Order_Info_Update" },
    SCUpdateOrder: ({ updateShip }) => {
      if (!updateShip) return;
      this.model.replaceOrder(updateShip);
      App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_407053));
      this.sendNotification("Order_Update_NewOne", updateShip);
    },
    SCHaveTradeOrder: {
      done: ({ have }) => {
        this.model.isHaveNotTrade = have === 1;
      },
      tells: "Order_Not_Trade_Order",
    },
  };

  /** Once the player has opened the harbour, its orders are asked for after each login. */
  protected override onLogin(): void {
    if (this.model.order_ary.length) this.CS_ShipOrderList();
  }

  // --- requests ---

  CS_ShipOrderList(): void {
    send("CSShipOrderList", {});
  }
  CS_GetReward(shipId: number): void {
    sendOnce("CSGetReward", { shipId });
  }
  CS_Trade(shipId: number): void {
    sendOnce("CSTrade", { shipId });
  }
  CS_UpdateOrder(shipId: number): void {
    sendOnce("CSUpdateOrder", { shipId });
  }

  // --- answers ---

  private onList({ shipOrderList }: proto.SCShipOrderList): void {
    this.model.setOrders(shipOrderList);
    timers.start(SECOND_MS, -1, this.watchSea, this);
  }

  private onReward({ ship, rewardArray }: proto.SCGetReward): void {
    const isKnown = this.model.replaceOrder(ship);
    const delivered = isKnown
      ? (ship?.orderMissionList ?? []).map(({ reqItem, maxValue }) => ({ baseId: reqItem, count: maxValue }))
      : [];
    App.ViewMgr.bringPanel("OrderColorEggPanel", [rewardArray, delivered]);
  }

  // --- ships at sea ---

  private watchSea(): void {
    for (const _ship of this.model.landShips(App.TimerMgr.serverUnixTimeSec)) {
      after(LANDING_MS, this.onLanded, this);
    }
  }

  private onLanded(): void {
    if (!App.ViewMgr.isShow("OrderMainView")) OrderUtil.playVoice(OrderUtil.voice_get_ary);
    this.sendNotification("Order_Info_Update");
    RedPointUtil.handleReqPointUpdate(EsystemType.Order_1);
    App.SoundMgr.playEffect("dingdanwancheng");
  }
}
