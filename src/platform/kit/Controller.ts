import { Emitter } from "../events/Emitter";
import type { Component } from "./Component";

declare module "../events/Emitter" {
  interface EventMap {
    /** A controller has another page; a player has slid, typed or chosen something. */
    change: undefined;
  }
}

/** Adapts one thing to the page that is selected now. */
type Tie = (animated: boolean) => void;

/**
 * One choice among pages that changes a component's children. Setting another page first changes everything that
 * is tied to it and then raises "change", all before the setter returns.
 */
export class Controller<Page extends string = string> extends Emitter {
  previousIndex = -1;
  /** For tabs whose pages the server must be asked for: the buttons turn at once, all else with `showPage`. */
  waits = false;
  /** The page that the component shows. */
  shownIndex: number;
  private readonly ties: Tie[] = [];
  private _selectedIndex: number;

  constructor(
    readonly owner: Component,
    readonly name: string,
    readonly pages: readonly Page[],
    selected = 0,
  ) {
    super();
    this._selectedIndex = this.shownIndex = selected;
  }

  get selectedIndex(): number {
    return this._selectedIndex;
  }
  set selectedIndex(value: number) {
    if (this.turnTo(value)) this.emit("change");
  }

  get selectedPage(): Page {
    return this.pages[this._selectedIndex] as Page;
  }
  set selectedPage(name: Page) {
    if (this.pages.includes(name)) this.selectedIndex = this.pages.indexOf(name);
  }

  /** Selects a page without the event, as when a new tab is refused and the old one returns. */
  selectSilently(index: number): void {
    this.turnTo(index);
  }

  /** Shows the selected page; runs when the server has told what it holds. */
  showPage(): void {
    if (this.shownIndex === this._selectedIndex) return;
    this.shownIndex = this._selectedIndex;
    this.applyAll(true);
  }

  tie(tie: Tie): void {
    this.ties.push(tie);
  }

  applyAll(animated = false): void {
    for (const tie of this.ties) tie(animated);
  }

  /** False when nothing changed, or a handler on the way has already turned to yet another page. */
  private turnTo(index: number): boolean {
    if (index === this._selectedIndex) return false;
    if (index >= this.pages.length) {
      console.warn(`controller ${this.name} has ${this.pages.length} pages, page ${index} was asked for`);
      return false;
    }
    this.previousIndex = this._selectedIndex;
    this._selectedIndex = index;
    if (!this.waits) this.shownIndex = index;
    for (const tie of this.ties) {
      tie(true);
      if (this._selectedIndex !== index) return false;
    }
    return true;
  }
}
