import { stage } from "../stage/Stage";
import type { TouchEvent } from "../touch/TouchInput";
import type { Component } from "./Component";
import type { Controller } from "./Controller";
import type { NodeOptions } from "./format";
import { kitSound } from "./kitSound";
import { Label } from "./Label";

/** Pages of the controller "button" for each look; of those the designer left out the next one holds. */
const looks = {
  up: ["up"],
  down: ["down", "up"],
  selected: ["selected", "down", "up"],
  selectedDown: ["selectedDown", "selected", "down", "up"],
};

const PRESSED_TINT = 0xcfcfcf;

/**
 * Something to tap. A check button turns on and off with each tap, a radio button only on. By the time that "tap"
 * listeners run, the button and the page it is tied to have already changed, and "change" was raised.
 */
export class Button<P extends object = object> extends Label<P> {
  override tapsAsOne = true;
  mode: NonNullable<NodeOptions["mode"]> = "plain";
  /** Whether taps change `selected`; a list does that for its rows. */
  tapSelects = true;
  sound = "";
  private _title = "";
  private _icon = "";
  private _selectedTitle = "";
  private _selectedIcon = "";
  private _selected = false;
  private pressedBy: number | undefined;
  private page: { controller: Controller; index: number } | undefined;
  private look: Controller | null = null;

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

  /** In place of the title while selected; empty keeps it. */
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

  /** Set by code it raises no event of the button. */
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

  /** The button selects the page and shows whether it is selected. */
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

  private turnPage(): void {
    if (!this.page) return;
    const { controller, index } = this.page;
    if (this._selected) controller.selectedIndex = index;
    else if (this.mode === "check" && controller.selectedIndex === index)
      controller.selectedIndex = index ? 0 : 1;
  }

  private changeByTap(): void {
    if (this.sound) kitSound.play(this.sound);
    if (!this.tapSelects) return;
    const selects = this.mode === "check" ? !this._selected : this.mode === "radio" || !!this.page;
    if (selects === this._selected) return;
    this.selected = selects;
    this.emit("change");
  }

  private press({ touchId }: TouchEvent): void {
    if (this.pressedBy !== undefined) return;
    this.pressedBy = touchId;
    stage.touches.capture.on("touchEnd", this.release, this);
    stage.touches.capture.on("tapCancel", this.release, this);
    this.showLook();
  }

  private release({ touchId }: TouchEvent): void {
    if (touchId !== this.pressedBy) return;
    this.pressedBy = undefined;
    stage.touches.capture.off("touchEnd", this.release, this);
    stage.touches.capture.off("tapCancel", this.release, this);
    this.showLook();
  }

  private showWords(): void {
    super.title = (this._selected && this._selectedTitle) || this._title;
    super.icon = (this._selected && this._selectedIcon) || this._icon;
  }

  private showLook(): void {
    const pressed = this.pressedBy !== undefined;
    const [usual, other] = pressed ? [0xffffff, PRESSED_TINT] : [PRESSED_TINT, 0xffffff];
    if (!this.look?.pages.includes("down") && this.tint === usual) this.tint = other;
    const look = this._selected ? (pressed ? "selectedDown" : "selected") : pressed ? "down" : "up";
    const page = looks[look].find((name) => this.look?.pages.includes(name));
    if (this.look && page) this.look.selectedPage = page;
  }
}
