import type { Screens } from "../../../build/types/screens";
import { settings } from "../../data/settings";
import { Effect } from "../../engine/avatar/Effect";
import { stopTweens, tween } from "../../platform/time/Tween";

type Bar = Screens["DigMine/Main"]["progressBar"];

/** How long the bar takes from empty to full. */
const FULL_MS = 1000;
/** The height above and below the part that can fill. */
const RIM = 12;
const SPURT = 285;

/** The force that digging gathers: it burns in a glass beside the shaft. */
export class ForceGauge {
  private readonly glow: readonly Effect[];
  private readonly blaze = new Effect();
  private readonly shown = { force: 0 };
  private isFresh = true;

  constructor(private readonly bar: Bar) {
    const { btn_effect_0, btn_effect_1 } = bar.parts;
    this.glow = [0, 1, 2, 3].map(() => btn_effect_1.addChild(new Effect()));
    btn_effect_0.addChild(this.blaze);
  }

  get most(): number {
    return settings.minePower;
  }

  /** Lights the fire. The next force shows at once, without a movement. */
  enter(): void {
    this.isFresh = true;
    for (const one of this.glow) one.loadEffect("ui040");
    this.blaze.loadEffect("ui042");
    this.blaze.visible = false;
  }

  leave(): void {
    stopTweens(this.shown);
  }

  /** Shows a force, and returns its share of the full one, from 0 to 1. */
  show(force: number): number {
    const { most, shown, bar } = this;
    const value = Math.min(most, force);
    const ms = this.isFresh ? 0 : (Math.abs(value - shown.force) / most) * FULL_MS;
    this.isFresh = false;
    bar.max = most;
    stopTweens(shown);
    tween(shown, { onStep: this.draw, owner: this })
      .to({ force: value }, ms)
      .call(() => {
        this.blaze.visible = value >= most;
      });
    return Math.max(0, Math.min(1, value / most));
  }

  /** Lets the fire burst out of the glass. */
  blazeUp(): void {
    this.blaze.visible = true;
  }

  draw(): void {
    const { bar, shown } = this;
    bar.value = shown.force;
    const { btn_effect_0, btn_effect_1, img_flame } = bar.parts;
    const whole = bar.height - 2 * RIM;
    const high = (whole * shown.force) / (bar.max || 1);
    btn_effect_1.y = RIM + whole - high;
    btn_effect_1.height = high;
    for (const [i, one] of this.glow.entries()) one.setXY(btn_effect_1.width / 2, high - i * SPURT);
    img_flame.y = RIM + whole - high - img_flame.height / 2;
    btn_effect_0.y = RIM + whole - high;
  }
}
