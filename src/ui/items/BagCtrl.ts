import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import type { proto } from "../../net/proto";
import { tellNews } from "../badge/news";
import { EsystemType } from "../open/EsystemType";
import { AwardKind } from "../reward/AwardRecord";
import { showComRewardDialog } from "../reward/awards";
import { showReward } from "../reward/showReward";
import { BagDataMgr } from "./BagDataMgr";
import { checkCanComp } from "./crafting";
import { FlightsToBag } from "./FlightsToBag";
import { reqBagList } from "./requests";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** Whether something can be crafted. */
    BAG_UPDATE_REDPOINT: boolean;
  }
}

/** Keeps the bag as the server tells, and shows what the player gets. */
export class BagCtrl extends BaseController {
  override readonly model = BagDataMgr.getInstance();
  private readonly flights = new FlightsToBag();

  override readonly messages: Messages = {
    SCGetItemList: ({ itemList }) => {
      this.model.initBagData(itemList);
      this.checkCrafting();
    },
    SCAddItem: ({ addList }) => this.change(addList, (items) => this.model.addBagData(items)),
    SCUpdateItem: ({ updateList }) => this.change(updateList, (items) => this.model.updateBagData(items)),
    SCDelItem: ({ delList }) => {
      if (!delList.length) return;
      this.model.delBagData(delList);
      this.checkCrafting();
    },

    SCUseItem: { done: () => Log.log("道具使用成功！"), refused: () => Log.log("道具使用失敗！") },
    SCItemMix: {
      done({ itemId, count }) {
        App.CommonMgr.showAwardView([{ type: AwardKind.item, baseId: itemId, count, cId: 0 }], false);
      },
      tells: "ITEM_COMPOK",
    },

    SCReward: (message) => showReward(message),
    SCCardChangeItem: ({ rewardArray }) => showComRewardDialog(rewardArray),
    SCGMCmd: {
      done: () => App.TipsMgr.ScaleTips("GM操作成功！"),
      refused: () => App.TipsMgr.ScaleTips("GM操作失敗！"),
    },
  };

  protected override onLogin(): void {
    reqBagList();
  }

  private change(items: proto.ItemDataPB[], apply: (items: proto.ItemDataPB[]) => void): void {
    if (!items.length) return;
    this.flights.add(items);
    apply(items);
    this.checkCrafting();
  }

  /** The bag's button and its crafting tab have a badge while something can be crafted. */
  private checkCrafting(): void {
    this.model.compRedPoint = checkCanComp();
    this.sendNotification("BAG_UPDATE_REDPOINT", this.model.compRedPoint);
  }
}

tellNews(EsystemType.Bag, {
  test: () => BagDataMgr.getInstance().compRedPoint,
  changedBy: ["BAG_UPDATE_REDPOINT"],
});
