import type { Display } from "../display/Display";
import { stage } from "../stage/Stage";
import { type Tween, tween } from "../time/Tween";
import type { TouchEvent } from "../touch/TouchInput";
import { Component } from "./Component";
import type { Controller } from "./Controller";
import { setBright } from "./colorLook";
import type { NodeOptions } from "./format";
import { isKitPart } from "./KitObject";
import { kitSound } from "./kitSound";
import { Label } from "./Label";

/** The pages of the controller "button" for each look; where the designer left one out, the next one is shown. */
const looks = {
  off: ["off", "up"],
  up: ["up"],
  down: ["down", "up"],
  selected: ["selected", "down", "up"],
  selectedDown: ["selectedDown", "selected", "down", "up"],
};

/** How many pixels a button sinks under the finger, and how far it then rises beyond its place before it settles. */
const SUNK = 5;
const BEYOND = -2;
const RISE_MS = 70;
const SETTLE_MS = 50;

/**
 * Something to tap. Under the finger it sinks and brightens, or shows its page "down"; then it springs back. A page
 * "off" shows that the button is grey. A check button turns on and off with each tap, a radio button only on. By the
 * time that "tap" listeners run, the button and the page it is tied to have already changed, and "change" was raised.
 */
export class Button<P extends object = object> extends Label<P> {
  override tapsAsOne = true;
  mode: NonNullable<NodeOptions["mode"]> = "plain";
  /** Whether taps change `selected`; a list does that for its rows. */
  tapSelects = true;
  /**
   * For a row that stays: players quickly tap its buttons, or one row after the other, for instance to raise levels. Not
   * for what costs gold, since a double tap would pay twice on a fast connection.
   */
  readonly isTappedOften: boolean = false;
  /** Undefined: the usual click, unless the tap causes another sound. Empty: silence. */
  sound: string | undefined;
  private _title = "";
  private _icon = "";
  private _selectedTitle = "";
  private _selectedIcon = "";
  private _selected = false;
  private pressedBy: number | undefined;
  private page: { controller: Controller; index: number } | undefined;
  private look: Controller | null = null;
  /** How much lower than its place the button is drawn. Touches and positions ignore it. */
  private sunk = 0;
  private rise: Tween | undefined;

  constructor() {
    super();
    this.on("touchBegin", this.press, this);
    this.on("tap", this.changeByTap, this);
  }

  protected override prepare(): void {
    super.prepare();
    this._title = super.title;
    this._icon = super.icon;
    this.look = this.getController("button");
  }

  override apply(options: NodeOptions): void {
    const { mode, sound, selectedTitle, selectedIcon, selected } = options;
    if (mode !== undefined) this.mode = mode;
    if (sound !== undefined) this.sound = sound;
    if (selectedTitle !== undefined) this.selectedTitle = selectedTitle;
    if (selectedIcon !== undefined) this.selectedIcon = selectedIcon;
    super.apply(options);
    if (selected !== undefined) this.selected = selected;
  }

  override get title(): string {
    return this._title;
  }
  override set title(value: string) {
    this._title = value;
    this.showWords();
  }

  override get icon(): string {
    return this._icon;
  }
  override set icon(value: string) {
    this._icon = value;
    this.showWords();
  }

  /** Shows in place of the title while the button is selected; when empty, the title stays. */
  get selectedTitle(): string {
    return this._selectedTitle;
  }
  set selectedTitle(value: string) {
    this._selectedTitle = value;
    this.showWords();
  }

  get selectedIcon(): string {
    return this._selectedIcon;
  }
  set selectedIcon(value: string) {
    this._selectedIcon = value;
    this.showWords();
  }

  /** Setting this by code raises no event of the button. */
  get selected(): boolean {
    return this._selected;
  }
  set selected(value: boolean) {
    if (value === this._selected) return;
    this._selected = value;
    if (this._selectedTitle || this._selectedIcon) this.showWords();
    this.showLook();
    this.turnPage();
  }

  /** Whether the button is a tab. */
  get turnsPages(): boolean {
    return !!this.page;
  }

  /** From now on the button selects this page, and shows whether it is selected. */
  tieToPage(controller: Controller, index: number): void {
    this.page = { controller, index };
    const follow = () => {
      this.selected = controller.selectedIndex === index;
    };
    controller.tie(follow);
    follow();
  }

  override joinOwner(owner: Component, { page }: NodeOptions): void {
    const controller = page && owner.getController(page.controller);
    if (controller) this.tieToPage(controller, page.index);
  }

  /** A page "off" is drawn grey already, so only the icon and inner components lose their colours. */
  override get grayed(): boolean {
    return super.grayed;
  }
  override set grayed(value: boolean) {
    if (value === super.grayed) return;
    super.grayed = value;
    if (!this.look?.pages.includes("off")) return;
    for (const child of this.children) {
      if (isKitPart(child) && child !== this.iconLoader && !(child instanceof Component))
        child.grayed = false;
    }
    this.showLook();
  }

  private turnPage(): void {
    if (!this.page) return;
    const { controller, index } = this.page;
    if (this._selected) controller.selectedIndex = index;
    else if (this.mode === "check" && controller.selectedIndex === index)
      controller.selectedIndex = index ? 0 : 1;
  }

  private changeByTap(): void {
    const selects = this.mode === "check" ? !this._selected : this.mode === "radio" || !!this.page;
    const isChosen = this.tapSelects && selects && this._selected;
    if (this.sound) kitSound.play(this.sound);
    else if (this.sound === undefined && !isChosen) kitSound.tapped();
    if (!this.tapSelects || selects === this._selected) return;
    this.selected = selects;
    this.emit("change");
  }

  /** A button that lies in another one is pressed alone. */
  private press({ touchId, target }: TouchEvent): void {
    if (this.pressedBy !== undefined || innermostButton(target) !== this) return;
    this.pressedBy = touchId;
    stage.touches.capture.on("touchEnd", this.release, this);
    stage.touches.capture.on("tapCancel", this.release, this);
    this.rise?.stop();
    this.showLook();
    const drawn = !!this.look?.pages.includes("down");
    this.sink(drawn ? 0 : SUNK);
    setBright(this.node, !drawn);
  }

  private release({ touchId }: TouchEvent): void {
    if (touchId !== this.pressedBy) return;
    this.pressedBy = undefined;
    stage.touches.capture.off("touchEnd", this.release, this);
    stage.touches.capture.off("tapCancel", this.release, this);
    this.showLook();
    setBright(this.node, false);
    this.sink(0);
    const from = { sunk: SUNK };
    this.rise = tween(from, { onStep: () => this.sink(from.sunk) })
      .to({ sunk: BEYOND }, RISE_MS, "sineOut")
      .to({ sunk: 0 }, SETTLE_MS, "sineInOut");
  }

  private sink(by: number): void {
    this.node.pivot.y += this.sunk - by;
    this.sunk = by;
  }

  protected override placePivot(): void {
    if (this.sunk) this.sink(0);
    super.placePivot();
  }

  protected override hitInside(x: number, y: number): Display | null {
    return super.hitInside(x, y + this.sunk);
  }

  private showWords(): void {
    super.title = (this._selected && this._selectedTitle) || this._title;
    super.icon = (this._selected && this._selectedIcon) || this._icon;
  }

  private showLook(): void {
    const pressed = this.pressedBy !== undefined;
    const look =
      this.grayed && this.look?.pages.includes("off")
        ? "off"
        : this._selected
          ? pressed
            ? "selectedDown"
            : "selected"
          : pressed
            ? "down"
            : "up";
    const page = looks[look].find((name) => this.look?.pages.includes(name));
    if (this.look && page) this.look.selectedPage = page;
  }
}

function innermostButton(target: Display): Display | null {
  let at: Display | null = target;
  while (at && !(at instanceof Button)) at = at.parent;
  return at;
}
