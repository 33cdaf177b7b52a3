import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import type { ItemClick } from "../../platform/kit/list/List";
import { hangBadge } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import { mainBoards } from "./boards";
import { RankUtil } from "./RankUtil";

/** On lower screens the desk takes the place of the tripod. */
const ROOM_FOR_TRIPOD = 1200;

/** The list of the main boards. */
export class RankMainView extends BaseView.of("Rank/Main") {
  static override readonly FuncId = EsystemType.Rank;

  override initSkin(): void {
    this.layer = "LAYER_VIEW";
    const { btn_local, btn_cross } = this.parts;
    btn_cross.pages.c1.selectedPage = "locked";
    hangBadge(btn_local, () => RankUtil.Model.totalRedPoint());
  }

  override addEvent(): void {
    this.onTaps({ list_show: this.openBoard });
    this.drawnOn("Rank_Update_Info");
  }

  override initData(): void {
    if (!RankUtil.Model.isOpenChangedView) App.ViewMgr.bringPanel("RankChangedPanel");
  }

  override askServer(): void {
    RankUtil.Ctrl.CS_GetRankNoOneMessage();
  }

  override onResize(): void {
    super.onResize();
    this.parts.frame.parts.img_tripod.visible = App.stage.height > ROOM_FOR_TRIPOD;
  }

  override onDispose(): void {
    App.ViewMgr.closePanel("RankDetailsPanel");
  }

  draw(): void {
    this.parts.list_show.show(mainBoards, (card, board) => card.setData(board));
  }

  private openBoard({ index }: ItemClick): void {
    const board = mainBoards[index];
    if (board !== undefined) App.ViewMgr.openPanel("RankDetailsPanel", [board]);
  }
}
