import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { numbersIn } from "../../data/lists";
import { CTask, CTaskGuide } from "../../data/tables";
import { send } from "../../net/send";
import type { MainDownIconView } from "../main/MainDownIconView";
import { TaskUtil } from "../tasks/TaskUtil";
import { checkGuide } from "./checkGuide";
import { GuideEngine } from "./GuideEngine";
import { GuideType } from "./GuideType";

declare module "../../core/App" {
  interface Managers {
    GuideMgr: GuideMgr;
  }
}

const RECORDED = 1;
const OPENING_OVER = 1;
/** `CTask.condition`: workers for one kind of shop. */
const HIRING = 102;

/** Shows step by step how a task is done: the one that the player goes for. */
export class GuideMgr extends GuideEngine<Readonly<CTaskGuide>> {
  protected readonly kind = GuideType.Task;
  protected readonly table = CTaskGuide;

  /** Which guide leads the player; none before the first one. */
  guideType: GuideType | undefined;
  /** Tasks whose guides the player has followed to the end. */
  recordTaskIdArr: number[] = [];
  private taskId = 0;

  get guideId(): number {
    return App.ControllerMgr.getCtr(CtrlConst.GuideCtrl).model.guideId;
  }

  activateGuideID(group: number, taskId: number): void {
    App.GuideCommonMgr.cleanClcikCompleteTick();
    const guides = this.guidesOf(group);
    if (group < 1 || App.ViewMgr.isShowAndVisible("GuideView") || !guides.length) return;
    this.taskId = taskId;
    this.begin(guides);
  }

  checkGuide(guide: Readonly<CTaskGuide>): boolean {
    return checkGuide(guide);
  }
  protected override isDone(guide: Readonly<CTaskGuide>): boolean {
    return checkGuide(guide);
  }
  protected override isEndless({ isLoop }: Readonly<CTaskGuide>): boolean {
    return isLoop === 1;
  }

  /** Ends the guide in another shop than the task's, whose workers don't count. The task strip leads back. */
  onShop(kind: number): void {
    const task = this.drives && this.currGuideCfg ? CTask.take(this.taskId) : null;
    if (task?.condition === HIRING && numbersIn(task.param)[0] !== kind) this.cleanGuide();
  }

  protected override onGroupEnd(): void {
    const { taskId, recordTaskIdArr } = this;
    if (CTask.take(taskId)?.recordGuide !== RECORDED || recordTaskIdArr.includes(taskId)) return;
    recordTaskIdArr.push(taskId);
    send("CSrecordId", { id: taskId });
  }

  /** Ends the guide that leads the player, whichever of the two it is. */
  override cleanGuide(): void {
    if (this.guideType === GuideType.common) App.GuideCommonMgr.cleanGuide();
    else super.cleanGuide();
  }

  /** Whether the main task has no guide that the player could still follow. */
  checkCurrTaskGuideEnd(): boolean {
    return this.isOver(TaskUtil.currTaskCfg()?.guideGroup || -1);
  }
  isOver(group: number): boolean {
    return this.guidesOf(group).every(checkGuide);
  }

  isShowGuide(): boolean {
    return this.isGuideing || App.ViewMgr.isShowAndVisible("GuideView");
  }

  /** The opening play is over: the game begins. */
  completeOpeningAni(): void {
    App.roleData.openingAni = OPENING_OVER;
    App.mainView.setInitViewStatus();
    (App.mainDownView as MainDownIconView | undefined)?.setInitViewStatus();
    send("CSopeningAnimation", {});
    NotificationMgr.sendNotification("OPENING_ANI_COMPLETE");
  }
}
