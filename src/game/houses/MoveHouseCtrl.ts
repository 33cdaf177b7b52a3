import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { CMove } from "../../data/tables";
import type { proto } from "../../net/proto";
import { showFailureDialog } from "../../ui/dialogs/showFailureDialog";
import { BattleMgr } from "../battle/BattleMgr";
import { BattleTypeEnum } from "../battle/BattleTypeEnum";
import { MoveHouseModel } from "./MoveHouseModel";
import { MoveHouseReq } from "./MoveHouseReq";

const WON = 1;

const hasFighters = (fight: proto.BattleRoundData | undefined): fight is proto.BattleRoundData =>
  !!fight?.myGuest.length && !!fight.otherGuest.length;

export class MoveHouseCtrl extends BaseController {
  override readonly model = new MoveHouseModel();

  override readonly messages: Messages = {
    SCMansionList: {
      done: (answer, { houseId = 0 }) => {
        // An answer without holders doesn't name its house.
        const floor = CMove.take(answer.mansionList[0]?.baseId ?? 0);
        this.model.setPvpList(floor?.house_id ?? houseId, answer);
      },
      tells: "UPDATE_MOVEPVPLIST",
    },
    SCGetBuyMansionList: {
      done: ({ mansionData }) => this.model.setBuyList(mansionData),
      tells: "UPDATE_MOVELIST",
    },
    SCBuyMansion: (outcome) => this.onBought(outcome),
    SCMansionFightReport: ({ roundData }) => {
      if (this.isFighting || !hasFighters(roundData)) return;
      // If another replay is still on, this ends it, and its end resets the flag. So the flag is set afterwards.
      BattleMgr.playBattle(roundData, BattleTypeEnum.qiao_qian);
      this.isPlayRecove = true;
    },
    SCHousemovingReportRoundup: {
      done: ({ roundupData }) => {
        this.model.reportList = roundupData;
      },
      tells: "UPDATE_REPORTLIST",
    },
    SCWorshipSb: {
      done: () => this.model.setWorshipped(),
      says: "膜拜成功！！！",
      tells: "UPDATE_MOVEHOUSE_MOBAI",
    },
  };

  /** True from the answer to a purchase until its fight has been shown. */
  isFighting = false;
  private currentBattleInfo: proto.SCBuyMansion | null = null;
  /** True while a fight is only replayed, which has no result. */
  private isPlayRecove = false;

  protected override regNotification(): void {
    this.onNotices({
      BATTLE_END: this.onBattleEnd,
      Common_CloseFailure_View: () => App.ViewMgr.closePanel("MoveHouseList"),
    });
  }

  private onBought(outcome: proto.SCBuyMansion): void {
    const { success, baseId, overstepNum, roundData } = outcome;
    this.currentBattleInfo = outcome;
    this.model.currentBattleRoundData = roundData;
    if (success === WON) {
      this.model.overStepNum = overstepNum;
      App.roleData.mansionId = baseId;
    } else MoveHouseReq.CSGetBuyMansionList();
    if (!hasFighters(roundData)) {
      this.showOutcome();
      return;
    }
    // The new fight ends a replay that is still on. Its end reads the flags, so they change afterwards.
    BattleMgr.playBattle(roundData, BattleTypeEnum.qiao_qian);
    this.isPlayRecove = false;
    this.isFighting = true;
  }

  private onBattleEnd([type]: [type: BattleTypeEnum, isRepeat: boolean]): void {
    if (type !== BattleTypeEnum.qiao_qian) return;
    if (!this.isPlayRecove) {
      this.showOutcome();
      return;
    }
    this.isPlayRecove = false;
    App.ViewMgr.closePanel("BattleMainView");
  }

  private showOutcome(): void {
    this.isFighting = false;
    if (this.currentBattleInfo?.success === WON) {
      App.ViewMgr.bringPanel("MoveHouseSussView", [this.currentBattleInfo]);
    } else {
      showFailureDialog();
    }
  }
}
