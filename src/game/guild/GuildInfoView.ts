import { CN } from "../../core/text/CN";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { GuildReq } from "./GuildReq";
import { GuildUtils } from "./GuildUtils";
import { GuildVo } from "./GuildVo";
import { incomeText } from "./showMember";

/** The card of any guild. Without `guild`, it is looked up in the list of all guilds. */
export class GuildInfoView extends BaseView.of("Guild/GuildInfoView") {
  static override sample(): unknown[] {
    return [GuildUtils.Model.myGuildId, GuildUtils.Model.myGuildInfo];
  }

  override extraParams: [guildId: string, guild?: { readonly serviceData: proto.Gang } | null];

  override addEvent(): void {
    this.onTaps({ btn_apply: this.join });
    this.drawnOn("UPDATE_GUILD_MEMBERLIST");
  }

  override initData(): void {
    this.pages.c1.selectedPage = GuildUtils.Model.myGuildId ? "member" : "seeker";
    const hasApplied = GuildUtils.checkIsApply(this.guildId);
    this.parts.btn_apply.visible = !hasApplied;
    this.parts.txt_applied.visible = hasApplied;
    this.showGuild();
  }

  override askServer(): void {
    GuildReq.reqCSGangMemberList(this.guildId);
  }

  private get guildId(): string {
    return this.extraParams[0];
  }

  private showGuild(): void {
    const [id, told] = this.extraParams;
    const guild = told ? new GuildVo(told.serviceData) : GuildUtils.getGuildById(id);
    if (!guild) return;
    const { headId, gName, gLv, declaration, moneySpeed } = guild.serviceData;
    const { btn_flag, txt_name, txt_level, txt_id, txt_members, txt_income, txt_declaration } = this.parts;
    btn_flag.icon = PathConfig.getGuildFlagSkin(headId);
    txt_name.text = gName;
    txt_level.text = gLv + CN.SYS_LVL_STR;
    txt_id.text = id;
    txt_members.text = guild.memberText;
    txt_income.text = incomeText(moneySpeed);
    txt_declaration.text = declaration;
  }

  draw(): void {
    this.parts.list.show(GuildUtils.getMemberList(this.guildId), (row, member) => row.setData(member));
  }

  private join(): void {
    GuildReq.reqCSJoinInGang(this.guildId);
    this.hide();
  }
}
