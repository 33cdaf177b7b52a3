import { Button } from "../../platform/kit/Button";
import { Component } from "../../platform/kit/Component";
import { isKitPart, type KitPart } from "../../platform/kit/KitObject";
import { List } from "../../platform/kit/list/List";
import { root } from "../../platform/kit/Root";

/** How a design waits: what would tell something is hidden, or stays as it was and can't be touched. */
export type Veil = "none" | "hides" | "keeps";

/** What is filled by code or chosen by a page; scenery and captions aren't. */
const tells = (part: KitPart): boolean =>
  part.isPaged ||
  (!!part.name && (part instanceof Button || part instanceof List || !(part instanceof Component)));

/** For all of a design that tells what isn't known yet. Tabs turn, and parts that draw themselves know better. */
export function veil(design: Component | null, how: Veil): void {
  for (const part of design?.children ?? []) {
    if (!isKitPart(part) || part.stays) continue;
    if (part instanceof Button && part.turnsPages) continue;
    if (tells(part)) {
      part.isWithheld = how === "hides";
      if (how === "keeps") root.deafen(part, Number.POSITIVE_INFINITY);
      // A finger still taps on what was there before.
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

/** "Nobody is here" would be said of the new tab, so an empty list isn't kept in sight. */
export function isWorthKeeping(design: Component | null): boolean {
  const lists = listsOf(design);
  return !lists.length || lists.some((list) => list.onStage && list.count);
}
