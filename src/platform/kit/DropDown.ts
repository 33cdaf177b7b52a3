import { stage } from "../stage/Stage";
import type { TouchEvent } from "../touch/TouchInput";
import { Button } from "./Button";
import type { NodeOptions } from "./format";
import { Label } from "./Label";
import { type ItemClick, List } from "./list/List";
import type { PopupSide } from "./Popups";
import { root } from "./Root";

export type Choice = NonNullable<NodeOptions["choices"]>[number];

const MOST_ROWS = 8;

/**
 * Shows the chosen label and opens the others in a list, whose rows are made of `item`. Only a choice of the player
 * raises "change".
 */
export class DropDown<P extends object = object> extends Button<P> {
  /** "ui://" address of a row: a button or label with a title. */
  item = "";
  side: PopupSide = "below";
  private _choices: readonly Choice[] = [];
  private _selectedIndex = -1;
  private list: List | undefined;
  /** The touch that closed the list is on this, so its tap doesn't open it again. */
  private closing = false;
  private opensByTap = true;

  constructor() {
    super();
    this.on("touchBegin", this.decide, this);
    this.on("tap", this.open, this);
    this.on("removed", this.close, this);
  }

  override apply(options: NodeOptions): void {
    super.apply(options);
    if (options.item !== undefined) this.item = options.item;
    if (options.choices) this.choices = options.choices;
  }

  /** Setting them selects the first. */
  get choices(): readonly Choice[] {
    return this._choices;
  }
  set choices(value: readonly Choice[]) {
    this._choices = value;
    this.selectedIndex = value.length ? 0 : -1;
  }

  get selectedIndex(): number {
    return this._selectedIndex;
  }
  set selectedIndex(value: number) {
    this._selectedIndex = value;
    this.title = this._choices[value]?.label ?? "";
  }

  get value(): string {
    return this._choices[this._selectedIndex]?.value ?? "";
  }
  set value(value: string) {
    this.selectedIndex = this._choices.findIndex((choice) => choice.value === value);
  }

  close(): void {
    this.list?.removeFromParent();
  }

  override dispose(): void {
    this.list?.dispose();
    super.dispose();
  }

  private decide(): void {
    this.opensByTap = !this.closing;
    this.closing = false;
  }

  private open(): void {
    if (!this.opensByTap || !this._choices.length) return;
    this.list ??= this.makeList();
    const { list } = this;
    list.count = this._choices.length;
    list.selectedIndex = this._selectedIndex;
    const rowHeight = list.rowAt(0)?.height ?? 0;
    list.setSize(this.width, rowHeight * Math.min(MOST_ROWS, this._choices.length));
    stage.touches.capture.on("touchBegin", this.noteTouch, this);
    root.popups.show(list, this, this.side);
  }

  private makeList(): List {
    const list = new List();
    list.apply({ item: this.item, scroll: "vertical", selection: "single" });
    list.setRenderer(this.drawRow, this);
    list.on("itemClick", this.choose, this);
    list.on("removed", this.onClosed, this);
    return list;
  }

  private drawRow(index: number, row: Label): void {
    row.width = this.width;
    if (row instanceof Label) row.title = this._choices[index]?.label ?? "";
  }

  private noteTouch({ target }: TouchEvent): void {
    this.closing = this.contains(target);
  }

  private onClosed(): void {
    stage.touches.capture.off("touchBegin", this.noteTouch, this);
  }

  private choose({ index }: ItemClick): void {
    this.close();
    if (index === this._selectedIndex) return;
    this.selectedIndex = index;
    this.emit("change");
  }
}
