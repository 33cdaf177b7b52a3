import { PoolMgr } from "../../core/collections/PoolMgr";
import { Util } from "../../core/util/Util";
import { AptConst } from "../../engine/avatar/AptConst";
import { Effect } from "../../engine/avatar/Effect";
import type { Component } from "../../platform/kit/Component";
import { timers } from "../../platform/time/Timers";
import { stopTweens, tween } from "../../platform/time/Tween";
import { SpineAvatar } from "../../ui/spine/SpineAvatar";
import { SpineEvent } from "../../ui/spine/SpineEvent";

export const GIANT = "Boss_ShiTouRen";
export const GIANT_SCALE = 0.72;
const STOMP_MS = 8000;
/** Time from a stomp's beginning until the feet come down, and from then until rocks fall. */
const [LANDS_MS, SHAKES_MS] = [700, 500];
const HIT_SPEED = 1.5;

/** Where each stone begins to fall, seen from the giant's feet, after how long, and how far. */
const rocks = [
  { x: -300, y: -200, waitMs: 0, fall: 200 },
  { x: 0, y: -200, waitMs: 100, fall: 300 },
  { x: 300, y: -200, waitMs: 200, fall: 220 },
];
const FALL_MS = 200;

/** The boss on its stage: it breathes, stomps every few seconds, reels when it is hit, and falls to pieces. */
export class StoneGiant {
  private figure: SpineAvatar | null = null;
  private readonly effects: Effect[] = [];
  private ground: Effect | null = null;
  private isDown = false;

  constructor(
    private readonly holder: Component,
    private readonly floor: Component,
    private readonly onLanding: () => void,
  ) {}

  /** Shows the giant; after one has fallen, another one. */
  appear(): void {
    if (this.isDown) this.leave();
    if (this.figure) return;
    this.figure = PoolMgr.create(SpineAvatar, "WorldBossBattle");
    this.figure.setSpine(GIANT, 0, 0, GIANT_SCALE, GIANT_SCALE);
    this.holder.addChild(this.figure);
    this.holder.visible = true;
    this.ground = this.floor.addChild(new Effect());
    this.calm();
  }

  /** The giant stands and stomps; each call puts the next stomp off. */
  calm(): void {
    this.figure?.setTimeScale(1);
    this.figure?.play("idle");
    timers.start(STOMP_MS, -1, this.stomp, this);
  }

  /** The giant keeps standing, but no longer stomps. */
  rest(): void {
    timers.stop(this.stomp, this);
    timers.stop(this.land, this);
    timers.stop(this.dropRocks, this);
  }

  hit(): void {
    this.rest();
    this.reel();
  }

  reel(): void {
    this.figure?.setTimeScale(HIT_SPEED);
    this.act("hit");
  }

  fall(): void {
    if (this.isDown) return;
    this.isDown = true;
    this.rest();
    this.figure?.setTimeScale(1);
    this.figure?.removeAllEvent();
    this.figure?.play("die", 1);
    const burst = this.holder.addChild(new Effect());
    burst.setXY(0, 100);
    burst.scaleX = burst.scaleY = 2;
    burst.loadEffect("Bjn007");
    this.effects.push(burst);
  }

  leave(): void {
    this.isDown = false;
    this.rest();
    for (const effect of this.effects.splice(0)) {
      stopTweens(effect);
      effect.dispose();
    }
    this.ground?.dispose();
    this.ground = null;
    if (this.figure) PoolMgr.recover(this.figure);
    this.figure = null;
    this.holder.visible = false;
  }

  /** Plays a movement once; then the giant stands again. */
  private act(name: string): void {
    const { figure } = this;
    figure?.removeAllEvent();
    figure?.play(name, 1);
    figure?.addOnceEvent(SpineEvent.PlayEnd, () => figure.play("idle"), this);
  }

  private stomp(): void {
    this.act("idle2");
    timers.start(LANDS_MS, 1, this.land, this);
  }

  private land(): void {
    this.burst("Bjn001");
    this.onLanding();
    timers.start(SHAKES_MS, 1, this.dropRocks, this);
  }

  private dropRocks(): void {
    this.burst("Bjn006");
    const look = `Bjn00${Util.getRandomInt(2, 4)}`;
    for (const { x, y, waitMs, fall } of rocks) {
      const rock = this.floor.addChild(new Effect());
      this.effects.push(rock);
      rock.setXY(x, y);
      rock.alpha = 0;
      rock.loadEffect(look);
      tween<Effect>(rock)
        .wait(waitMs)
        .to({ alpha: 1 }, 0)
        .to({ y: y + fall }, FALL_MS, "quadIn")
        .call(() => {
          this.burst("Bjn005", x, y + fall);
          this.effects.splice(this.effects.indexOf(rock), 1);
          rock.dispose();
        });
    }
  }

  private burst(id: string, x = 0, y = 0): void {
    this.ground?.loadEffect(id, AptConst.layer_body_top, { key: `${id} ${x}`, offsetX: -x, offsetY: -y });
  }
}
