import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CTextId } from "../../core/text/CTextId";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { CGuest } from "../../data/tables";
import type { proto } from "../../net/proto";
import { textTip, tipByButton } from "../../ui/tips/holdTip";
import { GuildReq } from "./GuildReq";
import { GuildUtils, hangGuildBadge } from "./GuildUtils";
import { GuildConst } from "./guildConsts";
import { positionIcon } from "./showMember";

const SEATS = ["loader_seat0", "loader_seat1", "loader_seat2", "loader_seat3", "loader_seat4"] as const;

/** The room below the heroes of a job. */
const FOOT = 12;

/** The assembly hall, where heroes of all members sit, to the profit of all. */
export class GuildYishitingView extends BaseView.of("Guild/GuildYishitingView") {
  override initSkin(): void {
    hangGuildBadge(this.parts.btn_appoint, GuildConst.REDMODUEL_1);
  }

  override addEvent(): void {
    this.onTaps({
      btn_appoint: () => App.ViewMgr.openPanel("GuildAppointView", [GuildUtils.Model.myGuestInyst]),
      btn_tips: () =>
        tipByButton(textTip("議事廳", App.LangMgr.format(CTextId.cId_405021)), this.parts.btn_tips),
    });
    this.drawnOn("UPDATE_GUILD_YST", "UPDATE_GUILD_MEMBERLIST");
  }

  override askServer(): void {
    GuildReq.reqCSGetAssmeblyHallDate();
    // If the player came here straight away, the number of members isn't known yet.
    GuildReq.reqCSGangMemberList(GuildUtils.Model.myGuildId);
  }

  draw(): void {
    const { moneySpeedPlus, totalYstNum, myMemberNum } = GuildUtils.Model;
    const jobs = GuildUtils.getYSTDataList();
    this.parts.list.show(jobs, (group, job) => group.setData(job));
    this.pages.c1.selectedPage = jobs.length ? "list" : "nobody";
    this.parts.txt_plus.text = `${EuiUtils.overLength(moneySpeedPlus)}/秒`;
    this.parts.txt_count.text = `${totalYstNum}/${myMemberNum}`;
    this.seat();
  }

  /** Seats heroes at the long table: first those of the highest positions in the guild, then those who bring most. */
  private seat(): void {
    const { comp_scene } = this.parts.frame.parts;
    const council = [...GuildUtils.Model.ystData.values()]
      .flat()
      .sort((a, b) => a.rolePresident - b.rolePresident || b.plus - a.plus)
      // Several members may have sent the same hero.
      .filter(({ dgId }, i, all) => all.findIndex((one) => one.dgId === dgId) === i);
    SEATS.forEach((name, i) => {
      const hero = council[i];
      comp_scene.parts[name].url = hero ? PathConfig.getHaltIcon(CGuest.take(hero.dgId)?.half ?? "") : "";
    });
  }
}

/** All heroes of one job. */
export class GuildYishitingItem extends BaseItemView.of("Guild/yishitingItem") {
  setData(job: number): void {
    const { txt_title, loader_type, list } = this.parts;
    const entries = GuildUtils.Model.ystData.get(job) ?? [];
    txt_title.text = GuildUtils.getTypeTille(job);
    loader_type.url = PathConfig.getServantType(job);
    list.show(entries, (head, entry) => head.setData(entry));
    list.fitRows();
    this.height = list.y + list.height + FOOT;
  }
}

/** A hero with a seat, and the member who sent them. */
export class GuildYstHeadItem extends BaseItemView.of("Guild/ystHeadBtn") {
  private owner: proto.SimpleRoleData | undefined;

  override initSkin(): void {
    this.on("tap", this.onTap, this);
  }

  setData({ dgId, simpleRole, plus, rolePresident }: proto.DgSimpleStruct): void {
    this.owner = simpleRole;
    this.icon = PathConfig.getHeadIcon(CGuest.take(dgId)?.head ?? "");
    this.title = simpleRole?.name ?? "";
    this.parts.txt_plus.text = `+${EuiUtils.percentDesc(plus)}`;
    this.parts.loader_position.url = positionIcon(rolePresident);
    this.pages.c1.selectedPage = this.isOwn ? "own" : "other";
  }

  private get isOwn(): boolean {
    return this.owner?.roleId === App.roleData.id;
  }

  private onTap(): void {
    if (this.owner && !this.isOwn) App.RoleHeadInfo.openRoleHead(this.owner, this.toStage(), false, this);
  }
}
