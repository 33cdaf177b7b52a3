import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import type { proto } from "../../net/proto";
import { send, sendOnce } from "../../net/send";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { SignModel } from "./SignModel";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** What the day brought. */
    UPDATE_SIGN_AWARD: readonly proto.RewardDataPB[];
  }
}

/** Signing in changes nothing by itself: the new state of the calendar is asked for with it. */
export class SignCtrl extends BaseController {
  override readonly model = new SignModel();

  override readonly messages: Messages = {
    SCSignInData: {
      done: ({ signInDay, sigIn }) => {
        Object.assign(this.model, { signInCount: signInDay, sigInToday: sigIn });
      },
      tells: "UPDATE_SIGN",
    },
    SCSignIn: ({ rewardData }) => {
      this.sendNotification("UPDATE_SIGN_AWARD", rewardData);
      if (!App.ViewMgr.isShow("SignMainView"))
        for (const { baseId, count } of rewardData) App.TipsMgr.ribbonItem(baseId, count, "+");
      RedPointUtil.handleReqPointUpdate(EsystemType.SignEveryDay);
    },
  };

  askForAll(): void {
    send("CSSignInData", {});
  }

  signIn(): void {
    sendOnce("CSSignIn", {});
    this.askForAll();
  }
}
