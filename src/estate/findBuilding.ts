import type { ItemDisplay } from "../engine/map/ItemDisplay";
import { BuildConts } from "../game/buildings/BuildConts";
import { Build } from "./Build";

/** Goods have numbers of their own, which may be those of a kind. */
export const isOfKind = (display: ItemDisplay, kind?: number): display is Build =>
  display instanceof Build && !display.isGoods && display.data?.buildId === kind;

/**
 * The highest building of a kind; of several the lowest on the map, but of the first kind the uppermost. On wish the
 * first of two that can merge.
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
