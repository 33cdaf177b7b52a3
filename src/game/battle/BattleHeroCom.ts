import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { CGuest } from "../../data/tables";
import type { proto } from "../../net/proto";
import { stopTweens, tween } from "../../platform/time/Tween";
import type { Look } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { fighterLook } from "./fighterLook";

/** A blow is a great one if it takes more than this share of the power. */
export const GREAT = 0.5;
const RUN_DOWN_MS = 300;
const GLOW_MS = 700;
const HANG_MS = 70;
const SWING_MS = 180;
const KNOCK = 30;
const TURN = 7;
const NOD = 4;
/** How large the number of the power shows: as a rule, and after a great blow. */
const [CALM_SIZE, GREAT_SIZE] = [0.5, 1];

/** The banner of a hero who fights, with his figure and power. */
export class BattleHeroCom extends BaseSimpleView.of("Battle/heroCom") {
  private figure: PersonFigure;
  private isMine = true;
  private readonly shown = { power: 0 };

  override initSkin(): void {
    this.figure = new PersonFigure(this.parts.com_mcBg, 0.92);
  }

  override onDispose(): void {
    this.rest();
    this.figure.show(null);
  }

  enter(isMine: boolean): void {
    this.isMine = isMine;
    this.pages.c1.selectedPage = isMine ? "mine" : "theirs";
    this.getTransition(isMine ? "t0" : "t1")?.play();
  }

  sendIn({ guestId, level, monSpeed }: proto.BattleGuestData, power: number): void {
    this.rest();
    const row = CGuest.take(guestId);
    const name = row?.guestName ?? "";
    this.parts.txt_name.text = this.isMine
      ? `${name} [color=#9df07f]${level}級[/color]`
      : `[color=#ffb8a4]${name} ${level}級[/color]`;
    this.figure.show(row ? this.lookOf(guestId) : null);
    const { bar1, bar2, bar_lost } = this.parts;
    for (const bar of [bar1, bar2, bar_lost]) {
      bar.max = monSpeed;
      bar.value = power;
    }
    this.shown.power = power;
    this.tellPower();
  }

  attack(): void {
    this.figure.act("attack");
  }

  /** `left` is the power that remains, `share` the part that the blow has taken. */
  hit(left: number, share: number, speed: number): void {
    const { bar1, bar2, bar_lost, txt_step, img_cracks } = this.parts;
    const away = this.isMine ? -1 : 1;
    const isGreat = share > GREAT;
    bar1.tweenTo(left, RUN_DOWN_MS / speed);
    bar2.tweenTo(left, RUN_DOWN_MS / speed);
    bar_lost.tweenTo(left, GLOW_MS / speed);
    tween(this.shown, { onStep: this.tellPower, owner: this }).to({ power: left }, RUN_DOWN_MS / speed);
    this.figure.act("hit");

    const back = isGreat ? KNOCK : NOD;
    this.setXY(this.designX + away * back, this.designY - back / 2);
    this.rotation = isGreat ? TURN * away : 0;
    tween<BattleHeroCom>(this)
      .wait(HANG_MS / speed)
      .to({ x: this.designX, y: this.designY, rotation: 0 }, SWING_MS / speed, "backOut");
    if (!isGreat) return;
    img_cracks.visible = true;
    txt_step.rotation = -5;
    tween<typeof txt_step>(txt_step).to(
      { scaleX: GREAT_SIZE, scaleY: GREAT_SIZE },
      HANG_MS / speed,
      "backOut",
    );
  }

  /** The hero's look, turned towards the other side. */
  private lookOf(heroId: number): Look {
    return { ...fighterLook(heroId, this.isMine), isMirrored: !this.isMine };
  }

  private rest(): void {
    const { txt_step, img_cracks } = this.parts;
    for (const moving of [this, this.shown, txt_step]) stopTweens(moving);
    this.setXY(this.designX, this.designY);
    this.rotation = txt_step.rotation = 0;
    txt_step.scaleX = txt_step.scaleY = CALM_SIZE;
    img_cracks.visible = false;
  }

  private tellPower(): void {
    this.parts.txt_step.text = `戰力：${EuiUtils.overLength(Math.floor(this.shown.power))}`;
  }
}
