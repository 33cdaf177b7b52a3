import { App } from "../../core/App";
import { findClass } from "../../core/registry/classes";
import { splitDate } from "../../core/text/dates";
import { clockText } from "../../core/text/durations";
import { AvatarRender } from "../../engine/avatar/AvatarRender";
import { TaskUtil } from "../tasks/TaskUtil";

/** Facts about the running client, one a line. */
export function runFacts(touches: number): string[] {
  const { stage, TimerMgr, roleData, LayerMgr } = App;
  const task = TaskUtil.currTaskCfg();
  const figures = findClass("SpineAvatar")?.numIndex ?? 0;
  const clickPassTime = LayerMgr.mainScene?.touch.clickPassTime ?? 0;
  return [
    `運行時間：${clockText(Math.floor(stage.now / 1000))}`,
    ...(task ? [`當前主綫任務：${task.title} ID: ${task.id}`] : []),
    `SpineAvatar：${figures}     AvatarUint: ${AvatarRender.unitQueue.size}`,
    `${clickPassTime}游戲點擊數：${touches}`,
    `开服时间:${splitDate(TimerMgr.serverOpenTime ?? 0).join(",")}`,
    `创号天数:${roleData.createDay}`,
    `开服天数:${TimerMgr.ServerOpenDays}`,
    `舞台宽高:${stage.width}_${stage.height}`,
  ];
}
