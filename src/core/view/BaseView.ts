import type { Panels } from "../../../build/types/classes";
import { listsIn } from "../../data/lists";
import { CSystemOpen } from "../../data/tables";
import type { Display } from "../../platform/display/Display";
import { guard } from "../../platform/events/Emitter";
import type { Button } from "../../platform/kit/Button";
import type { Component } from "../../platform/kit/Component";
import type { PanelKind } from "../../platform/kit/format";
import type { Loader } from "../../platform/kit/Loader";
import { createObject } from "../../platform/kit/Packages";
import { root } from "../../platform/kit/Root";
import { Window } from "../../platform/kit/Window";
import { PictureSource } from "../../platform/resources/PictureSource";
import type { TextField } from "../../platform/text/TextField";
import { timers } from "../../platform/time/Timers";
import { stopTweens, tween } from "../../platform/time/Tween";
import { App } from "../App";
import { EventMgr } from "../events/EventMgr";
import { Log } from "../Log";
import { Bound } from "./Bound";
import { LayerMgr, type LayerName } from "./LayerMgr";
import { placeModalLayer } from "./modalLayer";
import { hangBelowNotch, keepClearOfNotch } from "./notch";
import { type Skin, skinned } from "./skin";
import { ViewExclusionEnum } from "./ViewExclusion";

const ANIMATION_MS = 300;
const SMALL = 0.4;
/** The free height above a popup, and below it for the hint. */
const HINT_ROOM = 60;
/** The settings of each kind of panel. The drawing names the kind, and the class only sets what differs. */
const kinds: Record<PanelKind, Partial<BaseView>> = {
  screen: { isFullScene: true },
  popup: { modal: true, outTouchAndClose: true, default_show_hide_animation: true },
};
/** A panel that any tap closes ignores taps for this long, so that it is seen. */
const SEEN_MS = 500;

/**
 * A panel. `ViewMgr` makes one of each class and keeps it; each time it shows, it enters the stage anew:
 *
 *     export class BagMainPanel extends BaseView.of("Bag/BagMainPanel") {
 *       override initSkin() {}     // once: settings, children
 *       override addEvent() {}     // each time it shows: listeners and notifications; they end by themselves
 *       override initData() {}     // then: fill it, from `extraParams`
 *       override askServer() {}    // then: ask for what it shows; again when it may be out of date
 *       override onFresh() {}      // before the first `draw`, and before that of another tab: back to the top of a list
 *       draw() {}                  // then, and after the notices of `drawnOn` (never without any): tell what is known
 *       override onShown() {}      // when the show animation has ended
 *       override onDispose() {}    // each time it leaves
 *     }
 */
export abstract class BaseView extends Bound(Window) {
  static readonly skin?: Skin;
  /**
   * The feature that the panel belongs to. The panel opens only if the feature is open. When it has left, the server is
   * asked whether the feature's badge stays on.
   */
  static readonly FuncId?: number;
  static checkIsOpen(_showTip = false): boolean {
    return true;
  }
  /** Sample parameters, for a panel that shows nothing without any. */
  static sample?(): unknown[];

  /** The base class of a panel that has this drawing. Its children are typed by name. */
  static of<S extends Skin>(skin: S) {
    return skinned(BaseView, skin);
  }

  readonly clsName = this.constructor.name as keyof Panels;
  default_show_hide_animation = false;
  /** A tap outside closes it. */
  outTouchAndClose = false;
  /** A tap on itself closes it. */
  clickClose = false;
  layer: LayerName = LayerMgr.LAYER_VIEW_TOP;
  exclusion = ViewExclusionEnum.none;
  /** The panel covers the whole scene, which then needn't be drawn. */
  isFullScene = false;
  /** Whether the panel covers the bottom bar of the main screen, too. */
  get hidesBar(): boolean {
    return this.layer === LayerMgr.LAYER_VIEW_TOP;
  }
  /** For screens that leave room for the chat strip of the main screen, which then stays over them. */
  keepsChat = false;
  /** Stretches a panel to the stage, if it isn't modal. */
  isNeedGreyLayer = true;
  /**
   * What the panel was opened with. One that takes parameters gives their types:
   * `override extraParams: [item: BagData, count?: number]`.
   */
  extraParams: readonly unknown[] = [];
  /** Panels that come by themselves are numbered in the order in which they were brought; undefined after a tap. */
  broughtAs: number | undefined;

  loader_bg: Loader | null = null;
  Btn_Title: Component | null = null;
  Btn_Tips: Button | null = null;
  titleIcon: Loader | null = null;
  private title: TextField | null = null;
  private isBuilt = false;
  /** The height of the stage for which the panel was last laid out. */
  private laidOutFor = 0;
  private _isPlaying_ = false;
  private _isClosing = false;
  /** The free height below a popup, for the hint. */
  protected readonly roomBelow: number = HINT_ROOM;
  private lowered: { from: number; to: number } | null = null;

  constructor() {
    super();
    this.on("added", this.addToStage, this);
    this.on("removed", this.removeFromStage, this);
  }

  /** Makes a panel with its children; a panel made by `new` has no `parts` before it shows for the first time. */
  static make<View extends BaseView>(this: new () => View): View {
    const view = new this();
    view.buildOnce();
    return view;
  }

  private buildOnce(): void {
    if (this.isBuilt) return;
    this.isBuilt = true;
    const { skin } = this.constructor as typeof BaseView;
    if (skin) this.contentPane = createObject(skin) as Component;
    const kind = this.contentPane?.panelKind;
    if (kind) Object.assign(this, kinds[kind]);
    this.initSkin();
    // Only now is it known whether the panel is modal.
    guard(this.onResize, this);
    this.laidOutFor = App.stage.height;
  }

  onShown(): void {}

  /** The children in the drawing, by name. */
  override get parts(): object {
    return this.contentPane?.parts ?? {};
  }

  /** The controllers of the drawing, by name. */
  override get pages(): object {
    return this.contentPane?.pages ?? {};
  }

  // --- children with fixed names ---

  override get contentPane(): Component | null {
    return super.contentPane;
  }
  override set contentPane(pane: Component | null) {
    super.contentPane = pane;
    const { frame } = this;
    if (frame) {
      this.loader_bg = frame.getChild("loader_bg");
      this.Btn_Title = frame.getChild("Btn_Title");
      this.title = this.Btn_Title?.getChild("title") ?? frame.getChild("title");
      this.titleIcon = this.Btn_Title?.getChild("titleIcon") ?? frame.getChild("titleIcon");
      this.Btn_Tips = this.Btn_Title?.getChild("Btn_Tips") ?? null;
    }
  }

  protected override get design(): Component | null {
    return this.contentPane;
  }

  get BtnBack(): Button | null {
    return this.contentPane?.getChild("btn_back") ?? null;
  }

  /** Where tab pages go. */
  get compStack(): Component | null {
    return this.frame?.getChild("comp_stack") ?? null;
  }

  setBg(url: string): void {
    if (this.loader_bg) this.loader_bg.url = url;
  }
  setTitleIcon(url: string): void {
    if (this.titleIcon) this.titleIcon.url = url;
  }
  setTitleStr(text: string): void {
    if (this.title) this.title.text = text;
  }

  // --- show and hide ---

  /** Shows or hides the panel, moves the dark layer, and tells the guide. */
  set setVisible(value: boolean) {
    if (value && !this.visible) this.ignoreTouches();
    if (this.layer === LayerMgr.LAYER_SCENE && this.isShowing) {
      if (value) PictureSource.uncover();
      else PictureSource.cover(this);
    }
    this.visible = value;
    if (this.modal) placeModalLayer();
    this.sendNotification("CHECK_GUIDE_STATUS", this.clsName);
  }

  /** Whether the hide animation runs. */
  get isClosing(): boolean {
    return this._isClosing;
  }

  /** The touch that opens a panel can't close it at once, or press what comes to lie under the finger. */
  private ignoreTouches(): void {
    root.deafen(this, this.clickClose ? SEEN_MS : ANIMATION_MS);
  }

  /** A view that is just closing is closed at once and opens afresh. */
  override show(): void {
    this.buildOnce();
    this.finishClosing();
    if (!this.visible) this.setVisible = true;
    if (this.isShowing) {
      this.parent?.addChild(this);
      App.ViewMgr.announcements.stayAbove(this);
      placeModalLayer();
      if (this.isFullScene) App.ViewMgr.placeChat(this);
      return;
    }
    this.ignoreTouches();
    App.ViewMgr.push(this);
    App.LayerMgr.addTo(this.layer, this);
    // The panel may have closed itself, because it has nothing to show.
    if (!this.isShowing) return;
    this.showWin();
    App.ViewMgr.announcements.stayAbove(this);
    placeModalLayer();
    App.ViewMgr.pushFullView(this);
  }

  override hide(): void {
    if (!this.isShowing || this.isClosing) return;
    if (this.modal || this.clickClose) root.deafenBeneath();
    if (!this.default_show_hide_animation || this._isPlaying_) {
      this.hideImmediately();
      return;
    }
    this._isClosing = true;
    root.deafen(this, ANIMATION_MS);
    this.animate(SMALL, 0, "backIn", this.hideImmediately);
  }

  /** To be called before `extraParams` are set for a new opening: closing forgets them. */
  finishClosing(): void {
    if (this.isClosing) this.hideImmediately();
  }

  hideImmediately(): void {
    if (!this.isShowing) return;
    this._isClosing = false;
    this.stopAnimation();
    App.SoundMgr.replayLastBg(this.clsName);
    App.ViewMgr.del(this);
    this.removeFromParent();
    this.alpha = 1;
    placeModalLayer();
    App.ViewMgr.popFullView(this);
    App.ViewMgr.announcements.end(this);
  }

  /** Takes the focus and pulls a view that lies off the screen back onto it. */
  private showWin(): void {
    // A ribbon doesn't take the keyboard from a player who is typing.
    if (this.touchable && this.layer !== LayerMgr.LAYER_TIP) this.requestFocus();
    if (this.x > root.width) this.x = root.width - this.width;
    else if (this.x + this.width < 0) this.x = 0;
    if (this.y > root.height) this.y = root.height - this.height;
    else if (this.y + this.height < 0) this.y = 0;
  }

  setDialogPos(): void {
    this.setPivot(0.5, 0.5);
    this.setXY((root.width - this.width) / 2, (root.height - this.height) / 2);
  }

  private doShowAnimation(): void {
    if (!this.default_show_hide_animation || this._isPlaying_) {
      guard(this.onShown, this);
      return;
    }
    const { guideView } = App;
    if (guideView?.isShowing && guideView.visible) guideView.visible = false;
    this.setDialogPos();
    this.scaleX = this.scaleY = SMALL;
    this.alpha = 0;
    this.animate(1, 1, "backOut", this.onShown);
  }

  private animate(scale: number, alpha: number, ease: "backIn" | "backOut", then: () => void): void {
    stopTweens(this);
    if (ease === "backIn") this.scaleX = this.scaleY = 1;
    this._isPlaying_ = true;
    timers.start(ANIMATION_MS, 1, this.onAnimationOver, this);
    tween<BaseView>(this).to({ scaleX: scale, scaleY: scale, alpha }, ANIMATION_MS, ease).call(then, this);
  }

  private onAnimationOver(): void {
    this._isPlaying_ = false;
  }

  private stopAnimation(): void {
    stopTweens(this);
    timers.stop(this.onAnimationOver, this);
    this._isPlaying_ = false;
    this.scaleX = this.scaleY = 1;
  }

  // --- on the stage ---

  protected override addToStage(): void {
    App.stage.on("resize", this.onResize, this);
    // If the stage has changed since the panel was closed, it gets its new size before it is filled.
    if (this.laidOutFor !== App.stage.height) guard(this.onResize, this);
    this.showClosingHint(this.outTouchAndClose);
    super.addToStage();
    if (!this.isShowing) return;
    guard(this.onResize, this);
    this.doShowAnimation();
    this.on("tap", this.onClickPanel, this);
    EventMgr.addClick(this.BtnBack, this.hide, this);
    this.initTipsBtn();
    const top = this.frame?.getChild("group_top");
    if (top) this.contentPane?.addChild(top);
    this.sendNotification("CHECK_GUIDE_STATUS", this.clsName);
  }

  private removeFromStage(): void {
    root.popups.closeIn(this);
    guard(this.onDispose, this);
    guard(this.removeEvent, this);
    this.removeAllNotice();
    EventMgr.removeObjAllEvent(this);
    this.extraParams = [];
    App.stage.off("resize", this.onResize, this);
    this.laidOutFor = App.stage.height;
    this.off("tap", this.onClickPanel, this);
    this.sendNotification("CHECK_GUIDE_STATUS", this.clsName);
    this.endTimers();
  }

  /** Popups stand in the middle; what isn't modal fills the stage, unless `isNeedGreyLayer` is off. */
  onResize(): void {
    if (!this.contentPane) return;
    const fillsStage = !this.modal && this.isNeedGreyLayer;
    if (fillsStage) this.setSize(App.stage.width, App.stage.height);
    else if (this.modal) this.fitHeight();
    if (this.modal || this.default_show_hide_animation) this.setDialogPos();
    if (!fillsStage || hangBelowNotch(this.contentPane)) return;
    keepClearOfNotch(
      this.frame?.getChild("group_top"),
      this.contentPane.getChild("group_up"),
      this.contentPane.getChild("group_up2"),
    );
  }

  /** On a low screen a popup is lower than designed, so that all of it shows, and the hint below it. */
  private fitHeight(): void {
    const { lowered } = this;
    if (lowered && this.height === lowered.to) this.height = lowered.from;
    const most = App.stage.height - HINT_ROOM - this.roomBelow;
    this.lowered = this.height > most ? { from: this.height, to: most } : null;
    if (this.lowered) this.height = most;
  }

  /** Shows or hides the hint that a tap closes the panel. */
  protected showClosingHint(visible: boolean): void {
    const hint = this.contentPane?.getChild("group_clickTip");
    if (hint) hint.visible = visible;
  }

  onClickPanel(): void {
    if (this.clickClose) this.hide();
    if (this.clsName !== "GMMainPanel") Log.log(this.clsName);
  }

  // --- help ---

  /** The feature that the panel's help explains. */
  protected get helpOf(): number | undefined {
    return (this.constructor as typeof BaseView).FuncId;
  }

  private get tipsIdAry(): readonly (readonly number[])[] {
    const { helpOf } = this;
    return listsIn(CSystemOpen.take(helpOf)?.help);
  }

  /** The help button shows when the feature has help texts. */
  private initTipsBtn(): void {
    if (!this.Btn_Tips) return;
    EventMgr.addClick(this.Btn_Tips, this.onTips, this);
    this.Btn_Tips.visible = this.tipsIdAry.length > 0;
  }

  private onTips(): void {
    App.ViewMgr.openPanel("ComViewHelpDialog", [this.tipsIdAry]);
  }
}

export const isBaseView = (display: Display): display is BaseView => display instanceof BaseView;
