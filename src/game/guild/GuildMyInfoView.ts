import { App } from "../../core/App";
import { keepShort } from "../../core/eui/keepShort";
import { CN } from "../../core/text/CN";
import { PathConfig } from "../../core/text/PathConfig";
import { Util } from "../../core/util/Util";
import { BaseView } from "../../core/view/BaseView";
import { GuildUtils } from "./GuildUtils";
import { EGuildPowerType, GuildConst } from "./guildConsts";

/** The player's own guild. Members who have the right change its flag, its name and its texts here. */
export class GuildMyInfoView extends BaseView.of("Guild/GuildMyInfoView") {
  /** The guild's texts, as they were shown last. */
  private declared = "";
  private noticed = "";

  override initSkin(): void {
    keepShort(this.parts.txt_declaration, this.parts.txt_notice);
    this.allow(false);
  }

  override addEvent(): void {
    this.onTaps({
      btn_flag: this.openFlags,
      btn_rename: () => App.ViewMgr.openPanel("GuildChangeNameView"),
      btn_copy: this.copyId,
      btn_guilds: this.openGuilds,
      btn_save: this.save,
    });
    this.drawnOn("UPDATE_GUILD_INFO", "UPDATE_GUILD_MEMBERLIST");
  }

  override initData(): void {
    const { txt_declaration, txt_notice } = this.parts;
    this.declared = txt_declaration.text = "";
    this.noticed = txt_notice.text = "";
  }

  private get guild() {
    return GuildUtils.Model.myGuildInfo;
  }

  /** Whether the player has written a text that isn't saved yet. Meanwhile, no other change closes the window. */
  get isWritten(): boolean {
    const { declaration = "", notice = "" } = this.guild?.serviceData ?? {};
    const { txt_declaration, txt_notice } = this.parts;
    return !["", declaration].includes(txt_declaration.text) || !["", notice].includes(txt_notice.text);
  }

  draw(): void {
    if (GuildUtils.getMyMemberInfo()) this.allow(GuildUtils.myPower(EGuildPowerType.REVISEINFO)[0]);
    const { guild, parts } = this;
    if (!guild) return;
    const { headId, gName, gLv, gWealth, declaration, notice } = guild.serviceData;
    parts.btn_flag.icon = PathConfig.getGuildFlagSkin(headId);
    parts.txt_name.text = gName;
    parts.txt_level.text = gLv + CN.SYS_LVL_STR;
    parts.txt_id.text = guild.guildId;
    parts.txt_members.text = guild.memberText;
    parts.txt_wealth.text = `${gWealth}`;
    // News of the guild must not take away what is just being written.
    if (parts.txt_declaration.text === this.declared) parts.txt_declaration.text = declaration;
    if (parts.txt_notice.text === this.noticed) parts.txt_notice.text = notice;
    [this.declared, this.noticed] = [declaration, notice];
  }

  private allow(mayEdit: boolean): void {
    const { btn_rename, btn_flag, txt_declaration, txt_notice } = this.parts;
    this.pages.c1.selectedPage = mayEdit ? "editor" : "reader";
    btn_rename.visible = mayEdit;
    for (const part of [btn_flag, txt_declaration, txt_notice]) part.touchable = mayEdit;
  }

  /** The list of guilds lies below popups, so this one closes. */
  private openGuilds(): void {
    this.hide();
    App.ViewMgr.openPanel("GuildApplyListView", [GuildConst.TYPE_2]);
  }

  private openFlags(): void {
    const headId = this.guild?.serviceData.headId;
    App.ViewMgr.openPanel("GuildFlagView", [headId, GuildConst.TYPE_2]);
  }

  private copyId(): void {
    if (Util.CopyToClipboard(this.parts.txt_id.text)) App.TipsMgr.ErrorInfo("復制成功");
  }

  private save(): void {
    const { txt_notice, txt_declaration } = this.parts;
    GuildUtils.Ctrl.change({ notice: txt_notice.text, declaration: txt_declaration.text });
  }
}
