import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { CGuide } from "../../data/tables";
import { timers } from "../../platform/time/Timers";
import { getTopWindow } from "../../ui/guide/topWindow";
import { BuildUtils } from "../buildings/BuildUtils";
import type { MainDownIconView } from "../main/MainDownIconView";
import { TaskUtil } from "../tasks/TaskUtil";
import { GuideEngine, type Step } from "./GuideEngine";
import { GuideType } from "./GuideType";

declare module "../../core/App" {
  interface Managers {
    GuideCommonMgr: GuideCommonMgr;
  }
}

/** How long after a touch on something else the guide ends. */
const PATIENCE_MS = 1000;
const FIELD_MS = 800;
const nearFields: readonly string[] = ["MainScene", "BuildInfoView", "BuildToolView"];

/** Shows how a single feature is used, once `TaskUtil.goBy` has led the player there. */
export class GuideCommonMgr extends GuideEngine<Readonly<CGuide>> {
  protected readonly kind = GuideType.common;
  protected readonly table = CGuide;

  /** While a step shows, the camera only goes back to its building. */
  activateGuideID(group: number): void {
    this.cleanClcikCompleteTick();
    if (group < 1) return;
    const { currStepCfg: step } = this;
    if (this.drives && step && App.ViewMgr.isShowAndVisible("GuideView")) {
      if (step.buildId > 0) this.lookAt(step.buildId);
      return;
    }
    const guides = this.guidesOf(group);
    if (!guides.length) return;
    App.ViewMgr.closePanel("BuildInfoView");
    this.begin(guides);
  }

  private lookAt(buildId: number): void {
    BuildUtils.taskBuildId = buildId;
    if (App.LayerMgr.mainScene?.visible) TaskUtil.taskGuideTo();
  }

  protected override onGuideStart({ sceneIndex }: Readonly<CGuide>): void {
    const bar = App.mainDownView as MainDownIconView | undefined;
    if (!bar?.isConIndex(sceneIndex)) NotificationMgr.sendNotification("OPEN_MAIN_DOWN_ICON", sceneIndex);
  }

  protected override getTopWindow() {
    return getTopWindow(["PrisonCellView"]);
  }

  protected override getShowCd(step: Step): number {
    const isField = step.comName === "farmland" && nearFields.includes(step.viewName);
    return isField ? FIELD_MS : super.getShowCd(step);
  }

  protected override showGuide(step: Step): void {
    this.cleanClcikCompleteTick();
    super.showGuide(step);
  }

  /** Called for every touch, before the part that is touched hears of it. */
  completeGuide(): void {
    const isPointing = this.drives && App.guideView?.isPointing;
    if (isPointing && !timers.isRunning(this.cleanGuide, this)) {
      timers.start(PATIENCE_MS, 1, this.cleanGuide, this);
    }
  }

  cleanClcikCompleteTick(): void {
    timers.stop(this.cleanGuide, this);
  }

  override cleanGuide(): void {
    this.cleanClcikCompleteTick();
    super.cleanGuide();
  }
}
