import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { Effect } from "../../engine/avatar/Effect";
import type { KitPart } from "../../platform/kit/KitObject";
import { stopTweens, tween } from "../../platform/time/Tween";

const BURST_MS = 70;
const HANG_MS = 90;
const FADE_MS = 240;
const FLIGHT_MS = 460;
/** Size of the lightest blow. */
const LEAST = 0.65;
const REACH = { x: 290, y: 120 };
/** Where each thing flies, from -1 to 1; half of them come only with a heavy blow. */
const flights = [
  [-0.72, -0.5],
  [0.7, 0.46],
  [-0.62, 0.66],
  [0.64, -0.72],
  [0.86, -0.36],
  [-0.4, 0.92],
  [-0.92, 0.12],
  [0.42, 0.95],
] as const;

/** The clash of two pieces: its force leaves to both sides, and merchants lose what they carry. */
export class DuelClash extends BaseSimpleView.of("BusinessWar/clash") {
  private sparks: Effect | null = null;

  override initSkin(): void {
    this.clear();
  }

  override onDispose(): void {
    this.clear();
  }

  /** Shows a blow; its `weight` is from 0 to 1. */
  strike(weight: number): void {
    this.clear();
    const size = LEAST + (1 - LEAST) * weight;
    const { img_ink, img_rays, img_core, comp_things } = this.parts;
    this.scaleX = this.scaleY = size;
    this.flare(img_ink, 0.7, 1, HANG_MS);
    this.flare(img_rays, 0.3, 0.3, HANG_MS);
    this.flare(img_core, 0.6, 0.1, 0);
    const count = Math.ceil(flights.length * weight);
    comp_things.children.forEach((thing, i) => {
      if (i < count) this.fling(thing as KitPart, i);
    });
    this.sparks = this.parts.comp_sparks.addChild(new Effect());
    this.sparks.loadEffect("ui028");
  }

  clear(): void {
    const { img_ink, img_rays, img_core, comp_things } = this.parts;
    for (const part of [img_ink, img_rays, img_core, ...comp_things.children]) {
      stopTweens(part);
      part.visible = false;
    }
    this.sparks?.dispose();
    this.sparks = null;
  }

  /** The part bursts out, stays for a moment, and closes to a line. */
  private flare(part: KitPart, from: number, to: number, hangMs: number): void {
    part.visible = true;
    part.alpha = 1;
    part.scaleX = part.scaleY = from;
    tween<KitPart>(part)
      .to({ scaleX: 1, scaleY: 1 }, BURST_MS, "quadOut")
      .wait(hangMs)
      .to({ scaleY: to, alpha: 0 }, FADE_MS, "quadIn");
  }

  private fling(thing: KitPart, index: number): void {
    const [x, y] = flights[index] ?? [0, 0];
    thing.visible = true;
    thing.alpha = 1;
    thing.setXY(thing.designX, thing.designY);
    thing.rotation = 0;
    tween<KitPart>(thing)
      .to(
        { x: thing.designX + x * REACH.x, y: thing.designY + y * REACH.y, rotation: x * 200 },
        FLIGHT_MS,
        "quartOut",
      )
      .to({ alpha: 0 }, FADE_MS);
  }
}
