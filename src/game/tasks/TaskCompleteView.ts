import { App } from "../../core/App";
import { HtmlUtil } from "../../core/text/HtmlUtil";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import { stopTweens, tween } from "../../platform/time/Tween";
import { ribbonTop } from "../../ui/guide/topWindow";
import { TaskUtil } from "./TaskUtil";

const SHOWN_MS = 2000;
const FADE_MS = 500;
const TOP = 170;
/** The ribbon leads nowhere from these panels: what they show would be cut short, and some would lose their result. */
const unfinished = ["BattleMainView", "BusinessBattlePanel", "SenateZCView"] as const;

/** Tells that the main task is done. */
export class TaskCompleteView extends BaseView.of("Task/TaskComplete") {
  /** The text of the task: the next one may begin before the ribbon shows. */
  override extraParams: [task: string];

  static override sample(): unknown[] {
    return [TaskUtil.Model.getContent()];
  }

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_TIP;
  }

  override addEvent(): void {
    this.onTaps({ com_task: this.toMainScreen });
    this.onNotices({ CHECK_GUIDE_STATUS: this.onResize });
  }

  override initData(): void {
    const [task] = this.extraParams;
    const done = HtmlUtil.createColor2("完成", "#40ad66");
    this.parts.com_task.parts.txt_desc.text = HtmlUtil.createColor2(`${task}(${done})`, "#EFF3E4");
    this.alpha = 1;
    stopTweens(this);
    this.addTimer(SHOWN_MS, 1, this.fade, this);
  }

  override onResize(): void {
    this.setXY((App.stage.width - this.width) / 2, ribbonTop(TOP));
  }

  override onDispose(): void {
    stopTweens(this);
  }

  private fade(): void {
    tween<TaskCompleteView>(this).to({ alpha: 0 }, FADE_MS).call(this.hide, this);
  }

  private toMainScreen(): void {
    this.hide();
    if (unfinished.some((name) => App.ViewMgr.isShow(name))) return;
    this.sendNotification("OPEN_MAIN_DOWN_ICON");
  }
}
