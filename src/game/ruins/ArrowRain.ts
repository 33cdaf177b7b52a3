import { giveIconBack, swing, takeIcon, travel } from "../../core/effects/flight";
import { Util } from "../../core/util/Util";
import type { Point } from "../../platform/display/geometry";
import type { Component } from "../../platform/kit/Component";
import type { Loader } from "../../platform/kit/Loader";
import { stopTweens, tween } from "../../platform/time/Tween";

const ARROWS = 5;
const FLIGHT_MS = 320;
/** Time between two arrows. */
const APART_MS = 45;
const STUCK_MS = 420;
const FADE_MS = 200;
/** How far beside their goal the arrows may hit. */
const SPREAD = { x: 90, y: 110 };
const BEND = 0.22;

/** Arrows of the other hunters: they come from beyond both edges of the screen, and stick for a while. */
export class ArrowRain {
  private readonly flying = new Map<Loader, () => void>();

  constructor(private readonly holder: Component) {}

  shoot(at: Point): void {
    for (let i = 0; i < ARROWS; i++) {
      const goal = {
        x: at.x + Util.getRandomInt(-SPREAD.x, SPREAD.x),
        y: at.y + Util.getRandomInt(-SPREAD.y, SPREAD.y),
      };
      const start = { x: i % 2 ? 850 : -100, y: at.y + Util.getRandomInt(60, 320) };
      const arrow = takeIcon("ui://WorldBoss/arrow", 1);
      arrow.setXY(start.x, start.y);
      this.holder.addChild(arrow);
      const stop = travel(arrow, swing(start, goal, BEND), {
        ms: FLIGHT_MS,
        delayMs: i * APART_MS,
        turns: "ahead",
        onDone: () => this.stick(arrow),
      });
      this.flying.set(arrow, stop);
    }
  }

  clear(): void {
    for (const [arrow, stop] of this.flying) {
      stop();
      this.drop(arrow);
    }
  }

  private stick(arrow: Loader): void {
    const { rotation } = arrow;
    tween<Loader>(arrow)
      .to({ rotation: rotation + 5 }, 40)
      .to({ rotation: rotation - 4 }, 50)
      .to({ rotation }, 50)
      .wait(STUCK_MS)
      .to({ alpha: 0 }, FADE_MS)
      .call(() => this.drop(arrow));
  }

  private drop(arrow: Loader): void {
    stopTweens(arrow);
    this.flying.delete(arrow);
    giveIconBack(arrow);
  }
}
