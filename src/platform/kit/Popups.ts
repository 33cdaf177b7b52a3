import type { Display } from "../display/Display";
import { stage } from "../stage/Stage";
import type { TouchEvent } from "../touch/TouchInput";
import type { Component } from "./Component";
import type { KitPart } from "./KitObject";

export type PopupSide = "below" | "above";

/** Popups lie open beside their target until a touch begins anywhere else. */
export class Popups {
  private readonly open: KitPart[] = [];
  private readonly targets = new WeakMap<KitPart, Display>();
  /** The popups that the last touch has closed. */
  private closed: readonly KitPart[] = [];
  /** Popups whose closing touch does nothing else. */
  private readonly guarded = new WeakSet<KitPart>();

  constructor(private readonly root: Component) {
    stage.touches.capture.on("touchBegin", this.closeOutside, this);
  }

  /**
   * Places a popup at once, its left edge in line with the target's, and keeps it on the stage; when there's no room on
   * `side`, it takes the other. A popup opened from inside another leaves that one open. The touch that closes a
   * guarded popup does nothing else.
   */
  show(
    popup: KitPart,
    target: Display | null = null,
    side: PopupSide = "below",
    { isGuarded = false } = {},
  ): void {
    if (isGuarded) this.guarded.add(popup);
    else this.guarded.delete(popup);
    if (target) this.targets.set(popup, target);
    else this.targets.delete(popup);
    this.root.addChild(popup);
    if (!this.open.includes(popup)) {
      this.open.push(popup);
      popup.on("removed", this.forget, this);
    }
    this.place(popup, target, side);
  }

  close(popup?: KitPart): void {
    const from = popup ? this.open.indexOf(popup) : 0;
    if (from < 0) return;
    for (const one of this.open.slice(from).reverse()) one.removeFromParent();
  }

  /** Closes the popups whose target lies in a place that goes away. */
  closeIn(place: Display): void {
    const popup = this.open.find((one) => {
      const target = this.targets.get(one);
      return !!target && place.contains(target);
    });
    if (popup) this.close(popup);
  }

  isOpen(popup: KitPart): boolean {
    return this.open.includes(popup);
  }

  /** Whether the popup was open until the current touch: a tap on its target then leaves it closed. */
  wasOpen(popup: KitPart): boolean {
    return this.closed.includes(popup);
  }

  /** Whether the current touch has closed any popup. */
  get hasClosed(): boolean {
    return this.closed.length > 0;
  }

  private place(popup: KitPart, target: Display | null, side: PopupSide): void {
    const { root } = this;
    const box = target?.rectToStage() ?? { x: stage.width / 2, y: stage.height / 2, width: 0, height: 0 };
    const { x, y } = root.fromStage(box.x, box.y);
    const below = y + box.height;
    const above = y - popup.height;
    const fits = side === "below" ? below + popup.height <= root.height : above >= 0;
    const top = (side === "below") === fits ? below : above;
    popup.setXY(
      Math.max(0, Math.min(x, root.width - popup.width)),
      Math.max(0, Math.min(top, root.height - popup.height)),
    );
  }

  /**
   * Runs before anything on the stage hears the touch. A popup's target counts as outside, so that a tap on it can open
   * the popup again.
   */
  private closeOutside(touch: TouchEvent): void {
    const { target, touchId } = touch;
    const inside = this.open.findLastIndex((popup) => popup.contains(target));
    this.closed = this.open.slice(inside + 1).reverse();
    for (const popup of this.closed) popup.removeFromParent();
    if (!this.closed.some((popup) => this.guarded.has(popup))) return;
    touch.stop();
    stage.touches.drop(touchId);
  }

  private forget(): void {
    for (const popup of this.open.filter((one) => one.parent !== this.root)) {
      popup.off("removed", this.forget, this);
      this.open.splice(this.open.indexOf(popup), 1);
    }
  }
}
