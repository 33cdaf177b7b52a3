import { App } from "../../core/App";
import type { EstateScene } from "../../core/view/LayerMgr";

/** The player's estate, as far as the tabs know it. */
interface TabScene extends EstateScene {
  /** Builds it, or brings it back, with the server's latest word. */
  loadScene(): void;
  /** Chooses what of the main view lies over it. */
  setPendant(): void;
  disposeScene(): void;
}

let isEntered = false;

const scene = () => App.LayerMgr.mainScene as TabScene | null;

/** The estate on the map comes and goes with its tab. */
export const estate = {
  /** The main view makes room for it at once, however long it loads. */
  prepare(): void {
    scene()?.setPendant();
  },

  enter(): void {
    const estateScene = scene();
    if (!estateScene) return;
    isEntered = true;
    estateScene.setVisible = true;
    estateScene.loadScene();
  },

  leave(): void {
    const estateScene = scene();
    if (!estateScene) return;
    // A full screen that closed while another tab loaded has uncovered it.
    if (estateScene.visible) estateScene.setVisible = false;
    if (isEntered) estateScene.disposeScene();
    isEntered = false;
  },
};
