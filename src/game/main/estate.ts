import { App } from "../../core/App";

let isEntered = false;

const scene = () => App.LayerMgr.mainScene;

/** The estate on the map comes and goes with its tab. */
export const estate = {
  get isEntered(): boolean {
    return isEntered;
  },

  /** True once the estate is complete, and also while it isn't entered. */
  get isBuilt(): boolean {
    return !isEntered || !!scene()?.isBuilt;
  },

  /** Lets the main view make room for the estate at once, however long it loads. */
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
    // A full screen that closed while another tab loaded has uncovered the estate.
    if (estateScene.visible) estateScene.setVisible = false;
    if (isEntered) estateScene.disposeScene();
    isEntered = false;
  },
};
