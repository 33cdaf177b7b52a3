import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { send, sendOnce } from "../../net/send";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { AchievementModel } from "./AchievementModel";

const SUCCESS = 1;

export class AchievementCtrl extends BaseController {
  override readonly model = new AchievementModel();

  override readonly messages: Messages = {
    SCAchievementData: {
      done: ({ dataStructList }) => this.model.fill(dataStructList),
      tells: "UPDATE_ACHIEVEMENT",
    },
    SCReceAchievement: {
      always: ({ resultCode, receId, next }) => {
        if (resultCode === SUCCESS) this.model.claim(receId, next);
        RedPointUtil.handleReqPointUpdate(EsystemType.ACHIEVEMENT);
        this.sendNotification("UPDATE_ACHIEVEMENT");
      },
    },
  };

  askForAll(): void {
    send("CSAchievementData", {});
  }

  claim(receId: number): void {
    sendOnce("CSReceAchievement", { receId });
  }
}
