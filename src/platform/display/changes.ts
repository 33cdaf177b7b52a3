import type { Container, RenderGroup } from "pixi.js";

let isNoted = true;

/** For what changes the picture and isn't a display's place, look or content: the renderer keeps no list of that. */
export function noteChange(): void {
  isNoted = true;
}

/** The picture is drawn as everything is now. */
export function forgetChanges(): void {
  isNoted = false;
}

/** Whether another picture would show anything else than the last one. */
export const hasChanged = ({ renderGroup }: Container): boolean =>
  isNoted || !renderGroup || hasGroupChanged(renderGroup);

/** The renderer keeps lists of what it has to update; much of that may be hidden. */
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
