import type { Screens } from "../../../build/types/screens";
import type { Display } from "../../platform/display/Display";
import type { Pages } from "../../platform/kit/Component";
import type { Controller } from "../../platform/kit/Controller";
import { type ItemClick, List } from "../../platform/kit/list/List";
import { createObject } from "../../platform/kit/Packages";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { EventMgr } from "../events/EventMgr";

/** The address of a drawing: "Package/Item". */
export type Skin = keyof Screens;

// biome-ignore lint/suspicious/noExplicitAny: what TypeScript asks of a class that another is derived from
type ViewClass = (abstract new (...args: any[]) => Display) & { readonly skin?: Skin };

/** What a tap on each child does; for a list, a tap on one of its rows. */
export type Taps<Parts> = {
  readonly [Name in keyof Parts & string]?: (
    tap: Parts[Name] extends List<infer Row> ? ItemClick<Row> : TouchEvent,
  ) => void;
};

/** What a view gets from its drawing. */
export interface Designed<Parts> {
  /** The children by name. */
  readonly parts: Parts;
  /** The controllers by name: `this.pages.state.selectedPage = "taken"`. */
  readonly pages: Pages<Parts>;
  /** In `addEvent`: `this.onTaps({ btn_get: this.onTake, list: this.onRow })`. */
  onTaps(taps: Taps<Parts>): void;
  /** In `addEvent`: what is done when a controller turns to another page. */
  onPages(turns: { readonly [Name in keyof Pages<Parts>]?: () => void }): void;
  /** In `addEvent`: for tabs whose pages the server fills. Each shows once all that it asks for is known. */
  asksByTab(name: keyof Pages<Parts>): void;
}

/**
 * The same class, which also knows the children and pages of a drawing. A child whose own drawing has a class (`class
 * BagGridItem extends BaseItemView.of("UILibNew/GridItem")`, or a row of `sharedItems`) is of that class; a new class
 * shows there after the next build.
 */
export type Skinned<View extends ViewClass, S extends Skin> = {
  [K in keyof View]: View[K];
} & (abstract new () => InstanceType<View> & Designed<Screens[S]>);

/** A static function of parts and rows, which makes one with its design: `BuildTopView.make()`. */
export function make<View>(this: (new () => View) & { readonly skin?: Skin }): View {
  return createObject(this.skin as Skin) as View;
}

/** A class of views that have this drawing. */
export function skinned<View extends ViewClass, S extends Skin>(Base: View, skin: S): Skinned<View, S> {
  abstract class SkinnedView extends Base {
    static override readonly skin = skin;
    declare readonly parts: Record<string, Display>;
    declare readonly pages: Record<string, Controller>;
    declare readonly askAndDraw: () => void;

    onTaps(taps: Record<string, (tap: object) => void>): void {
      for (const [name, tap] of Object.entries(taps)) {
        const part = this.parts[name];
        EventMgr.addEvent(part, part instanceof List ? "itemClick" : "tap", tap, this);
      }
    }

    asksByTab(name: string): void {
      const tabs = this.pages[name];
      if (!tabs) return;
      tabs.waits = true;
      EventMgr.addEvent(tabs, "change", this.askAndDraw, this);
    }

    onPages(turns: Record<string, () => void>): void {
      for (const [name, turn] of Object.entries(turns))
        EventMgr.addEvent(this.pages[name], "change", turn, this);
    }
  }
  return SkinnedView as unknown as Skinned<View, S>;
}
