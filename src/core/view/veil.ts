import { Button } from "../../platform/kit/Button";
import { Component } from "../../platform/kit/Component";
import { isKitPart, type KitPart } from "../../platform/kit/KitObject";
import { List } from "../../platform/kit/list/List";

/** What is filled by code or chosen by a page; scenery and captions aren't. */
const tells = (part: KitPart): boolean =>
  part.isPaged ||
  (!!part.name && (part instanceof Button || part instanceof List || !(part instanceof Component)));

/** Hides, or shows again, all of a design that would tell what isn't known yet. Parts that draw themselves know better. */
export function veil(design: Component | null, isVeiled: boolean): void {
  for (const part of design?.children ?? []) {
    if (!isKitPart(part) || part.stays) continue;
    if (part instanceof Button && part.turnsPages) continue;
    if (tells(part)) part.isWithheld = isVeiled;
    else if (part instanceof Component && !("askAndDraw" in part)) veil(part, isVeiled);
  }
}
