import { App } from "../../core/App";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { ScreenRichText } from "../../platform/kit/ScreenRichText";
import { stopTweens, tween } from "../../platform/time/Tween";

/** Before and behind the text. */
const GAP = 30;
/** Pixels a second. */
const SPEED = 122.4;
const LOOK_MS = 200;
/** Full screens have faces where it runs over the town; there it keeps right above the foot, before the chat. */
const ABOVE_FOOT = 182;

/** Whole seconds, in milliseconds. */
export const runTime = (distance: number): number => Math.ceil(distance / SPEED) * 1000;

/** Announcements run through it one after the other, above every panel. */
export class MainMarqueeView extends BaseSimpleView.of("Main/MainMarquee") {
  private isPlaying = false;

  override addEvent(): void {
    this.onNotices({ PLAY_NOTICE_MSG: this.playNotice });
  }

  /** What celebrates the player has the screen to itself; the text begins anew after it. */
  private giveWay(): void {
    this.y = App.mainView?.isSeen ? this.designY : App.stage.height - ABOVE_FOOT;
    const isAside = App.ViewMgr.announcements.areGoing;
    if (!this.isPlaying || isAside === !this.visible) return;
    this.visible = !isAside;
    if (isAside) stopTweens(this.parts.maskTxt.parts.txt);
    else this.run(this.parts.maskTxt.parts.txt.text);
  }

  override initData(): void {
    this.addTimer(LOOK_MS, -1, this.giveWay, this);
    this.playNotice();
  }

  private playNotice(): void {
    if (this.isPlaying) return;
    const { MarqueeMgr } = App;
    let text: string | undefined;
    while (!text && MarqueeMgr.hasMsg()) text = MarqueeMgr.getContext();
    this.visible = !!text;
    if (text) this.run(text);
    this.giveWay();
  }

  private run(text: string): void {
    const { txt, maskBg } = this.parts.maskTxt.parts;
    txt.text = text;
    const [start, end] = [maskBg.width + GAP, -txt.width - GAP];
    this.isPlaying = true;
    stopTweens(txt);
    txt.x = start;
    tween<ScreenRichText>(txt)
      .to({ x: end }, runTime(start - end))
      .call(this.onEnd, this);
  }

  private onEnd(): void {
    this.isPlaying = false;
    this.playNotice();
  }

  /** What ran when the strip left the stage is over. */
  override onDispose(): void {
    stopTweens(this.parts.maskTxt.parts.txt);
    this.isPlaying = false;
  }
}
