import { CN } from "../../core/text/CN";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { GuildVo } from "./GuildVo";

/** Name, flag, level and members of a guild. */
export class GuildHeadInfo extends BaseItemView.of("Guild/btn_info") {
  /** Empty until the guild is known. */
  setHeadInfo(guild: GuildVo | null): void {
    const { group_info, loader_flag, txt_name, txt_level, txt_members, bar_exp } = this.parts;
    group_info.visible = this.touchable = !!guild;
    if (!guild) return;
    const { headId, gName, gLv, exp } = guild.serviceData;
    loader_flag.url = PathConfig.getGuildFlagSkin(headId);
    txt_name.text = gName;
    txt_level.text = gLv + CN.SYS_LVL_STR;
    txt_members.text = guild.memberText;
    bar_exp.max = guild.getMaxExp();
    bar_exp.value = exp;
  }
}
