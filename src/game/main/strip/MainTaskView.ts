import { App } from "../../../core/App";
import { EventMgr } from "../../../core/events/EventMgr";
import { SoundConst } from "../../../core/sound/SoundConst";
import { BaseItemView } from "../../../core/view/BaseItemView";
import type { CTask } from "../../../data/tables";
import { Effect } from "../../../engine/avatar/Effect";
import type { proto } from "../../../net/proto";
import { send } from "../../../net/send";
import type { Display } from "../../../platform/display/Display";
import { after, type Delay } from "../../../platform/time/Timers";
import { tween } from "../../../platform/time/Tween";
import type { TouchEvent } from "../../../platform/touch/TouchInput";
import { getTopWindow } from "../../../ui/guide/topWindow";
import type { RewardEntry } from "../../../ui/reward/awards";
import { StoryUtils } from "../../story/StoryUtils";
import type { TaskEnum } from "../../tasks/TaskEnum";
import { TaskStatusEnum } from "../../tasks/TaskStatusEnum";
import { type SelectedTask, TaskUtil } from "../../tasks/TaskUtil";
import { StripHints } from "./StripHints";
import { selected } from "./selectTask";
import { concernsStrip, LIST_LEVEL } from "./TaskDetails";
import { claim, goOn, hasJustClaimed } from "./taskSteps";

const TURN_MS = 300;
const FOLD_MS = 210;
const FLOATER_MS = 250;
const TIP_AFTER_OPENING_MS = 1500;
/** How long the story of a new task waits, so that the player first sees what the last task has brought. */
const STORY_MS = 700;

/** The main task of which the server is told once, when it is complete. */
const STORY_TASK = 1041;
const STORY_NODE = 1;

/** The `CTask.condition` of building tasks, after which the next step needs the map. */
const buildingTasks: readonly number[] = [106, 102, 1005];

/**
 * The strip that shows what to do next. A tap claims a complete task, or leads to where it is done; the toggle unfolds
 * the list of all tasks.
 */
export class MainTaskView extends BaseItemView.of("Main/MainTask") {
  private lastLvl = 0;
  /** True while the new list still has to unfold by itself, once the player looks at the main screen. */
  private isCanPlay = false;
  private lastTaskId = -1;
  /** The story of the main task, until it can be told; else 0. */
  private story = 0;
  /** Missions for whose completion the sound has been played. */
  private readonly isplayCompleteAudioDict = new Set<number>();
  private folding: Delay | null = null;
  private tipDelay: Delay | null = null;
  private hints: StripHints;
  private flash: Effect;

  override initSkin(): void {
    const { com_effect, com_finger } = this.parts;
    this.hints = new StripHints(com_effect, com_finger);
    this.flash = com_effect.addChild(new Effect());
    this.flash.setXY(0, com_effect.height / 2);
    App.mainTask = this;
    // Silver comes in every second, and with it what a beginner may go for: so the finger is checked each second.
    App.TimerMgr.regSecondUpdate(() => this.hints.checkFinger(), this);
    // Listened to for good, so that the strip draws before its list, which listens only while it shows.
    this.onNotices({
      UPDATE_ROLE_LVL: this.onLevel,
      UPDATE_GET_TASK_AWARD: this.showAward,
      UPDATE_TASK: this.onTasks,
      FREE_TIME_STATUS: () => this.hints.showTip(),
      OPENING_ANI_COMPLETE: this.onOpeningOver,
      CLOSE_TASK_TIP_MC: () => this.hints.removeTip(),
      CHECK_GUIDE_STATUS: this.onWindows,
      CHECK_TASK_GUIDE_EFF_STATUS: this.onWindows,
      CHANGE_TASK_VIEW_POS_COMPLETE: () => this.hints.checkFinger(),
      CLOSE_TASK_GUIDE_MC: () => this.hints.removeFinger(),
      Build_AFTER＿PLOT＿END: () => {
        this.visible = true;
      },
      CLOSE_TASK_DETAILS: this.fold,
    });
  }

  override addEvent(): void {
    this.onTaps({ com_task1: this.onStrip });
    this.onPages({ crtl_taskDetails: this.onFold });
    EventMgr.addClick(this.toggle, this.onToggle, this);
  }

  override initData(): void {
    this.lastLvl = App.roleData.lvl;
    this.showToggle();
    this.onTasks();
  }

  private get toggle() {
    return this.parts.com_task1.parts.com_task;
  }
  private get arrow() {
    return this.toggle.parts.img_rotate;
  }
  /** Shows the toggle once there is a list; until then it is just a piece of the strip. */
  private showToggle(): void {
    this.toggle.alpha = App.roleData.lvl >= LIST_LEVEL ? 1 : 0;
  }
  private get hasList(): boolean {
    return App.roleData.lvl >= LIST_LEVEL && TaskUtil.Model.otherTasks.length > 0;
  }

  // --- what it shows ---

  private onTasks(kind?: TaskEnum): void {
    const { mainTask, mainTaskCfg, leadingTask, branchTaskArr } = TaskUtil.Model;
    if (!mainTask || !concernsStrip(kind)) return;
    this.hints.showLight();
    this.hints.checkFinger();
    if (!leadingTask) {
      this.removeFromParent();
      return;
    }
    if (mainTask.state === TaskStatusEnum.complete) this.onReached(mainTask);
    else {
      if (mainTaskCfg?.storyId && leadingTask === mainTask) this.tellStory(mainTaskCfg);
      const isNew = ({ missionId, state }: proto.MissionData) =>
        state === TaskStatusEnum.complete && !this.isplayCompleteAudioDict.has(missionId);
      this.playReached(branchTaskArr.find(isNew));
    }
    this.setCurrTaskData();
  }

  private onReached(task: proto.MissionData): void {
    this.playReached(task);
    if (task.missionId !== STORY_TASK || App.roleData.storyNode === STORY_NODE) return;
    App.roleData.storyNode = STORY_NODE;
    send("CSStoryNode", { storyNode: STORY_NODE });
  }

  private playReached(task: proto.MissionData | undefined): void {
    if (!task || this.isplayCompleteAudioDict.has(task.missionId)) return;
    this.isplayCompleteAudioDict.add(task.missionId);
    App.SoundMgr.playEffect("task");
  }

  /** Tells the story of a task once, after the opening story. */
  private tellStory({ id, storyId }: Readonly<CTask>): void {
    if (App.roleData.openingAni === -1 || TaskUtil.playedStoryIdArr.has(id)) return;
    TaskUtil.playedStoryIdArr.add(id);
    after(STORY_MS, () => {
      this.story = storyId;
      this.beginStory();
    });
  }

  /** Begins the story that waits, unless the player looks at a window. */
  private beginStory(): void {
    if (!this.story || getTopWindow()) return;
    StoryUtils.openStory(this.story, "task_story");
    this.story = 0;
  }

  private get task(): SelectedTask | null {
    return TaskUtil.currSelectedTask ?? selected(TaskUtil.Model.leadingTask);
  }

  setCurrTaskData(): void {
    const { task } = this;
    if (!task) return;
    const { taskComBg, txt_doc, txt_step } = this.parts.com_task1.parts;
    const { missionId, state, curValue, maxValue } = task.record;
    const isComplete = state === TaskStatusEnum.complete;
    const reached = TaskUtil.currSelectedTask ? curValue : Math.min(curValue, maxValue);
    txt_doc.text = TaskUtil.getTaskContent(missionId, task.record);
    txt_step.text = `${reached}/${maxValue}`;
    taskComBg.pages.state.selectedPage = isComplete ? "complete" : "doing";
    if (this.lastTaskId !== -1 && this.lastTaskId !== missionId) this.flash.loadEffect("ui023");
    this.lastTaskId = missionId;
  }

  /** Shows what a task has brought: over the list or the strip, or over a window that covers both. */
  private showAward(gains: readonly RewardEntry[]): void {
    const { com_taskDetails } = this.parts;
    if (getTopWindow()) {
      for (const { baseId, count } of gains) App.TipsMgr.ribbonItem(baseId, Number(count), "+");
      return;
    }
    for (const [i, { baseId, count }] of gains.entries()) {
      after(i * FLOATER_MS, () => {
        const host = com_taskDetails.visible ? com_taskDetails : this.parts.com_task1;
        App.TipsMgr.ResGetTips(host, baseId, Number(count), false, "+", true);
      });
    }
  }

  // --- taps ---

  private onStrip(): void {
    this.hints.removeTip();
    const { task } = this;
    const isCovered = !this.parts.com_task1.parts.taskComBg.visible;
    // The second tap of a hasty player doesn't lead away.
    if (isCovered || !task || hasJustClaimed()) return;
    if (task.record.state === TaskStatusEnum.doing) goOn(task.row, true);
    if (task.record.state !== TaskStatusEnum.complete) return;
    this.claim(task.record);
    if (!buildingTasks.includes(task.row.condition)) return;
    this.sendNotification("CLOSE_BUILD_TOOL_VIEW");
    if (App.GuideMgr?.guideId) after(FOLD_MS, () => this.sendNotification("UPDATE_GUIDE_POS"));
  }

  private claim(task: proto.MissionData): void {
    if (hasJustClaimed()) return;
    // Forgotten, so that the sound is played again if the server refuses the claim.
    this.isplayCompleteAudioDict.delete(task.missionId);
    claim(task);
  }

  autoGetAward(): void {
    const task = TaskUtil.getServMainTaskData();
    if (task?.state === TaskStatusEnum.complete) TaskUtil.Ctrl.CS_GetAward(task.missionId);
  }

  // --- the list ---

  /** Folds or unfolds the list. Without a list, the toggle is a part of the strip. */
  private onToggle(event: TouchEvent): void {
    if (!this.hasList) return;
    event.stop();
    this.toggleList();
  }

  private toggleList(): void {
    const { task } = this;
    if (task?.record.state === TaskStatusEnum.complete) {
      this.claim(task.record);
      return;
    }
    App.SoundMgr.playEffect(SoundConst.BTN_REWARF);
    this.isCanPlay = false;
    this.pages.crtl_taskDetails.selectedPage = this.isUnfolded ? "folded" : "unfolded";
  }

  private get isUnfolded(): boolean {
    return this.pages.crtl_taskDetails.selectedPage === "unfolded";
  }

  private fold(): void {
    this.pages.crtl_taskDetails.selectedPage = "folded";
  }

  /** Folds or unfolds the list. At the end of the movement, when one covers the other, strip and list swap. */
  private onFold(): void {
    const { isUnfolded } = this;
    const { com_task1, com_taskDetails } = this.parts;
    tween<Display>(this.arrow).to({ rotation: isUnfolded ? 180 : 0 }, TURN_MS);
    if (isUnfolded) {
      com_taskDetails.visible = true;
      com_task1.pages.c2.selectedPage = "list";
    }
    this.folding?.cancel();
    this.folding = after(FOLD_MS, () => {
      const { taskComBg, txt_doc, txt_step } = com_task1.parts;
      for (const part of [taskComBg, txt_doc, txt_step]) part.visible = !isUnfolded;
      com_taskDetails.visible = isUnfolded;
      com_task1.pages.c2.selectedPage = isUnfolded ? "list" : "strip";
    });
  }

  setClick(stageX: number, stageY: number): void {
    const { com_taskDetails } = this.parts;
    if (!com_taskDetails.visible) return;
    const isInside = [com_taskDetails, this.toggle].some((part) => {
      const { x, y, width, height } = part.rectToStage();
      return stageX >= x && stageX <= x + width && stageY >= y && stageY <= y + height;
    });
    if (!isInside) this.fold();
  }

  // --- the first steps ---

  private onLevel(): void {
    const { lvl } = App.roleData;
    const reachesList = this.lastLvl < LIST_LEVEL && lvl >= LIST_LEVEL;
    this.lastLvl = lvl;
    if (!reachesList) return;
    this.showToggle();
    this.parts.com_taskDetails.updateTaskData();
    this.isCanPlay = lvl === LIST_LEVEL;
    this.unfoldFirst();
  }

  private onWindows(): void {
    this.beginStory();
    this.unfoldFirst();
    this.hints.checkFinger();
  }

  private unfoldFirst(): void {
    if (!this.isCanPlay || getTopWindow()) return;
    this.hints.removeTip();
    if (this.hasList) this.toggleList();
  }

  private onOpeningOver(): void {
    this.tipDelay?.cancel();
    this.tipDelay = after(TIP_AFTER_OPENING_MS, () => this.hints.showTip());
    this.onTasks();
  }
}
