import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import { numbersIn, pairsIn } from "../../data/lists";
import { CTask } from "../../data/tables";
import type { proto } from "../../net/proto";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { BagUtils } from "../../ui/items/BagUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { showTarget } from "../../ui/targets/showTarget";
import { TaskUtil } from "../tasks/TaskUtil";
import { targetState } from "./tenMillion";

/** The item whose window tells where income comes from. */
const TOKEN = 1035;

export class TenMillionItem extends BaseItemView.of("RecruitWealth/TenMillionItem") {
  private task: proto.MissionData;

  override addEvent(): void {
    this.onTaps({ btn_get: this.claim, btn_go: () => BagUtils.openBagGetAccessView(TOKEN) });
  }

  setData(task: proto.MissionData): void {
    this.task = task;
    const row = CTask.take(task.missionId);
    const { curValue, maxValue } = task;
    const { overLength } = EuiUtils;
    showTarget(this, {
      state: targetState(task) ?? "doing",
      text: row
        ? TaskUtil.getTaskDesc(
            row.condition,
            numbersIn(row.param).map((value) => overLength(value)),
          )
        : "",
      value: curValue,
      max: maxValue,
      gains: pairsIn(row?.reward),
    });
    this.parts.pro_bar.title = `${overLength(curValue)}/${overLength(maxValue)}`;
  }

  private claim(): void {
    TaskUtil.Ctrl.CS_GetAward(this.task.missionId);
    RedPointUtil.handleReqPointUpdate(EsystemType.Ten_Million);
  }
}
