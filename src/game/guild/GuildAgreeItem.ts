import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { onlineText } from "../../ui/players/onlineText";
import { expectNext } from "../../ui/targets/showTarget";
import { GuildReq } from "./GuildReq";
import { EGuildApprovalType } from "./guildConsts";
import { showMember } from "./showMember";

const { GUILD_AGREE, GUILD_REFUSE } = EGuildApprovalType;

export class GuildAgreeItem extends BaseItemView.of("Guild/agreeItem") {
  private roleId: string;

  override addEvent(): void {
    this.onTaps({
      btn_agree: () => this.answer(GUILD_AGREE),
      btn_refuse: () => this.answer(GUILD_REFUSE),
    });
  }

  private answer(how: EGuildApprovalType): void {
    expectNext(this, GuildReq.reqCSApprovalJoinInApplication(how, this.roleId));
  }

  setData(applicant: proto.SimpleRoleData): void {
    this.roleId = applicant.roleId;
    showMember(this, applicant);
    this.parts.txt_login.text = onlineText(applicant.lastOnlineTime);
  }
}
