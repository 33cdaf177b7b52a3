import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import type { PanelName } from "../../core/registry/PanelResCfg";
import { send, sendOnce } from "../../net/send";
import { timers } from "../../platform/time/Timers";
import { LimitTimeGBModel, timeLeft } from "./LimitTimeGBModel";

const WINDOW = "LimitTimeGBMainView";
const OPENS_ITSELF = 1;
const SWEEP_MS = 1000;
/** Panels that no offer interrupts: a story, a fight, a defeat. Other fights count as announcements. */
const plays: readonly PanelName[] = [
  "StoryMainView",
  "ComFailureDialog",
  "MarketBattleView",
  "HuntBattlePanel",
  "WorldBossBattlePanel",
];

/** What players run out of, for `CS_CheckLimitPage`. */
export enum Shortage {
  guildPlans = 1012,
  mineTools = 1013,
}

export enum HeroNeed {
  items = 1,
  skill,
}

export class LimitTimeGBCtrl extends BaseController {
  override readonly model = new LimitTimeGBModel();
  /** The first list after a login replaces all bags, since some may have been bought while the connection was lost. */
  private beginsAnew = false;
  /** A bag has come that opens the window, which waits for a quiet moment. */
  private opensItself = false;

  override readonly messages: Messages = {
    SCLimitPage: {
      done: ({ limitPage, show }) => {
        if (this.beginsAnew) this.model.remove(() => true);
        this.beginsAnew = false;
        this.model.add(limitPage);
        this.opensItself ||= show === OPENS_ITSELF;
        this.openItself();
      },
      tells: "LimitTime_Info_Update",
    },
    SCBuyLimitPage: {
      done: ({ id }) => this.model.countPurchase(id),
      tells: "LimitTime_Info_Update",
    },
  };

  protected override regNotification(): void {
    timers.start(SWEEP_MS, -1, this.sweep, this);
  }

  protected override onLogin(): void {
    this.beginsAnew = true;
    this.CS_LimitPage();
  }

  /** Drops the bags that end within this second. */
  private sweep(): void {
    for (let gone = this.model.remove((bag) => timeLeft(bag) < SWEEP_MS); gone > 0; gone--)
      this.sendNotification("LimitTime_Info_Update");
    if (this.model.giftBagAry.length) {
      this.openItself();
    } else {
      this.opensItself = false;
      App.ViewMgr.closePanel(WINDOW);
    }
  }

  private openItself(): void {
    const { ViewMgr, guideView } = App;
    const isBusy =
      guideView?.isPointing || ViewMgr.announcements.areGoing || plays.some((name) => ViewMgr.isShow(name));
    if (!this.opensItself || isBusy) return;
    this.opensItself = false;
    if (!ViewMgr.isShow(WINDOW)) ViewMgr.bringPanel(WINDOW);
  }

  CS_LimitPage(): void {
    send("CSLimitPage", {});
  }

  /** Buys a bag for gold. */
  CS_BuyLimitPage(id: number): void {
    sendOnce("CSBuyLimitPage", { id });
  }

  /** Buys a bag for real money: each tap is a purchase. */
  payDirectly(id: number): void {
    send("CSBuyLimitPage", { id });
  }

  /** Tells the server that the player lacks something; it may have an offer for that. */
  CS_CheckLimitPage(limitPageId: Shortage): void {
    send("CSCheckLimitPage", { limitPageId });
  }

  /** The same for heroes. For a skill, the server needs to know the hero and the skill. */
  CS_CheckCreatHeroLimit(type: HeroNeed, dgId = 0, abId = 0): void {
    send("CSCheckCreatHeroLimit", { type, dgId, abId });
  }
}
