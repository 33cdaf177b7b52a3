import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CN } from "../../core/text/CN";
import { BaseView } from "../../core/view/BaseView";
import { CItem } from "../../data/tables";
import type { proto } from "../../net/proto";
import { playerLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { BagConsts } from "../../ui/items/BagConsts";
import { RankTypeEnum } from "../ranks/RankTypeEnum";
import { RankUtil } from "../ranks/RankUtil";
import { DigMineUtil } from "./DigMineUtil";

const BOARD = RankTypeEnum.MINING_TYPE;

/** Who has brought up most black stone this week, and last week's champion, to whom one may bow. */
export class DigMineRanKPanel extends BaseView.of("DigMine/DigMineRank") {
  private figure: PersonFigure;

  override initSkin(): void {
    this.figure = new PersonFigure(this.parts.comp_figure, "fit");
  }

  override addEvent(): void {
    this.onTaps({ btn_dz: this.onWorship });
    this.drawnOn("Rank_Update_Info");
    this.onNotices({
      Rank_Last_Week_First_PlayerInfo: ([type, player]) => {
        if (type === BOARD && player) this.showChampion(player);
      },
      DigMine_Worship_Update: this.showWorship,
    });
  }

  override initData(): void {
    this.pages.c1.selectedPage = "waiting";
    this.figure.show(null);
  }

  override askServer(): void {
    RankUtil.Ctrl.CS_getRankMessage(BOARD);
    RankUtil.Ctrl.CS_RankLastRankOne(BOARD);
  }

  override onDispose(): void {
    App.RoleHeadInfo.closeRolePanel();
  }

  private get stoneName(): string {
    return CItem.take(BagConsts.blcak_stone)?.itemName ?? "";
  }

  draw(): void {
    const { Model } = RankUtil;
    const { list_show, txt_myRank, txt_myZl, txt_title_2 } = this.parts;
    const place = Model.getMyRank(BOARD);
    list_show.show(Model.getRankAry(BOARD), (row, data) => row.setData(data, BOARD));
    this.pages.board.selectedPage = list_show.count ? "list" : "nobody";
    txt_myRank.text = place < 0 ? CN.NO_RANK : String(place);
    const own = EuiUtils.overLength(Model.getMyValue(BOARD));
    txt_myZl.text = `我的${this.stoneName}:[color=#32A758]${own}[/color]`;
    txt_title_2.text = `本周${this.stoneName}`;
  }

  private showChampion(player: proto.SimpleRoleData): void {
    const { txt_lastZL, txt_name, txt_server, btn_vip } = this.parts;
    txt_lastZL.text = `上周${this.stoneName}:${EuiUtils.overLength(player.data)}`;
    txt_name.text = player.name;
    txt_server.visible = false;
    btn_vip.visible = player.vipLevel > 0;
    btn_vip.title = `v${player.vipLevel}`;
    this.figure.show(playerLook(player));
    this.showWorship();
  }

  private showWorship(): void {
    this.pages.c1.selectedPage = DigMineUtil.Model.worshipFlag ? "paid" : "due";
  }

  private onWorship(): void {
    if (!DigMineUtil.Model.worshipFlag) DigMineUtil.Ctrl.CS_WorshipMiningRank();
  }
}
