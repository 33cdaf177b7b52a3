import { App } from "../../core/App";
import { CN } from "../../core/text/CN";
import { agoText } from "../../core/text/durations";
import { HtmlUtil } from "../../core/text/HtmlUtil";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { isAwaited, sendOnce } from "../../net/send";
import { showPlayer } from "../../ui/players/showPlayer";
import { MoveHouseConst } from "../houses/MoveHouseConst";
import { BusinessUtil } from "./BusinessUtil";
import { gradeTitle } from "./gradeTitle";

const [BEATEN, HELD] = [416011, 416012];
const red = (text: string | number) => HtmlUtil.createColor2(text, "#CE3B3B");
const attacks: Readonly<Record<number, string>> = { 1: "挑釁", 2: red("挑戰") };
const IN_RETURN = "反擊";

/** An attack on the player. */
export class BusinessWarReportItem1 extends BaseItemView.of("BusinessWar/ReportItem") {
  private report: proto.ComBattleReportData;

  override addEvent(): void {
    this.onTaps({ btn_replay: this.replay });
  }

  setData(report: proto.ComBattleReportData): void {
    this.report = report;
    const { simpleRole, time, type, killNum, enemyComBattleScore } = report;
    const { txt_title, txt_time, txt_des, group_score, txt_score, btn_replay } = this.parts;
    const age = Math.floor(App.TimerMgr.serverUnixTimeSec - time);
    showPlayer(this, simpleRole ?? null);
    txt_title.text = gradeTitle(simpleRole?.roleLevel ?? 0);
    txt_time.text = time ? agoText(age) : CN.MARRY_ONLINE;
    btn_replay.visible = age <= MoveHouseConst.MAX_SECOND;
    group_score.visible = enemyComBattleScore !== 0;
    txt_score.text = `-${enemyComBattleScore}`;
    const attack = attacks[type] ?? IN_RETURN;
    txt_des.text = App.LangMgr.format(killNum > 0 ? BEATEN : HELD, [attack, red(killNum)]);
  }

  /** Shows the fight again. Its end names the winner from the report tapped last, so only one may be on its way. */
  private replay(): void {
    if (isAwaited("CSComFightReport")) return;
    const { reportId, killNum, simpleRole } = this.report;
    sendOnce("CSComFightReport", { battleReportId: reportId });
    BusinessUtil.Model.curRepotWinInfo = killNum > 0 ? (simpleRole ?? null) : App.roleData;
  }
}
