import { App } from "../../core/App";
import { TweenUtils } from "../../core/effects/TweenUtils";
import type { Point } from "../../platform/display/geometry";
import { BagConsts } from "../../ui/items/BagConsts";
import type { ResCostComp } from "../../ui/widgets/ResCostComp";

const TRAIL = "ui001";
const STRAIGHT_SPEED = 2000;
/** How far the ways swing out, where along the way, and how fast. */
const curves = [
  { aside: 200, at: 0.25, speed: 2.5 },
  { aside: -200, at: 0.3, speed: 2.8 },
] as const;

const between = (a: Point, b: Point, share: number): Point => ({
  x: a.x + (b.x - a.x) * share,
  y: a.y + (b.y - a.y) * share,
});

/** Three scrolls fly from the road to the purse; the landing of the marked one counts. */
export function flyKnowledge(purse: ResCostComp): void {
  const { stage } = App;
  const from = { x: stage.width / 2, y: (stage.height * 2) / 3 };
  const to = purse.toStage(24, purse.height / 2);
  TweenUtils.itemTween(BagConsts.Know_Coin, to, {
    from,
    speed: STRAIGHT_SPEED,
    scale: 0.4,
    bend: 0,
    effectId: TRAIL,
  });
  for (const [i, { aside, at, speed }] of curves.entries()) {
    const icon = TweenUtils.CreateIconItem(BagConsts.Know_Coin, 0.5);
    if (!icon) continue;
    icon.name = i ? "" : flyKnowledge.marked;
    const bend = between(from, to, at);
    TweenUtils.BezierCurveTW(icon, [from, { x: bend.x + aside, y: bend.y }, to], { speed, effectId: TRAIL });
  }
}
flyKnowledge.marked = "Pass_Main_View_Bezier_0";
