import { Display } from "../../platform/display/Display";
import { AptConst } from "./AptConst";
import type { AvatarActData } from "./AvatarActData";
import { AvatarEffects, type EffectOptions } from "./AvatarEffects";

/**
 * Plays effects on a panel:
 *
 *     const effect = holder.addChild(new Effect());
 *     effect.loadEffect("ui002");
 */
export class Effect extends Display {
  private readonly effects = new AvatarEffects(this);

  constructor() {
    super();
    this.touchSelf = false;
    this.touchChildren = false;
  }

  /** An effect that plays already goes on instead. */
  loadEffect(
    effectId: string,
    layer: string = AptConst.layer_body_top,
    options?: EffectOptions,
  ): AvatarActData {
    return this.effects.play(effectId, layer, options);
  }

  override dispose(): void {
    this.effects.clear();
    super.dispose();
  }
}
