import { App } from "../../core/App";
import { BaseItemView } from "../../core/view/BaseItemView";
import { showPlayer } from "../../ui/players/showPlayer";
import type { Family } from "./FamilyFriendModel";
import { FamilyFriendUtils } from "./FamilyFriendUtils";

export class FFsjItem extends BaseItemView.of("FamilyFriend/sjItem") {
  private family: Family;

  override addEvent(): void {
    this.onTaps({ btn_mail: () => App.ViewMgr.openPanel("FamilyFriendWriteMailView", [this.family]) });
  }

  setData(family: Family): void {
    this.family = family;
    showPlayer(this, family.simpleRoleDate);
    const { txt_marry, btn_mail } = this.parts;
    txt_marry.text = `邦姻：${family.unitMarriageCount}`;
    btn_mail.pages.mail.selectedPage = FamilyFriendUtils.getRedPointStatus(family) ? "new" : "read";
  }
}
