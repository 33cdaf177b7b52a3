import type { Display } from "../display/Display";
import { Controller } from "./Controller";
import type { ComponentData, NodeData, NodeOptions, PanelKind } from "./format";
import { Group } from "./Group";
import { isKitPart, KitObject, type KitPart } from "./KitObject";
import { tiePages } from "./pageRules";
import { type PlayOptions, Transition } from "./Transition";

/** The key under which the type of an item holds the pages of its controllers, beside its children. */
export declare const pagesOf: unique symbol;

/** The controllers of an item by name, with their pages. */
export type Pages<P> = P extends { readonly [pagesOf]: infer All }
  ? { readonly [Name in keyof All]: Controller<All[Name] & string> }
  : object;

/**
 * Children as designed, found by name or index, with the controllers and transitions that change them:
 *
 *     class Lantern extends Component<Screens["Feast/Lantern"]> {
 *       protected override onConstruct() {
 *         this.parts.btn_light.on("tap", this.light, this);
 *       }
 *     }
 *     bindClass("Feast/Lantern", Lantern);
 *
 * Only an opaque component takes touches on its empty area.
 */
export class Component<P extends object = object> extends KitObject {
  opaque = false;
  readonly controllers: readonly Controller[] = [];
  readonly transitions: readonly Transition[] = [];
  private designed: ComponentData | undefined;
  private _parts: P | undefined;
  private _pages: Pages<P> | undefined;
  private _clipped = false;

  /** The designed children by name. */
  get parts(): P {
    this._parts ??= Object.fromEntries(this.children.map((child) => [child.name, child])) as P;
    return this._parts;
  }

  /** The kind of panel that the component was drawn as, if it is one. */
  get panelKind(): PanelKind | undefined {
    return this.designed?.panel;
  }

  /** How much wider the component is than it was drawn. */
  get grownWidth(): number {
    return this.designed ? this.width - this.designed.size[0] : 0;
  }
  get grownHeight(): number {
    return this.designed ? this.height - this.designed.size[1] : 0;
  }

  /** The controllers by name: `this.pages.state.selectedPage = "taken"`. */
  get pages(): Pages<P> {
    this._pages ??= Object.fromEntries(this.controllers.map((one) => [one.name, one])) as Pages<P>;
    return this._pages;
  }

  getChild<T extends Display = Component>(name: string): T | null {
    return this.getChildByName(name) as T | null;
  }

  getController(name: string): Controller | null {
    return this.controllers.find((one) => one.name === name) ?? null;
  }

  getTransition(name: string): Transition | null {
    return this.transitions.find((one) => one.name === name) ?? null;
  }

  /** A transition that doesn't exist still reports its end. */
  playTransition(name: string, options?: PlayOptions): void {
    const transition = this.getTransition(name) ?? new Transition(this, name, { steps: [] });
    transition.play(options);
  }

  /** Builds the component as its item describes it; runs once. */
  construct(data: ComponentData, makeChild: (node: NodeData) => KitPart): void {
    this.designed = data;
    [this.designWidth, this.designHeight] = data.size;
    this.setSize(...data.size);
    this.opaque = !!data.opaque;
    if (data.touchable === false) this.touchable = false;
    const controllers = this.controllers as Controller[];
    for (const { name, pages, selected } of data.controllers ?? []) {
      controllers.push(new Controller(this, name, pages, selected));
    }
    for (const node of data.children) this.addChild(makeChild(node));
    data.children.forEach((node, i) => {
      const child = this.children[i] as KitPart;
      if (node.group) child.group = this.getChild<Group>(node.group);
      if (node.pages) tiePages(this, child, node.pages);
      const mask = node.mask ? this.getChild<KitPart>(node.mask) : null;
      if (mask) {
        child.mask = mask;
        mask.touchable = false;
      }
      child.joinOwner(this, node.options ?? {});
    });
    for (const controller of controllers) controller.applyAll();
    const transitions = this.transitions as Transition[];
    for (const name in data.transitions) {
      transitions.push(new Transition(this, name, data.transitions[name] ?? { steps: [] }));
    }
    if (data.clip) this.clipped = true;
    this.prepare();
    if (data.options) this.apply(data.options);
    this.onConstruct();
  }

  /** Runs once, when children, controllers and transitions are all there. */
  protected onConstruct(): void {}

  /** Like `onConstruct`, but for the kit's own classes; runs before it. */
  protected prepare(): void {}

  /** Sets all options that are given. */
  apply(_options: NodeOptions): void {}

  /** When this is set, nothing outside the component's rectangle is drawn. */
  get clipped(): boolean {
    return this._clipped;
  }
  set clipped(value: boolean) {
    this._clipped = value;
    this.mask = value ? { x: 0, y: 0, width: this.width, height: this.height } : null;
  }

  /** All children turn grey, too; each can get its colours back by itself. */
  override get grayed(): boolean {
    return super.grayed;
  }
  override set grayed(value: boolean) {
    if (super.grayed === value) return;
    super.grayed = value;
    for (const child of this.children) if (isKitPart(child)) child.grayed = value;
  }

  /** A group brings its members along. */
  override addChildAt<T extends Display>(child: T, index: number): T {
    const moves = child instanceof Group && child.parent !== this;
    super.addChildAt(child, index);
    if (moves) for (const member of child.members) this.addChildAt(member, this.getChildIndex(child));
    return child;
  }

  override dispose(): void {
    for (const transition of this.transitions) transition.stop();
    super.dispose();
  }

  protected override resized(grownX: number, grownY: number): void {
    for (const child of this.children) if (isKitPart(child)) child.parentGrew(grownX, grownY);
    if (this.clipped) this.clipped = true;
  }

  protected override hitsSelf(x: number, y: number): boolean {
    return this.opaque && super.hitsSelf(x, y);
  }
}
