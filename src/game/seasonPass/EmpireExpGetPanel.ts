import { App } from "../../core/App";
import { daysText } from "../../core/text/durations";
import { countDown } from "../../core/time/countDown";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { WEEK_MS } from "../../platform/time/units";
import { RecruitWealthUtil } from "./RecruitWealthUtil";

/** The tasks that bring points this week. */
export class EmpireExpGetPanel extends BaseView.of("RecruitWealth/EmpireExpGet") {
  override addEvent(): void {
    this.onNotices({ EmpireOrder_Update_Task: this.showTasks, EmpireOrder_Update_Info: this.showWeek });
  }

  override initData(): void {
    this.showTasks([]);
    this.showWeek();
  }

  override askServer(): void {
    RecruitWealthUtil.Ctrl.CS_SvMissionData();
  }

  private showWeek(): void {
    const { startTime } = RecruitWealthUtil.Model;
    const week = 1 + Math.floor((App.TimerMgr.serverUnixtime - startTime) / WEEK_MS);
    this.setTitleStr(`第${week}周`);
    countDown(this.parts.txt_time, startTime + week * WEEK_MS, {
      format: (seconds) => `剩余时间:${daysText(seconds)}`,
      over: () => {
        this.showWeek();
        this.askServer();
      },
    });
  }

  private showTasks(tasks: readonly proto.MissionData[]): void {
    this.parts.list.show(tasks, (row, task) => row.setData(task));
  }
}
