import { BaseItemView } from "../../core/view/BaseItemView";
import { Effect } from "../../engine/avatar/Effect";
import { timers } from "../../platform/time/Timers";
import { finishTweens, tween } from "../../platform/time/Tween";

const DIGITS = 6;
const NEXT_MS = 500;
const ROLL_MS = 480;
/** The gears at the left and the right of the wheels: where they stand, and how large they are. */
const gears = [
  [28, 44, 0.74],
  [242, 30, 0.64],
] as const;

/** Tells the depth on six wheels, counting up in steps of one. Two gears turn while the shaft moves. */
export class DigMineScheduleComp extends BaseItemView.of("DigMine/btn_schudel") {
  private curValue = 0;
  private newValue = 0;
  private readonly gears = gears.map(() => new Effect());

  private get wheels() {
    const { lbl_inter_0, lbl_inter_1, lbl_inter_2, lbl_inter_3, lbl_inter_4, lbl_inter_5 } = this.parts;
    return [lbl_inter_0, lbl_inter_1, lbl_inter_2, lbl_inter_3, lbl_inter_4, lbl_inter_5];
  }

  override initSkin(): void {
    for (const [i, gear] of this.gears.entries()) {
      const [x, y, scale] = gears[i] as (typeof gears)[number];
      this.parts.btn_effect.addChild(gear);
      gear.setXY(x, y);
      gear.scaleX = gear.scaleY = scale;
    }
  }

  override onDispose(): void {
    for (const wheel of this.wheels) for (const title of wheel.children) finishTweens(title);
  }

  setInitData(value: number): void {
    this.removeTimer(this.countUp, this);
    this.curValue = this.newValue = value;
    for (const [i, wheel] of this.wheels.entries()) {
      const { title_0, title_1, title_2 } = wheel.parts;
      for (const [place, title] of [title_0, title_1, title_2].entries()) {
        finishTweens(title);
        title.y = place * title.height;
      }
      title_0.text = digitsOf(value)[i] ?? "";
    }
    this.turnGears(false);
  }

  /** Counts up to a value; one that isn't above what shows is ignored. */
  updateValue(value: number): void {
    this.newValue = value;
    if (value > this.curValue && !timers.isRunning(this.countUp, this))
      this.addTimer(NEXT_MS, -1, this.countUp, this);
  }

  private countUp(): void {
    if (this.newValue > this.curValue) {
      this.curValue++;
      for (const [i, wheel] of this.wheels.entries()) this.roll(wheel, digitsOf(this.curValue)[i] ?? "");
    }
    if (this.newValue <= this.curValue) this.removeTimer(this.countUp, this);
  }

  private roll(wheel: (typeof this.wheels)[number], digit: string): void {
    const { title_0, title_1, title_2 } = wheel.parts;
    const titles = [title_0, title_1, title_2];
    for (const title of titles) finishTweens(title);
    const [top, next] = titles.sort((a, b) => a.y - b.y);
    if (!top || !next || top.text === digit) return;
    next.text = digit;
    for (const title of titles)
      tween(title)
        .to({ y: title.y - title.height }, ROLL_MS, "sineInOut")
        .call(() => {
          if (title.y < 0) title.y = 2 * title.height;
        });
  }

  turnGears(isOn: boolean): void {
    for (const gear of this.gears) {
      const turning = gear.loadEffect("KJ011");
      Object.assign(turning, { gotoAndStop: !isOn, stopFrame: turning.currFrame });
    }
  }
}

const digitsOf = (value: number) => String(value).padStart(DIGITS, "0").slice(-DIGITS);
