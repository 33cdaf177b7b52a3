import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import { EsystemType } from "../../ui/open/EsystemType";
import { GuildReq } from "./GuildReq";
import { GuildUtils, hangGuildBadge } from "./GuildUtils";
import { EGuildPowerType, GuildConst } from "./guildConsts";

/** The yard of the player's guild, where every member begins. */
export class GuildMainView extends BaseView.of("Guild/GuildMainView") {
  static override readonly FuncId = EsystemType.Guild;

  override initSkin(): void {
    this.keepsChat = true;
    this.layer = LayerMgr.LAYER_VIEW;
    hangGuildBadge(this.parts.btn_apply, GuildConst.REDMODUEL_2);
    hangGuildBadge(this.parts.btn_build, GuildConst.REDMODUEL_4);
  }

  override addEvent(): void {
    this.onTaps({
      btn_info: () => App.ViewMgr.openPanel("GuildMyInfoView"),
      btn_manager: this.manage,
      btn_apply: () => App.ViewMgr.openPanel("GuildApproveListView"),
      btn_build: () => App.ViewMgr.openPanel("GuildBuildView"),
    });
    this.onNotices({ UPDATE_GUILD_INFO: this.onGuild, UPDATE_GUILD_MEMBERLIST: this.showPowers });
  }

  override initData(): void {
    this.showGuild();
    this.showPowers();
  }

  override onResize(): void {
    super.onResize();
    this.parts.frame.parts.scene_guild.fit();
  }

  override askServer(): void {
    GuildReq.reqCSGangMessage();
  }

  private onGuild(): void {
    const { myGuildId } = GuildUtils.Model;
    if (myGuildId) GuildReq.reqCSGangMemberList(myGuildId);
    this.showGuild();
  }

  private showGuild(): void {
    this.parts.btn_info.setHeadInfo(GuildUtils.Model.myGuildInfo);
  }

  private showPowers(): void {
    this.parts.btn_apply.visible = GuildUtils.myPower(EGuildPowerType.REVIEW)[0];
  }

  private manage(): void {
    const own = GuildUtils.getMyMemberInfo();
    if (own) App.ViewMgr.openPanel("GuildManagerView", [GuildConst.TYPE_1, own]);
  }
}
