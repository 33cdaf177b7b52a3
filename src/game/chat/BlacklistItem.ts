import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { sendOnce } from "../../net/send";
import { showPlayer } from "../../ui/players/showPlayer";

/** A player on the blacklist; the button takes him off it. */
export class BlacklistItem extends BaseItemView.of("Chat/BlacklistItem") {
  private player: proto.SimpleRoleData;

  override addEvent(): void {
    this.onTaps({ btn_del: this.forgive });
  }

  private forgive(): void {
    sendOnce("CSDelBlack", { roleId: this.player.roleId });
  }

  setData(player: proto.SimpleRoleData): void {
    this.player = player;
    showPlayer(this, player);
    this.parts.txt_level.text = `Lv ${player.roleLevel}`;
  }
}
