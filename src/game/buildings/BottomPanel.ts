import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { type Skin, skinned } from "../../core/view/skin";
import type { KitPart } from "../../platform/kit/KitObject";
import { root } from "../../platform/kit/Root";
import { stopTweens, tween } from "../../platform/time/Tween";

const SLIDE_MS = 200;
/** The panels that share the lower part of the screen. */
const panels = ["BuildToolView", "BuildInfoView", "OrderMainView"] as const;
const isOneUp = () => panels.some((name) => App.ViewMgr.isShow(name));

/** Closes these panels for something that needs the whole screen, and would lie below them. */
export function clearBottom(): void {
  for (const name of panels) App.ViewMgr.closePanel(name);
}

/** A panel that slides up over the bar of the estate. Only one is open at a time. */
export abstract class BottomPanel extends BaseView {
  static override of<S extends Skin>(skin: S) {
    return skinned(BottomPanel, skin);
  }

  /** The panel has slid up. From then on, the guide points into it. */
  isTweenEnd: boolean;
  private isLeaving: boolean;

  /** The panel is open or slides up. One that slides away has to be opened anew. */
  get isUp(): boolean {
    return this.isShowing && !this.isLeaving;
  }

  /** What `CHANGE_TASK_VIEW_POS` tells while the panel is open, so that others move out of its way. */
  protected abstract get place(): 1 | 2;

  /** The `CTask.condition` whose guide leads here, if one does. */
  protected get guidedTask(): number | undefined {
    return undefined;
  }

  /** The part that slides; by default the whole panel. */
  protected get table(): KitPart | null {
    return this.contentPane;
  }

  /** Called when the panel lies still. Long lists are filled only then. */
  protected onUp(): void {}

  override show(): void {
    if (this.isLeaving) this.hideImmediately();
    for (const name of panels) if (name !== this.clsName) App.ViewMgr.closePanel(name);
    super.show();
  }

  override onShown(): void {
    // The panel has closed itself already, since it had nothing to show.
    if (this.isLeaving) return;
    // The second tap of a double tap is meant for what was there before, so what moves now takes no touches at first.
    for (const display of [this, App.LayerMgr.mainScene, App.mainView]) if (display) root.deafen(display);
    this.slide(this.height, 0, this.onSlidUp);
    this.sendNotification("CHANGE_TASK_VIEW_POS", this.place);
    if (App.TaskUtil.currTaskCfg()?.condition === this.guidedTask) App.GuideMgr.gotoLastGroupGuide();
  }

  private onSlidUp(): void {
    this.isTweenEnd = true;
    this.onUp();
  }

  override hide(): void {
    if (!this.isShowing || this.isLeaving) return;
    this.isLeaving = true;
    this.isTweenEnd = false;
    root.deafen(this, SLIDE_MS);
    this.slide(0, this.height, this.hideImmediately);
  }

  override hideImmediately(): void {
    if (!this.isShowing) return;
    this.isLeaving = this.isTweenEnd = false;
    if (this.table) stopTweens(this.table);
    super.hideImmediately();
    if (!isOneUp()) this.sendNotification("CHANGE_TASK_VIEW_POS", 0);
  }

  private slide(from: number, to: number, then: () => void): void {
    const { table } = this;
    if (!table) return;
    stopTweens(table);
    table.y = from;
    tween<KitPart>(table).to({ y: to }, SLIDE_MS, "quadOut").call(then, this);
  }
}
