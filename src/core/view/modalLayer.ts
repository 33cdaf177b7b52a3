import { root } from "../../platform/kit/Root";
import { Window } from "../../platform/kit/Window";
import { App } from "../App";
import { LayerMgr } from "./LayerMgr";

const searched = [
  LayerMgr.LAYER_TOP,
  LayerMgr.LAYER_TIP,
  LayerMgr.LAYER_VIEW_TOP,
  LayerMgr.LAYER_VIEW,
] as const;

/** Puts the one dark layer right beneath the topmost modal window that is visible, or takes it away. */
export function placeModalLayer(): void {
  const { modalLayer } = root;
  for (const name of searched) {
    const layer = App.LayerMgr.getLayer(name);
    const window = layer?.children.findLast(
      (child) => child instanceof Window && child.modal && child.visible,
    );
    if (!layer || !window) continue;
    modalLayer.removeFromParent();
    layer.addChildAt(modalLayer, layer.getChildIndex(window));
    return;
  }
  modalLayer.removeFromParent();
}
