import { MovieClipBase } from "../../core/clips/MovieClipBase";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { ResMgr } from "../../core/load/ResMgr";
import { PathConfig } from "../../core/text/PathConfig";
import type { Component } from "../../platform/kit/Component";
import { stopTweens, tween } from "../../platform/time/Tween";

const FLIGHT_MS = 200;
const SCALE = 0.8;
/** A hammer is thrown aslant. */
const ASLANT = { job: 3, degrees: 27 };

/** What a hero throws, by calling: it flies from its holder's designed place to the opponent, and bursts there. */
export class HeroThrow {
  private clip: MovieClipBase | null = null;
  /** The sheets that were loaded; they stay until the battle is over, since the next hero may throw the same. */
  private readonly kept = new Set<string>();

  constructor(private readonly holder: Component) {
    holder.scaleX = holder.scaleY = SCALE;
  }

  /** `high` is where it hits, seen from the opponent's place. */
  throw(job: number, opponent: Component, high: number, onHit: () => void): void {
    const { holder } = this;
    const pane = holder.parent as Component;
    this.play(`battleFly${job}`, -1);
    holder.rotation = job === ASLANT.job ? ASLANT.degrees : 0;
    holder.setXY(holder.designX, holder.designY + pane.grownHeight);
    stopTweens(holder);
    tween<Component>(holder)
      .to(opponent.toSpaceOf(pane, 0, high), FLIGHT_MS, "quadIn")
      .call(() => {
        holder.rotation = 0;
        this.play(`battleAttack${job}`, 1);
        onHit();
      });
  }

  clear(): void {
    stopTweens(this.holder);
    if (this.clip) PoolMgr.recover(this.clip);
    this.clip = null;
    for (const sheet of this.kept) ResMgr.ins.UnRes(sheet);
    this.kept.clear();
  }

  private play(name: string, times: number): void {
    const sheet = `${PathConfig.getEffectUrl(name)}.png`;
    if (!this.kept.has(sheet)) ResMgr.ins.RegRes(sheet);
    this.kept.add(sheet);
    this.clip ??= PoolMgr.create(MovieClipBase, "HuntBattlePanel");
    // A clip that has ended was taken from its parent.
    this.holder.addChild(this.clip);
    this.clip.playMcByName(name, true, times);
  }
}
