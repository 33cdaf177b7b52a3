import { Container } from "pixi.js";
import type { Display } from "../../display/Display";
import type { Rect } from "../../display/geometry";
import { Emitter } from "../../events/Emitter";
import { frames, type Stepper } from "../../time/Frames";
import type { TouchEvent } from "../../touch/TouchInput";
import type { Controller } from "../Controller";
import type { NodeOptions } from "../format";
import { PaneDrag } from "./PaneDrag";
import { ScrollAxis } from "./ScrollAxis";
import { untilSame } from "./untilSame";

declare module "../../events/Emitter" {
  interface EventMap {
    /**
     * The content moved; at most once a frame while it moves by itself or under a finger. The pane raises it, then the
     * list or other component that it belongs to.
     */
    scroll: undefined;
    /** The content came to rest after moving by itself or under a finger. */
    scrollEnd: undefined;
    /** Another page shows, or is on its way. */
    pageChange: undefined;
  }
}

/** The component whose children a pane scrolls. It gives `pane.holder` as its `childHolder`. */
export interface Scrolled extends Display {
  /** Does what is still to be done before the content's size and the children's places can be relied on. */
  settle(): void;
  /** The content moved: whatever came into view can be drawn. */
  onScrolled?(): void;
}

/**
 * The view through which a component shows content larger than itself:
 *
 *     list.scrollPane.scrollToEnd(true);
 *     list.scrollPane.on("scrollEnd", this.onScrollEnd, this);
 *
 * Positions are in pixels from the content's beginning and are cut at its ends. With `animated`, the content glides
 * there, unless the pane isn't on the stage.
 */
export class ScrollPane extends Emitter implements Stepper {
  /** Holds the children and moves them. */
  readonly holder = new Container();
  readonly across = new ScrollAxis();
  readonly down = new ScrollAxis();
  /** Whether fingers scroll the pane; calls do in any case. */
  touchScrolls = true;
  /** Design pixels of one step of `scrollBySteps`. */
  scrollStep = 25;
  scrollsAcross = false;
  scrollsDown = false;
  /** Whether the content stops at whole views only. */
  paged = false;

  private originX = 0;
  private originY = 0;
  private shownX = 0;
  private shownY = 0;
  private shownPage = 0;
  private pageController: Controller | undefined;
  private held = false;
  private running = false;
  private dragScaleX = 1;
  private dragScaleY = 1;

  constructor(private readonly owner: Scrolled) {
    super();
    owner.node.addChild(this.holder);
    owner.on("touchBegin", this.onTouchBegin, this);
    owner.on("removed", this.onRemoved, this);
  }

  apply({ scroll, paged, scrollStep, bounce }: NodeOptions): void {
    if (scroll) {
      this.scrollsAcross = scroll === "horizontal" || scroll === "both";
      this.scrollsDown = scroll === "vertical" || scroll === "both";
    }
    this.paged = paged ?? this.paged;
    this.scrollStep = scrollStep ?? this.scrollStep;
    this.bounces = bounce ?? this.bounces;
  }

  get x(): number {
    return this.across.position;
  }
  set x(value: number) {
    this.scrollTo(value, this.down.destination);
  }

  get y(): number {
    return this.down.position;
  }
  set y(value: number) {
    this.scrollTo(this.across.destination, value);
  }

  get viewWidth(): number {
    return this.across.viewSize;
  }
  get viewHeight(): number {
    return this.down.viewSize;
  }
  get contentWidth(): number {
    this.owner.settle();
    return this.across.contentSize;
  }
  get contentHeight(): number {
    this.owner.settle();
    return this.down.contentSize;
  }

  /** Whether the content gives way when it is pulled beyond its ends. */
  get bounces(): boolean {
    return this.down.bounces;
  }
  set bounces(value: boolean) {
    this.across.bounces = this.down.bounces = value;
  }

  /** The page that shows or is on its way, from 0. */
  get page(): number {
    return this.main.page;
  }

  get pageCount(): number {
    this.owner.settle();
    return this.main.pageCount;
  }

  setPage(page: number, animated = false): void {
    this.owner.settle();
    const position = page * this.main.pageSize;
    if (this.scrollsDown) this.scrollTo(this.across.destination, position, animated);
    else this.scrollTo(position, this.down.destination, animated);
  }

  /** From now on the pane and the controller turn each other's page. */
  tieTo(controller: Controller): void {
    this.pageController = controller;
    controller.tie((animated) => {
      if (this.page !== controller.selectedIndex) this.setPage(controller.selectedIndex, animated);
    });
    this.owner.settle();
    this.show();
  }

  scrollTo(x: number, y: number, animated = false): void {
    this.owner.settle();
    const way = animated && this.owner.onStage ? "glideTo" : "jumpTo";
    if (this.scrollsAcross) this.across[way](x);
    if (this.scrollsDown) this.down[way](y);
    if (way === "glideTo") this.run();
    else this.show();
  }

  /** Stops moving content where it is. */
  rest(): void {
    this.scrollTo(this.x, this.y);
  }

  scrollToTop(animated = false): void {
    this.scrollTo(0, 0, animated);
  }

  /** To the bottom, or to the right end of content that scrolls only across. */
  scrollToEnd(animated = false): void {
    this.owner.settle();
    untilSame(
      () => this.main.end,
      (end) => this.scrollTo(this.scrollsDown ? this.across.destination : end, end, animated),
    );
  }

  /** Negative numbers go back. */
  scrollBySteps(stepsX: number, stepsY: number, animated = false): void {
    this.scrollBy(stepsX * this.scrollStep, stepsY * this.scrollStep, animated);
  }

  /** Scrolls by multiples of the view's size. */
  scrollByViews(viewsX: number, viewsY: number, animated = false): void {
    this.scrollBy(viewsX * this.viewWidth, viewsY * this.viewHeight, animated);
  }

  /** Brings a child, or a rectangle of the content, into view by the shortest way, or to the view's beginning. */
  scrollToView(target: Display | Rect, animated = false, asFirst = false): void {
    this.owner.settle();
    this.scrollTo(
      this.across.positionFor(target.x, target.width, asFirst),
      this.down.positionFor(target.y, target.height, asFirst),
      animated,
    );
  }

  /** Whether any part of a child, or of a rectangle of the content, shows. */
  isInView({ x, y, width, height }: Display | Rect): boolean {
    const { across, down } = this;
    return (
      x < across.position + across.viewSize &&
      x + width > across.position &&
      y < down.position + down.viewSize &&
      y + height > down.position
    );
  }

  // --- for the component ---

  /** Where the view lies in the component, how large it is, and how large the content. */
  fit(view: Rect, contentWidth: number, contentHeight: number): void {
    this.originX = view.x;
    this.originY = view.y;
    this.across.resize(view.width, contentWidth, this.paged && this.scrollsAcross);
    this.down.resize(view.height, contentHeight, this.paged && this.scrollsDown);
    this.moveHolder();
  }

  /** Runs when content before the view has grown; what is seen stays where it is. */
  shift(x: number, y: number): void {
    this.across.shift(x);
    this.down.shift(y);
    this.moveHolder();
  }

  /** Brings the screen and the listeners up to date. */
  show(): void {
    const { x, y, page } = this;
    if (x !== this.shownX || y !== this.shownY) {
      this.moveHolder();
      this.owner.onScrolled?.();
      this.shownX = this.x;
      this.shownY = this.y;
      this.emit("scroll");
      this.owner.emit("scroll");
    }
    const { pageController } = this;
    if (page !== this.shownPage) {
      this.shownPage = page;
      if (pageController) pageController.selectedIndex = page;
      this.emit("pageChange");
    } else if (pageController && pageController.selectedIndex !== page) {
      // The controller may have turned to its page before the list had it.
      if (pageController.selectedIndex < this.main.pageCount) this.setPage(pageController.selectedIndex);
    }
  }

  /** Whether there is more to see across, or down, than the view shows. */
  get overflowsAcross(): boolean {
    return this.scrollsAcross && this.across.end > 0;
  }
  get overflowsDown(): boolean {
    return this.scrollsDown && this.down.end > 0;
  }

  // --- for the finger ---

  get isFlying(): boolean {
    return this.across.isFlying || this.down.isFlying;
  }

  /** Whether a finger can scroll the pane at all. */
  get canScroll(): boolean {
    return this.scrolls(1, 1);
  }

  /** Whether a finger can scroll the pane across, if `x` isn't 0, or down, if `y` isn't. */
  scrolls(x: number, y: number): boolean {
    if (!this.touchScrolls || this.held || !this.owner.onStage) return false;
    return (!!x && this.overflowsAcross) || (!!y && this.overflowsDown);
  }

  /** Whether there is content left to show for a finger that moves this way. */
  canFollow(x: number, y: number): boolean {
    return this.scrolls(x, y) && (x ? this.across.canFollow(x) : this.down.canFollow(y));
  }

  hold(): void {
    const { width, height } = this.owner.rectToStage({ x: 0, y: 0, width: 1, height: 1 });
    this.dragScaleX = width || 1;
    this.dragScaleY = height || 1;
    this.held = true;
    this.across.hold();
    this.down.hold();
    this.run();
  }

  drag(x: number, y: number): void {
    if (!this.held) return;
    if (this.overflowsAcross) this.across.drag(x / this.dragScaleX);
    if (this.overflowsDown) this.down.drag(y / this.dragScaleY);
  }

  release(speedX: number, speedY: number): void {
    if (!this.held) return;
    this.held = false;
    this.across.release(this.overflowsAcross ? speedX / this.dragScaleX : 0);
    this.down.release(this.overflowsDown ? speedY / this.dragScaleY : 0);
  }

  step(ms: number): void {
    this.across.step(ms);
    this.down.step(ms);
    this.show();
    if (this.held || this.across.isMoving || this.down.isMoving || !this.running) return;
    this.halt();
    this.emit("scrollEnd");
  }

  /** The direction in which pages follow each other and `scrollToEnd` goes. */
  private get main(): ScrollAxis {
    return this.scrollsDown ? this.down : this.across;
  }

  private scrollBy(x: number, y: number, animated: boolean): void {
    this.scrollTo(this.across.destination + x, this.down.destination + y, animated);
  }

  private run(): void {
    this.running = true;
    frames.add(this);
  }

  private halt(): void {
    this.running = false;
    frames.remove(this);
  }

  private moveHolder(): void {
    this.holder.position.set(this.originX - this.x, this.originY - this.y);
  }

  private onTouchBegin(event: TouchEvent): void {
    this.owner.settle();
    if (this.canScroll) PaneDrag.offer(this, event);
  }

  /** Moving content arrives at once, so that it is there when the component comes back. */
  private onRemoved(): void {
    this.held = false;
    if (!this.running) return;
    this.halt();
    this.across.arrive();
    this.down.arrive();
    this.show();
  }
}
