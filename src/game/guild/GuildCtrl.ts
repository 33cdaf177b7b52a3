import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import type { PanelName } from "../../core/registry/PanelResCfg";
import type { Fields } from "../../net/NetMsg";
import type { proto } from "../../net/proto";
import { awaited, sendOnce } from "../../net/send";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { GuildModel } from "./GuildModel";
import { GuildReq } from "./GuildReq";
import { GuildVo } from "./GuildVo";
import { worksMessages } from "./worksMessages";

type Details = Fields<proto.CSUpdateGangMessage>;

const ANY_GUILD = 2;
/** Panels that close when the player is no longer a member. */
const memberPanels: readonly PanelName[] = [
  ...(["GuildMainView", "GuildMyInfoView", "GuildChangeNameView", "GuildFlagView", "GuildLogView"] as const),
  ...(["GuildMemberView", "GuildManagerView", "GuildApproveListView", "GuildApplyListView"] as const),
  ...(["GuildBuildView", "GuildJobView", "GuildJobRecordView", "GuildAppointView"] as const),
  "GuildYishitingView",
];

export class GuildCtrl extends BaseController {
  override readonly model = new GuildModel();
  /** The next answer about the player's guild tells whether there still is one. */
  private asksWhetherThere = false;

  override readonly messages: Messages = {
    SCGangList: { done: (list) => this.model.setGuilds(list), tells: "UPDATE_GUILD_LIST" },
    SCGangMessage: { done: ({ gang }) => this.onGuild(gang), tells: "UPDATE_GUILD_INFO" },
    SCGangMemberList: { done: (list) => this.model.setMembers(list), tells: "UPDATE_GUILD_MEMBERLIST" },
    SCApprovalList: {
      done: ({ simpleRoleData }) => {
        this.model.shenpiList = simpleRoleData;
      },
      tells: "UPDATE_GUILD_APPROVALLIST",
    },
    SCApprovalJoinInApplication: () => this.askForMembers(),
    SCCreateGang: {
      done: () => this.checkBadges(),
      says: "公會创建成功！",
      closes: ["GuildCreateView", "GuildNoGuildView"],
      opens: "GuildMainView",
    },
    SCClearGangMessage: () => {
      this.leave();
      App.MainUtils.onceLifted(() => App.AlertMgr.show2("您被踢出公會，請重新加入"));
    },
    SCDissolutionGang: () => this.leave(),
    SCExitGang: () => this.leave(),
    SCJoinInGang: {
      done: ({ type, gangId }) => {
        if (type === ANY_GUILD) {
          App.ViewMgr.closePanel("GuildNoGuildView");
          App.ViewMgr.bringPanel("GuildMainView");
        }
        // If the guild takes everybody, the player is a member already.
        else if (!this.model.myGuildId) GuildReq.reqCSGangMessage();
        this.model.addApplication(gangId);
        this.checkBadges();
      },
      tells: "UPDATE_GUILD_LIST",
    },
    SCAppointment: { done: () => this.askForMembers(), says: "任命成功！" },
    SCKickMember: { done: () => this.askForMembers(), says: "踢出成功" },
    SCtransferPresident: () => this.askForMembers(),
    SCUpdateGangMessage: {
      done: (_, details) => this.onChanged(details),
      says: "商會修改成功！",
      tells: "UPDATE_GUILD_INFO",
    },
    SCGangLog: {
      done: ({ gangLog }) => {
        this.model.logList = gangLog;
      },
      tells: "UPDATE_GUILD_LOG",
    },
    ...worksMessages(this.model),
  };

  protected override onLogin(): void {
    this.asksWhetherThere = true;
    GuildReq.reqCSGangMessage();
    this.checkBadges();
  }

  /** Sends all details of the guild, with these changes. A text can't be emptied. */
  change(changes: Details): void {
    const guild = this.model.myGuildInfo?.serviceData;
    if (!guild) return;
    const known = {
      headId: guild.headId,
      name: guild.gName,
      notice: guild.notice,
      declaration: guild.declaration,
      ru: guild.gRu,
      pe: guild.gPelam,
      auto: guild.auto,
    };
    const isNew = ([key, value]: [string, unknown]) => value !== "" && value !== known[key as keyof Details];
    // This request would undo changes that the server hasn't answered yet, so it repeats them.
    const latest = { ...known, ...awaited("CSUpdateGangMessage").at(-1) };
    const details = { ...latest, ...Object.fromEntries(Object.entries(changes).filter(isNew)) };
    // If the server refuses the change by a tip alone, the guild's record shows it.
    if (sendOnce("CSUpdateGangMessage", details)) GuildReq.reqCSGangMessage();
  }

  private onGuild(gang: proto.Gang | undefined): void {
    const { myGuildId } = this.model;
    const isOver = gang ? gang.gId !== myGuildId : this.asksWhetherThere;
    if (myGuildId && isOver) this.leave();
    if (gang) this.model.myGuildInfo = new GuildVo(gang);
    this.asksWhetherThere = false;
  }

  /** Asks for the guild after a change among its members; its yard then asks for them, since no answer names them. */
  private askForMembers(): void {
    GuildReq.reqCSGangMessage();
    this.checkBadges();
  }

  private onChanged({ name, ru, pe, ...same }: Details): void {
    const guild = this.model.myGuildInfo?.serviceData;
    // An answer that comes twice has no request.
    if (guild && name) Object.assign(guild, same, { gName: name, gRu: ru, gPelam: pe });
    const { ViewMgr } = App;
    if (!ViewMgr.getView("GuildMyInfoView")?.isWritten) ViewMgr.closePanel("GuildMyInfoView");
    this.checkBadges();
  }

  private leave(): void {
    this.model.leave();
    for (const panel of memberPanels) App.ViewMgr.closePanel(panel);
    this.sendNotification("UPDATE_GUILD_INFO");
    this.checkBadges();
  }

  private checkBadges(): void {
    RedPointUtil.handleReqPointUpdate(EsystemType.Guild);
  }
}
