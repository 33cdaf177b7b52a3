import type { Display } from "../../platform/display/Display";
import { stopTweens, tween } from "../../platform/time/Tween";
import { PassConst } from "./PassConst";
import { enemyStand, FAR } from "./places";
import type { RoadFigure } from "./RoadFigure";

/** How often, and how many times at most, to look whether a figure's picture has loaded before it comes up. */
const LOOK_MS = 50;
const MOST_LOOKS = 40;

/** Lets a person come from the horizon up to the place where the player meets him. */
export function comeUp(who: Display, { display, hasBody }: RoadFigure, onThere: () => void): void {
  const { x, y, scale } = enemyStand();
  stopTweens(who);
  who.setXY(x, FAR.y);
  who.scaleX = who.scaleY = FAR.scale;
  let looks = 0;
  const look = tween(who, { loop: true }).call(() => {
    if (hasBody && !display.isDrawn && ++looks < MOST_LOOKS) return;
    look.stop();
    tween(who).to({ y, scaleX: scale, scaleY: scale }, PassConst.boxAndEnemyMoveTime).call(onThere);
  });
  look.wait(LOOK_MS);
}
