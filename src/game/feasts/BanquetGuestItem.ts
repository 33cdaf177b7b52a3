import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { playerHead } from "../../ui/figures/looks";
import { robotHead } from "./guests";

/** A guest of a feast. */
export class BanquetGuestItem extends BaseItemView.of("Banquet/BanquetGuestItem") {
  setData(index: number, guest: proto.SimpleRoleData, line: proto.BanquetGuest | undefined): void {
    const { txt_id, btn_head, group_vip, txt_vip, txt_name, txt_renqi } = this.parts;
    const isRobot = Number(guest.roleId) < 0;
    const head = isRobot ? PathConfig.getHeadIcon(robotHead(guest)) : playerHead(guest);
    txt_id.text = `${index + 1}`;
    btn_head.setItemData(head, "", guest);
    btn_head.isShowName(false);
    btn_head.setClickHeadInfo(guest);
    txt_vip.text = guest.vipLevel ? `Vip${guest.vipLevel}` : "";
    group_vip.visible = guest.vipLevel > 0;
    txt_name.text = guest.name;
    txt_renqi.text = line ? `${line.popularity}` : "";
  }
}
