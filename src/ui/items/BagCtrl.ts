import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { BaseController } from "../../core/module/BaseController";
import { AppConst } from "../../core/notice/AppConst";
import { type Handlers, handleBy } from "../../net/handlers";
import { AwardKind } from "../reward/AwardRecord";
import { showComRewardDialog } from "../reward/awards";
import { showReward } from "../reward/showReward";
import { BagDataMgr } from "./BagDataMgr";
import { checkCanComp } from "./crafting";
import { FlightsToBag } from "./FlightsToBag";
import { reqBagList } from "./requests";

const SUCCESS = 1;

const handlers: Handlers<BagCtrl> = {
  SCGetItemList(ctrl, { itemList }) {
    ctrl.bag.initBagData(itemList);
    ctrl.checkCrafting();
  },
  SCAddItem(ctrl, { addList }) {
    if (!addList.length) return;
    ctrl.flights.add(addList);
    ctrl.bag.addBagData(addList);
    ctrl.checkCrafting();
  },
  SCDelItem(ctrl, { delList }) {
    if (!delList.length) return;
    ctrl.bag.delBagData(delList);
    ctrl.checkCrafting();
  },
  SCUpdateItem(ctrl, { updateList }) {
    if (!updateList.length) return;
    ctrl.flights.add(updateList);
    ctrl.bag.updateBagData(updateList);
    ctrl.checkCrafting();
  },

  SCUseItem(_ctrl, { resultCode }) {
    Log.log(resultCode === SUCCESS ? "道具使用成功！" : "道具使用失敗！");
  },
  SCItemMix(ctrl, { resultCode, itemId, count }) {
    if (resultCode !== SUCCESS) return;
    App.CommonMgr.showAwardView([{ type: AwardKind.item, baseId: itemId, count, cId: 0 }], false);
    ctrl.sendNotification(AppConst.ITEM_COMPOK);
  },

  SCReward: (_ctrl, message) => showReward(message),
  SCCardChangeItem: (_ctrl, { rewardArray }) => showComRewardDialog(rewardArray),
  SCGMCmd(_ctrl, { resultCode }) {
    App.TipsMgr.ScaleTips(resultCode === SUCCESS ? "GM操作成功！" : "GM操作失敗！");
  },
};

/** Keeps the bag as the server tells, and shows what the player gets. */
export class BagCtrl extends BaseController {
  readonly bag = BagDataMgr.getInstance();
  readonly flights = new FlightsToBag();

  protected regNotification(): void {
    this.addNotification(AppConst.ROLE_INIT_FINISH, reqBagList);
  }

  handleMsg(id: number, body: object): void {
    handleBy(handlers, this, id, body);
  }

  /** The bag's button and its crafting tab have a badge while something can be crafted. */
  checkCrafting(): void {
    this.bag.compRedPoint = checkCanComp();
    this.sendNotification(AppConst.BAG_UPDATE_REDPOINT, this.bag.compRedPoint);
  }
}
