import type { Component } from "../../platform/kit/Component";
import type { KitPart } from "../../platform/kit/KitObject";
import { createObject } from "../../platform/kit/Packages";
import { stopTweens, tween } from "../../platform/time/Tween";

const COUNT = 18;
const FALL_MS = 9000;
const DRIFT = 220;

/** Petals that fall over a scene, each at its own pace. */
export class Petals {
  private readonly petals: KitPart[] = [];

  constructor(private readonly sky: Component) {}

  start(): void {
    for (let i = 0; i < COUNT; i++) {
      const petal = createObject("ui://Main/petal");
      if (!petal) return;
      petal.scaleX = petal.scaleY = 0.6 + Math.random() * 0.7;
      this.petals.push(this.sky.addChild(petal));
      this.fall(petal, Math.random());
    }
  }

  stop(): void {
    for (const petal of this.petals.splice(0)) {
      stopTweens(petal);
      petal.dispose();
    }
  }

  /** `share` is how far the petal has already fallen; the first ones begin on their way. */
  private fall(petal: KitPart, share = 0): void {
    const { width, height } = this.sky;
    const x = Math.random() * width + DRIFT * (1 - share);
    petal.setXY(x, height * share);
    petal.rotation = Math.random() * 360;
    const ms = FALL_MS * (0.8 + Math.random() * 0.6) * (1 - share);
    tween<KitPart>(petal)
      .to({ x: x - DRIFT * (1 - share), y: height, rotation: petal.rotation + 400 * (1 - share) }, ms)
      .call(() => this.fall(petal));
  }
}
