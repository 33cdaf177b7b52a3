import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { CTextId } from "../../core/text/CTextId";
import type { proto } from "../../net/proto";
import { isAwaited, send, sendOnce } from "../../net/send";
import type { Point } from "../../platform/display/geometry";
import { MarketModel } from "./MarketModel";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** Who sits on a seat, and where on the stage it is. */
    SEE_MARKET_PLAYER_INFO: readonly [joiner: proto.JoinerData, place: Point];
    /** The seat that the player has won. */
    SYNC_MARKET_SEAT_DATA: proto.JoinerData;
    SYNC_MARKET_DZ: proto.SClikeLastWeekResult;
  }
}

const WON = 1;
const LIKED = -1;
/** The `resultCode` of a search for somebody who has no project. */
const UNKNOWN = 2;

export class MarketCtrl extends BaseController {
  override readonly model = new MarketModel();

  override readonly messages: Messages = {
    SCMaxContractCount: {
      done: (count) => this.model.setContractCount(count),
      tells: "SNYC_MAX_CONTRACT_COUNT",
    },
    SCContractProject: (contract) => this.onContract(contract),
    SCProjectList: { done: (list) => this.model.setProjects(list), tells: "SYNC_PROJECT_LIST" },
    SCProjectDetail: (detail) => this.onDetail(detail),
    SCChallenge: { always: (outcome) => this.onChallenge(outcome) },
    SCReportList: {
      done: ({ reportList }) => this.model.setReports(reportList),
      tells: "SYNC_MARKET_REPORT_DATA",
    },
    SCSearch: {
      always: (found) => {
        this.model.searchData = found;
        this.sendNotification("SYNC_MARKET_FIND_DATA");
        if (found.resultCode === UNKNOWN) App.TipsMgr.ErrorInfo(App.LangMgr.format(CTextId.cId_419027));
      },
    },
    SCFamousRank: {
      done: (top) => {
        this.model.famousrank = top;
      },
      tells: "SYNC_FAMOUS_RANK",
    },
    SCDefeatTip: (loss) => {
      if (!this.tellInHall("MarketProjectFail", loss)) this.model.SCDefeatTip = loss;
    },
    SCProjectFinish: (finish) => {
      if (!this.tellInHall("MarketProjectWin", finish)) this.model.SCProjectFinish = finish;
    },
    SClikeLastWeekResult: (like) => {
      const { famousrank } = this.model;
      if (famousrank?.type === like.projectType) famousrank.likeState = LIKED;
      this.sendNotification("SYNC_MARKET_DZ", like);
    },
  };

  /** The project whose seats the player has just left: an answer that was still on its way doesn't lead back. */
  private left: string | null = null;

  // --- a project and its seats ---

  /** Leads to the seats of a project. */
  CS_ProjectDetail(projcetId: string): void {
    this.left = null;
    send("CSProjectDetail", { projcetId });
  }

  /** Asks again for the project that the player looks at, which may have changed. */
  refreshDetail(): void {
    const { projectDetailData } = this.model;
    if (projectDetailData && App.ViewMgr.isShow("MarketDetailView"))
      send("CSProjectDetail", { projcetId: projectDetailData.projectId });
  }

  /** Tells the server that the player has left a project, and asks for the list, which may have changed meanwhile. */
  leaveDetail(projectId: string): void {
    this.left = projectId;
    send("CSLeaveProject", { projectId });
    if (App.ViewMgr.isShow("MarketProjectView")) send("CSProjectList", {});
  }

  /** Asks for a seat, free or taken. One request at a time, since each may end in a duel. */
  CS_Challenge(projectId: string, seat: number): void {
    if (!isAwaited("CSChallenge")) sendOnce("CSChallenge", { projectId, seat });
  }

  /**
   * Shows the news if the player is in the market, and returns whether. The player may take another seat then, so the
   * list is asked for.
   */
  private tellInHall(
    panel: "MarketProjectFail" | "MarketProjectWin",
    news: proto.SCDefeatTip | proto.SCProjectFinish,
  ): boolean {
    if (!App.ViewMgr.isShow("MarketMainView")) return false;
    App.ViewMgr.bringPanel(panel, [news]);
    send("CSProjectList", {});
    return true;
  }

  private onDetail(detail: proto.SCProjectDetail): void {
    const isShown = App.ViewMgr.isShow("MarketDetailView");
    if (!isShown && detail.projcetId === this.left) return;
    this.model.setDetail(detail);
    if (!isShown) App.ViewMgr.bringPanel("MarketDetailView");
    this.sendNotification("SYNC_PROJECT_DETAIL_DATA");
  }

  /** A free seat is taken at once; for any other there is a duel, whose screen calls `refreshDetail` after a victory. */
  private onChallenge(outcome: proto.SCChallenge): void {
    if (outcome.simpleRole) {
      App.ViewMgr.bringPanel("MarketBattleView", [outcome]);
      return;
    }
    if (outcome.resultCode === WON) {
      this.model.projectIdList.push(outcome.projcetId);
      this.sendNotification("SYNC_MARKET_PROJECT_ID_LIST");
    }
    // After a refusal, somebody else may sit there.
    this.refreshDetail();
  }

  // --- contracts and boards ---

  private onContract({ baseProjectId, projcetId, curCount }: proto.SCContractProject): void {
    App.ViewMgr.bringPanel("MarketContractSucceed", [baseProjectId, projcetId]);
    if (this.model.contractCntData) this.model.contractCntData.curCount = curCount;
    this.sendNotification("SNYC_MAX_CONTRACT_COUNT");
  }

  /** Likes last week's best merchant of a board. */
  CS_likeLastWeek(rankType: number): void {
    sendOnce("CSlikeLastWeek", { projectType: rankType });
  }
}
