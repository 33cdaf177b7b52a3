import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { playerHead } from "../../ui/figures/looks";

/** A player who was this one's guest or host. */
export class BanquetRecordItem2 extends BaseItemView.of("Banquet/BanquetRecordItem2") {
  setData({ role_data: player, join_in, join_out }: proto.BanquetRoleJoinInStruct): void {
    const { btn_head, vipBg, txt_vip, txt_name, txt_service, txt_laiyanCount, txt_huiyanCount } = this.parts;
    txt_laiyanCount.text = `${join_in}`;
    txt_huiyanCount.text = `${join_out}`;
    if (!player) return;
    const { vipLevel, name, roleLevel, serverNumber } = player;
    btn_head.setItemData(playerHead(player), "", player);
    btn_head.isShowName(false);
    btn_head.setClickHeadInfo(player);
    txt_vip.text = vipLevel ? `vip${vipLevel}` : "";
    vipBg.visible = vipLevel > 0;
    txt_name.text = `${name} ${roleLevel}级`;
    txt_service.text = `【${serverNumber}服】`;
  }
}
