import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { type Skin, skinned } from "../../core/view/skin";
import type { KitPart } from "../../platform/kit/KitObject";
import { root } from "../../platform/kit/Root";
import { stopTweens, tween } from "../../platform/time/Tween";

const SLIDE_MS = 200;
/** They share the lower part of the screen. */
const panels = ["BuildToolView", "BuildInfoView", "OrderMainView"] as const;
const isOneUp = () => panels.some((name) => App.ViewMgr.isShow(name));

/** For what needs the whole screen, and lies below them. */
export function clearBottom(): void {
  for (const name of panels) App.ViewMgr.closePanel(name);
}

/** A table that slides up over the bar of the estate. One lies there at a time. */
export abstract class BottomPanel extends BaseView {
  static override of<S extends Skin>(skin: S) {
    return skinned(BottomPanel, skin);
  }

  /** It has come up; the tutorial points into it from then on. */
  isTweenEnd: boolean;
  private isLeaving: boolean;

  /** It lies there or comes up. One that slides away has to be opened anew. */
  get isUp(): boolean {
    return this.isShowing && !this.isLeaving;
  }

  /** What moves out of its way, as `CHANGE_TASK_VIEW_POS` tells. */
  protected abstract get place(): 1 | 2;

  /** The `CTask.condition` whose tutorial leads here, if one does. */
  protected get guidedTask(): number | undefined {
    return undefined;
  }

  /** What slides, where it isn't the whole panel. */
  protected get table(): KitPart | null {
    return this.contentPane;
  }

  /** It lies still: long lists are filled now. */
  protected onUp(): void {}

  override show(): void {
    if (this.isLeaving) this.hideImmediately();
    for (const name of panels) if (name !== this.clsName) App.ViewMgr.closePanel(name);
    super.show();
  }

  override onShown(): void {
    // It has found that it has nothing to show.
    if (this.isLeaving) return;
    // The second tap of a hasty finger is meant for what was under it: all moves out of the panel's way.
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
