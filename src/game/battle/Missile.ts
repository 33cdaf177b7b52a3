import { Effect } from "../../engine/avatar/Effect";
import type { Component } from "../../platform/kit/Component";
import { stopTweens, tween } from "../../platform/time/Tween";
import type { Weapon } from "../../ui/figures/heroWeapons";

/** Pixels in a millisecond at speed 1. */
const PACE = 3;
const BOW = 200;
/** Scales of what flies, and of the smallest burst. */
const [THING, SPARK] = [1, 0.6];
/** Shortens each frame by 50 ms at high speed. */
const HASTE = -50;
/** The effect of a hammer, which is turned so that it flies with its head first. */
const HAMMER = "zd004";
const turns: Readonly<Record<number, number>> = { [-1]: 27, 1: 216 };

/** What one side throws: it flies in a curve, and its burst grows with the power that it takes. */
export class Missile {
  private effect: Effect | null = null;
  private readonly way = { t: 0 };

  constructor(
    private readonly holder: Component,
    private readonly bow: -1 | 1,
  ) {}

  fly(from: Component, to: Component, weapon: Weapon, share: number, speed: number, onHit: () => void): void {
    this.clear();
    const [start, end] = [from, to].map((card) =>
      card.toSpaceOf(this.holder, card.width / 2, card.height / 2),
    );
    if (!start || !end) return;
    const control = { x: 0.4 * start.x + 0.6 * end.x + this.bow * BOW, y: 0.4 * start.y + 0.6 * end.y };
    const length =
      Math.hypot(control.x - start.x, control.y - start.y) + Math.hypot(end.x - control.x, end.y - control.y);

    const { way } = this;
    const thing = this.play(weapon.effect, "stand", speed);
    thing.scaleX = thing.scaleY = THING;
    thing.rotation = weapon.effect === HAMMER ? (turns[this.bow] ?? 0) : 0;
    const at = (a: number, b: number, c: number) =>
      (1 - way.t) ** 2 * a + 2 * (1 - way.t) * way.t * b + way.t ** 2 * c;
    const move = () => this.effect?.setXY(at(start.x, control.x, end.x), at(start.y, control.y, end.y));
    way.t = 0;
    move();
    tween(way, { onStep: move })
      .to({ t: 1 }, length / (PACE * speed), "elasticInOut")
      .call(() => {
        const burst = this.play(weapon.effect, "attack", speed);
        burst.setXY(end.x, end.y);
        burst.scaleX = burst.scaleY = SPARK + share;
        onHit();
      });
  }

  clear(): void {
    stopTweens(this.way);
    this.effect?.dispose();
    this.effect = null;
  }

  private play(effectId: string, act: string, speed: number): Effect {
    this.effect?.dispose();
    this.effect = this.holder.addChild(new Effect());
    if (effectId) this.effect.loadEffect(effectId, undefined, { act, random: speed >= 2 ? HASTE : 0 });
    return this.effect;
  }
}
