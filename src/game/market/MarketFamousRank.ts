import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { send } from "../../net/send";
import { fitFigure } from "../../ui/figures/fitFigure";
import { playerLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { StepThrough } from "../../ui/widgets/StepThrough";
import { RankTypeEnum } from "../ranks/RankTypeEnum";
import { RankUtil } from "../ranks/RankUtil";
import { MarketRankConst } from "./MarketRankConst";
import { MarketUtil } from "./MarketUtil";

const { marketRankNameArr, idDict } = MarketRankConst;
const FIRST = RankTypeEnum.FAMOUS_TYPE1;
const MAY_LIKE = 1;
/** The room between eave and desk on a screen of the usual height. */
const ROOM = 519;

/** A board for each kind of trade, with last week's best merchant. */
export class MarketFamousRank extends BaseView.of("Market/MarketFamousRank") {
  /** The rank type of the board that came last; 0 for none. */
  private board = 0;
  private figure: PersonFigure;
  private boards: StepThrough;

  private get stand() {
    return this.parts.frame.parts.comp_stand;
  }
  private get top(): proto.SCFamousRank | null {
    return MarketUtil.Model.famousrank;
  }

  override initSkin(): void {
    const { btn_left, btn_right } = this.parts;
    const { btn_top } = this.stand.parts;
    this.figure = new PersonFigure(btn_top.parts.comp_behind.parts.comp_figure, "fit");
    this.boards = new StepThrough({ left: btn_left, right: btn_right, area: btn_top }, () => {
      App.RoleHeadInfo.closeRolePanel();
      this.askServer();
    });
    const { btn_like } = this.stand.parts;
    btn_like.on("tap", this.like, this);
    btn_top.on("tap", this.openCard, this);
  }

  override addEvent(): void {
    this.onNotices({
      SYNC_FAMOUS_RANK: this.drawTop,
      SYNC_MARKET_DZ: this.drawLike,
      Rank_Update_Info: this.onBoard,
    });
  }

  override initData(): void {
    this.boards.begin(marketRankNameArr.length);
    this.drawTop();
    this.drawBoard();
  }

  /** Asks for last week's best merchant and for the board. */
  override askServer(): void {
    const type = FIRST + this.boards.index;
    send("CSFamousRank", { type, projectType: idDict[type] ?? 0 });
  }

  override onResize(): void {
    super.onResize();
    fitFigure(this.parts.frame, ROOM);
  }

  override onDispose(): void {
    this.figure.show(null);
    App.RoleHeadInfo.closeRolePanel();
  }

  // --- last week's best one ---

  private drawTop(): void {
    const { btn_top, loader_tradeLeft, loader_tradeRight } = this.stand.parts;
    const { txt_name, txt_value, loader_rostrum } = btn_top.parts;
    const { simpleRole, lastWeekQualifications = 0, type = FIRST } = this.top ?? {};
    const trade = idDict[type];
    loader_rostrum.url = `ui://Market/rostrum${trade}`;
    loader_tradeLeft.url = loader_tradeRight.url = `ui://Market/trade${trade}`;
    this.figure.show(simpleRole ? playerLook(simpleRole) : null);
    txt_name.text = simpleRole?.name ?? (this.top ? "虛位以待" : "");
    txt_value.text = simpleRole ? `上周資歷:${lastWeekQualifications}` : "";
    this.drawLike();
  }

  private drawLike(): void {
    const { top } = this;
    this.stand.pages.like.selectedPage = !top?.simpleRole
      ? "none"
      : top.likeState === MAY_LIKE
        ? "due"
        : "done";
  }

  private like(): void {
    if (this.board) MarketUtil.Ctrl.CS_likeLastWeek(this.board);
  }

  private openCard(): void {
    const player = this.top?.simpleRole;
    if (player) App.RoleHeadInfo.openRoleHead(player, this.stand.parts.btn_top.toStage(), false, this);
  }

  // --- this week's board ---

  /** Takes over the board of a trade, and ignores all others. */
  private onBoard(board?: proto.SCGetRankMessage): void {
    if (!board || !idDict[board.type]) return;
    this.board = board.type;
    this.drawBoard();
  }

  private drawBoard(): void {
    const { board } = this;
    if (!board) return;
    const { Model } = RankUtil;
    const { txt_board, list, txt_rank, txt_value } = this.parts;
    const place = Model.getMyRank(board);
    txt_board.text = marketRankNameArr[board - FIRST] ?? "";
    list.show(Model.getRankAry(board), (row, data) => {
      row.setData(data, board);
      // All merchants are from this server, so it isn't named.
      row.parts.txt_server.text = "";
    });
    this.pages.c1.selectedPage = list.count ? "list" : "nobody";
    txt_rank.text = place < 0 ? "未上榜" : `我的排名：${place}`;
    txt_value.text = `我的資歷:${EuiUtils.overLength(Model.getMyValue(board))}`;
  }
}
