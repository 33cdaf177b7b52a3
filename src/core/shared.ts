import type { KitObject } from "../platform/kit/KitObject";
import type { LoaderManager } from "./load/LoaderManager";
import type { LayerMgr } from "./view/LayerMgr";
import type { ViewMgr } from "./view/ViewMgr";

/** A view that others show, hide and look for. */
export interface SharedView extends KitObject {
  /** Shows or hides the view, and tells the guide. */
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
    /** The bar of tabs at the bottom. */
    mainDownView?: SharedView;
    /** The strip that tells the main task. */
    mainTask?: KitObject & {
      autoGetAward(): void;
      /** Shows the selected task. */
      setCurrTaskData(): void;
      /** Folds its list at a touch beside it. */
      setClick(stageX: number, stageY: number): void;
    };
    /** What a tap on another player's head opens. */
    roleHeadInfo?: KitObject;
    /** The choice of seeds on the farm. */
    farmSeeds?: { readonly view: KitObject | null; isVisible(): boolean };
  }
}
