import { App } from "../../core/App";
import { CN } from "../../core/text/CN";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { CPartypower } from "../../data/tables";
import type { proto } from "../../net/proto";
import { playerHead } from "../../ui/figures/looks";
import { GuildReq } from "./GuildReq";
import { GuildUtils } from "./GuildUtils";
import { EGuildAppointment, EGuildPowerType, GuildConst } from "./guildConsts";
import { positionIcon } from "./showMember";

const { HUIZHANG, FUHUIZHANG, JINGYING, CHENGYUAN } = EGuildAppointment;

/** The buttons of the positions. */
const appointments = {
  btn_1: HUIZHANG,
  btn_2: FUHUIZHANG,
  btn_3: JINGYING,
  btn_4: CHENGYUAN,
} as const;

/** What the player can do about his own membership, or about another member. */
export class GuildManagerView extends BaseView.of("Guild/GuildManagerView") {
  static override sample(): unknown[] {
    const { myGuildId } = GuildUtils.Model;
    return [GuildConst.TYPE_2, GuildUtils.getMemberList(myGuildId).at(-1)];
  }

  override extraParams: [mode: number, member: proto.GangMemberStruct];

  override addEvent(): void {
    this.onTaps({
      btn_info: () => App.ViewMgr.openPanel("GuildMyInfoView"),
      btn_log: () => App.ViewMgr.openPanel("GuildLogView"),
      btn_exit: this.exit,
      btn_1: this.transfer,
      btn_2: () => this.appoint(FUHUIZHANG),
      btn_3: () => this.appoint(JINGYING),
      btn_4: () => this.appoint(CHENGYUAN),
      btn_kick: this.kick,
    });
    this.drawnOn("UPDATE_GUILD_MEMBERLIST");
  }

  draw(): void {
    const isOwn = this.extraParams[0] === GuildConst.TYPE_1;
    this.pages.c1.selectedPage = isOwn ? "own" : "other";
    this.setTitleStr(isOwn ? CN.GUILD_MANAGER : CN.GUILD_MEMBERINFO);
    this.showPerson();
    if (isOwn) this.parts.btn_exit.title = this.isPresident ? CN.GUILD_DESTORY : CN.GUILD_EXIT;
    else this.showPowers();
  }

  /** The member as the guild knows them now. */
  private get member(): proto.GangMemberStruct {
    const [, told] = this.extraParams;
    return GuildUtils.getMemberInfo(told.simpleRoleData?.roleId) ?? told;
  }
  private get roleId(): string {
    return this.member.simpleRoleData?.roleId ?? "";
  }
  /** Whether the member on the card is the president. */
  private get isPresident(): boolean {
    return this.member.primission === HUIZHANG;
  }

  private showPerson(): void {
    const { btn_head, loader_position } = this.parts;
    const { simpleRoleData, primission } = this.member;
    if (simpleRoleData) {
      btn_head.setItemData(playerHead(simpleRoleData), simpleRoleData.name, simpleRoleData);
    }
    loader_position.url = positionIcon(primission);
  }

  private showPowers(): void {
    const { parts } = this;
    const { myGuildFHZNum, myGuildJYNum } = GuildUtils.Model;
    parts.btn_2.title = `副會長(${myGuildFHZNum}/${GuildConst.maxFuhuizhang})`;
    parts.btn_3.title = `精英(${myGuildJYNum}/${GuildConst.maxJingying})`;
    for (const [name, position] of Object.entries(appointments)) {
      parts[name as keyof typeof appointments].enabled = GuildUtils.canGive(position);
    }
    parts.btn_kick.visible = GuildUtils.myPower(EGuildPowerType.KICK)[0];
  }

  // --- the own membership ---

  private exit(): void {
    const { myGuildId, myGuildInfo } = GuildUtils.Model;
    if (this.isPresident && !GuildUtils.checkCanDestory(myGuildId)) {
      App.TipsMgr.ErrorInfo(App.LangMgr.format(CTextId.cId_405007));
      return;
    }
    const leave = this.isPresident ? GuildReq.reqCSDissolutionGang : GuildReq.reqCSExitGang;
    const timesJoined = myGuildInfo?.serviceData.joinInGangCount ?? 0;
    App.AlertMgr.show(GuildUtils.leavingText(timesJoined - 1), "", () => {
      leave();
      this.hide();
      App.ViewMgr.closePanel("GuildMainView");
    });
  }

  // --- somebody else's ---

  /** Whether the member has done enough for the guild to get a position; if not, the player is told so. */
  private isWorthyOf(position: EGuildAppointment): boolean {
    const asked = CPartypower.take(position)?.contribute ?? 0;
    const isWorthy = this.member.contributionTotal >= asked;
    if (!isWorthy) App.TipsMgr.ErrorInfo(App.LangMgr.format(CTextId.cId_405008, [asked]));
    return isWorthy;
  }

  private transfer(): void {
    if (GuildUtils.getMyMemberInfo()?.primission !== HUIZHANG || !this.isWorthyOf(HUIZHANG)) return;
    GuildReq.reqCStransferPresident(this.roleId);
    this.hide();
  }

  private appoint(position: EGuildAppointment): void {
    const [, mine] = GuildUtils.myPower(EGuildPowerType.APPOINT);
    if (!mine.includes(`${this.member.primission}`)) {
      App.TipsMgr.ErrorInfo("沒有權限");
    } else if (this.isWorthyOf(position)) {
      GuildReq.reqCSAppointment(this.roleId, position);
      this.hide();
    }
  }

  private kick(): void {
    const { roleId } = this;
    App.AlertMgr.show("是否確認逐出公會?", "", () => {
      GuildReq.reqCSKickMember(roleId);
      this.hide();
    });
  }
}
