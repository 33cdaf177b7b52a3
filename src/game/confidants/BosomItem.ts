import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { BosomData } from "./BosomData";
import { BosomUtils } from "./BosomUtils";

/** A confidant's portrait on the wall. A tap leads to what can be done for them, or to how they are met. */
export class BosomItem extends BaseItemView.of("BosomFriend/BosomtItem") {
  /** A bare card only tells who it is: it has no badges and takes no taps. */
  isBare = false;
  private confidant: BosomData | undefined;

  override initSkin(): void {
    // The portrait swings around the hook on the rail.
    this.setPivot(0.5, -0.07);
  }

  override addEvent(): void {
    EventMgr.addClick(this, this.onTap, this);
    this.onNotices({ Bosom_RedPoint_Update: this.showBadge });
  }

  override initData(): void {
    this.showBadge();
  }

  get ID(): number {
    return this.confidant?.ID ?? 0;
  }

  set itemData(confidant: BosomData) {
    this.confidant = confidant;
    const { isAct, Config, fovar, charm } = confidant;
    const { comp_portrait, txt_name, txt_friendship, txt_charm, group_weave } = this.parts;
    this.pages.c1.selectedPage = isAct ? "owned" : "missing";
    if (Config) comp_portrait.showPerson(Config);
    txt_name.text = Config?.beautyName ?? "";
    txt_friendship.text = EuiUtils.overLength(isAct ? fovar : (Config?.friendship ?? 0));
    txt_charm.text = EuiUtils.overLength(isAct ? charm : (Config?.charm ?? 0));
    group_weave.visible = isAct && confidant.inBlackHouse === 1;
    this.showBadge();
  }

  /** Shows a place that nobody has taken. */
  setEmptyUI(): void {
    this.confidant = undefined;
    this.pages.c1.selectedPage = "empty";
    this.parts.txt_name.text = "虚位以待";
    this.parts.group_weave.visible = false;
    this.showBadge();
  }

  /** Badges show only for the player's own confidants, not for another player's. */
  private showBadge(): void {
    if (!this.onStage) return;
    const isOwn = !this.isBare && !!this.confidant?.isAct && !BosomUtils.Model.isVisitMode;
    this.parts.img_new.visible = isOwn && BosomUtils.RedPointMgr.getActRedPoint(this.ID);
    EuiUtils.showRedPoint(this, isOwn && BosomUtils.RedPointMgr.getOneBosomRP(this.ID));
  }

  private onTap(): void {
    const { confidant } = this;
    if (!confidant || this.isBare || BosomUtils.Model.isVisitMode) return;
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    if (!confidant.isAct) {
      App.ViewMgr.openPanel("BosomIntroducePanel", [this.ID]);
      return;
    }
    BosomUtils.Model.newActBosomDict.delete(this.ID);
    this.sendNotification("Bosom_Click_New_Bosom");
    App.ViewMgr.openPanel("BosomFosterPanel", [this.ID]);
  }
}
