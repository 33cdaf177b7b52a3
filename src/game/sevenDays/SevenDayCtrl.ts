import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { send, sendOnce } from "../../net/send";
import { SevenDayModel } from "./SevenDayModel";

const CLOSED = 1;

export class SevenDayCtrl extends BaseController {
  override readonly model = new SevenDayModel();

  override readonly messages: Messages = {
    SCSeventDayData: { done: (event) => this.model.fill(event), tells: "SevenDay_Base_Info" },
    SCBuyLimitGood: {
      done: ({ dayId }) => this.model.countPurchase(dayId),
      tells: "SevenDay_Limit_Buy_Update",
    },
    SCReceivedGrad: {
      done: ({ grad }) => void this.model.haveGetGradAry.push(grad),
      tells: "SevenDay_Grad_Update",
    },
    SCSevenDayTime: {
      done: ({ closeInto }) => {
        this.model.isCloseView = closeInto === CLOSED;
      },
      tells: "SevenDay_IsClose_View",
    },
  };

  askForAll(): void {
    send("CSSevenDayData", {});
  }

  buy(dayId: number): void {
    sendOnce("CSBuyLimitGood", { dayId });
  }

  openChest(grad: number): void {
    sendOnce("CSReceivedGrad", { grad });
  }
}
