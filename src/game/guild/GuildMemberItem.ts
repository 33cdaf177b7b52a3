import { App } from "../../core/App";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { onlineText } from "../../ui/players/onlineText";
import { GuildUtils } from "./GuildUtils";
import { EGuildAppointment, EGuildPowerType, GuildConst } from "./guildConsts";
import { showMember } from "./showMember";

export class GuildMemberItem extends BaseItemView.of("Guild/memberItem") {
  private member: proto.GangMemberStruct;

  override addEvent(): void {
    this.onTaps({
      btn_manager: () => App.ViewMgr.openPanel("GuildManagerView", [GuildConst.TYPE_2, this.member]),
    });
  }

  setData(member: proto.GangMemberStruct): void {
    this.member = member;
    const { primission, simpleRoleData, contributionToday, contributionTotal } = member;
    if (!simpleRoleData) return;
    showMember(this, simpleRoleData, primission, "vip:");
    this.parts.txt_login.text = onlineText(simpleRoleData.lastOnlineTime);
    this.parts.txt_contribution.text = `${contributionToday}/${contributionTotal}`;
    const isOther = simpleRoleData.roleId !== App.roleData.id && primission !== EGuildAppointment.HUIZHANG;
    const mayManage = isOther && GuildUtils.myPower(EGuildPowerType.APPOINT)[0];
    this.pages.c1.selectedPage = mayManage ? "manage" : "plain";
  }
}
