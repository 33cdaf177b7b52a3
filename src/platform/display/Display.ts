import { type BLEND_MODES, Container, type Filter, Matrix, Point as PixiPoint, ViewContainer } from "pixi.js";
import { Emitter } from "../events/Emitter";
import { stopTweens } from "../time/Tween";
import { noteChange } from "./changes";
import { around, type Point, type Rect, within } from "./geometry";
import { addMask, removeMask } from "./masks";
import { cameBack, leftStage } from "./offStage";
import { Surface } from "./Surface";

let lastId = 0;
const matrix = new Matrix();
const pixiPoint = new PixiPoint();

/** A node for a display that moves often and has many children: moving it costs nothing for them. */
export const movedAsAWhole = () => new Container({ isRenderGroup: true });

/**
 * Everything that stands in the display tree: a plain container by itself, and the base of pictures, texts and
 * kit components. Child order is drawing order.
 *
 * `x`, `y` and `visible` run their setters on every assignment, so that a subclass can override them.
 */
export class Display extends Emitter {
  readonly id = ++lastId;
  /** What the renderer draws. Nobody outside the platform layer touches it. */
  readonly node: Container;
  name = "";
  /** Whether the object itself takes touches; its children are switched by `touchChildren`. */
  touchSelf = true;
  touchChildren = true;
  /** A touch that begins on one of its parts and ends on another is still a tap. */
  tapsAsOne = false;
  /** For any use by the code that made the object. */
  data: unknown;
  readonly children: readonly Display[] = [];

  private _parent: Display | null = null;
  private _onStage = false;
  private _present = true;
  private _disposed = false;
  private _mask: Rect | Display | null = null;
  private maskShape: Surface | undefined;
  private _surface: Surface | undefined;
  private givenWidth: number | undefined;
  private givenHeight: number | undefined;

  constructor(node: Container = new Container()) {
    super();
    this.node = node;
  }

  /** All parts of the UI kit answer true. */
  get isKitObject(): boolean {
    return false;
  }

  get parent(): Display | null {
    return this._parent;
  }

  get onStage(): boolean {
    return this._onStage;
  }

  /** Whether the object is on the stage, and neither it nor anything around it is hidden. */
  get isSeen(): boolean {
    if (!this._onStage) return false;
    for (let at: Display | null = this; at; at = at._parent) if (!at.visible) return false;
    return true;
  }

  get x(): number {
    return this.node.position.x;
  }
  set x(value: number) {
    this.node.position.x = value;
  }

  get y(): number {
    return this.node.position.y;
  }
  set y(value: number) {
    this.node.position.y = value;
  }

  setXY(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  get visible(): boolean {
    return this.node.visible;
  }
  set visible(value: boolean) {
    this.node.visible = value;
  }

  get scaleX(): number {
    return this.node.scale.x;
  }
  set scaleX(value: number) {
    this.node.scale.x = value;
  }

  get scaleY(): number {
    return this.node.scale.y;
  }
  set scaleY(value: number) {
    this.node.scale.y = value;
  }

  /** In degrees, clockwise. */
  get rotation(): number {
    return this.node.angle;
  }
  set rotation(value: number) {
    this.node.angle = value;
  }

  /** In degrees. */
  get skewX(): number {
    return (this.node.skew.x * 180) / Math.PI;
  }
  set skewX(value: number) {
    this.node.skew.x = (value * Math.PI) / 180;
  }

  get skewY(): number {
    return (this.node.skew.y * 180) / Math.PI;
  }
  set skewY(value: number) {
    this.node.skew.y = (value * Math.PI) / 180;
  }

  /** The point of the object, in its own pixels, that stands at `x`, `y`. */
  get anchorX(): number {
    return this.node.pivot.x;
  }
  set anchorX(value: number) {
    this.node.pivot.x = value;
  }

  get anchorY(): number {
    return this.node.pivot.y;
  }
  set anchorY(value: number) {
    this.node.pivot.y = value;
  }

  get alpha(): number {
    return this.node.alpha;
  }
  set alpha(value: number) {
    this.node.alpha = Math.max(0, Math.min(value, 1));
  }

  /** 0xffffff leaves the colours as they are. */
  get tint(): number {
    return this.node.tint;
  }
  set tint(value: number) {
    this.node.tint = value;
  }

  get blendMode(): BLEND_MODES {
    return this.node.blendMode;
  }
  set blendMode(value: "normal" | "add" | "multiply") {
    this.node.blendMode = value;
  }

  get filters(): readonly Filter[] {
    return this.node.filters ?? [];
  }
  set filters(value: readonly Filter[] | null) {
    this.node.filters = value ? [...value] : [];
    noteChange();
  }

  /** The width that was set, else the measured one. */
  get width(): number {
    return this.givenWidth ?? this.measure().width;
  }
  set width(value: number) {
    this.givenWidth = value;
  }

  get height(): number {
    return this.givenHeight ?? this.measure().height;
  }
  set height(value: number) {
    this.givenHeight = value;
  }

  /** A surface to draw lines and shapes on, under the children. */
  get surface(): Surface {
    if (!this._surface) {
      this._surface = new Surface();
      this.node.addChildAt(this._surface.node, 0);
    }
    return this._surface;
  }

  // --- the tree ---

  /** Where the nodes of children go; a scroll pane has an inner one. */
  protected get childHolder(): Container {
    return this.node;
  }

  addChild<T extends Display>(child: T): T {
    return this.addChildAt(child, this.children.length);
  }

  addChildAt<T extends Display>(child: T, index: number): T {
    if (child.contains(this)) throw new Error(`${child.constructor.name} can't be put into itself`);
    const children = this.children as Display[];
    const old = child._parent;
    if (old === this) {
      const from = children.indexOf(child);
      const to = Math.min(index, children.length - 1);
      if (from === to) return child;
      children.splice(from, 1);
      children.splice(to, 0, child);
      if (child._present) this.placeNode(child, to);
      return child;
    }
    old?.removeChild(child);
    const at = Math.max(0, Math.min(index, children.length));
    children.splice(at, 0, child);
    child._parent = this;
    if (child._present) {
      this.placeNode(child, at);
      if (this._onStage) child.enterStage();
    }
    return child;
  }

  removeChild<T extends Display>(child: T): T {
    const children = this.children as Display[];
    const at = children.indexOf(child);
    if (at < 0) return child;
    children.splice(at, 1);
    child._parent = null;
    if (child.node.parent) child.node.parent.removeChild(child.node);
    child.leaveStage();
    return child;
  }

  removeChildren(from = 0, to = this.children.length): void {
    for (const child of this.children.slice(from, to)) this.removeChild(child);
  }

  removeFromParent(): void {
    this._parent?.removeChild(this);
  }

  setChildIndex(child: Display, index: number): void {
    if (child._parent === this) this.addChildAt(child, index);
  }

  getChildIndex(child: Display): number {
    return this.children.indexOf(child);
  }

  getChildAt(index: number): Display | null {
    return this.children[index] ?? null;
  }

  getChildByName(name: string): Display | null {
    return this.children.find((child) => child.name === name) ?? null;
  }

  contains(other: Display | null): boolean {
    for (let at = other; at; at = at._parent) if (at === this) return true;
    return false;
  }

  /**
   * An absent child keeps its place among its siblings but isn't on the stage. Pages of a controller use it;
   * `visible` is another matter.
   */
  protected get present(): boolean {
    return this._present;
  }
  protected set present(value: boolean) {
    if (this._present === value) return;
    this._present = value;
    const parent = this._parent;
    if (!parent) return;
    if (value) {
      parent.placeNode(this, parent.children.indexOf(this));
      if (parent._onStage) this.enterStage();
    } else {
      this.node.parent?.removeChild(this.node);
      this.leaveStage();
    }
  }

  private placeNode(child: Display, index: number): void {
    const holder = this.childHolder;
    let above: Display | undefined;
    for (let i = index + 1; i < this.children.length; i++) {
      const sibling = this.children[i];
      if (sibling?._present) {
        above = sibling;
        break;
      }
    }
    if (child.node.parent === holder) holder.removeChild(child.node);
    if (above) holder.addChildAt(child.node, holder.getChildIndex(above.node));
    else holder.addChild(child.node);
  }

  /** Protected rather than private, since the stage's own root, which has no parent, enters by itself. */
  protected enterStage(): void {
    if (this._onStage) return;
    this._onStage = true;
    if (this.shed) cameBack(this);
    this.emit("added");
    this.passStageChange(true);
  }

  private leaveStage(): void {
    if (!this._onStage) return;
    this._onStage = false;
    if (this.shed) leftStage(this);
    this.emit("removed");
    this.passStageChange(false);
  }

  /** Runs when the object has been off the stage for long, to free what can be made again when it is shown. */
  shed?(): void;

  /** Handlers may change the tree on the way, so each child is checked again. */
  private passStageChange(entering: boolean): void {
    if (!this.children.length) return;
    for (const child of this.children.slice()) {
      if (this._onStage !== entering) return;
      if (child._parent !== this) continue;
      if (!entering) child.leaveStage();
      else if (child._present) child.enterStage();
    }
  }

  // --- space ---

  toStage(x = 0, y = 0): Point {
    pixiPoint.set(x, y);
    const point = this.node.toGlobal(pixiPoint);
    return { x: point.x, y: point.y };
  }

  fromStage(x: number, y: number): Point {
    pixiPoint.set(x, y);
    const point = this.node.toLocal(pixiPoint);
    return { x: point.x, y: point.y };
  }

  /** A point of this object in the space of another. */
  toSpaceOf(other: Display, x = 0, y = 0): Point {
    const point = this.toStage(x, y);
    return other.fromStage(point.x, point.y);
  }

  /** The smallest upright rectangle on the stage around a rectangle of this object. */
  rectToStage(rect: Rect = { x: 0, y: 0, width: this.width, height: this.height }): Rect {
    return around(rect, (x, y) => this.toStage(x, y));
  }

  /** What the object and its children cover, in its own space. */
  measure(): Rect {
    const own = this.ownBounds();
    let left = own ? own.x : Number.POSITIVE_INFINITY;
    let top = own ? own.y : Number.POSITIVE_INFINITY;
    let right = own ? own.x + own.width : Number.NEGATIVE_INFINITY;
    let bottom = own ? own.y + own.height : Number.NEGATIVE_INFINITY;
    for (const child of this.children) {
      if (!child._present || !child.visible) continue;
      const box = child.measure();
      if (!box.width && !box.height) continue;
      child.node.updateLocalTransform();
      const transform = child.node.localTransform;
      const rect = around(box, (x, y) => transform.apply({ x, y }));
      left = Math.min(left, rect.x);
      top = Math.min(top, rect.y);
      right = Math.max(right, rect.x + rect.width);
      bottom = Math.max(bottom, rect.y + rect.height);
    }
    if (right < left) return { x: 0, y: 0, width: 0, height: 0 };
    return { x: left, y: top, width: right - left, height: bottom - top };
  }

  /** What the object covers without its children; none for a container. */
  protected ownBounds(): Rect | null {
    return this._surface?.bounds ?? null;
  }

  /** Only what lies inside shows: a rectangle of this object, a shape that may move, or a picture's alpha. */
  get mask(): Rect | Display | null {
    return this._mask;
  }
  set mask(value: Rect | Display | null) {
    const old = this._mask;
    this._mask = value;
    if (old instanceof Display) removeMask(old.node, this.node);
    if (value instanceof Display) {
      addMask(value.node, this.node);
      this.node.setMask({ mask: value.node, channel: "alpha" });
    } else if (value) {
      if (!this.maskShape) {
        this.maskShape = new Surface();
        this.node.addChild(this.maskShape.node);
      }
      this.maskShape.clear().rect(value.x, value.y, value.width, value.height).fill(0xffffff);
      if (this.node.mask !== this.maskShape.node) this.node.mask = this.maskShape.node;
    } else if (old) {
      this.node.mask = null;
    }
    if (this.maskShape && (!value || value instanceof Display)) {
      this.maskShape.node.destroy();
      this.maskShape = undefined;
    }
  }

  // --- touch ---

  /** The innermost object at a point of its parent's space that takes touches. */
  hitTest(x: number, y: number): Display | null {
    if (!this.visible || !this._present) return null;
    this.node.updateLocalTransform();
    const local = matrix.copyFrom(this.node.localTransform).applyInverse({ x, y });
    return this.cutsAway(local.x, local.y) ? null : this.hitInside(local.x, local.y);
  }

  /** Like `hitTest`, for a point of the object's own space. */
  protected hitInside(x: number, y: number): Display | null {
    if (this.touchChildren) {
      for (let i = this.children.length - 1; i >= 0; i--) {
        const hit = this.children[i]?.hitTest(x, y);
        if (hit) return hit;
      }
    }
    return this.touchSelf && this.hitsSelf(x, y) ? this : null;
  }

  /** Whether its mask hides a point of its own space. */
  private cutsAway(x: number, y: number): boolean {
    const { _mask: mask } = this;
    if (!(mask instanceof Display)) return !!mask && !within(mask, x, y);
    const point = this.toSpaceOf(mask, x, y);
    return !within(mask.measure(), point.x, point.y);
  }

  protected hitsSelf(x: number, y: number): boolean {
    const own = this.ownBounds();
    return !!own && within(own, x, y);
  }

  get disposed(): boolean {
    return this._disposed;
  }

  /**
   * Takes the object out of its parent, stops its tweens and frees what the renderer holds for it and its children.
   * Answers that come late may still write to it.
   */
  dispose(): void {
    this._disposed = true;
    stopTweens(this);
    this.removeFromParent();
    for (const child of this.children.slice()) child.dispose();
    if (this.node instanceof ViewContainer) this.node.unload();
  }
}

/** For subclasses that override a setter: `super.x = value` is slow in browsers, `base.x.set?.call(this, value)` isn't. */
export const base = Object.getOwnPropertyDescriptors(Display.prototype);
