import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { onlineText } from "../../ui/players/onlineText";
import { GuildReq } from "./GuildReq";
import { EGuildApprovalType } from "./guildConsts";
import { showMember } from "./showMember";

const { GUILD_AGREE, GUILD_REFUSE } = EGuildApprovalType;

export class GuildAgreeItem extends BaseItemView.of("Guild/agreeItem") {
  private roleId: string;

  override addEvent(): void {
    this.onTaps({
      btn_agree: () => GuildReq.reqCSApprovalJoinInApplication(GUILD_AGREE, this.roleId),
      btn_refuse: () => GuildReq.reqCSApprovalJoinInApplication(GUILD_REFUSE, this.roleId),
    });
  }

  setData(applicant: proto.SimpleRoleData): void {
    this.roleId = applicant.roleId;
    showMember(this, applicant);
    this.parts.txt_login.text = onlineText(applicant.lastOnlineTime);
  }
}
