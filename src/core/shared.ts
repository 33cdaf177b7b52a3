import type { KitObject } from "../platform/kit/KitObject";
import type { LoaderManager } from "./load/LoaderManager";
import type { LayerMgr } from "./view/LayerMgr";
import type { ViewMgr } from "./view/ViewMgr";

/** A view that others show, hide and look for. */
export interface SharedView extends KitObject {
  /** Beside showing or hiding, it tells the tutorial. */
  setVisible: boolean;
}

declare module "./App" {
  interface Managers {
    LayerMgr: LayerMgr;
    ViewMgr: ViewMgr;
    LoaderManager: LoaderManager;
  }

  /** Views that put themselves here when they are built. */
  interface SharedObjects {
    /** The tutorial's mask and finger. */
    guideView?: SharedView & { readonly isShowing: boolean };
    /** The bar of tabs at the bottom. */
    mainDownView?: SharedView;
    /** The strip that tells the main task. */
    mainTask?: { autoGetAward(): void };
    /** What a tap on another player's head opens. */
    roleHeadInfo?: KitObject;
    /** The choice of seeds on the farm. */
    farmSeeds?: { readonly view: KitObject | null; isVisible(): boolean };
  }
}
