import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import { Log } from "../../core/Log";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import type { Build } from "../../estate/Build";
import type { Display } from "../../platform/display/Display";
import { within } from "../../platform/display/geometry";
import type { Button } from "../../platform/kit/Button";
import { ScrollView } from "../../platform/kit/list/ScrollView";
import { after, type Delay } from "../../platform/time/Timers";
import { isTweening } from "../../platform/time/Tween";
import { detourTo, isDetourTo } from "./detours";
import { findTarget } from "./findTarget";
import type { Step } from "./GuideEngine";
import { GuideMarks } from "./GuideMarks";
import { GuideType } from "./GuideType";
import { MergeHint } from "./MergeHint";
import type { Target } from "./Target";

declare module "../../core/App" {
  interface SharedObjects {
    guideView?: GuideView;
  }
}

/**
 * Where the guide stands with its step:
 *
 *     looking ─▶ pointing ─▶ touched ─▶ closed, if no next step shows
 *        ▲          │           │
 *        └──────────┴───────────┘    the next step, or a target that has moved
 *
 * "looking": the target has yet to come to rest, or to show. If it doesn't, the guide is given up. "pointing": the hand
 * lies on it until the player touches it, or it has gone. "touched": the step is done, and the engine shows the next one.
 * The engine may also close the guide at any time.
 */
type State = "closed" | "looking" | "pointing" | "touched";

const BUILDING_MS = 150;
const HARBOUR_MS = 310;
const RETRY_MS = 100;
const FIRST_WATCH_MS = 300;
const WATCH_MS = 100;
/** If no next step shows for this long after a tap, the player goes on by himself. */
const ANSWER_MS = 3000;
const NOTHING = "0";

/** A target that can't be tapped now isn't pointed at. */
const isReady = (target: Target | null) =>
  !!target?.com.isSeen && (target.com as Partial<Button>).enabled !== false;

/** A target in a panel may come back; one on the map doesn't. */
const isForGood = ({ viewName }: Step) => viewName === "MainScene";

/**
 * Points at what the player is to tap: a thin mask around it, a halo, a hand, and a note beside it. It watches its
 * target, and gives the guide up when that has gone for good.
 */
export class GuideView extends BaseView.of("Guide/GuideView") {
  override extraParams: [step: Step];

  /** The step that shows: the engine's, or a detour back to it. */
  stepCfg: Step;
  private state: State = "closed";
  /** What it points at, while it does. */
  private target: Target | null = null;
  private deadline: Delay | null = null;
  /** The last step whose target was found: the camera doesn't go there again. */
  private seen: Step | null = null;
  /** The player has moved the map since `keepInReach` last looked. */
  private isPanned = false;
  private marks: GuideMarks;
  private readonly merge = new MergeHint();

  get build(): Build | null {
    return this.target?.build ?? null;
  }
  /** The building that is to be dragged on another: from where to where. */
  get way() {
    return this.merge.way;
  }
  get isPointing(): boolean {
    return !!this.target && this.isShowing && this.visible;
  }

  override initSkin(): void {
    App.guideView = this;
    this.layer = LayerMgr.LAYER_GUIDE;
    this.marks = new GuideMarks(this.parts);
  }

  override addEvent(): void {
    this.onNotices({
      UPDATE_GUIDE_POS: this.updatePos,
      UPDATE_GUIDE_POS_ROLL: this.updatePos,
      BUILD_UP_LVL_SUCCEED: this.buildUpLvlSucceed,
    });
    const { mainScene } = App.LayerMgr;
    EventMgr.addEvent(mainScene, "BUILD_TOUCH", this.onBuilding, this);
    EventMgr.addEvent(mainScene, "MOVE_END", this.onPan, this);
    EventMgr.addEvent(mainScene, "ZOOM_END", this.onPan, this);
    EventMgr.addEvent(App.stage, "frame", this.onFrame, this);
  }

  /** The guide may have gone on while the pictures came. */
  override initData(): void {
    const [step] = this.extraParams;
    if (this.engine.currStepCfg === step) this.updateGuideData(step);
    else this.hide();
  }

  override onDispose(): void {
    App.GuideMgr.isGuideing = App.GuideCommonMgr.isGuideing = false;
    this.enter("closed");
    this.seen = null;
    this.merge.end();
    this.marks.clear();
  }

  private get engine() {
    return App.GuideMgr.guideType === GuideType.common ? App.GuideCommonMgr : App.GuideMgr;
  }

  /** The only place where the state changes. If nothing else ends the new one, `then` does after `ms`. */
  private enter(state: State, ms = 0, then?: () => void, target: Target | null = null): void {
    this.deadline?.cancel();
    this.target?.com.off("touchBegin", this.onTarget, this);
    this.state = state;
    this.target = target;
    if (target) {
      if (!target.build) target.com.on("touchBegin", this.onTarget, this);
    } else this.marks.hideFinger();
    this.deadline = then ? after(ms, then, this) : null;
  }

  // --- looking ---

  updateGuideData(step: Step): void {
    this.stepCfg = step;
    this.merge.end();
    const ms = this.getShowCd();
    if (ms) this.enter("looking", ms, () => this.showGuide(true));
    else this.showGuide(true);
  }

  /** How long to wait until the target has come to rest. What the hand lies on already has. */
  private getShowCd(): number {
    const { viewName, buildId } = this.stepCfg;
    if (this.state === "pointing" && this.stepCfg === this.seen) return 0;
    if (viewName === "MainScene" && buildId > 0) return BUILDING_MS;
    return viewName === "OrderMainView" ? HARBOUR_MS : 0;
  }

  /** The first time, screens may scroll to the target, and the camera goes to it. */
  private showGuide(isFirst: boolean, isLast = false): void {
    const { stepCfg: step } = this;
    this.enter("looking");
    const target = findTarget(step, isFirst);
    if (target) {
      const { build } = target;
      const isNew = step !== this.seen;
      this.seen = step;
      if (isNew) this.isPanned = false;
      if (isNew && isFirst && build) App.LayerMgr.mainScene?.moveToBuild(step.buildId, false, build);
      if (build && step.viewName2 === "upLvl") this.merge.begin(build);
      this.setGuide(target);
      this.showIfReady();
      return;
    }
    this.seen = null;
    // While a finger is down, this isn't the last look: the target may come when the finger lifts off.
    const { count } = App.stage.touches;
    const detour = isLast && detourTo(step);
    if (detour) this.turnTo(detour);
    else if (isLast) this.giveUp();
    else this.enter("looking", RETRY_MS, () => this.showGuide(false, !count));
  }

  private giveUp(): void {
    const { id, viewName, viewName2, isList, comName, buildId } = this.stepCfg;
    const place = [viewName, viewName2, isList, comName, buildId || NOTHING].filter(
      (part) => part !== NOTHING,
    );
    Log.error(`the guide ends at step ${id}: there is no ${place.join("/")}`);
    App.GuideMgr.cleanGuide();
  }

  // --- pointing ---

  private setGuide(target: Target): void {
    this.marks.surround(target.com, this.stepCfg, this.merge);
    this.sendNotification("CLOSE_TASK_TIP_MC");
    this.enter("pointing", FIRST_WATCH_MS, this.watch, target);
  }

  private showIfReady(): void {
    const isVisible = isReady(this.target);
    if (this.visible !== isVisible) this.setVisible = isVisible;
  }

  /** Panels, buildings or rows have changed their places, or a new building was called off. */
  private updatePos(): void {
    if (this.state === "pointing") this.showGuide(false);
  }

  /** The mask reaches to the edges of the screen. */
  override onResize(): void {
    super.onResize();
    if (this.marks.hole) this.marks.cover(this.marks.hole);
  }

  /** Keeps the marks on their target while the map pans, lists scroll, and panels slide. */
  private onFrame(): void {
    this.marks.breathe();
    if (!this.marks.areLeft) return;
    if (this.target) this.setGuide(this.target);
    // What the player has touched moves away under his finger: the marks don't surround an empty place.
    else this.marks.clear();
  }

  private onPan(): void {
    this.isPanned = true;
  }

  private watch(): void {
    const { stepCfg: step, target } = this;
    if (!this.isShowing || !App.ViewMgr.isShowAndVisible(step.viewName)) {
      this.hide();
      this.sendNotification("CHECK_TASK_GUIDE_EFF_STATUS");
      return;
    }
    const { mainScene } = App.LayerMgr;
    // While the map is still gliding to the target, the target isn't gone, however long a frame takes.
    const isOnItsWay = !!mainScene && isTweening(mainScene);
    if (!isReady(target) && isForGood(step) && !isOnItsWay) {
      App.GuideMgr.cleanGuide();
      return;
    }
    this.enter("pointing", WATCH_MS, this.watch, target);
    this.showIfReady();
    if (this.visible) this.sendNotification("CLOSE_TASK_GUIDE_MC");
    if (!isOnItsWay) this.keepInReach();
  }

  /** Shows a detour, or the step to which it leads back. */
  private turnTo(step: Step): void {
    this.stepCfg = step;
    this.showGuide(false);
  }

  /** On the map the hand points only at what a finger can reach. */
  private keepInReach(): void {
    const { isPanned, marks, stepCfg, way } = this;
    const { mainScene } = App.LayerMgr;
    const { root, touches, width, height } = App.stage;
    if (!mainScene || stepCfg.viewName !== "MainScene" || touches.isBusy) return;
    // The map goes along with a building that the player carries.
    if (mainScene.carrier.carried) return;
    this.isPanned = false;
    const { x, y } = way?.[0] ?? marks.spot;
    if (within({ x: 0, y: 0, width, height }, x, y) && mainScene.contains(root.hitTest(x, y))) return;
    // A finger that was down before the mask came, or a panel that came late, may have moved the target out of reach.
    // The map glides back, so that it stands between the bars above and the panels below at any zoom.
    if (marks.hole || (way && !isPanned)) mainScene.glideBy(width / 2 - x, height / 3 - y);
    // Without a mask the player goes on alone; the task strip leads back.
    else App.GuideMgr.cleanGuide();
  }

  /** Two buildings have become one. */
  private buildUpLvlSucceed(): void {
    this.merge.end();
    App.ViewMgr.closePanel("BuildToolView");
  }

  // --- touched ---

  /** A touch on a list that still scrolls only stops it, and doesn't count. */
  private onTarget(): void {
    for (let at: Display | null | undefined = this.target?.com; at; at = at.parent) {
      if (at instanceof ScrollView && at.scrollPane.canScroll && at.scrollPane.isFlying) return;
    }
    this.onTouch();
  }

  /** A tap on a building under construction only hurries it on, so the hand stays. */
  private onBuilding(building: Build): void {
    if (building !== this.build) return;
    if (building.building) App.GuideCommonMgr.cleanClcikCompleteTick();
    else this.onTouch();
  }

  private onTouch(): void {
    App.GuideCommonMgr.cleanClcikCompleteTick();
    if (this.merge.isOn) return;
    const { currStepCfg: due } = this.engine;
    if (due && isDetourTo(due, this.stepCfg)) {
      this.turnTo(due);
      return;
    }
    this.enter("touched", ANSWER_MS, this.letGo);
    // A second tap doesn't count for the next step, which is about to show.
    if (this.stepCfg === due) this.engine.doNextStep();
  }

  /**
   * No next step has shown. Without a mask, the guide stays while a finger is down, since it may be panning the map by
   * the target. With a mask, it closes on time, even if the player goes on tapping.
   */
  private letGo(): void {
    if (App.stage.touches.isBusy && !this.marks.hole) this.enter("touched", ANSWER_MS, this.letGo);
    else this.hide();
  }
}
