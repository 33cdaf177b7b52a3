import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import type { proto } from "../../net/proto";
import { playerLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { GuildReq } from "./GuildReq";
import { GuildUtils } from "./GuildUtils";
import { EGuildAppointment } from "./guildConsts";
import { fitHouse } from "./guildHouse";

type Member = proto.GangMemberStruct;

const FIGURE_SCALE = 0.34;

/** What members are sorted by, for each of the buttons. */
const keys = {
  btn_login: ({ simpleRoleData }: Member) => simpleRoleData?.lastOnlineTime ?? 0,
  btn_contribution: ({ contributionTotal }: Member) => contributionTotal,
} as const;

/** Everybody in the player's guild. */
export class GuildMemberView extends BaseView.of("Guild/GuildMemberView") {
  /** The order that the player has chosen; until then the president comes first. */
  private inOrder: (members: readonly Member[]) => readonly Member[];
  /** The president and the two members who come next. */
  private leaders: readonly PersonFigure[];

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_VIEW;
    const { comp_1, comp_2, comp_3 } = this.parts.frame.parts.comp_scene.parts;
    this.leaders = [comp_1, comp_2, comp_3].map((place) => new PersonFigure(place, FIGURE_SCALE));
  }

  override addEvent(): void {
    this.onTaps({
      btn_login: () => this.sortBy("btn_login"),
      btn_contribution: () => this.sortBy("btn_contribution"),
      btn_exit: this.exit,
    });
    this.drawnOn("UPDATE_GUILD_MEMBERLIST");
  }

  override initData(): void {
    const { btn_login, btn_contribution, list } = this.parts;
    for (const button of [btn_login, btn_contribution]) button.pages.c1.selectedIndex = 0;
    this.inOrder = (members) => members;
    list.scrollToItem(0);
  }

  override askServer(): void {
    GuildReq.reqCSGangMemberList(GuildUtils.Model.myGuildId);
  }

  override onResize(): void {
    super.onResize();
    fitHouse(this.parts.frame.parts.comp_scene);
  }

  private get all(): readonly Member[] {
    return GuildUtils.getMemberList(GuildUtils.Model.myGuildId);
  }

  draw(): void {
    const { all } = this;
    this.leaders.forEach((figure, i) => {
      const leader = all[i]?.simpleRoleData;
      // All look towards the president.
      figure.show(leader ? { ...playerLook(leader), isMirrored: i === 2 } : null);
    });
    const own = GuildUtils.getMyMemberInfo();
    this.parts.btn_exit.visible = !!own && own.primission !== EGuildAppointment.HUIZHANG;
    this.parts.txt_count.text = GuildUtils.Model.myGuildInfo?.memberText ?? "";
    this.fill();
  }

  /** Each tap turns the order round. */
  private sortBy(button: keyof typeof keys): void {
    const keyOf = keys[button];
    const look = this.parts[button].pages.c1;
    const sign = look.selectedIndex ? -1 : 1;
    this.inOrder = (members) => members.toSorted((a, b) => sign * (keyOf(a) - keyOf(b)));
    look.selectedIndex = look.selectedIndex ? 0 : 1;
    this.fill();
  }

  private fill(): void {
    this.parts.list.show(this.inOrder(this.all), (row, member) => row.setData(member));
  }

  private exit(): void {
    const timesJoined = GuildUtils.Model.myGuildInfo?.serviceData.joinInGangCount ?? 0;
    App.AlertMgr.show(GuildUtils.leavingText(timesJoined), "", () => {
      GuildReq.reqCSExitGang();
      this.hide();
      App.ViewMgr.closePanel("GuildMainView");
    });
  }
}
