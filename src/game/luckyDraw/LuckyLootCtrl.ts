import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import type { proto } from "../../net/proto";
import { send, sendOnce } from "../../net/send";

export type Winner = proto.realTimeRecordingOfLotteryStruct;

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    LuckyLoot_Info_Update: [luck: number, winners: readonly Winner[]];
    /** How the draw went: the new luck and winners, nothing when the server has refused it. */
    LuckyLoot_Result_Update: [luck: number, winners: readonly Winner[]] | null;
  }
}

export class LuckyLootCtrl extends BaseController {
  override readonly messages: Messages = {
    SCrealTimeRecordingOrLuckyValue: ({ luckyValue, Recordings }) =>
      this.sendNotification("LuckyLoot_Info_Update", [luckyValue, Recordings]),
    SCresultOfLottery: {
      done: ({ luckyValue, Recordings }) =>
        this.sendNotification("LuckyLoot_Result_Update", [luckyValue, Recordings]),
      refused: () => this.sendNotification("LuckyLoot_Result_Update", null),
    },
  };

  CS_realTimeRecordingOrLuckyValue(): void {
    send("CSrealTimeRecordingOrLuckyValue", {});
  }

  /** 1 for one draw, 2 for ten. */
  CS_doLottery(type: 1 | 2): void {
    sendOnce("CSdoLottery", { type });
  }
}
