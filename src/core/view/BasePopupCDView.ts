import { BaseView } from "./BaseView";
import { type Skin, skinned } from "./skin";

const FIRST_LOCK_MS = 1500;

/** A popup that no tap closes before the player had time to see it. Its listeners go into `addEvents`. */
export abstract class BasePopupCDView extends BaseView {
  static override of<S extends Skin>(skin: S) {
    return skinned(BasePopupCDView, skin);
  }

  /** How long it is locked when it becomes visible again while it stands open; 1500 ms unless set. */
  locktime: number | undefined;
  private unlocked: boolean;

  get isCanClose(): boolean {
    return !!this.unlocked;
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
    else this.lockFor(this.locktime ?? FIRST_LOCK_MS);
  }

  override onClickPanel(): void {
    if (this.unlocked) super.onClickPanel();
  }

  private lockFor(ms: number): void {
    this.unlock(false);
    this.addTimer(ms, 1, this.onLockOver, this);
  }

  private onLockOver(): void {
    this.unlock(true);
  }

  private unlock(canClose: boolean): void {
    this.removeTimer(this.onLockOver, this);
    this.unlocked = canClose;
    this.showClosingHint(canClose);
  }
}
