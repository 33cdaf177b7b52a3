import { EventMgr } from "../../core/events/EventMgr";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import { pairsIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CDailyActive } from "../../data/tables";
import { send, sendOnce } from "../../net/send";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { BagUtils } from "../../ui/items/BagUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { showChest, showContent } from "../../ui/targets/showChest";
import { inTargetOrder } from "../../ui/targets/showTarget";
import { ACTIVITY, dailyProgress, getDailyCfgArr } from "./dailyTasks";
import { TaskEnum } from "./TaskEnum";
import { TaskUtil } from "./TaskUtil";

/** The day's tasks bring activity, and activity opens chests. */
export class DailyTaskView extends BaseView.of("Task/DailyTask") {
  override initSkin(): void {
    this.layer = LayerMgr.LAYER_VIEW;
  }

  override addEvent(): void {
    this.onTaps({
      btn_box1: () => this.openChest(1),
      btn_box2: () => this.openChest(2),
      btn_box3: () => this.openChest(3),
    });
    this.drawnOn("SNYC_DAILY_DATA", "UPDATE_ITEM", "UPDATE_TASK");
    EventMgr.addEvent(this.parts.list_task, "scroll", this.onScroll, this);
  }

  override initData(): void {
    this.parts.list_task.scrollToItem(0);
  }

  override askServer(): void {
    send("CSDailyData", {});
    TaskUtil.Ctrl.CS_MissionList(TaskEnum.Task_daily);
  }

  draw(): void {
    const tasks = inTargetOrder(
      getDailyCfgArr(),
      (task) => dailyProgress(task).state,
      ({ id }) => id,
    );
    this.parts.list_task.show(tasks, (row, task) => row.setData(task));
    this.showActivity();
  }

  private onScroll(): void {
    this.sendNotification("UPDATE_GUIDE_POS_ROLL");
  }

  // --- activity and its chests ---

  private get activity(): number {
    return BagUtils.getCountById(ACTIVITY);
  }

  private showActivity(): void {
    const { txt_active, pro_active, btn_box1, btn_box2, btn_box3 } = this.parts;
    txt_active.text = `${this.activity}`;
    pro_active.value = this.activity;
    for (const [i, button] of [btn_box1, btn_box2, btn_box3].entries()) {
      const chest = rowsOf(CDailyActive)[i];
      if (chest) showChest(button, chest.active, this.stateOf(chest));
    }
  }

  private stateOf({ id, active }: Readonly<CDailyActive>) {
    if (TaskUtil.Model.dailyData.includes(id)) return "had";
    return this.activity >= active ? "ready" : "waits";
  }

  private openChest(grade: 1 | 2 | 3): void {
    const chest = CDailyActive.take(grade);
    const state = chest && this.stateOf(chest);
    if (state === "waits") showContent(this.parts[`btn_box${grade}`], pairsIn(chest?.reward));
    if (state !== "ready") return;
    sendOnce("CSDailyReward", { grade_id: grade });
    RedPointUtil.handleReqPointUpdate(EsystemType.everyDayTask);
  }
}
