import { App } from "../../core/App";
import { DateUtils } from "../../core/text/DateUtils";
import { CMerchants } from "../../data/tables";
import type { proto } from "../../net/proto";
import { RoleUtils } from "../../net/role/RoleUtils";

const KEPT = 1;

/** Somebody has challenged the player. */
export class MarketReportData {
  readonly projectId: string;
  readonly baseProjectId: number;
  readonly cfg: Readonly<CMerchants> | null;
  readonly desc: string;
  readonly timeSrc: string;
  readonly headUrl: string | undefined;

  constructor(readonly serversData: proto.BattleReportData) {
    const { projectId, baseProjectId, win, time, simpleRole } = serversData;
    this.projectId = projectId;
    this.baseProjectId = baseProjectId;
    this.cfg = CMerchants.take(baseProjectId);
    const challenge = "[color=#CE3B3B]挑戰[/color]";
    const project = `[color=#32A758]${this.cfg?.project_name ?? ""}[/color]`;
    this.desc =
      win === KEPT
        ? `試圖${challenge}你在${project}中的位置，最終落敗而歸。`
        : `向你發起${challenge}，並取代了你在${project}的席位。`;
    this.timeSrc = DateUtils.getFormatBySecond4(App.TimerMgr.serverUnixTimeSec - time);
    this.headUrl = simpleRole ? RoleUtils.getHeadUrl(simpleRole.headId) : undefined;
  }
}
