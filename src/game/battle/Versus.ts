import { App } from "../../core/App";
import { Effect } from "../../engine/avatar/Effect";
import type { Component } from "../../platform/kit/Component";
import { timers } from "../../platform/time/Timers";

const TOGETHER_MS = 700;

/** The letters "VS" before a fight: they come together, then burn until it begins. */
export class Versus {
  private effect: Effect | null = null;

  constructor(
    private readonly holder: Component,
    private readonly scale = 1,
  ) {}

  show(onReady: () => void): void {
    this.play("walk");
    timers.start(TOGETHER_MS, 1, this.onTogether, this, onReady);
  }

  clear(): void {
    timers.stop(this.onTogether, this);
    this.effect?.dispose();
    this.effect = null;
  }

  private onTogether(onReady: () => void): void {
    App.SoundMgr.playEffect("vs");
    this.play("stand");
    onReady();
  }

  private play(act: string): void {
    this.clear();
    this.effect = this.holder.addChild(new Effect());
    this.effect.scaleX = this.effect.scaleY = this.scale;
    this.effect.loadEffect("vs001", undefined, { act });
  }
}
