import type { Display } from "../display/Display";
import { shift } from "../time/Tween";
import type { Component } from "./Component";
import { setGrey } from "./colorLook";
import type { NodeOptions } from "./format";
import type { Group } from "./Group";

/** The shares of its parent's growth that an object takes over: of the width (x, width) and the height (y, height). */
export type Follow = readonly [x: number, y: number, width: number, height: number];

// biome-ignore lint/suspicious/noExplicitAny: what TypeScript asks of a class that another is derived from
type DisplayClass = abstract new (...args: any[]) => Display;

/** Gives a class of displays what every child of a screen has: its designed box, its page, group and grey look. */
export function kitted<B extends DisplayClass>(Base: B) {
  abstract class Kitted extends Base {
    designX = 0;
    designY = 0;
    designWidth = 0;
    designHeight = 0;
    follow: Follow | undefined;

    private _group: Group | null = null;
    private _shown = true;
    private _onPage = true;
    private _isWithheld = false;
    private _grayed = false;
    private _pivotX = 0;
    private _pivotY = 0;
    private _anchored = false;

    override get isKitObject(): boolean {
      return true;
    }

    /** Also false while the object's group is hidden. */
    override get visible(): boolean {
      return super.visible;
    }
    override set visible(value: boolean) {
      this._shown = value;
      this.followGroup();
    }

    /** Whether the object says the same whatever the server will answer. */
    stays = false;
    /** True while the object would tell what isn't known yet: it is hidden then, whatever `visible` was set to. */
    get isWithheld(): boolean {
      return this._isWithheld;
    }
    set isWithheld(value: boolean) {
      this._isWithheld = value;
      this.followGroup();
    }

    /** Whether only some pages of its component's controllers show the object. */
    isPaged = false;
    /** Whether the current pages of its component's controllers show the object. Otherwise it isn't on the stage. */
    get onPage(): boolean {
      return this._onPage;
    }
    set onPage(value: boolean) {
      this._onPage = value;
      this.followGroup();
    }

    get group(): Group | null {
      return this._group;
    }
    set group(value: Group | null) {
      this._group?.forget(this);
      this._group = value;
      value?.take(this);
      this.followGroup();
    }

    followGroup(): void {
      const { _group: group } = this;
      super.visible = this._shown && !this._isWithheld && (group?.visible ?? true);
      this.present = this._onPage && (group?.present ?? true);
    }

    setSize(width: number, height: number): void {
      this.width = width;
      this.height = height;
    }

    /** A look only: what is grey still takes touches. */
    get grayed(): boolean {
      return this._grayed;
    }
    set grayed(value: boolean) {
      if (this._grayed === value) return;
      this._grayed = value;
      setGrey(this.node, value);
    }

    /** Whether the object takes touches, together with everything in it. */
    get touchable(): boolean {
      return this.touchSelf;
    }
    set touchable(value: boolean) {
      this.touchSelf = value;
      this.touchChildren = value;
    }

    get enabled(): boolean {
      return this.touchable && !this.grayed;
    }
    set enabled(value: boolean) {
      this.touchable = value;
      this.grayed = !value;
    }

    get pivotX(): number {
      return this._pivotX;
    }
    get pivotY(): number {
      return this._pivotY;
    }
    get anchored(): boolean {
      return this._anchored;
    }

    /**
     * The centre of scale and rotation, from 0 to 1 of the size. With `anchored`, `x` and `y` tell where this point
     * stands, else where the upper left corner does.
     */
    setPivot(x: number, y = x, anchored = false): void {
      this._pivotX = x;
      this._pivotY = y;
      if (this._anchored && !anchored) this.node.pivot.set(0, 0);
      this._anchored = anchored;
      this.placePivot();
    }

    /** Runs after each change of the size. */
    protected placePivot(): void {
      if (!this._pivotX && !this._pivotY && !this._anchored) return;
      const x = this._pivotX * this.width;
      const y = this._pivotY * this.height;
      if (this._anchored) {
        this.node.origin.set(0, 0);
        this.node.pivot.set(x, y);
      } else {
        this.node.origin.set(x, y);
      }
    }

    /** Runs when the component that it was designed into has all its children and controllers. */
    joinOwner(_owner: Component, _options: NodeOptions): void {}

    /** Follows the parent's growth. Whatever has moved or resized the object at run time is kept. */
    parentGrew(width: number, height: number): void {
      const { follow } = this;
      if (!follow) return;
      const [x, y, ownWidth, ownHeight] = follow;
      if (x * width) shift<Display>(this, "x", x * width);
      if (y * height) shift<Display>(this, "y", y * height);
      if (ownWidth * width) this.width += ownWidth * width;
      if (ownHeight * height) this.height += ownHeight * height;
    }
  }
  return Kitted;
}
