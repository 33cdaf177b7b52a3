import { App } from "../../core/App";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import { CGuest } from "../../data/tables";
import { Arrival } from "../../ui/figures/Arrival";
import { heroLook } from "../../ui/figures/looks";

/** A gate opens, and a new hero steps out of the light. */
export class ServantGetPanel extends BasePopupCDView.of("Servant/ServantGet") {
  static override sample(): unknown[] {
    return [2012];
  }

  override extraParams: [heroId: number];
  private arrival: Arrival;

  override initSkin(): void {
    this.exclusion = ViewExclusionEnum.ServantGetPanel;
    this.clickClose = true;
    this.arrival = new Arrival(this);
  }

  override initData(): void {
    const row = CGuest.take(this.extraParams[0]);
    if (row) this.arrival.show({ ...row, name: row.guestName, look: heroLook(row.id), voice: row.getVoice });
    else this.hideImmediately();
  }

  override onDispose(): void {
    App.SoundMgr.stopDialogue();
  }
}
