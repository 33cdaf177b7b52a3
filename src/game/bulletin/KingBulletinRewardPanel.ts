import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import { KingBulletinUtil } from "./KingBulletinUtil";
import { NewsPage } from "./NewsPage";

/** The last page, with a gift for reading them all. */
export class KingBulletinRewardPanel extends NewsPage.of("KingBulletin/KingReward") {
  override addEvent(): void {
    super.addEvent();
    EventMgr.addClick(this.parts.loader_box, this.take, this);
    this.drawnOn("King_GetBox_Update", "King_Info_Update");
  }

  /** The button that ends the reading shows once the gift is taken. */
  protected override mayGoOn(): boolean {
    return KingBulletinUtil.Model.isHaveGet;
  }

  protected override goOn(): void {
    App.ViewMgr.closePanel("KingBulletinMainView");
  }

  draw(): void {
    this.parts.loader_box.pages.c1.selectedPage = KingBulletinUtil.Model.isHaveGet ? "taken" : "waiting";
    this.showNext();
  }

  private take(): void {
    if (KingBulletinUtil.Model.isHaveGet) App.TipsMgr.ScaleTips("阅读奖励已领取");
    else KingBulletinUtil.Ctrl.CSNewspaperReadReward();
  }
}
