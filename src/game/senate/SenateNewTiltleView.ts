import { App } from "../../core/App";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import type { proto } from "../../net/proto";
import { FigureStand } from "../../ui/figures/FigureStand";
import { MainDownIconEnum } from "../../ui/jump/MainDownIconEnum";
import { sampleSenator } from "./samples";
import { showSenator } from "./showSenator";

/** Height of the scene above the lower part, on a screen of the usual height. */
const ROOM = 839;

/** Shows a player who has been elected to the senate. */
export class SenateNewTiltleView extends BasePopupCDView.of("Senate/SenateNewTiltleView") {
  static override sample = () => [sampleSenator()];

  /** Announcements show one after the other; this one ranks like that of a new confidant. */
  override exclusion = ViewExclusionEnum.bosom_get_panel;
  override extraParams: [senator: proto.SenateRankRoleInfoStruct];
  private stand: FigureStand;

  override initSkin(): void {
    this.clickClose = true;
    this.stand = new FigureStand(this.parts.frame, ROOM);
  }

  override addEvents(): void {
    this.onTaps({ btn_goto: this.goToSeat });
  }

  override initData(): void {
    const player = this.extraParams[0].simpleRoleDate;
    if (player) this.stand.show(showSenator(this.parts, player));
    this.playTransition("enter");
  }

  override onResize(): void {
    super.onResize();
    this.stand.fit();
  }

  /** A seat has the id of the title that goes with it. */
  private goToSeat(): void {
    const seatId = this.extraParams[0].simpleRoleDate?.effectTitle ?? 0;
    // This closes the panel, too. The next one of its kind may show at once, and mustn't be closed along with it.
    this.sendNotification("OPEN_MAIN_DOWN_ICON", MainDownIconEnum.FU_WAI);
    App.ViewMgr.openPanel("SenateMainView", [seatId]);
  }
}
