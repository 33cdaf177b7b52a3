import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { Util } from "../../core/util/Util";
import type { proto } from "../../net/proto";
import type { Display } from "../../platform/display/Display";
import { escapeMarkup } from "../../platform/text/markup";
import { ActivityUtils } from "../../ui/activity/ActivityUtils";
import { playerLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { RankTitleDesDict } from "../ranks/boards";
import { KingBulletinUtil } from "./KingBulletinUtil";
import { NewsPage } from "./NewsPage";

/** The leaders of a race: the first as a figure, two more by their names. */
export class KingBulletinPlayerPanel extends NewsPage.of("KingBulletin/KingPlayer") {
  private figure: PersonFigure;

  override initSkin(): void {
    this.figure = new PersonFigure(this.parts.comp_figure, "fit");
  }

  override addEvent(): void {
    super.addEvent();
    for (const [place, { parts }] of this.ribbons.entries())
      EventMgr.addClick(parts.btn_check, () => this.showCard(place, parts.btn_check), this);
  }

  override initData(): void {
    super.initData();
    const { players } = this;
    for (const [place, ribbon] of this.ribbons.entries()) {
      const player = players[place];
      ribbon.visible = !!player;
      ribbon.parts.title.text = player?.name ?? "";
    }
    this.showLeader(players[0]);
  }

  override onDispose(): void {
    super.onDispose();
    App.RoleHeadInfo.closeRolePanel();
  }

  /** Players' names are escaped, so that they aren't read as markup. */
  protected override wordsOf(text: string): string {
    const [leader] = this.players;
    return leader ? Util.format(text, [escapeMarkup(leader.name), leader.data]) : text;
  }

  private get players(): readonly proto.SimpleRoleData[] {
    return KingBulletinUtil.Model.getRankDataAry(this.pageId);
  }

  private get ribbons() {
    const { btn_first, btn_second, btn_three } = this.parts;
    return [btn_first, btn_second, btn_three];
  }

  private showLeader(leader: proto.SimpleRoleData | undefined): void {
    const caption = RankTitleDesDict[ActivityUtils.getActType(this.row.activity ?? 0) ?? 0]?.own ?? "";
    this.parts.txt_value.text = leader ? `${caption}${EuiUtils.overLength(leader.data)}` : "";
    this.figure.show(leader ? playerLook(leader) : null);
  }

  private showCard(place: number, button: Display): void {
    const player = this.players[place];
    if (!player) return;
    if (player.roleId === App.roleData.id) App.TipsMgr.ScaleTips("这是您自己");
    else App.RoleHeadInfo.openRoleHead(player, button.toStage(), false, button);
  }
}
