import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { Util } from "../../core/util/Util";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { wornLook } from "../../net/role/wornLook";
import { fitDesk } from "../../ui/figures/fitDesk";
import { playerLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { showName, showWornTitle } from "./profile";
import { type Title, titlesOf } from "./titles";

const FIGURE_SCALE = 0.66;
/** Height of the eave and the ribbon; the figure stands below them. */
const BELOW_EAVE = 160;
const MARGIN = 12;
/** Greatest height of the titles on the desk; if there are more, they scroll. */
const MOST = 204;
/** Height of the screen that isn't for titles: on a low screen they would push the figure behind the title it wears. */
const REST = 880;

/** Another player's profile. Its parameter is their record. */
export class OtherPlayerInfoView extends BaseView.of("Role/OtherPlayerInfo") {
  override extraParams: [player: proto.SimpleRoleData];

  static override sample(): [player: proto.SimpleRoleData] {
    return [App.roleData.simpleRoleData as proto.SimpleRoleData];
  }

  private figure: PersonFigure;

  override initSkin(): void {
    this.figure = new PersonFigure(this.body, FIGURE_SCALE);
  }

  override addEvent(): void {
    this.onTaps({
      btn_copy: () => this.copy(this.extraParams[0].name),
      btn_copy2: () => this.copy(this.extraParams[0].roleId),
      btn_BF: this.visit,
    });
  }

  /** The view may be open already, with another player. */
  override show(): void {
    const isOpen = this.isShowing;
    super.show();
    if (isOpen) this.initData();
  }

  override initData(): void {
    const [player] = this.extraParams;
    const { btn_copy, txt_id, txt_lvl, txt_grade, txt_reputation, txt_money, list } = this.parts;
    const { overLength } = EuiUtils;
    showName(this.parts, player.name, btn_copy);
    txt_id.text = player.roleId;
    txt_lvl.text = `${player.roleLevel}`;
    txt_grade.text = player.title;
    txt_reputation.text = `[color=#F4E2C1]聲望:[/color]${overLength(player.reputation)}`;
    txt_money.text = `${overLength(player.moneySpeed)}/秒`;
    this.figure.show(playerLook(player));
    showWornTitle(this.parts, wornLook([0, 0, player.effectTitle]));
    list.show(titlesOf(player.adorningArray), (row, titles) => row.show(titles));
    this.fit();
  }

  override onResize(): void {
    super.onResize();
    this.fit();
  }

  /** Fits the desk to the titles, and the figure to the room that is left above it. */
  private fit(): void {
    const { body } = this;
    const { list, group_facts, frame } = this.parts;
    const titles = Math.min(list.scrollPane.contentHeight, MOST, App.stage.height - REST);
    fitDesk(this.parts, list, titles, [group_facts, frame.parts.comp_scene, body]);
    const room = body.y + body.height - BELOW_EAVE;
    body.scaleX = body.scaleY = Math.max(0.45, Math.min(room / body.height, 1.25));
  }

  private get body() {
    return this.parts.frame.parts.comp_body;
  }

  private copy(text: string): void {
    if (Util.CopyToClipboard(text)) App.TipsMgr.ErrorInfo("復制成功！");
  }

  private visit(): void {
    const [{ roleId }] = this.extraParams;
    this.hide();
    App.MainUtils.openVisitView(roleId);
  }
}

/** The titles of one kind; the row is as high as they need. */
export class OtherTitleItem extends BaseItemView.of("Role/OtherTitleItem") {
  show(titles: readonly Title[]): void {
    const { txt_name, list } = this.parts;
    txt_name.text = titles[0]?.sub_name ?? "";
    list.show(titles, (row, title) => row.show(title));
    list.height = list.scrollPane.contentHeight;
    this.height = list.y + list.height + MARGIN;
  }
}

export class OtherTitleItemUnit extends BaseItemView.of("Role/OtherTitleItemUnit") {
  show({ painting, painting2, adorning_name }: Title): void {
    const { loader_icon, loader_bg, txt_title } = this.parts;
    loader_icon.url = PathConfig.getHeadIcon(painting);
    loader_bg.url = PathConfig.getHeadIcon(painting2);
    txt_title.text = adorning_name;
  }
}
