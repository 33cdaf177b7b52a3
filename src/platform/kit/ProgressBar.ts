import { type Tween, tween } from "../time/Tween";
import type { NodeOptions } from "./format";
import type { KitPart } from "./KitObject";
import { Label } from "./Label";
import { Picture } from "./Picture";

/**
 * Shows a value by the length of its child "bar"; a picture with a `fill` is filled instead. The child "title" tells
 * value and maximum until it gets a text of its own.
 */
export class ProgressBar<P extends object = object> extends Label<P> {
  bar: KitPart | null;
  private _min = 0;
  private _max = 100;
  private _value = 0;
  private ownTitle = false;
  private running: Tween | undefined;

  protected override prepare(): void {
    super.prepare();
    this.bar = this.getChild("bar");
    this.showValue();
  }

  override apply(options: NodeOptions): void {
    super.apply(options);
    const { min, max, value } = options;
    if (min !== undefined) this.min = min;
    if (max !== undefined) this.max = max;
    if (value !== undefined) this.value = value;
  }

  get min(): number {
    return this._min;
  }
  set min(value: number) {
    this._min = value;
    this.showValue();
  }

  get max(): number {
    return this._max;
  }
  set max(value: number) {
    this._max = value;
    this.showValue();
  }

  /** May be above the maximum: the bar is full then. Setting it ends a tween. */
  get value(): number {
    return this._value;
  }
  set value(value: number) {
    this.running?.stop();
    this.setValue(value);
  }

  tweenTo(value: number, ms: number): void {
    this.running?.stop();
    const moving = { value: this._value };
    this.running = tween(moving, { onStep: () => this.setValue(moving.value) }).to({ value }, ms);
  }

  /** Setting this replaces the text that tells value and maximum. */
  override get title(): string {
    return super.title;
  }
  override set title(value: string) {
    this.ownTitle = true;
    super.title = value;
  }

  /** How full the bar is, from 0 to 1. */
  protected get part(): number {
    const range = this._max - this._min;
    return range > 0 ? Math.max(0, Math.min(1, (this._value - this._min) / range)) : 0;
  }

  protected setValue(value: number): void {
    this._value = value;
    this.showValue();
  }

  protected showValue(): void {
    const { bar, part } = this;
    if (!this.ownTitle) super.title = `${Math.round(this._value)}/${this._max}`;
    if (!bar) return;
    if (bar instanceof Picture && bar.fill) bar.fillAmount = part;
    else bar.width = this.fullLength * part;
  }

  /** The length of the bar when it is full. */
  protected get fullLength(): number {
    const { bar } = this;
    return bar ? bar.designWidth + (bar.follow?.[2] ?? 0) * this.grownWidth : 0;
  }

  protected override resized(grownX: number, grownY: number): void {
    super.resized(grownX, grownY);
    if (this.bar) this.showValue();
  }
}
