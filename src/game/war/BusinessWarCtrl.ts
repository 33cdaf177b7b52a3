import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { settings } from "../../data/settings";
import type { proto } from "../../net/proto";
import { send, sendOnce } from "../../net/send";
import { showFailureDialog } from "../../ui/dialogs/showFailureDialog";
import { BattleMgr } from "../battle/BattleMgr";
import { BattleTypeEnum } from "../battle/BattleTypeEnum";
import { BusinessWarBattleType } from "./BusinessConsts";
import { BusinessWarData } from "./BusinessWarData";
import { BusinessWarModel } from "./BusinessWarModel";
import { BusinessWarTaxData } from "./BusinessWarTaxData";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    SYNC_BUSSINESS_WAR_INSPIRE: proto.SCBattleInspire;
    SYNC_BUSSINESS_WAR_INSPIRE2: proto.SCNextInspireCost & { count: number };
  }
}

const { type2, type3, type5, type6 } = BusinessWarBattleType;
const WANTED_PUBLISHED = 416010;
const [NOBODY_CHOSEN, EVERYBODY_RESTS] = [416013, 416032];

/** The panels that close for new rivals and for a fight: they would lie over the town once it is over. */
const leftForWar = [
  "BusinessWarWantedDetails",
  "BusinessWarWantedView",
  "BusinessWarMainView",
  "BusinessWarPreWar",
] as const;

/** The rivals, the duel and its gains. The main screen waits for them, since it would cover them. */
const seenFirst = ["BusinessWarPreWar", "BusinessBattlePanel", "BusinessWarWinTotal"] as const;

/**
 * The business war. Its screens follow the server's answers: heroes (`SCComBattleGuestState`) open its main screen, or
 * the panel for which they were asked, rivals (`SCComMatch`) the choice among them, a fight (`SCComFight`) the duel.
 * The duel ends with `BATTLE_END`, which opens the result; after a victory the war is entered again.
 */
export class BusinessWarCtrl extends BaseController {
  override readonly model = new BusinessWarModel();

  override readonly messages: Messages = {
    SCComBattleGuestState: {
      done: ({ type, batleGuestData }) => {
        BusinessWarData.setHeroes(batleGuestData);
        this.openFor(type);
      },
      tells: "UPDATE_SCCOMBATTLEGUESTSTATE",
    },
    SCComMatch: (match) => this.onMatch(match),
    SCBattleInspire: (inspiration) => {
      const { addition, myGuestMonSpeed, perCost } = inspiration;
      if (BusinessWarData.serverData)
        Object.assign(BusinessWarData.serverData, { addition, myGuestMonSpeed, perCost });
      this.sendNotification("SYNC_BUSSINESS_WAR_INSPIRE", inspiration);
    },
    SCNextInspireCost: (cost, { count = 0 }) =>
      this.sendNotification("SYNC_BUSSINESS_WAR_INSPIRE2", Object.assign(cost, { count })),
    SCComFight: (result) => this.onFight(result),

    SCComFightReportRoundup: {
      done: ({ roundupData, roundupData2 }) =>
        Object.assign(this.model, { reportData1: roundupData, reportData2: roundupData2 }),
      tells: "UPDATE_BUSINESS_WAR_REPORT",
    },
    SCComFightReport: ({ roundData }) => {
      App.ViewMgr.closePanel("BusinessWarReport");
      if (roundData) BattleMgr.playBattle(roundData, BattleTypeEnum.shang_zhan, true);
    },

    SCTaxOffice: {
      done: ({ level, lastDrawTime }) => Object.assign(BusinessWarTaxData, { level, lastDrawTime }),
      tells: "UPDATE_BUSINESS_WAR_TAX_INFO",
    },
    SCTaxUpgrade: {
      done: ({ newLevel, lastDrawTime }) =>
        Object.assign(BusinessWarTaxData, { level: newLevel, lastDrawTime }),
      tells: "UPDATE_BUSINESS_WAR_TAX_INFO",
      opens: "BusinessWarTaxWinResult",
    },
    SCDrawSilver: ({ lastDrawTime, getSilverCount }) => {
      BusinessWarTaxData.lastDrawTime = Math.min(lastDrawTime, App.TimerMgr.serverUnixtime);
      BusinessWarTaxData.totalMney = 0;
      this.sendNotification("UPDATE_BUSINESS_WAR_TAX_INFO");
      App.TipsMgr.ResGetTips(App.LayerMgr.tipUILayer, settings.yieldItem, getSilverCount);
    },

    SCGetChallengeList: {
      done: (list) => {
        this.model.gonggao = list;
      },
      tells: "UPDATE_BUSINESS_WAR_GONGGAO",
    },
    SCChallengeNotice: {
      done: (notice) => {
        this.model.newGonggao = notice;
      },
      tells: "UPDATE_BUSINESS_WAR_NEW_GONGGAO",
    },
    SCGetWantedList: {
      done: ({ wantedRoleList }) => {
        this.model.wantedData = wantedRoleList;
      },
      tells: "UPDATE_BUSINESS_WAR_WANTED",
    },
    SCGetWantedDetail: {
      done: (detail) => {
        this.model.wantedDetailData = detail;
      },
      tells: "UPDATE_BUSINESS_WAR_WANTED_DETAIL",
    },
    SCPublishWanted: {
      done: () => {
        send("CSGetWantedList", {});
        App.TipsMgr.ErrorInfo(App.LangMgr.format(WANTED_PUBLISHED));
      },
      closes: "BusinessWarWantedRank",
    },
    SCChase: ({ type }) => {
      if (type === type5) send("CSComBattle", { type, fightBackRoleId: "" });
      this.openFor(type5);
    },

    SCGetGuestTeamList: {
      done: ({ teamId, teamList, totalCost }) => {
        const { quickBattleData } = this.model;
        Object.assign(quickBattleData, { inspireIdArr: teamId, totalCost });
        quickBattleData.setTeamData(teamList);
      },
      tells: "UPDATE_BUSINESS_WAR_QUICK_TEAM",
    },
    SCInspireTeam: {
      done: (team) => this.model.quickBattleData.setInspired(team),
      tells: "SYNC_BUSSINESS_WAR_QB_INSPIRE",
      // Lets the tapped button show again how the team really is.
      refused: () => this.sendNotification("SYNC_BUSSINESS_WAR_QB_INSPIRE"),
    },
    SCQuickFight: ({ resultList }) => this.onQuickFight(resultList),
  };

  protected override regNotification(): void {
    this.onNotices({ BATTLE_END: this.onBattleEnd });
  }

  CS_ComBattle(type: BusinessWarBattleType): void {
    sendOnce("CSComBattle", { type, fightBackRoleId: "" });
  }

  CS_ComFight(selectIndex: number): void {
    sendOnce("CSComFight", { selectIndex });
  }

  /** Opens the panel for which the heroes were asked for. */
  private openFor(type: BusinessWarBattleType): void {
    const { ViewMgr } = App;
    if (type === type2 || type === type3)
      ViewMgr.bringPanel("BusinessWarChallenge", [BusinessWarData.currBattlePlayerId, type]);
    else if (type === type5) {
      // An open panel stays as it is: somebody may be picked there already.
      const open = ViewMgr.getView("BusinessWarWantedAppoint");
      if (!open || open.isClosing) ViewMgr.bringPanel("BusinessWarWantedAppoint", [type]);
    }
    // Panels over the main screen stay there.
    else if (
      !ViewMgr.isShowAndVisible("BusinessWarMainView") &&
      !seenFirst.some((name) => ViewMgr.isShow(name) || ViewMgr.isComing(name))
    )
      ViewMgr.bringPanel("BusinessWarMainView");
  }

  private onMatch(match: proto.SCComMatch): void {
    BusinessWarData.serverData = match;
    if (match.type === type6) {
      App.ViewMgr.bringPanel("BusinessWarWantedNewPreWar");
      return;
    }
    for (const name of leftForWar) App.ViewMgr.closePanel(name);
    App.ViewMgr.bringPanel("BusinessWarPreWar");
  }

  private onFight(result: proto.SCComFight): void {
    // The server may tell a fight twice: the duel that is on goes on to its own result.
    if (App.ViewMgr.isShow("BusinessBattlePanel")) return;
    this.model.battleResultData = result;
    // Closed here, too, since not every fight has a choice of rivals before it.
    for (const name of leftForWar) App.ViewMgr.closePanel(name);
    App.ViewMgr.bringPanel("BusinessBattlePanel");
  }

  /** Shows how the teams have fared, or tells why none of them could go. */
  private onQuickFight(results: readonly proto.QuickBattleResultData[]): void {
    const { model } = this;
    if (results.length) {
      model.quickBattleResultData = results;
      App.ViewMgr.bringPanel("BusinessWarQuickBattleResult");
    } else {
      const reason = model.quickBattleData.teamList.length ? EVERYBODY_RESTS : NOBODY_CHOSEN;
      App.TipsMgr.ErrorInfo(App.LangMgr.format(reason));
    }
  }

  private onBattleEnd([battleType, isRepeat]: [BattleTypeEnum, boolean]): void {
    if (battleType !== BattleTypeEnum.shang_zhan) return;
    const { battleResultData, curRepotWinInfo } = this.model;
    if (isRepeat) App.ViewMgr.bringPanel("BattleEndView", [curRepotWinInfo]);
    else if (battleResultData?.conWin) App.ViewMgr.bringPanel("BusinessWarResultView");
    else showFailureDialog();
  }
}
