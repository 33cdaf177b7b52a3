import { App } from "../App";
import type { Tick } from "../time/Tick";
import { BaseView } from "./BaseView";
import { type Skin, skinned } from "./skin";

const FIRST_LOCK_MS = 1500;

/** A popup that no tap closes before the player had time to see it. Its listeners go into `addEvents`. */
export abstract class BasePopupCDView extends BaseView {
  static override of<S extends Skin>(skin: S) {
    return skinned(BasePopupCDView, skin);
  }

  /** The lock's length when the popup becomes visible again while it stands open. */
  locktime = FIRST_LOCK_MS;
  private _isCanClose = false;
  private lock: Tick | null = null;

  get isCanClose(): boolean {
    return this._isCanClose;
  }

  addEvents(): void {}

  override addEvent(): void {
    this.addEvents();
    this.unlock(false);
    if (this.visible) this.lockFor(FIRST_LOCK_MS);
  }

  override get visible(): boolean {
    return super.visible;
  }
  override set visible(value: boolean) {
    const changed = value !== super.visible;
    super.visible = value;
    if (!changed || !this.onStage) return;
    if (!value) this.unlock(false);
    else if (!this.lock) this.lockFor(this.locktime);
  }

  override onClickPanel(): void {
    if (this._isCanClose) super.onClickPanel();
  }

  private lockFor(ms: number): void {
    this.unlock(false);
    this.lock = App.TimerMgr.regTick(ms, this.onLockOver, this);
  }

  private onLockOver(): void {
    this.unlock(true);
  }

  private unlock(canClose: boolean): void {
    App.TimerMgr.unregTick(this.lock);
    this.lock = null;
    this._isCanClose = canClose;
    const hint = this.contentPane?.getChild("group_clickTip");
    if (hint) hint.visible = canClose;
  }
}
