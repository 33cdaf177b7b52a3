import type { Screens } from "../../../build/types/screens";
import type { Poolable } from "../../core/collections/Pool";
import { PoolMgr } from "../../core/collections/PoolMgr";
import type { Component } from "../../platform/kit/Component";
import { createObject } from "../../platform/kit/Packages";
import { stopTweens, tween } from "../../platform/time/Tween";
import { broken } from "./broken";
import { MarketUtil } from "./MarketUtil";

const [READ_MS, UP_MS, STAY_MS, GO_MS] = [300, 300, 1600, 500];

/** The size of the paper for a line, by its tone: a sharp word is written larger. */
const tones = {
  sharp: { width: 440, height: 196 },
  weak: { width: 290, height: 172 },
};
/** How many characters fit on a line, in either tone. */
const LETTERS = 8;
type Tone = keyof typeof tones;

/** A line of a duel of words. It rises from its speaker, fades, and goes back to the pool by itself. */
export class MarkTalk implements Poolable {
  pos = "";
  private readonly view = createObject("Market/MarkTalk") as Component<Screens["Market/MarkTalk"]>;
  private isLeft = true;
  private tone: Tone = "weak";

  onInit(): void {}

  setIsLeft(isLeft: boolean): void {
    this.isLeft = isLeft;
    this.dress();
  }

  setTone(tone: Tone): void {
    this.tone = tone;
    this.dress();
  }

  setTxtStr(text: string): void {
    this.view.parts.txt_talk.text = broken(text, LETTERS);
  }

  /** `column` stands where words rest above the speaker's head. */
  rise(column: Component): void {
    const { view } = this;
    const { width, height } = tones[this.tone];
    const up = view.parts.txt_talk.height;
    view.setXY(this.isLeft ? 0 : -width, up - height);
    column.addChild(view);
    view.playTransition("pop");
    tween(view)
      .wait(READ_MS)
      .to({ y: view.y - up }, UP_MS, "quadOut")
      .wait(STAY_MS)
      .to({ y: view.y - 2 * up, alpha: 0.5 }, GO_MS)
      .call(() => PoolMgr.recover(this));
  }

  recover(): void {
    const { view } = this;
    const { Model } = MarketUtil;
    Model.talkComArr = Model.talkComArr.filter((bubble) => bubble !== this);
    stopTweens(view);
    view.getTransition("pop")?.stop();
    view.removeFromParent();
    view.alpha = view.scaleX = view.scaleY = 1;
    view.setXY(0, 0);
  }

  private dress(): void {
    const { view, tone, isLeft } = this;
    view.setSize(tones[tone].width, tones[tone].height);
    view.pages.look.selectedPage = `${tone}${isLeft ? "Left" : "Right"}`;
  }
}
