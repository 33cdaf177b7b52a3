import { Button } from "./Button";
import type { Component } from "./Component";
import type { NodeOptions } from "./format";
import { Label } from "./Label";
import type { ItemClick, List } from "./list/List";
import { createObject } from "./Packages";
import type { PopupSide } from "./Popups";
import { root } from "./Root";

export type Choice = NonNullable<NodeOptions["choices"]>[number];

const MOST_ROWS = 8;

/**
 * Shows the chosen label and opens all of them in `item`: a component with a list "list", whose rows are buttons or
 * labels, and perhaps a transition "open". Only a choice of the player raises "change".
 */
export class DropDown<P extends object = object> extends Button<P> {
  /** "ui://" address. */
  item = "";
  side: PopupSide = "below";
  private _choices: readonly Choice[] = [];
  private _selectedIndex = -1;
  private panel: Component | undefined;

  constructor() {
    super();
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
    this.panel?.removeFromParent();
  }

  override dispose(): void {
    this.panel?.dispose();
    super.dispose();
  }

  private open(): void {
    if (!this._choices.length || (this.panel && root.popups.wasOpen(this.panel))) return;
    this.panel ??= this.makePanel();
    const { panel, side } = this;
    const list = listOf(panel);
    panel.width = this.width;
    list.show(this._choices, (row, { label }) => {
      row.width = list.viewWidth;
      if (row instanceof Label) row.title = label;
    });
    list.selectedIndex = this._selectedIndex;
    const rows = Math.min(MOST_ROWS, this._choices.length) * (list.rowAt(0)?.height ?? 0);
    panel.height = panel.designHeight - list.designHeight + rows;
    panel.setPivot(0.5, side === "below" ? 0 : 1);
    root.popups.show(panel, this, side);
    panel.playTransition("open");
  }

  private makePanel(): Component {
    const panel = createObject(this.item) as Component | null;
    if (!panel?.getChild("list"))
      throw new Error(`${this.name} opens ${this.item}, which has no list "list"`);
    listOf(panel).on("itemClick", this.choose, this);
    return panel;
  }

  private choose({ index }: ItemClick): void {
    this.close();
    if (index === this._selectedIndex) return;
    this.selectedIndex = index;
    this.emit("change");
  }
}

const listOf = (panel: Component) => panel.getChild("list") as unknown as List<Label>;
