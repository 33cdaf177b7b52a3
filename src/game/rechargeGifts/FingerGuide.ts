import { MovieClipBase } from "../../core/clips/MovieClipBase";
import { PoolMgr } from "../../core/collections/PoolMgr";
import type { Component } from "../../platform/kit/Component";
import type { KitPart } from "../../platform/kit/KitObject";
import { tween } from "../../platform/time/Tween";

const WAY_MS = 200;

/** A finger that leads from one button to another and stays there. */
export class FingerGuide {
  private clip: MovieClipBase | null = null;

  constructor(
    private readonly view: Component,
    private readonly from: KitPart,
    private readonly to: KitPart,
  ) {}

  get isRunning(): boolean {
    return !!this.clip;
  }

  start(): void {
    this.end();
    const clip = PoolMgr.create(MovieClipBase, "FirstChargeGiftBagPanel");
    const { x, y } = this.middleOf(this.from);
    this.clip = this.view.addChild(clip);
    clip.setXY(x, y);
    clip.playMcByName("finger");
    tween<MovieClipBase>(clip)
      .to(this.middleOf(this.to), WAY_MS)
      .call(() => clip.playMcByName("guide"));
  }

  end(): void {
    if (this.clip) PoolMgr.recover(this.clip);
    this.clip = null;
  }

  private middleOf(button: KitPart) {
    const [stage, place] = [this.view.rectToStage(), button.rectToStage()];
    return { x: place.x - stage.x + place.width / 2, y: place.y - stage.y + place.height / 2 };
  }
}
