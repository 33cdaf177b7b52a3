import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { BaseView } from "../../core/view/BaseView";
import { sendOnce } from "../../net/send";
import { BusinessWarData } from "./BusinessWarData";
import { bountyOf, wantedItems } from "./bounties";
import { LetterChoice } from "./LetterChoice";

const [POSTED, CHASERS, GOLD, TAKEN_DOWN] = [416039, 416040, 416041, 416042];

/** Here the player chooses the letter that makes somebody wanted. */
export class BusinessWarWantedNewPreWar extends BaseView.of("BusinessWar/wantedNewPreWar") {
  private letters: LetterChoice;

  override initSkin(): void {
    this.letters = new LetterChoice(this.parts.list);
  }

  override addEvent(): void {
    this.onTaps({ list: this.describe, btn_ok: this.publish, btn_close: this.hide });
    this.onNotices({ UPDATE_ITEM: () => this.letters.draw() });
  }

  override initData(): void {
    this.letters.begin(wantedItems);
    this.describe();
  }

  private describe(): void {
    const { txt_des0, txt_des1, txt_des2, txt_des3 } = this.parts;
    const { chasers, gold } = bountyOf(this.letters.itemId);
    txt_des0.text = App.LangMgr.format(POSTED);
    txt_des1.text = App.LangMgr.format(CHASERS, [chasers]);
    txt_des2.text = App.LangMgr.format(GOLD, [gold]);
    txt_des3.text = App.LangMgr.format(TAKEN_DOWN);
  }

  private publish(): void {
    if (!this.letters.isAtHand()) return;
    this.hide();
    const wantedRoleId = BusinessWarData.serverData?.comMatch[0]?.simRole?.roleId;
    if (!wantedRoleId) Log.error("服务端推送的数据错误");
    else
      sendOnce("CSPublishWanted", {
        wantedRoleId,
        type: wantedItems.indexOf(this.letters.itemId) + 1,
      });
  }
}
