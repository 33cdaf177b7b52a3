import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import { numbersIn } from "../../data/lists";
import { CTaskGuideStep } from "../../data/tables";
import type { Build } from "../../estate/Build";
import type { Display } from "../../platform/display/Display";
import { type Rect, within } from "../../platform/display/geometry";
import type { Button } from "../../platform/kit/Button";
import { ScrollView } from "../../platform/kit/list/ScrollView";
import { timers } from "../../platform/time/Timers";
import { isTweening } from "../../platform/time/Tween";
import { findTarget } from "./findTarget";
import type { Step } from "./GuideEngine";
import { GuideMarks } from "./GuideMarks";
import { GuideType } from "./GuideType";
import { MergeHint } from "./MergeHint";
import { isBankButton } from "./mapTargets";
import { isTweenEnd } from "./showDelay";
import type { Target } from "./Target";

declare module "../../core/App" {
  interface SharedObjects {
    guideView?: GuideView;
  }
}

const RETRY_MS = 100;
const BUILDING_MS = 150;
const HARBOUR_MS = 310;
const FIRST_WATCH_MS = 300;
const WATCH_MS = 100;
/** If no next step shows for this long after a tap, the player goes on by himself. */
const ANSWER_MS = 3000;
const WITH_MASK = 1;
const NOTHING = "0";

/** For steps that wait until a building is confirmed: the step that leads back if the player has called it off. */
const detours: Readonly<Record<number, number>> = { 5: 12, 6: 13, 7: 14 };
const isConfirming = ({ viewName2, comName }: Step) => viewName2 === "operationView" && comName === "btn_ok";

/** A target that can't be tapped now isn't pointed at. */
const isReady = (target: Target | null) =>
  !!target?.com.isSeen && (target.com as Partial<Button>).enabled !== false;

/** A target in a panel may come back; one on the map doesn't. */
const isForGood = (step: Step) => step.viewName === "MainScene" || isBankButton(step);

/**
 * Points at what the player is to tap: a thin mask around it, a halo, a hand, and a note beside it. It watches its
 * target, and gives the guide up when that has gone for good.
 */
export class GuideView extends BaseView.of("Guide/GuideView") {
  override extraParams: [step: Step];

  /** The step that shows: the engine's, or a detour back to it. */
  stepCfg: Step;
  private target: Target | null = null;
  /** What the player has touched, while the marks around it stay. */
  private touched: Target | null = null;
  private isInsert: boolean;
  private isRetry: boolean;
  /** The camera has gone to what the step points at. */
  private isLookedAt: boolean;
  /** The player has moved the map since `keepInReach` last looked. */
  private isPanned: boolean;
  /** Only places have changed since the last time, not the step. */
  private isUpdateBuildPos: boolean;
  /** Where the target was when all was laid out around it. */
  private area: Rect;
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
      UPDATE_GUIDE_POS_ROLL: this.updatePosRoll,
      BUILD_UP_LVL_SUCCEED: this.buildUpLvlSucceed,
    });
    App.stage.on("frame", this.followTarget, this);
    App.LayerMgr.mainScene?.on("BUILD_TOUCH", this.onBuilding, this);
    App.LayerMgr.mainScene?.on("MOVE_END", this.onPan, this);
    App.LayerMgr.mainScene?.on("ZOOM_END", this.onPan, this);
  }

  /** The guide may have gone on while the pictures came. */
  override initData(): void {
    const [step] = this.extraParams;
    if (this.engine.currStepCfg === step) this.updateGuideData(step);
    else this.hide();
  }

  override removeEvent(): void {
    App.stage.off("frame", this.followTarget, this);
    App.LayerMgr.mainScene?.off("BUILD_TOUCH", this.onBuilding, this);
    App.LayerMgr.mainScene?.off("MOVE_END", this.onPan, this);
    App.LayerMgr.mainScene?.off("ZOOM_END", this.onPan, this);
  }

  override onDispose(): void {
    for (const wait of [this.lookUp, this.watch, this.letGo]) timers.stop(wait, this);
    App.GuideMgr.isGuideing = App.GuideCommonMgr.isGuideing = false;
    this.forgetTarget();
    this.merge.end();
    this.clearMarks();
  }

  private get engine() {
    return App.GuideMgr.guideType === GuideType.common ? App.GuideCommonMgr : App.GuideMgr;
  }

  updateGuideData(step: Step): void {
    // The camera goes to the target of a new step once, and doesn't come back to it.
    if (step !== this.stepCfg) this.forgetTarget();
    this.stepCfg = step;
    this.isInsert = this.isUpdateBuildPos = false;
    this.merge.end();
    this.showGuide(true);
  }

  // --- finding the target ---

  private showGuide(isFirst: boolean): void {
    timers.stop(this.letGo, this);
    timers.stop(this.watch, this);
    this.marks.hideFinger();
    if (isFirst) this.isRetry = false;
    const ms = this.getShowCd();
    if (ms) timers.start(ms, 1, this.lookUp, this, isFirst);
    else this.lookUp(isFirst);
  }

  /** How long to wait until the step's target has come to rest. */
  private getShowCd(): number {
    const { viewName, buildId } = this.stepCfg;
    if (viewName === "MainScene" && buildId > 0 && !this.isUpdateBuildPos) return BUILDING_MS;
    return viewName === "OrderMainView" && !this.merge.isOn ? HARBOUR_MS : 0;
  }

  private lookUp(isFirst: boolean): void {
    const { stepCfg: step } = this;
    this.touched = null;
    this.dropTarget();
    this.target = findTarget(step, isFirst);
    const { build, com } = this.target ?? {};
    if (build && isFirst && !this.isLookedAt) App.LayerMgr.mainScene?.moveToBuild(step.buildId, false, build);
    this.isLookedAt = !!com;
    if (build && step.viewName2 === "upLvl") this.merge.begin(build);
    if (com) {
      if (!build) com.on("touchBegin", this.onTarget, this);
      this.setGuide();
      this.showIfReady();
    } else if (this.isRetry) this.giveUp();
    else {
      // While a finger is down, this isn't the last look: the target may come when the finger lifts off.
      this.isRetry = !App.stage.touches.count;
      timers.start(RETRY_MS, 1, this.lookUp, this, false);
    }
  }

  private forgetTarget(): void {
    this.dropTarget();
    this.isLookedAt = this.isPanned = false;
  }

  private dropTarget(): void {
    this.target?.com.off("touchBegin", this.onTarget, this);
    this.target = null;
  }

  private giveUp(): void {
    const { id, viewName, viewName2, isList, comName, buildId } = this.stepCfg;
    const place = [viewName, viewName2, isList, comName, buildId || NOTHING].filter(
      (part) => part !== NOTHING,
    );
    Log.error(`the guide ends at step ${id}: there is no ${place.join("/")}`);
    App.GuideMgr.cleanGuide();
  }

  // --- laying out ---

  private setGuide(): void {
    const { stepCfg: step, target } = this;
    if (!target) return;
    const area = target.com.rectToStage();
    this.area = area;
    const [dx = 0, dy = 0] = numbersIn(step.offsetXY);
    const [width = area.width, height = area.height] = numbersIn(step.areaWH);
    const hole = { x: area.x + dx, y: area.y + dy, width, height };
    this.marks.cover(step.induction === WITH_MASK && !this.merge.isOn ? hole : null);
    const [fingerX = 0, fingerY = 0] = numbersIn(step.offsetXY2);
    const x = Math.floor(hole.x + area.width / 2 + fingerX);
    const y = Math.floor(hole.y + area.height / 2 + fingerY);
    this.marks.point({ x, y }, step.fingerPos);
    if (this.merge.way) this.marks.dragAlong(...this.merge.way);
    this.showTip(area);
    this.sendNotification("CLOSE_TASK_TIP_MC");
    timers.start(FIRST_WATCH_MS, 1, this.watch, this);
  }

  private showTip(area: Rect): void {
    const { desc, pos } = this.stepCfg;
    const tip = App.ViewMgr.getView("GuideTip");
    if (desc === NOTHING || !desc) App.ViewMgr.closePanel("GuideTip");
    else if (tip) tip.updateData(desc, area, pos);
    else App.ViewMgr.bringPanel("GuideTip", [desc, area, pos]);
  }

  /** The player has done the step; the next one is up to the engine. */
  private get isOver(): boolean {
    return timers.isRunning(this.letGo, this);
  }

  /** The mask reaches to the edges of the screen. */
  override onResize(): void {
    super.onResize();
    if (this.marks.hole) this.marks.cover(this.marks.hole);
  }

  /** Keeps the marks on their target while the map pans, lists scroll, and panels slide. */
  private followTarget(): void {
    this.marks.breathe();
    const marked = this.target ?? this.touched;
    if (!marked) return;
    const { x, y, width, height } = marked.com.rectToStage();
    const { area } = this;
    const isSame = x === area.x && y === area.y && width === area.width && height === area.height;
    if (isSame) return;
    if (this.target) this.setGuide();
    else this.clearMarks();
  }

  /** Removes the marks if the target moves away under the finger, so that they don't surround an empty place. */
  private clearMarks(): void {
    this.touched = null;
    this.marks.clear();
    App.ViewMgr.closePanel("GuideTip");
  }

  private updatePos(): void {
    if (this.isOver) return;
    this.isUpdateBuildPos = true;
    this.showGuide(false);
  }

  private onPan(): void {
    this.isPanned = true;
  }

  private updatePosRoll(): void {
    if (!this.target) return;
    this.isUpdateBuildPos = false;
    this.showGuide(false);
  }

  // --- the player does it ---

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
    this.touched = this.target;
    this.dropTarget();
    const { currStepCfg } = this.engine;
    if (this.isInsert && currStepCfg) {
      this.isInsert = false;
      this.stepCfg = currStepCfg;
      this.updatePos();
      return;
    }
    timers.stop(this.watch, this);
    this.marks.hideFinger();
    timers.start(ANSWER_MS, 1, this.letGo, this);
    // A second tap doesn't count for the next step, which is about to show.
    if (this.stepCfg === currStepCfg) this.engine.doNextStep();
  }

  /** Waits on while the player pans the map by the target; but a mask holds nobody longer because he taps on. */
  private letGo(): void {
    if (App.stage.touches.isBusy && !this.marks.hole) timers.start(ANSWER_MS, 1, this.letGo, this);
    else this.hide();
  }

  /** Two buildings have become one. */
  private buildUpLvlSucceed(): void {
    this.merge.end();
    App.ViewMgr.closePanel("BuildToolView");
  }

  // --- watching the target ---

  private watch(): void {
    const { stepCfg: step, target } = this;
    if (!this.isShowing || !App.ViewMgr.isShowAndVisible(step.viewName)) {
      this.sendNotification("CHECK_TASK_GUIDE_EFF_STATUS");
      return;
    }
    const { mainScene } = App.LayerMgr;
    // While the map is still gliding to the target, the target isn't gone, however long a frame takes.
    const isOnItsWay = !!mainScene && isTweening(mainScene);
    if (isReady(target) || !isForGood(step) || isOnItsWay) {
      this.showIfReady();
      if (this.visible) this.sendNotification("CLOSE_TASK_GUIDE_MC");
      timers.start(WATCH_MS, 1, this.watch, this);
      if (!isOnItsWay) this.keepInReach();
    } else if (isConfirming(step) && isTweenEnd("BuildToolView")) this.leadBack(step);
    else App.GuideMgr.cleanGuide();
  }

  /** On the map the hand points only at what a finger can reach. */
  private keepInReach(): void {
    const { isPanned, marks, parts, stepCfg, way } = this;
    const { mainScene } = App.LayerMgr;
    const { root, touches, width, height } = App.stage;
    if (!mainScene || stepCfg.viewName !== "MainScene" || touches.isBusy) return;
    // The map goes along with a building that the player carries.
    if (mainScene.carrier.carried) return;
    this.isPanned = false;
    const { hole } = marks;
    const hand = way?.[0] ?? parts.comp_finger;
    const x = hole ? hole.x + hole.width / 2 : hand.x;
    const y = hole ? hole.y + hole.height / 2 : hand.y;
    if (within({ x: 0, y: 0, width, height }, x, y) && mainScene.contains(root.hitTest(x, y))) return;
    // A finger that was down before the mask came, or a panel that came late, may have moved the target out of reach.
    // The map glides back, so that it stands between the bars above and the panels below at any zoom.
    if (hole || (way && !isPanned)) mainScene.glideBy(width / 2 - x, height / 3 - y);
    // Without a mask the player goes on alone; the task strip leads back.
    else App.GuideMgr.cleanGuide();
  }

  private showIfReady(): void {
    const isVisible = isReady(this.target);
    if (this.visible !== isVisible) this.setVisible = isVisible;
  }

  /** The building was called off, and the player is back at the cards. */
  private leadBack({ id }: Step): void {
    const detour = CTaskGuideStep.take(detours[id] ?? null);
    if (!detour) {
      App.GuideMgr.cleanGuide();
      return;
    }
    this.stepCfg = detour;
    this.isInsert = true;
    this.showGuide(false);
  }
}
