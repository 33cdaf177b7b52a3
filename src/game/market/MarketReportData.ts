import { App } from "../../core/App";
import { agoText } from "../../core/text/durations";
import { CMerchants } from "../../data/tables";
import type { proto } from "../../net/proto";

const KEPT = 1;

/** The report of a challenge to the player, with its texts. */
export class MarketReportData {
  readonly isKept: boolean;
  readonly desc: string;
  readonly timeSrc: string;

  constructor(readonly serversData: proto.BattleReportData) {
    const { baseProjectId, win, time } = serversData;
    const challenge = "[color=#CE3B3B]挑戰[/color]";
    const project = `[color=#32A758]${CMerchants.take(baseProjectId)?.project_name ?? ""}[/color]`;
    this.isKept = win === KEPT;
    this.desc = this.isKept
      ? `試圖${challenge}你在${project}中的位置，最終落敗而歸。`
      : `向你發起${challenge}，並取代了你在${project}的席位。`;
    this.timeSrc = agoText(App.TimerMgr.serverUnixTimeSec - time);
  }
}
