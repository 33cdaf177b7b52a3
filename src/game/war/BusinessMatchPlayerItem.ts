import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { faceOf } from "../../ui/players/showPlayer";
import { showFace } from "./BusinessCastleItem";

/** A rival to choose, with the strength of his heroes. */
export class BusinessMatchPlayerItem extends BaseItemView.of("BusinessWar/btn_match_player") {
  show({ simRole, batleGuestData, otherGuestMonSpeed }: proto.ComMatch): void {
    const { btn_head, txt_name, group_vip, txt_vip, txt_count, txt_power } = this.parts;
    if (!simRole) return;
    const { name, vip } = faceOf(simRole);
    showFace(btn_head, simRole);
    txt_name.text = name;
    group_vip.visible = vip > 0;
    txt_vip.text = `vip${vip}`;
    txt_count.text = `${batleGuestData.length}人`;
    txt_power.text = EuiUtils.overLength(otherGuestMonSpeed);
    this.alpha = 1;
  }
}
