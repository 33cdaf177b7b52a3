import type { Screens } from "../../../build/types/screens";
import type { Display } from "../../platform/display/Display";

/** The address of a designed item: "Package/Item". */
export type Skin = keyof Screens;

// biome-ignore lint/suspicious/noExplicitAny: what TypeScript asks of a class that another is derived from
type ViewClass = (abstract new (...args: any[]) => Display) & { readonly skin?: Skin };

/**
 * The same class with the children of an item, typed by name, as its `parts`. A child whose own item has a class
 * (`class BagGridItem extends BaseItemView.of("UILibNew/GridItem")`, or a row of `sharedItems`) is of that class; a
 * new class shows there after the next build.
 */
export type Skinned<View extends ViewClass, S extends Skin> = {
  [K in keyof View]: View[K];
} & (abstract new () => InstanceType<View> & {
  readonly parts: Screens[S];
});

/** A class of views that are built from a designed item. */
export function skinned<View extends ViewClass, S extends Skin>(Base: View, skin: S): Skinned<View, S> {
  abstract class SkinnedView extends Base {
    static override readonly skin = skin;
  }
  return SkinnedView as unknown as Skinned<View, S>;
}
