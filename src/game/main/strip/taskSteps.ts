// What a tap on a task does, on the strip and in its list.
import { App } from "../../../core/App";
import { NotificationMgr } from "../../../core/notice/NotificationMgr";
import { SoundConst } from "../../../core/sound/SoundConst";
import type { CTask } from "../../../data/tables";
import type { proto } from "../../../net/proto";
import { after, type Delay } from "../../../platform/time/Timers";
import { JumpUtils } from "../../../ui/jump/JumpUtils";
import { TaskUtil } from "../../tasks/TaskUtil";
import type { MainDownIconView } from "../MainDownIconView";

const HASTY_MS = 500;
let pause: Delay | null = null;

/** True for a moment after a claim: another task stands there now, and a hasty second tap isn't meant for it. */
export const hasJustClaimed = (): boolean => pause !== null;

export function claim({ missionId }: proto.MissionData): void {
  pause?.cancel();
  pause = after(HASTY_MS, () => {
    pause = null;
  });
  App.SoundMgr.playEffect("skillup");
  TaskUtil.Ctrl.CS_GetAward(missionId);
}

/** Leads to where a task is done, the first time by its guide. The list of tasks does without `CTask.jump`. */
export function goOn(row: Readonly<CTask>, usesJump: boolean): void {
  App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
  App.ViewMgr.closePanel("BuildInfoView");
  App.ViewMgr.getView("BuildToolView")?.showBuildings();
  App.LayerMgr.mainScene?.newBuilding.dropMisplaced();
  const bar = App.mainDownView as MainDownIconView | undefined;
  if (!bar?.isConIndex(row.sceneIndex)) {
    NotificationMgr.sendNotification("OPEN_MAIN_DOWN_ICON", row.sceneIndex);
  }
  const { GuideMgr } = App;
  const isGuided = row.guideGroup > 0 && !GuideMgr?.recordTaskIdArr.includes(row.id);
  if (GuideMgr && isGuided && !GuideMgr.isOver(row.guideGroup)) {
    GuideMgr.activateGuideID(row.guideGroup, row.id);
    TaskUtil.jumpToScene(row);
  } else if (usesJump && row.jump > 0) JumpUtils.jumpToView(row.jump);
  else TaskUtil.jump(row.condition, row);
}
