import type { Container } from "pixi.js";
import type { Display } from "../../display/Display";
import { type Rect, within } from "../../display/geometry";
import { callLater } from "../../time/later";
import { Component } from "../Component";
import type { NodeOptions } from "../format";
import { type Scrolled, ScrollPane } from "./ScrollPane";

export interface Margin {
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

const NO_MARGIN: Margin = { left: 0, top: 0, right: 0, bottom: 0 };

/** A component that shows its children through a scroll pane, and may be smaller than what they cover. */
export class ScrollView<P extends object = Component["parts"]> extends Component<P> implements Scrolled {
  readonly scrollPane = new ScrollPane(this);
  private readonly view: Rect = { x: 0, y: 0, width: 0, height: 0 };
  private _margin = NO_MARGIN;

  override apply(options: NodeOptions): void {
    super.apply(options);
    this.scrollPane.apply(options);
    if (options.margin) {
      const [left, top, right, bottom] = options.margin;
      this.margin = { left, top, right, bottom };
    }
    this.invalidate();
  }

  override joinOwner(owner: Component, options: NodeOptions): void {
    super.joinOwner(owner, options);
    const controller = options.pageController && owner.getController(options.pageController);
    if (controller) this.scrollPane.tieTo(controller);
  }

  /** Room that is kept free around the content; the view is what is left. */
  get margin(): Margin {
    return this._margin;
  }
  set margin(value: Margin) {
    this._margin = value;
    this.invalidate();
  }

  get viewWidth(): number {
    return this.width - this._margin.left - this._margin.right;
  }
  get viewHeight(): number {
    return this.height - this._margin.top - this._margin.bottom;
  }

  settle(): void {
    if (this.disposed) return;
    let right = 0;
    let bottom = 0;
    for (const child of this.children) {
      if (!child.visible) continue;
      right = Math.max(right, child.x + child.width);
      bottom = Math.max(bottom, child.y + child.height);
    }
    this.fitPane(right, bottom);
    this.scrollPane.show();
  }

  /** Runs when something has changed that the content's places depend on. */
  protected invalidate(): void {
    callLater(this.settle, this);
  }

  protected childrenChanged(): void {
    this.invalidate();
  }

  override addChildAt<T extends Display>(child: T, index: number): T {
    super.addChildAt(child, index);
    this.childrenChanged();
    return child;
  }

  override removeChild<T extends Display>(child: T): T {
    super.removeChild(child);
    this.childrenChanged();
    return child;
  }

  protected fitPane(contentWidth: number, contentHeight: number, offsetX = 0, offsetY = 0): void {
    const { view, scrollPane, _margin: margin } = this;
    view.x = margin.left + offsetX;
    view.y = margin.top + offsetY;
    view.width = this.viewWidth;
    view.height = this.viewHeight;
    scrollPane.fit(view, contentWidth, contentHeight);
    this.clipToView();
  }

  /** What sticks out of a row sideways may show in the margin; what has scrolled away may not. */
  private clipToView(): void {
    const { overflowsAcross, overflowsDown } = this.scrollPane;
    const old = this.mask as Rect | null;
    if (!overflowsAcross && !overflowsDown) {
      if (old) this.mask = null;
      return;
    }
    const x = overflowsAcross ? this._margin.left : 0;
    const y = overflowsDown ? this._margin.top : 0;
    const width = overflowsAcross ? this.viewWidth : this.width;
    const height = overflowsDown ? this.viewHeight : this.height;
    if (old?.x === x && old.y === y && old.width === width && old.height === height) return;
    this.mask = { x, y, width, height };
  }

  protected override get childHolder(): Container {
    return this.scrollPane.holder;
  }

  protected override resized(grownX: number, grownY: number): void {
    super.resized(grownX, grownY);
    this.invalidate();
  }

  /** Children stand in the holder's space. */
  protected override hitInside(x: number, y: number) {
    const { position } = this.scrollPane.holder;
    return super.hitInside(x - position.x, y - position.y);
  }

  /** The gaps between the children take the finger too, where there is something to scroll. */
  protected override hitsSelf(x: number, y: number): boolean {
    const { holder, canScroll } = this.scrollPane;
    const box = this.ownBounds();
    return (this.opaque || canScroll) && !!box && within(box, x + holder.position.x, y + holder.position.y);
  }
}
