import { Button } from "../../platform/kit/Button";
import { Component } from "../../platform/kit/Component";
import { isKitPart, type KitPart } from "../../platform/kit/KitObject";
import { List } from "../../platform/kit/list/List";
import { root } from "../../platform/kit/Root";

/** While a view waits for the server, its parts that tell something are hidden, or stay but can't be touched. */
export type Veil = "none" | "hides" | "keeps";

/** Whether a part is filled by code or chosen by a page, unlike scenery and captions. */
const tells = (part: KitPart): boolean =>
  part.isPaged ||
  (!!part.name && (part instanceof Button || part instanceof List || !(part instanceof Component)));

/** Veils all parts that tell what isn't known yet, except for tabs and for parts that draw themselves. */
export function veil(design: Component | null, how: Veil): void {
  for (const part of design?.children ?? []) {
    if (!isKitPart(part) || part.stays) continue;
    if (part instanceof Button && part.turnsPages) continue;
    if (tells(part)) {
      part.isWithheld = how === "hides";
      if (how === "keeps") root.deafen(part, Number.POSITIVE_INFINITY);
      // The player's finger may still aim at what was there before.
      else if (root.isDeaf(part)) root.deafen(part);
      if (how === "keeps" && part instanceof List) part.scrollPane.rest();
    } else if (part instanceof Component && !("askAndDraw" in part)) veil(part, how);
  }
}

const listsOf = (design: Component | null): List[] =>
  (design?.children ?? []).flatMap((part) => {
    if (part instanceof List) return part.stays ? [] : part;
    return part instanceof Component && !(part instanceof Button) ? listsOf(part) : [];
  });

/** An empty list isn't kept in sight: its "nobody is here" would seem to be about the new tab. */
export function isWorthKeeping(design: Component | null): boolean {
  const lists = listsOf(design);
  return !lists.length || lists.some((list) => list.onStage && list.count);
}
