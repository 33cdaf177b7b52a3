import { App } from "../../core/App";
import { TweenUtils } from "../../core/effects/TweenUtils";
import type { Point } from "../../platform/display/geometry";
import { timers } from "../../platform/time/Timers";
import { BagConsts } from "../../ui/items/BagConsts";
import type { ResCostComp } from "../../ui/widgets/ResCostComp";
import { PassConst } from "./PassConst";

const TRAIL = "ui001";
const STRAIGHT_SPEED = 2000;
/** The two curved ways: how far they swing out, where along the way, and how fast the icons fly. */
const curves = [
  { aside: 200, at: 0.25, speed: 2.5 },
  { aside: -200, at: 0.3, speed: 2.8 },
] as const;

const between = (a: Point, b: Point, share: number): Point => ({
  x: a.x + (b.x - a.x) * share,
  y: a.y + (b.y - a.y) * share,
});

/** One of three icons that fly together: its landing counts. */
const MARKED = "Pass_Main_View_Bezier_0";
/** How long after the landing the purse shows the new number. */
const COUNTED_MS = 600;
/** Where the gain shows, from the middle of the purse. */
const BELOW = [5, 75] as const;

/** Lets knowledge that is won on the road fly to its purse, which shows the new number once it is there. */
export class KnowledgePurse {
  /** Knowledge won since the last flight. */
  private won = 0;
  /** Knowledge in the air, flight by flight. */
  private readonly flying: number[] = [];

  constructor(private readonly purse: ResCostComp) {}

  open(): void {
    this.purse.setBagResInfo(BagConsts.Know_Coin);
    this.purse.setAutoUpdateFlag(false);
  }

  close(): void {
    timers.stop(this.fly, this);
    timers.stop(this.count, this);
    this.won = 0;
    this.flying.length = 0;
  }

  /** Gains that follow soon after each other fly together. */
  add(gain: number): void {
    if (gain <= 0) {
      this.count();
      return;
    }
    this.won += gain;
    timers.start(PassConst.TraceTime, 1, this.fly, this);
  }

  private fly(): void {
    this.flying.push(this.won);
    this.won = 0;
    const { stage } = App;
    const from = { x: stage.width / 2, y: (stage.height * 2) / 3 };
    const to = this.purse.toStage(24, this.purse.height / 2);
    TweenUtils.itemTween(BagConsts.Know_Coin, to, {
      from,
      speed: STRAIGHT_SPEED,
      scale: 0.4,
      bend: 0,
      effectId: TRAIL,
    });
    for (const [i, { aside, at, speed }] of curves.entries()) {
      const icon = TweenUtils.CreateIconItem(BagConsts.Know_Coin, 0.5);
      if (!icon) continue;
      icon.name = i ? "" : MARKED;
      const bend = between(from, to, at);
      TweenUtils.BezierCurveTW(icon, [from, { x: bend.x + aside, y: bend.y }, to], {
        speed,
        effectId: TRAIL,
      });
    }
  }

  onLanded(name: string): void {
    const gain = name === MARKED && this.flying.shift();
    if (!gain) return;
    App.TipsMgr.ResGetTips(this.purse, BagConsts.Know_Coin, gain, false, "+", false, ...BELOW);
    timers.start(COUNTED_MS, 1, this.count, this);
  }

  private count(): void {
    this.purse.handleUpdateCount();
  }
}
