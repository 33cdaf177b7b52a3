import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { send, sendOnce } from "../../net/send";
import { atLeisure } from "../../ui/guide/atLeisure";
import { KingBulletinModel } from "./KingBulletinModel";

/** `SCNewspaper.mark` of an edition that the server announces; any other was asked for. */
const CALLED_OUT = 0;
const YES = 1;

export class KingBulletinCtrl extends BaseController {
  override readonly model = new KingBulletinModel();

  override readonly messages: Messages = {
    SCNewspaper: ({ mark, reward, newspaper }) => {
      if (!newspaper.length) {
        this.model.isNews = false;
        App.ViewMgr.closePanel("KingBulletinMainView");
        App.ViewMgr.bringPanel("KingBulletinEmptyPanel");
        return;
      }
      this.model.setEdition(newspaper, reward === YES);
      if (mark === CALLED_OUT) {
        this.model.isNews = true;
        atLeisure(() => this.callOut());
      }
      this.sendNotification("King_Info_Update");
    },
    SCNewspaperReadReward: {
      done: () => Object.assign(this.model, { isHaveGet: true }),
      tells: "King_GetBox_Update",
    },
  };

  /** Opens the newspaper, unless it is open or about to open: then it shows the new edition itself. */
  private callOut(): void {
    const { startId, isNews } = this.model;
    const isAnnounced = App.ViewMgr.announcements.newest("KingBulletinMainView");
    if (isNews && startId && !isAnnounced) App.ViewMgr.bringPanel("KingBulletinMainView", [startId]);
  }

  CS_Newspaper(mark: number): void {
    send("CSNewspaper", { mark });
  }

  CSNewspaperReadReward(): void {
    sendOnce("CSNewspaperReadReward", {});
  }
}
