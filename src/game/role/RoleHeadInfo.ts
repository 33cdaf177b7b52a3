import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { CTextId } from "../../core/text/CTextId";
import { Util } from "../../core/util/Util";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { CIdentityGrade } from "../../data/tables";
import type { proto } from "../../net/proto";
import { send } from "../../net/send";
import type { Display } from "../../platform/display/Display";
import type { Point } from "../../platform/display/geometry";
import { List } from "../../platform/kit/list/List";
import { escapeMarkup } from "../../platform/text/markup";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { playerHead, playerLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";

declare module "../../core/App" {
  interface SharedObjects {
    RoleHeadInfo: typeof RoleHeadInfo;
  }
}

const FIGURE_SCALE = 0.41;

/**
 * The card of another player: who it is, and what can be done with them. There is one for all; it lies over the list
 * whose head was tapped until its own buttons close it, or that list leaves the stage.
 */
export class RoleHeadInfo extends BaseSimpleView.of("UILibNew/RoleHeadInfo") {
  private player: proto.SimpleRoleData;
  private figure: PersonFigure;
  private place: Display | null = null;

  /** Opens the card with its upper left corner at `point`, or as near to it as the card fits on the stage. */
  static openRoleHead(
    player: proto.SimpleRoleData,
    point: Point,
    showReport = false,
    head: Display | null = null,
  ): void {
    if (player.roleId === App.roleData.id) return;
    App.roleHeadInfo ??= RoleHeadInfo.make();
    const card = App.roleHeadInfo as RoleHeadInfo;
    card.name = "role_Head_Info";
    App.LayerMgr.addTo("LAYER_VIEW_TOP", card);
    card.leaveWith(placeOf(head));
    card.showPlayer(player);
    const { width, height } = App.stage;
    card.setXY(
      Math.max(0, Math.min(point.x, width - card.width)),
      Math.max(0, Math.min(point.y, height - card.height)),
    );
    card.parts.group_report.visible = showReport;
    checkGuide();
  }

  static closeRolePanel(): void {
    App.roleHeadInfo?.removeFromParent();
  }

  override initSkin(): void {
    this.setPivot(0.5);
    this.figure = new PersonFigure(this.parts.comp_spine, FIGURE_SCALE);
  }

  override addEvent(): void {
    this.onTaps({
      btn_playInfo: this.openProfile,
      btn_visit: this.visit,
      btn_marry: this.propose,
      btn_banquet: () => App.TipsMgr.ScaleTips("暫未開放"),
      btn_copy: this.copyId,
      btn_jubao: this.report,
      btn_close: this.close,
    });
    // Otherwise a popup below would take a touch on the card for one beside itself, and close.
    for (const type of ["touchBegin", "tap"] as const)
      EventMgr.addEvent(this, type, (touch: TouchEvent) => touch.stop(), this);
    this.playTransition("open");
  }

  override onDispose(): void {
    this.leaveWith(null);
  }

  private leaveWith(place: Display | null): void {
    this.place?.off("removed", this.hide, this);
    this.place = place;
    place?.on("removed", this.hide, this);
  }

  private showPlayer(player: proto.SimpleRoleData): void {
    this.player = player;
    const { btn_head, txt_name, txt_title, txt_guildName, txt_playId } = this.parts;
    const { name, roleLevel, gangName, roleId } = player;
    const grade = CIdentityGrade.take(roleLevel);
    txt_name.text = name;
    txt_title.text = grade ? `【${grade.title}】` : "";
    txt_guildName.text = gangName ? `[u]${escapeMarkup(gangName)}[/u]` : "暫無";
    txt_playId.text = roleId;
    btn_head.setItemData(playerHead(player), "");
    btn_head.isShowName(false);
    this.figure.show(playerLook(player));
  }

  // --- what can be done ---

  private openProfile(): void {
    // The newspaper leads here, too, and would lie over the profile.
    App.ViewMgr.getView("KingBulletinMainView")?.hide();
    App.ViewMgr.openPanel("OtherPlayerInfoView", [this.player]);
  }

  private propose(): void {
    App.ViewMgr.openPanel("MarryNoMarryView", [this.player.roleId]);
  }

  private visit(): void {
    App.MainUtils.openVisitView(this.player.roleId);
    this.hide();
  }

  private copyId(): void {
    if (Util.CopyToClipboard(this.player.roleId)) App.TipsMgr.ScaleTips("復制成功");
  }

  private report(): void {
    const { roleId } = this.player;
    const text = [CTextId.cId_403003, CTextId.cId_403004].map((id) => App.LangMgr.format(id)).join("\n\n");
    App.AlertMgr.show(text, "舉報", () => send("CSAddBlack", { roleId }));
    this.hide();
  }

  private close(): void {
    this.hide();
    checkGuide();
  }
}

/** The list that holds the tapped head, if any: its rows come and go while the list stays. */
function placeOf(head: Display | null): Display | null {
  for (let at = head; at; at = at.parent) if (at instanceof List) return at;
  return head;
}

const checkGuide = () => NotificationMgr.sendNotification("CHECK_GUIDE_STATUS", "RoleHeadInfo");

App.RoleHeadInfo = RoleHeadInfo;
