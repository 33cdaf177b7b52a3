import { root } from "../../platform/kit/Root";
import { App } from "../App";
import type { BaseView } from "./BaseView";
import { ViewExclusionEnum } from "./ViewExclusion";

interface Turn {
  readonly view: BaseView;
  readonly params: readonly unknown[];
  state: "waits" | "shows" | "interrupted";
}

/**
 * Popups that announce something take turns. The one that weighs most shows; what it interrupts comes back after it,
 * and a second one of the same class waits until the first has closed. Nothing that was announced is lost.
 */
export class Announcements {
  /** The last of them shows now. */
  private readonly turns: Turn[] = [];

  get areGoing(): boolean {
    return this.turns.length > 0;
  }

  add(view: BaseView, params: readonly unknown[]): void {
    this.turns.splice(this.placeOf(view), 0, { view, params, state: "waits" });
    this.showLast();
  }

  /** Called by a popup that has closed. */
  end(view: BaseView): void {
    const own = this.turns.findLastIndex((turn) => turn.view === view && turn.state !== "waits");
    if (own < 0) return;
    this.turns.splice(own, 1);
    this.showLast();
  }

  /** A popup that shows stays above a screen that opens meanwhile. */
  stayAbove(screen: BaseView): void {
    const last = this.turns.at(-1)?.view;
    if (!screen.isFullScene || !last?.isShowing || last.isFullScene || last.isClosing) return;
    App.LayerMgr.addTo(last.layer, last);
  }

  /** The parameters of the newest announcement of a class, which more of the same can join; null once it closes. */
  newest(name: string): readonly unknown[] | null {
    const turn = this.turns.find(({ view }) => view.clsName === name);
    return turn && (turn.state === "waits" || !turn.view.isClosing) ? turn.params : null;
  }

  isInterrupted(view: BaseView): boolean {
    return this.turns.some((turn) => turn.view === view && turn.state === "interrupted");
  }

  private placeOf(view: BaseView): number {
    const ofItsClass = this.turns.findIndex((turn) => turn.view === view);
    if (ofItsClass >= 0) return ofItsClass;
    // This popup never waits.
    if (view.exclusion === ViewExclusionEnum.PupilAdultView) return this.turns.length;
    return this.turns.findLastIndex((turn) => turn.view.exclusion <= view.exclusion) + 1;
  }

  private showLast(): void {
    const last = this.turns.at(-1);
    for (const turn of this.turns) {
      // A popup that has hidden itself comes back by itself, too.
      if (turn === last || turn.state !== "shows" || !turn.view.visible) continue;
      turn.state = "interrupted";
      turn.view.setVisible = false;
    }
    if (!last || last.state === "shows") return;
    const { view, params, state } = last;
    last.state = "shows";
    if (state === "interrupted") {
      view.setVisible = true;
    } else {
      // Tooltips beside other things would lie over the popup. One that stands alone stays, to be read.
      root.popups.closeIn(App.stage.root);
      view.extraParams = params;
      view.show();
    }
  }
}
