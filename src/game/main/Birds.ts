import { Util } from "../../core/util/Util";
import { Effect } from "../../engine/avatar/Effect";
import type { Component } from "../../platform/kit/Component";
import { timers } from "../../platform/time/Timers";
import { stopTweens, tween } from "../../platform/time/Tween";

const BIRD = "ui025";
const EVERY_MS = 2000;
const FLIGHT_MS = 20_000;
const BEYOND = 100;
const heights = [50, 150, 250, 350];
const SPREAD = 30;

/** Birds that cross a part of the screen from right to left, one after the other. */
export class Birds {
  /** Birds that have crossed, and wait to fly again. */
  private readonly resting: Effect[] = [];
  private readonly flying = new Set<Effect>();

  constructor(private readonly sky: Component) {}

  start(): void {
    this.sendOne();
    timers.start(EVERY_MS, -1, this.sendOne, this);
  }

  stop(): void {
    timers.stop(this.sendOne, this);
    for (const bird of [...this.flying, ...this.resting]) {
      stopTweens(bird);
      bird.dispose();
    }
    this.flying.clear();
    this.resting.length = 0;
  }

  private sendOne(): void {
    const bird = this.resting.pop() ?? this.hatch();
    const height = heights[Util.getRandomInt(0, heights.length - 1)] ?? 0;
    bird.setXY(this.sky.width + BEYOND, height + 20 + Util.getRandomInt(0, SPREAD));
    this.flying.add(bird);
    tween(bird)
      .to({ x: -BEYOND }, FLIGHT_MS)
      .call(() => {
        this.flying.delete(bird);
        this.resting.push(bird);
      });
  }

  private hatch(): Effect {
    const bird = this.sky.addChild(new Effect());
    bird.loadEffect(BIRD);
    return bird;
  }
}
