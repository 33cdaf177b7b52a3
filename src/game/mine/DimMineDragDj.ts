import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import { Effect } from "../../engine/avatar/Effect";
import type { Point } from "../../platform/display/geometry";
import type { KitPart } from "../../platform/kit/KitObject";
import { timers } from "../../platform/time/Timers";
import { stopTweens, tween } from "../../platform/time/Tween";
import { DigMineDjType, toolItems } from "./DigMineConst";

export type ToolButton = Screens["DigMine/Main"]["btn_hammer"];

const { hammer, cannon, bomb } = DigMineDjType;

/** Pixels a millisecond, to the tile and back to the button. */
const [THROW_SPEED, HOME_SPEED] = [2, 3];
/** The time from a tool's landing to its blow. */
const STRIKE_MS = 400;
const FADES_MS = 300;
const EFFECT_SCALE = 0.85;

/** By tool: its page over a tile that it can reach, its effect where it lands, and the sounds of both moments. */
const looks = {
  [hammer]: { page: "hammer", effect: "KJ010", lands: "", strikes: "mining" },
  [cannon]: { page: "cannon", effect: "KJ002", lands: "miningRocket", strikes: "mining" },
  [bomb]: { page: "bomb", effect: "KJ001", lands: "", strikes: "" },
} as const;

export type Tool = keyof typeof looks;

/** The tool under the finger. It is thrown onto a tile, or flies back to its button. */
export class DimMineDragDj extends BaseItemView.of("DigMine/btn_dragDJ") {
  dj_type: Tool = hammer;
  private host: ToolButton | undefined;
  private effect: Effect | undefined;
  private strike: (() => void) | undefined;

  override initSkin(): void {
    this.setPivot(0.5, 0.5, true);
    this.visible = false;
  }

  /** True from the throw until the blow is asked for. */
  get isThrown(): boolean {
    return !!this.strike;
  }

  /** True while the tool's button waits for it. */
  get isOut(): boolean {
    return this.host?.pages.held.selectedPage === "yes";
  }

  take(type: Tool, host: ToolButton): void {
    this.stop();
    Object.assign(this, { dj_type: type, host });
    this.icon = EuiUtils.getItemUrl(toolItems[type] ?? 0);
    this.parts.icon.visible = this.visible = true;
    this.reaches(false);
    const { x, y } = this.home;
    this.setXY(x, y);
    host.pages.held.selectedPage = "yes";
  }

  reaches(isOn: boolean): void {
    this.pages.c1.selectedPage = isOn ? looks[this.dj_type].page : "outside";
  }

  private get home(): Point {
    const { host = this, parent } = this;
    return host.toSpaceOf(parent as KitPart, host.width / 2, host.height / 2);
  }

  private fly(to: Point, speed: number, then: () => void): void {
    stopTweens(this);
    const ms = Math.hypot(to.x - this.x, to.y - this.y) / speed;
    tween<DimMineDragDj>(this).to(to, ms, "quadOut").call(then);
  }

  /** `strike` runs once the blow falls. */
  throwTo(place: Point, strike: () => void): void {
    this.strike = strike;
    this.fly(place, THROW_SPEED, () => {
      const { effect, lands } = looks[this.dj_type];
      this.parts.icon.visible = false;
      this.reaches(false);
      if (lands) App.SoundMgr.playEffect(lands);
      this.show(effect);
      timers.start(STRIKE_MS, 1, this.onStrike, this);
    });
  }

  /** Each blow has an effect of its own: one that came too late to be seen mustn't play with the next blow. */
  private show(effectId: string): void {
    this.effect?.dispose();
    this.effect = this.addChild(new Effect());
    this.effect.setXY(this.width / 2, this.height / 2);
    this.effect.scaleX = this.effect.scaleY = EFFECT_SCALE;
    this.effect.loadEffect(effectId);
  }

  private onStrike(): void {
    const { strike } = this;
    const { strikes } = looks[this.dj_type];
    this.strike = undefined;
    if (strikes) App.SoundMgr.playEffect(strikes);
    strike?.();
  }

  goHome(): void {
    this.parts.icon.visible = this.visible = true;
    this.reaches(false);
    this.fly(this.home, HOME_SPEED, () => this.stop());
  }

  /** Puts the tool away after its blow, when the effect has been seen. */
  rest(): void {
    if (this.host) this.host.pages.held.selectedPage = "no";
    timers.start(FADES_MS, 1, this.stop, this);
  }

  stop(): void {
    stopTweens(this);
    for (const timer of [this.onStrike, this.stop]) timers.stop(timer, this);
    this.strike = undefined;
    this.visible = false;
    this.effect?.dispose();
    this.effect = undefined;
    if (this.host) this.host.pages.held.selectedPage = "no";
  }

  override onDispose(): void {
    this.stop();
  }
}
