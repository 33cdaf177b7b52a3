import type { Container, RenderGroup } from "pixi.js";

let isNoted = true;

/** Tells of changes that the renderer doesn't notice: all but those of a display's place, look or content. */
export function noteChange(): void {
  isNoted = true;
}

/** Runs when everything has been drawn as it is now. */
export function forgetChanges(): void {
  isNoted = false;
}

/** Whether drawing again would show anything new. */
export const hasChanged = ({ renderGroup }: Container): boolean =>
  isNoted || !renderGroup || hasGroupChanged(renderGroup);

/** The renderer lists what it has to update, but much of that may be hidden. */
function hasGroupChanged(group: RenderGroup): boolean {
  const { structureDidChange, childrenRenderablesToUpdate, childrenToUpdate, renderGroupChildren } = group;
  if (structureDidChange || isAnyDrawn(childrenRenderablesToUpdate)) return true;
  for (const depth in childrenToUpdate) if (isAnyDrawn(childrenToUpdate[depth])) return true;
  return renderGroupChildren.some((inner) => isDrawn(inner.root) && hasGroupChanged(inner));
}

function isAnyDrawn({ list, index }: { list: Container[]; index: number } = { list: [], index: 0 }): boolean {
  for (let i = 0; i < index; i++) if (isDrawn(list[i] as Container)) return true;
  return false;
}

const isDrawn = (node: Container) => node.globalDisplayStatus === 0b111;
