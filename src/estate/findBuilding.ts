import type { ItemDisplay } from "../engine/map/ItemDisplay";
import { BuildConts } from "../game/buildings/BuildConts";
import { Build } from "./Build";

/** Whether a display is a building of a kind. Goods have ids of their own, which may be the same numbers. */
export const isOfKind = (display: ItemDisplay, kind?: number): display is Build =>
  display instanceof Build && !display.isGoods && display.data?.buildId === kind;

/**
 * The building of a kind with the highest level. Of several, it is the lowest on the map, but for the first kind the
 * uppermost. With `wantsPair`, it is the first of two that can merge.
 */
export function findBuilding(
  displays: readonly ItemDisplay[],
  kind: number,
  wantsPair = false,
  level = -1,
): Build | null {
  const order = kind === BuildConts.SHOP_ID1 ? 1 : -1;
  const found = displays
    .filter((display) => isOfKind(display, kind))
    .filter((display) => level < 0 || levelOf(display) === level)
    .sort((a, b) => levelOf(b) - levelOf(a) || (Math.trunc(a.y) - Math.trunc(b.y)) * order);
  const hasTwin = (one: Build, i: number) => !!found[i + 1] && levelOf(one) === levelOf(found[i + 1]);
  return (wantsPair && found.find(hasTwin)) || found[0] || null;
}

const levelOf = (display: Build | undefined) => display?.data?.getBuildLv() ?? 0;
