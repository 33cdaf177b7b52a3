import { App } from "../../../core/App";
import { MovieClipBase } from "../../../core/clips/MovieClipBase";
import { PoolMgr } from "../../../core/collections/PoolMgr";
import type { Component } from "../../../platform/kit/Component";
import { getTopWindow } from "../../../ui/guide/topWindow";
import { TaskStatusEnum } from "../../tasks/TaskStatusEnum";
import { TaskUtil } from "../../tasks/TaskUtil";
import { LIST_LEVEL } from "./TaskDetails";

/** Where each effect stands on the strip. */
const places = {
  taskComplete: [-4, 1],
  taskComplete2: [-3, 0],
  taskComplete4: [-3, 3],
  taskTip: [-44, -22],
} as const;

const isOpeningOver = () => App.roleData.openingAni !== -1;
const isGuided = () => !!App.GuideMgr?.isShowGuide();

/** The light around the task strip, and the tip and the finger that lead a beginner to it. */
export class StripHints {
  private readonly light = PoolMgr.create(MovieClipBase, "task");
  private readonly tip = PoolMgr.create(MovieClipBase, "task");
  private readonly finger = PoolMgr.create(MovieClipBase, "taskGuide");

  constructor(
    private readonly holder: Component,
    private readonly fingerPlace: Component,
  ) {}

  /** Lights the strip, in gold when there is something to claim. */
  showLight(): void {
    const { mainTask, branchTaskArr } = TaskUtil.Model;
    const isComplete = mainTask?.state === TaskStatusEnum.complete;
    if (App.roleData.lvl < LIST_LEVEL) {
      if (isComplete) this.play(this.light, "taskComplete");
      else this.light.removeFromParent();
    } else {
      const isClaimable = isComplete || branchTaskArr.some(({ state }) => state === TaskStatusEnum.complete);
      this.play(this.light, isClaimable ? "taskComplete4" : "taskComplete2");
    }
    if (isComplete || App.roleData.lvl >= LIST_LEVEL) this.removeTip();
  }

  /** Shows the tip to a beginner who doesn't touch the screen. */
  showTip(): void {
    const isDoing = TaskUtil.getServMainTaskData()?.state === TaskStatusEnum.doing;
    if (App.roleData.lvl < LIST_LEVEL && isDoing && isOpeningOver() && !isGuided())
      this.play(this.tip, "taskTip");
  }

  removeTip(): void {
    this.tip.removeFromParent();
  }

  /** Points a beginner at the strip while there is nothing else to do. */
  checkFinger(): void {
    if (!this.wantsFinger()) {
      this.removeFinger();
      return;
    }
    const { x, y } = this.fingerPlace.toStage();
    this.finger.playMcByName("guide");
    this.finger.setXY(x, y);
    App.LayerMgr.guideLayer.addChild(this.finger);
  }

  removeFinger(): void {
    this.finger.removeFromParent();
  }

  private wantsFinger(): boolean {
    const state = TaskUtil.getServMainTaskData()?.state;
    const { ViewMgr, GuideMgr, roleData } = App;
    return (
      roleData.lvl < LIST_LEVEL &&
      (ViewMgr.isShowAndVisible("MainView") || ViewMgr.isShowAndVisible("PassMainView")) &&
      (state === TaskStatusEnum.complete ||
        (state === TaskStatusEnum.doing && !!GuideMgr && !GuideMgr.checkCurrTaskGuideEnd())) &&
      isOpeningOver() &&
      !isGuided() &&
      !getTopWindow()
    );
  }

  private play(clip: MovieClipBase, name: keyof typeof places): void {
    clip.playMcByName(name);
    const [x, y] = places[name];
    clip.setXY(x, y);
    if (clip.parent !== this.holder) this.holder.addChild(clip);
  }
}
