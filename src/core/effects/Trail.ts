import type { Classes } from "../../../build/types/classes";
import type { Display } from "../../platform/display/Display";
import { headingOf, type Point } from "../../platform/display/geometry";
import { PoolMgr } from "../collections/PoolMgr";
import { findClass } from "../registry/classes";

/** An effect behind a flying object. It also turns the object, with its top to where it flies. */
export class Trail {
  private effect: InstanceType<Classes["AvatarUnitDisplay"]> | undefined;

  constructor(
    private readonly target: Display,
    effectId: string,
    private readonly to: Point,
  ) {
    const Effect = findClass("AvatarUnitDisplay");
    if (!Effect) return;
    this.effect = PoolMgr.create(Effect, "Trail");
    this.effect.visible = true;
    this.effect.loadEffect(effectId);
    target.addChildAt(this.effect, 0);
    this.follow();
  }

  follow(): void {
    const { target, to } = this;
    this.effect?.setXY(target.width / 2, target.height / 2);
    if (target.x === to.x || target.y === to.y) return;
    target.rotation = headingOf(target.x - to.x, target.y - to.y) - 90;
  }

  end(): void {
    if (!this.effect) return;
    this.effect.visible = false;
    PoolMgr.recover(this.effect);
    this.effect.removeFromParent();
    this.effect = undefined;
  }
}
