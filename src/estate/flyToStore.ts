import { flyIcons } from "../core/effects/flyIcons";
import { TweenUtils } from "../core/effects/TweenUtils";
import { PathConfig } from "../core/text/PathConfig";
import { CItem } from "../data/tables";
import type { Point } from "../platform/display/geometry";
import type { MainScene } from "./MainScene";

/** Where the roof is, as a share of the height of the warehouse's picture. */
const ROOF = 0.8;
const RISE = 80;
const SCALE = 0.4;

/** What was made or reaped flies to the warehouse and rises from its roof. */
export function flyToStore(scene: MainScene, itemId: number, from: Point): void {
  const { storeBuild: store } = scene;
  const row = CItem.take(itemId);
  if (!store || !row) return;
  const to = scene.toStage(store.x, store.y + store.model.offY * ROOF);
  const onDone = () => TweenUtils.itemTween(itemId, { x: to.x, y: to.y - RISE }, { from: to, scale: SCALE });
  flyIcons(PathConfig.getItemIconUrl(row.Icon), { from, to, onDone });
}
