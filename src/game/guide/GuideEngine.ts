import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { SingtonCls } from "../../core/SingtonCls";
import { LayerMgr } from "../../core/view/LayerMgr";
import { numbersIn } from "../../data/lists";
import type { ListCell } from "../../data/table";
import { CTaskGuideStep } from "../../data/tables";
import { timers } from "../../platform/time/Timers";
import { getTopWindow } from "../../ui/guide/topWindow";
import type { MainDownIconView } from "../main/MainDownIconView";
import { StoryUtils } from "../story/StoryUtils";
import type { GuideType } from "./GuideType";
import { getShowCd, isTweenEnd } from "./showDelay";

export type Step = Readonly<CTaskGuideStep>;

/** What the rows of both tables of guides have in common. */
export interface Guide {
  readonly id: number;
  readonly guideGroup: number;
  readonly sceneIndex: number;
  readonly step: ListCell<number>;
}

interface GuideTable<Row> {
  readonly hash: { readonly proto: Readonly<Record<string, Row>> };
}

const NO_VOICE = "0";
/** How often to look whether the finger has lifted off. */
const FINGER_MS = 50;
/** Buildings whose steps are skipped once a building's panel is open. */
const firstShops: readonly number[] = [1, 2, 3];
/** The tag of a guide's dialogues. */
const TAG = "guide";

/**
 * Leads the player through the guides of a group, one after another, each step by step. It decides which step is due
 * and when it may show; `GuideView` points at its target and tells when that is touched. Only one of the two engines
 * drives the screen at a time.
 */
export abstract class GuideEngine<Row extends Guide> extends SingtonCls {
  protected abstract readonly kind: GuideType;
  protected abstract readonly table: GuideTable<Row>;

  currGuideCfg: Row | null = null;
  isGuideing = false;
  private guides: readonly Row[] = [];
  private guideIndex = 0;
  private steps: readonly number[] = [];
  private stepIndex = 0;
  private isStoryPlaying = false;
  /** Dialogues that the player has heard since the client started, as "group-dialogue". */
  private readonly heard = new Set<string>();
  private lastVoice = NO_VOICE;

  constructor() {
    super();
    NotificationMgr.listen(
      {
        CHECK_GUIDE_STATUS: this.checkGuideStatus,
        UPDATE_TASK: this.syncTaskStatus,
        UPDATE_TASK_BRANCH_COMPLET: this.syncTaskStatus,
        UPDATE_ROLE_SILVER: this.syncTaskStatus,
        SNYC_CASTLE_TASK: this.syncTaskStatus,
        STORY_PLAYOVER: this.storyEnd,
      },
      this,
    );
  }

  // --- where the player is ---

  get currStepCfg(): Step | null {
    return CTaskGuideStep.take(this.steps[this.stepIndex] ?? null);
  }

  protected get drives(): boolean {
    return App.GuideMgr.guideType === this.kind;
  }

  protected guidesOf(group: number): Row[] {
    return Object.values(this.table.hash.proto)
      .filter(({ guideGroup }) => guideGroup === group)
      .sort((a, b) => a.id - b.id);
  }

  /** Whether the guide's goal is reached, whichever step the player is at. */
  protected isDone(_guide: Row): boolean {
    return false;
  }
  /** Whether the guide goes on until it is done, always with the step that the player has before him. */
  protected isEndless(_guide: Row): boolean {
    return false;
  }
  protected onGuideStart(_guide: Row): void {}
  protected onGroupEnd(): void {}

  // --- from guide to guide, from step to step ---

  protected begin(guides: readonly Row[]): void {
    App.GuideMgr.guideType = this.kind;
    this.cleanGuide();
    this.guides = guides;
    this.doNextGuide();
  }

  private doNextGuide(): void {
    while (this.guides[this.guideIndex] && this.isDone(this.guides[this.guideIndex] as Row))
      this.guideIndex++;
    const guide = this.guides[this.guideIndex];
    if (!guide) {
      this.cleanGuide();
      this.onGroupEnd();
      return;
    }
    this.currGuideCfg = guide;
    this.steps = numbersIn(guide.step);
    this.stepIndex = 0;
    this.onGuideStart(guide);
    this.showIfSeen();
  }

  private leaveGuide(): void {
    this.guideIndex++;
    this.doNextGuide();
  }

  /** The player has found the way alone, so only the last guide goes on. */
  gotoLastGroupGuide(): void {
    if (!this.currGuideCfg || !this.drives) return;
    this.guideIndex = this.guides.length - 1;
    this.doNextGuide();
  }

  doNextStep(): void {
    this.cancelShow();
    const { currGuideCfg: guide } = this;
    if (!guide || !this.steps.length) return;
    const isEndless = this.isEndless(guide);
    const isLast = this.stepIndex >= this.steps.length - 1;
    if (this.isDone(guide) || (isLast && !isEndless)) {
      this.leaveGuide();
      return;
    }
    if (!isEndless) this.stepIndex++;
    if (this.isOnTab(guide)) this.showIfSeen();
  }

  /** Skips a step that needn't show. An endless guide doesn't skip, but waits for the next change. */
  private skipStep(): void {
    const { currGuideCfg: guide } = this;
    if (guide && (!this.isEndless(guide) || this.isDone(guide))) this.doNextStep();
  }

  private isOnTab({ sceneIndex }: Row): boolean {
    return !!(App.mainDownView as MainDownIconView | undefined)?.isConIndex(sceneIndex);
  }

  private showIfSeen(): void {
    const { currStepCfg: step } = this;
    if (!step) return;
    if (isOpen(step)) this.showGuide(step);
    else Log.log(`guide ${this.currGuideCfg?.id}: step ${step.id} waits for ${step.viewName}`);
  }

  // --- showing a step ---

  protected showGuide(step: Step): void {
    this.cancelShow();
    if (isThereAlready(step)) {
      this.skipStep();
      return;
    }
    if (step.voice !== NO_VOICE && step.voice === this.lastVoice) App.SoundMgr.stopDialogue();
    this.isGuideing = true;
    if (step.storyId > 0) {
      if (this.isStoryPlaying || !this.tell(step.storyId)) return;
    } else timers.start(this.getShowCd(step), 1, this.showGuideView, this);
    this.lastVoice = step.voice;
    if (step.voice !== NO_VOICE) App.SoundMgr.playDialogue(step.voice);
  }

  protected getShowCd({ viewName }: Step): number {
    return getShowCd(viewName);
  }

  private cancelShow(): void {
    timers.stop(this.showGuideView, this);
  }

  private showGuideView(): void {
    // The guide's mask would take the tap from a finger that is still down.
    if (App.stage.touches.isBusy) {
      timers.start(FINGER_MS, 1, this.showGuideView, this);
      return;
    }
    const { currStepCfg: step } = this;
    // The other engine may have begun meanwhile.
    if (!step || !this.drives) return;
    if (App.guideView?.isShowing) App.guideView.updateGuideData(step);
    else App.ViewMgr.bringPanel("GuideView", [step]);
  }

  private closeViews(): void {
    App.ViewMgr.closePanel("GuideView");
    App.ViewMgr.closePanel("GuideTip");
  }

  /** Tells a dialogue, unless the player has heard it already. Returns whether it is being told. */
  private tell(storyId: number): boolean {
    const key = `${this.currGuideCfg?.guideGroup}-${storyId}`;
    if (App.TaskUtil.currTaskCfg() && this.heard.has(key)) {
      this.skipStep();
      return false;
    }
    this.isStoryPlaying = true;
    this.heard.add(key);
    App.ViewMgr.closePanel("GuideView");
    StoryUtils.openStory(storyId, TAG);
    return true;
  }

  // --- what happens meanwhile ---

  /** A view came, went, or changed its visibility. */
  private checkGuideStatus(view: string): void {
    if (!this.drives || view === "GuideView" || view === "GuideTip") return;
    const { currGuideCfg: guide } = this;
    if (App.roleData.openingAni === -1 || !guide || !this.currStepCfg) {
      this.cleanGuide();
      return;
    }
    if (this.isDone(guide)) {
      this.leaveGuide();
      return;
    }
    if (this.isEndless(guide))
      this.stepIndex = Math.max(
        0,
        this.steps.findIndex((id) => this.isInSight(id)),
      );
    const step = this.currStepCfg;
    if (this.isOnTab(guide) && this.isInSight(step.id)) this.showGuide(step);
    else {
      this.cancelShow();
      this.isGuideing = false;
      this.closeViews();
      if (this.isAhead()) this.skipStep();
    }
  }

  /** Whether the player is already in the window of the next step, or of the next guide. */
  private isAhead(): boolean {
    const [first] = numbersIn(this.guides[this.guideIndex + 1]?.step);
    const next = CTaskGuideStep.take(this.steps[this.stepIndex + 1] ?? first ?? null);
    return !!next && next.viewName === this.getTopWindow()?.clsName;
  }

  protected getTopWindow() {
    return getTopWindow();
  }

  private isInSight(stepId: number): boolean {
    const step = CTaskGuideStep.take(stepId);
    return !!step && isOpen(step) && !this.isCovered(step);
  }

  private isCovered({ viewName }: Step): boolean {
    const cover = this.getTopWindow();
    if (!cover || cover.clsName === viewName) return false;
    const { layerSortDict, LAYER_SCENE } = LayerMgr;
    const layer = viewName === "MainScene" ? LAYER_SCENE : App.ViewMgr.viewClzObj(viewName)?.layer;
    // Seeds and the card of a player have no layer, since they lie over everything.
    return !!layer && layerSortDict[layer] <= layerSortDict[cover.layer];
  }

  private syncTaskStatus(): void {
    const { currGuideCfg: guide } = this;
    if (this.drives && guide && this.isDone(guide)) this.leaveGuide();
  }

  private storyEnd([group, tag]: readonly unknown[] = []): void {
    if (!this.isStoryPlaying || tag !== TAG) return;
    this.isStoryPlaying = false;
    // A task that was done meanwhile has led on already.
    if (this.drives && this.currStepCfg?.storyId === group) this.doNextStep();
  }

  cleanGuide(): void {
    this.isGuideing = false;
    this.cancelShow();
    this.guideIndex = this.stepIndex = 0;
    this.currGuideCfg = null;
    this.steps = [];
    this.closeViews();
  }
}

/** On the map there is nothing to point at before the buildings stand. */
const isOpen = ({ viewName }: Step): boolean =>
  App.ViewMgr.isShowAndVisible(viewName) && (viewName !== "MainScene" || !!App.LayerMgr.mainScene?.isBuilt);

/** Whether the step only leads to where the player is already. */
function isThereAlready({ viewName, viewName2, comName, buildId }: Step): boolean {
  const isToTool = viewName === "MainView" && viewName2 === "MainBuildIcon" && comName === "btn_jianzhu";
  if (isToTool) return App.ViewMgr.isShowAndVisible("BuildToolView");
  return firstShops.includes(buildId) && isTweenEnd("BuildInfoView");
}
