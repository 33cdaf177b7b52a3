import { PoolMgr } from "../../core/collections/PoolMgr";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { Component } from "../../platform/kit/Component";
import { stopTweens, tween } from "../../platform/time/Tween";
import type { Look } from "../../ui/figures/looks";
import { MarketUtil } from "./MarketUtil";
import { MarkTalk } from "./MarkTalk";
import type { Word } from "./planTalk";
import type { Talker } from "./Talker";

/** By how much the winner grows with each step, and the loser shrinks. */
const STEP = 0.1;
const GROWING_MS = 260;
const MARGIN = 12;

/** The player at the left and the opponent at the right, with what they say. */
export class Talkers extends BaseSimpleView.of("Market/talkers") {
  private isWon: boolean;

  override onDispose(): void {
    this.silence();
    for (const isWinner of [true, false]) stopTweens(this.columnOf(isWinner));
  }

  come(player: Look, opponent: Look, isWon: boolean): void {
    this.isWon = isWon;
    this.parts.comp_left.come(player, true);
    this.parts.comp_right.come(opponent, false);
    this.grow(0, 0);
    // The winner's sharp words lie below the loser's answers, so that their ink runs behind those.
    this.addChild(this.columnOf(true));
    this.addChild(this.columnOf(false));
  }

  /** Keeps the bubbles on a stage of this width. */
  fit(width: number): void {
    const { comp_talkLeft, comp_talkRight } = this.parts;
    comp_talkRight.x = Math.min(comp_talkRight.designX, width / 2 - MARGIN);
    comp_talkLeft.x = -comp_talkRight.x;
  }

  say({ text, byWinner, steps }: Word): void {
    const bubble = PoolMgr.create(MarkTalk, "MarketBattle");
    bubble.setIsLeft(byWinner === this.isWon);
    bubble.setTone(byWinner ? "sharp" : "weak");
    bubble.setTxtStr(text);
    bubble.rise(this.columnOf(byWinner));
    MarketUtil.Model.talkComArr.push(bubble);
    this.talkerOf(byWinner).argue();
    if (byWinner) this.talkerOf(false).startBack();
    this.grow(steps);
  }

  silence(): void {
    for (const bubble of MarketUtil.Model.talkComArr) PoolMgr.recover(bubble);
  }

  /** Ends the duel: the winner laughs, the loser trembles. */
  end(): void {
    MarketUtil.Model.talkComArr = [];
    this.talkerOf(true).laugh();
    this.talkerOf(false).tremble();
  }

  grow(steps: number, ms = GROWING_MS): void {
    for (const isWinner of [true, false]) {
      const size = 1 + (isWinner ? STEP : -STEP) * steps;
      const [talker, column] = [this.talkerOf(isWinner), this.columnOf(isWinner)];
      talker.grow(size, ms);
      stopTweens(column);
      tween<Component>(column).to({ y: -talker.height * size }, ms);
    }
  }

  private talkerOf(isWinner: boolean): Talker {
    return isWinner === this.isWon ? this.parts.comp_left : this.parts.comp_right;
  }
  /** Where a talker's lines rise, above the head. */
  private columnOf(isWinner: boolean): Component {
    return isWinner === this.isWon ? this.parts.comp_talkLeft : this.parts.comp_talkRight;
  }
}
