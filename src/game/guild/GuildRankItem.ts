import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { GuildReq } from "./GuildReq";
import { GuildUtils } from "./GuildUtils";
import type { GuildVo } from "./GuildVo";
import { incomeText } from "./showMember";

const OTHER = 3;

/** A guild in the list of all. */
export class GuildRankItem extends BaseItemView.of("Guild/rankItem") {
  private guild: GuildVo;

  override addEvent(): void {
    this.onTaps({ btn_apply: this.join });
  }

  setData(guild: GuildVo, mode: number): void {
    this.guild = guild;
    const { headId, gName, gPersidentName, moneySpeed } = guild.serviceData;
    const { txt_rank, loader_flag, txt_name, txt_vip, txt_president, txt_members, txt_income } = this.parts;
    this.pages.c1.selectedIndex = mode;
    this.pages.c2.selectedIndex = Math.min(guild.rank - 1, OTHER);
    txt_rank.text = `${guild.rank}`;
    loader_flag.url = PathConfig.getGuildFlagSkin(headId);
    txt_name.text = gName;
    txt_vip.text = `vip${gPersidentName?.vipLevel ?? 0}`;
    txt_president.text = gPersidentName?.name ?? "";
    txt_members.text = guild.memberText;
    txt_income.text = incomeText(moneySpeed);
    const hasApplied = GuildUtils.checkIsApply(guild.guildId);
    this.parts.btn_apply.visible = !hasApplied && guild.canApply();
    this.parts.txt_applied.visible = hasApplied;
  }

  /** Stops the tap, since the row itself opens the guild's card. */
  private join(tap: TouchEvent): void {
    tap.stop();
    GuildReq.reqCSJoinInGang(this.guild.guildId);
  }
}
