import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { send, sendOnce } from "../../net/send";
import { drawBadges } from "../../ui/badge/news";
import { isMainKind, TaskEnum } from "./TaskEnum";
import { TaskModel } from "./TaskModel";
import { TaskStatusEnum } from "./TaskStatusEnum";
import { goToEstate } from "./taskPlaces";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** The kind of list that has changed; undefined stands for all. */
    UPDATE_TASK: TaskEnum | undefined;
  }
}

const YES = 1;

/** Keeps the player's tasks. Claims change nothing by themselves: the server then sends the new lists. */
export class TaskCtrl extends BaseController {
  override readonly model = new TaskModel();

  override readonly messages: Messages = {
    SCMissionList: ({ type, missionList }) => {
      this.model.fill(type, missionList);
      // The opening story plays on the estate, and goes on there after the connection was lost.
      if (type === TaskEnum.Task_all && App.roleData.openingAni === -1) goToEstate();
      if (isMainKind(type) && missionList[0]?.state === TaskStatusEnum.complete) {
        App.ViewMgr.bringPanel("TaskCompleteView", [this.model.getContent()]);
      }
      this.sendNotification("UPDATE_TASK", type);
    },
    SCdeleteMission: ({ type, missionId }) => {
      if (type !== TaskEnum.Task_branch) return;
      this.model.removeBranches(missionId);
      this.sendNotification("UPDATE_TASK", type);
    },
    SCreturnBranchMissionIdList: {
      done: ({ branchMissionIdList }) => {
        this.model.branchIdCompleteArr = branchMissionIdList;
      },
      tells: "UPDATE_TASK_BRANCH_COMPLET",
    },
    SCDailyData: {
      done: ({ allready_received }) => {
        this.model.dailyData = allready_received;
      },
      tells: "SNYC_DAILY_DATA",
    },
    // The answer doesn't tell which chests are open now.
    SCDailyReward: () => send("CSDailyData", {}),
    SCFinishDaily: {
      always: ({ resultCode }) => {
        this.model.dailyFinish = resultCode === YES;
        drawBadges();
      },
    },
  };

  protected override onLogin(): void {
    this.CS_MissionList(TaskEnum.Task_all);
  }

  CS_MissionList(type: TaskEnum): void {
    send("CSMissionList", { type });
  }

  CS_GetAward(missionId: number): void {
    sendOnce("CSGetAward", { missionId });
  }
}
