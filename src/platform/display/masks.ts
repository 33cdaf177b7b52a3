import { type Container, RenderGroup } from "pixi.js";
import { getOrMake } from "../util/getOrMake";

/** The nodes that each mask cuts. */
const cutBy = new WeakMap<Container, Set<Container>>();

export function addMask(mask: Container, node: Container): void {
  getOrMake(cutBy, mask, () => new Set()).add(node);
}

export function removeMask(mask: Container, node: Container): void {
  cutBy.get(mask)?.delete(node);
}

const isDrawn = (node: Container) => !!node.parentRenderGroup && node.globalDisplayStatus === 0b111;

function isIdleMask(node: Container): boolean {
  const cut = node.includeInBuild ? undefined : cutBy.get(node);
  if (!cut?.size) return false;
  for (const one of cut) if (isDrawn(one)) return false;
  return true;
}

/**
 * The renderer also updates masks that have moved while nothing they cut is drawn. Such masks have no place in its
 * buffers: some threw, others stayed empty for good. A mask of several nodes has a place for each of them, but the
 * renderer only updates the last one: the other nodes would still be cut where the mask was before, so all places are
 * filled anew.
 */
const { updateRenderable } = RenderGroup.prototype;
RenderGroup.prototype.updateRenderable = function (renderable) {
  if (isIdleMask(renderable)) return;
  if ((cutBy.get(renderable)?.size ?? 0) > 1) this.structureDidChange = true;
  else updateRenderable.call(this, renderable);
};
