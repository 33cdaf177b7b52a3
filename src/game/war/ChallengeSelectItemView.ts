import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { sendOnce } from "../../net/send";
import { BusinessWarBattleType } from "./BusinessConsts";
import { BusinessWarData } from "./BusinessWarData";
import { challengeItems, challengeWorth } from "./challenges";
import { LetterChoice } from "./LetterChoice";

const [AIM, SPOILS, FACTOR] = [416036, 416037, 416038];

/** Here the player chooses the letter for a challenge: the better ones bring more. */
export class ChallengeSelectItemView extends BaseView.of("BusinessWar/ChallengeSelectItemView") {
  static override sample = () => [BusinessWarBattleType.type2, challengeItems, [], "0"];

  override extraParams: [
    type: BusinessWarBattleType,
    itemIds: readonly number[],
    heroes: readonly Pick<proto.BattleGuestData, "guestId" | "pos">[],
    rivalId: string,
  ];
  private letters: LetterChoice;

  override initSkin(): void {
    this.letters = new LetterChoice(this.parts.list);
  }

  override addEvent(): void {
    this.onTaps({ list: this.describe, btn_ok: this.challenge, btn_close: this.hide });
    this.onNotices({ UPDATE_ITEM: () => this.letters.draw() });
  }

  override initData(): void {
    this.letters.begin(this.extraParams[1]);
    this.describe();
  }

  private describe(): void {
    const { txt_des0, txt_des1, txt_des2 } = this.parts;
    const { spoils, factor } = challengeWorth(this.letters.itemId);
    txt_des0.text = App.LangMgr.format(AIM);
    txt_des1.text = App.LangMgr.format(SPOILS, [spoils]);
    txt_des2.text = App.LangMgr.format(FACTOR, [factor]);
  }

  private challenge(): void {
    const [type, , batleGuestData, targetRoleId] = this.extraParams;
    if (!this.letters.isAtHand()) return;
    const model = challengeItems.indexOf(this.letters.itemId) + 1;
    if (!sendOnce("CSOtherFight", { type, batleGuestData, targetRoleId, model })) return;
    BusinessWarData.cleanData();
    this.hide();
    App.ViewMgr.closePanel("BusinessWarChallenge");
    App.ViewMgr.closePanel("BusinessWarReport");
  }
}
