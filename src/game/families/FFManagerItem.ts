import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CTextId } from "../../core/text/CTextId";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { showPlayer } from "../../ui/players/showPlayer";
import { FamilyFriendUtils } from "./FamilyFriendUtils";

export class FFManagerItem extends BaseItemView.of("FamilyFriend/managerItem") {
  private player: proto.SimpleRoleData;

  override addEvent(): void {
    this.onTaps({
      btn_marry: () => App.ViewMgr.openPanel("MarryNoMarryView", [this.player.roleId]),
      btn_dissolve: this.onDissolve,
    });
  }

  setData(tab: "families" | "history", player: proto.SimpleRoleData, marriages: number): void {
    this.player = player;
    this.pages.tab.selectedPage = tab;
    showPlayer(this, player);
    const { txt_title, txt_marry } = this.parts;
    txt_title.text = EuiUtils.getTitleByLv(player.roleLevel);
    txt_marry.text = `聯姻：${marriages}`;
  }

  private onDissolve(): void {
    const { roleId } = this.player;
    const text = [CTextId.cId_413011, CTextId.cId_413012].map((id) => App.LangMgr.format(id)).join("\n");
    App.AlertMgr.show(text, "", () => FamilyFriendUtils.Ctrl.reqCSDissolutionFriend(roleId));
  }
}
