import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import type { proto } from "../../net/proto";
import { isAwaited, send, sendOnce } from "../../net/send";
import { InspectModel } from "./InspectModel";
import { showGains } from "./showGains";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** What an inspection has brought. */
    Inspection_Count_Update: proto.SCDonationInfo;
  }
}

/** Values of `operateValue`: one inspection, or ten. */
const [ONCE, TEN_TIMES] = [1, 2];

export class InspectCtrl extends BaseController {
  override readonly model = new InspectModel();

  override readonly messages: Messages = {
    SCAllModuleInfo: {
      done: ({ allDonationModuleInfo, numberOfDonationTheDay }) =>
        this.model.setModules(allDonationModuleInfo, numberOfDonationTheDay),
      tells: "Inspection_Info_Update",
    },
    SCDonationInfo: (result) => {
      this.model.setModules(result.allDonationModuleInfo, result.numberOfDonationTheDay);
      this.sendNotification("Inspection_Count_Update", result);
      if (!App.ViewMgr.isShow("InspectionMainView")) showGains(result);
    },
    SCmoduleUpgradeResult: {
      done: ({ donationModuleInfo }) => donationModuleInfo && this.model.updateModule(donationModuleInfo),
      tells: "Inspection_Module_Update",
    },
  };

  CS_getAllModuleInfo(): void {
    send("CSgetAllModuleInfo", {});
  }

  CS_DonationOperate(isTen: boolean): boolean {
    // Each inspection raises the price. Until the last one is answered, the player reads the old price.
    if (isAwaited("CSDonationOperate")) return false;
    return sendOnce("CSDonationOperate", { operateValue: isTen ? TEN_TIMES : ONCE });
  }

  CS_moduleUpgrade(moduleId: number): boolean {
    return sendOnce("CSmoduleUpgrade", { moduleId });
  }
}
