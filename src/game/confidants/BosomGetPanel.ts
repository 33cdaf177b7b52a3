import { App } from "../../core/App";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import { CBeauty } from "../../data/tables";
import { Arrival } from "../../ui/figures/Arrival";
import { confidantLook } from "../../ui/figures/looks";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** The class of the panel that has closed. */
    Com_Close_view: string;
  }
}

/** Presents a new confidant: silk curtains part, and the confidant comes in the light of the moon. */
export class BosomGetPanel extends BasePopupCDView.of("BosomFriend/BosomGet") {
  static override sample(): unknown[] {
    return [3006];
  }

  override extraParams: [id: number];
  private arrival: Arrival;

  override initSkin(): void {
    this.exclusion = ViewExclusionEnum.bosom_get_panel;
    this.clickClose = true;
    this.arrival = new Arrival(this);
  }

  override initData(): void {
    const row = CBeauty.take(this.extraParams[0]);
    const look = confidantLook(row?.id ?? 0, 0);
    if (row) this.arrival.show({ ...row, name: row.beautyName, look, voice: row.getVoice });
    else this.hideImmediately();
  }

  override hideImmediately(): void {
    const { isShowing } = this;
    super.hideImmediately();
    if (isShowing) this.sendNotification("Com_Close_view", this.clsName);
  }

  override onDispose(): void {
    App.SoundMgr.stopDialogue();
  }
}
