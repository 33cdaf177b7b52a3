import { HtmlUtil } from "../../core/text/HtmlUtil";
import { CItem } from "../../data/tables";
import type { Component } from "../../platform/kit/Component";
import type { Label } from "../../platform/kit/Label";
import { createObject } from "../../platform/kit/Packages";
import { escapeMarkup } from "../../platform/text/markup";
import { timers } from "../../platform/time/Timers";
import { stopTweens, tween } from "../../platform/time/Tween";
import type { Winner } from "./LuckyLootCtrl";

const LINES = 4;
/** How many lines show while nothing moves. */
const IN_VIEW = 3;
const [STEP_MS, ROLL_MS] = [1300, 800];
const [NAME, COUNT] = ["#3e9cd1", "#a2b0b0"];

export function newsOf({ roleName, itemId, itemCount }: Winner): string {
  const name = HtmlUtil.createColor2(escapeMarkup(roleName), NAME);
  const item = HtmlUtil.createColor2(CItem.take(itemId)?.itemName ?? "", NAME);
  return `恭喜${name}获得${item}${HtmlUtil.createColor2(`x${itemCount}`, COUNT)}`;
}

/** Tells who has won what: three lines, which move on when there are more. */
export class WinnerTicker {
  private lines: Component[];
  private _winners: readonly Winner[] = [];

  constructor(holder: Component) {
    this.lines = Array.from({ length: LINES }, () =>
      holder.addChild(createObject("LuckyLoot/lab_record") as Component),
    );
    this.rest();
  }

  /** The recent winners, with the one in the top line first. */
  get winners(): readonly Winner[] {
    return this._winners;
  }
  set winners(winners: readonly Winner[]) {
    this._winners = winners;
    this.draw();
    if (winners.length > IN_VIEW && !timers.isRunning(this.step, this))
      timers.start(STEP_MS, -1, this.step, this);
  }

  step(): void {
    timers.stop(this.turn, this);
    this.rest();
    if (this.winners.length <= IN_VIEW) return;
    for (const line of this.lines) tween(line).to({ y: line.y - line.height }, ROLL_MS);
    timers.start(ROLL_MS + 1, 1, this.turn, this);
  }

  /** Puts the line that has left at the top back below the others, with the next winner. */
  private turn(): void {
    const [top, ...others] = this.lines as [Component, ...Component[]];
    const [first, ...later] = this._winners as [Winner, ...Winner[]];
    this.lines = [...others, top];
    this._winners = [...later, first];
    this.rest();
    this.draw();
  }

  private rest(): void {
    for (const [i, line] of this.lines.entries()) {
      stopTweens(line);
      line.y = i * line.height;
    }
  }

  private draw(): void {
    for (const [i, line] of this.lines.entries()) {
      const winner = this.winners[i];
      line.visible = !!winner;
      if (winner) (line as Label).title = newsOf(winner);
    }
  }

  dispose(): void {
    timers.stop(this.step, this);
    timers.stop(this.turn, this);
    for (const line of this.lines) {
      stopTweens(line);
      line.dispose();
    }
  }
}
