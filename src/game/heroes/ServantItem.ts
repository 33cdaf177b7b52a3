import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { ServantData } from "./ServantData";
import { ServantUtil } from "./ServantUtil";

/** A hero's card. A tap leads to what can be done for them, or to how they are won. */
export class ServantItem extends BaseItemView.of("Servant/ServantItem") {
  /** True for a card without badges, which only tells who the hero is. */
  isBare = false;
  hero: ServantData | undefined;

  override initSkin(): void {
    this.setPivot(0.5, 0.5);
  }

  override addEvent(): void {
    EventMgr.addClick(this, this.onTap, this);
    this.onNotices({ Servant_RedPoint_Update: this.showBadge });
  }

  override initData(): void {
    this.showBadge();
  }

  set itemData(hero: ServantData) {
    this.hero = hero;
    const { comp_hero, txt_name, txt_level } = this.parts;
    this.pages.state.selectedPage = hero.isAct ? "owned" : "missing";
    comp_hero.itemData = hero.dgId;
    comp_hero.isMissing = !hero.isAct;
    txt_name.text = hero.Config?.guestName ?? "";
    txt_level.text = String(hero.dgLv);
    this.showBadge();
  }

  /** Shows badges on the player's own heroes only. */
  private showBadge(): void {
    const { hero } = this;
    if (!hero || !this.onStage) return;
    const isOwn = !this.isBare && !ServantUtil.Model.isVisitMode;
    this.parts.img_new.visible = isOwn && hero.newGetRedPoint;
    EuiUtils.showRedPoint(this, isOwn && hero.totalRedPoint);
  }

  private onTap(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    const { hero } = this;
    if (!hero || ServantUtil.Model.isVisitMode) return;
    ServantUtil.Model.actRedPointDict.delete(hero.dgId);
    ServantUtil.jumpToHeroPanel(hero.dgId);
    if (hero.isAct) this.sendNotification("Servant_RedPoint_Update");
  }
}
