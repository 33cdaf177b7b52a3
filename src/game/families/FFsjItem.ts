import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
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
    const { simpleRoleDate: player } = family;
    showPlayer(this, player);
    const { txt_title, txt_marry, btn_mail } = this.parts;
    txt_title.text = EuiUtils.getTitleByLv(player.roleLevel);
    txt_marry.text = `邦姻：${family.unitMarriageCount}`;
    btn_mail.pages.mail.selectedPage = FamilyFriendUtils.getRedPointStatus(family) ? "new" : "read";
  }
}
