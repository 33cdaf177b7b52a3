import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { send, sendOnce } from "../../net/send";
import { BagConsts } from "../../ui/items/BagConsts";
import { BosomUtils } from "../confidants/BosomUtils";
import { WeaveRoomModel } from "./WeaveRoomModel";

const ALL = 1;
const [IN, OUT] = [1, 2];

export class WeaveRoomCtrl extends BaseController {
  override readonly model = new WeaveRoomModel();

  override readonly messages: Messages = {
    SCBlackHouseDate: {
      done: ({ blackHouseStruct }) => {
        this.model.weaveAry = [...blackHouseStruct];
      },
      tells: "WeaveRoom_Update_Info",
    },
    SCConfidantMoving: {
      done: (move) => {
        const cId = this.model.move(move);
        BosomUtils.Model.updateWeaveInfo(cId, move.type !== OUT);
      },
      tells: "WeaveRoom_Update_Info",
    },
    SCBlackHouseReceivedProduct: ({ index, type, productNum }) => {
      this.model.collect(index, type === ALL);
      this.sendNotification("WeaveRoom_Update_Info");
      App.TipsMgr.ResGetTips(App.LayerMgr.topLayer, BagConsts.Satin, productNum, false, "", true);
    },
    SCUnlockBlackHouseSpace: {
      done: ({ blackHouseStruct }) => {
        if (blackHouseStruct) this.model.weaveAry.push(blackHouseStruct);
      },
      tells: ["WeaveRoom_Update_Info", "WeaveRoom_Lock_Solt"],
    },
  };

  CS_BlackHouseDate(): void {
    send("CSBlackHouseDate", {});
  }
  employ(cId: number, index: number): void {
    sendOnce("CSConfidantMoving", { cId, type: IN, index });
  }
  release(cId: number, index: number): void {
    sendOnce("CSConfidantMoving", { cId, type: OUT, index });
  }
  collectAll(): void {
    sendOnce("CSBlackHouseReceivedProduct", { index: 0, type: ALL });
  }
  CS_UnlockBlackHouseSpace(): void {
    sendOnce("CSUnlockBlackHouseSpace", {});
  }
}
