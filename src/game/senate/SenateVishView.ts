import { App } from "../../core/App";
import { Util } from "../../core/util/Util";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { CSenate } from "../../data/tables";
import { FigureStand } from "../../ui/figures/FigureStand";
import { SenateUtils } from "./SenateUtils";
import { showSenator } from "./showSenator";

const ROOM = 921;

/** A senator answers a petition; a tap leads on to the policy that comes of it. */
export class SenateVishView extends BasePopupCDView.of("Senate/SenateVishView") {
  private stand: FigureStand;
  /** Where the first of two rewards stands. */
  private firstX: number;

  private get answer() {
    return SenateUtils.Model.wishInfo;
  }

  override initSkin(): void {
    this.stand = new FigureStand(this.parts.frame, ROOM);
    this.firstX = this.parts.costAward.x;
  }

  override addEvents(): void {
    this.onTaps({ btn_next: this.showPolicy });
  }

  override initData(): void {
    const { answer, parts } = this;
    if (!answer) return;
    const { simpleRoleDate: player, senateId, rewardInfo } = answer;
    if (player) this.stand.show(showSenator(parts, player));
    const seat = CSenate.take(senateId);
    parts.txt_talk.text = seat ? seat[`talk${Util.getRandomInt(1, 5) as 1 | 2 | 3 | 4 | 5}`] : "";
    const { costAward, costAward2 } = parts;
    costAward.x = rewardInfo.length > 1 ? this.firstX : (this.firstX + costAward2.x) / 2;
    [costAward, costAward2].forEach((cost, i) => {
      const reward = rewardInfo[i];
      cost.visible = !!reward;
      if (!reward) return;
      cost.setLoaderId(reward.baseId);
      cost.setCount2(reward.count, "+");
    });
  }

  override onResize(): void {
    super.onResize();
    this.stand.fit();
  }

  private showPolicy(): void {
    const policy = this.answer?.buffInfo;
    this.hide();
    if (policy) App.ViewMgr.openPanel("SenateGuoceEffView", [policy]);
  }
}
