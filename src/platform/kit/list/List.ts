import type { Display } from "../../display/Display";
import { guard } from "../../events/Emitter";
import type { TouchEvent } from "../../touch/TouchInput";
import { Button } from "../Button";
import type { NodeOptions } from "../format";
import type { KitPart } from "../KitObject";
import { createObject } from "../Packages";
import { RowPool } from "./RowPool";
import { Rows } from "./Rows";
import { Selection } from "./Selection";
import { untilSame } from "./untilSame";
import { type RowHost, VirtualRows } from "./VirtualRows";

export interface ItemClick<Row = KitPart> {
  row: Row;
  index: number;
}

declare module "../../events/Emitter" {
  interface EventMap {
    /** A row was tapped; it is selected already. */
    itemClick: ItemClick;
  }
}

type SelectionMode = NonNullable<NodeOptions["selection"]>;

/**
 * Rows made of a package's items:
 *
 *     list.virtual = true;
 *     list.show(mails, (row, mail) => row.setData(mail));
 *     list.on("itemClick", this.openMail, this);
 *
 * As a child of a screen, a list knows the class of its rows from the drawing: a union if an item picker has a choice.
 *
 * The children of a plain list are all its rows. A virtual list has rows only for the items in view and uses them
 * again, as the renderer last left them; it draws them before the next frame, or when a row is asked for.
 */
export class List<Row extends KitPart = KitPart> extends Rows implements RowHost {
  declare readonly children: readonly Row[];
  /** What rows are made of unless an item picker tells otherwise. */
  defaultItem = "";
  readonly pool = new RowPool(createObject);
  private readonly selection = new Selection();
  private window: VirtualRows | undefined;
  private itemCount = 0;
  private renderer: ((index: number, row: never) => void) | undefined;
  private rendererOwner: unknown;
  private picker: ((index: number) => string) | undefined;
  private pickerOwner: unknown;
  private misplaced = false;
  private outdated = false;
  private settling = false;

  override apply(options: NodeOptions): void {
    super.apply(options);
    this.defaultItem = options.item ?? this.defaultItem;
    this.selectionMode = options.selection ?? this.selectionMode;
    this.virtual = options.virtual ?? this.virtual;
    if (options.count !== undefined) this.count = options.count;
  }

  // --- items ---

  /** Shows a row for each item; `draw` fills it. */
  show<Item>(items: readonly Item[], draw: (row: Row, item: Item, index: number) => void): void {
    this.setRenderer((index, row) => {
      const item = items[index];
      // News from the server may have shortened the list of items since.
      if (item !== undefined) draw(row, item, index);
    });
    this.count = items.length;
  }

  /** Fills rows by number, as many as `count` tells. */
  setRenderer<O>(fn: (this: O, index: number, row: Row) => void, owner?: O): void {
    this.renderer = fn as (index: number, row: never) => void;
    this.rendererOwner = owner;
  }

  /** Tells the "ui://" address of an item's row, for lists with several kinds of them. */
  setItemPicker<O>(fn: (this: O, index: number) => string, owner?: O): void {
    this.picker = fn as (index: number) => string;
    this.pickerOwner = owner;
  }

  get virtual(): boolean {
    return !!this.window;
  }
  set virtual(value: boolean) {
    if (value === this.virtual) return;
    this.removeRows();
    this.window = value ? new VirtualRows(this) : undefined;
  }

  /** Setting it draws all rows anew, also when the number stays the same. */
  get count(): number {
    return this.window ? this.itemCount : this.children.length;
  }
  set count(value: number) {
    this.itemCount = value;
    this.selection.cutTo(value);
    this.outdated = true;
    this.invalidate();
    if (this.window) return;
    this.fill(value);
    this.settle();
  }

  scrollToItem(index: number, animated = false, asFirst = false): void {
    this.settle();
    const { places } = this;
    if (!(index >= 0 && index < places.count)) return;
    const box = () => ({
      x: places.x[index] as number,
      y: places.y[index] as number,
      width: places.width[index] as number,
      height: places.height[index] as number,
    });
    untilSame(
      () => box().x + box().y + box().height,
      () => this.scrollPane.scrollToView(box(), animated, asFirst),
    );
  }

  // --- rows ---

  /** Appends a row to a plain list. */
  addRow(url = this.defaultItem): Row {
    if (this.window) throw new Error(`the virtual list "${this.name}" gets its rows by its count`);
    return this.insertRow(url, this.children.length) as Row;
  }

  removeRows(): void {
    this.selection.clear();
    this.itemCount = 0;
    this.fill(0);
    this.window?.clear();
    this.outdated = true;
    this.invalidate();
  }

  /** The row of an item; null when it is out of view in a virtual list. */
  rowAt(index: number): Row | null {
    this.settle();
    return this.children[index - this.firstIndex] ?? null;
  }

  /** The item that a row, or something in a row, belongs to; -1 for anything else. */
  indexOf(part: Display | null): number {
    const row = this.rowOf(part);
    return row ? this.firstIndex + this.children.indexOf(row) : -1;
  }

  /** In list order. */
  get rowsInView(): Row[] {
    this.settle();
    return this.children.filter((row) => row.visible && this.scrollPane.isInView(row));
  }

  // --- selection ---

  get selectionMode(): SelectionMode {
    return this.selection.mode;
  }
  set selectionMode(value: SelectionMode) {
    this.selection.mode = value;
    this.showSelection();
  }

  /** The first selected item, or -1. */
  get selectedIndex(): number {
    return this.selection.first;
  }
  set selectedIndex(value: number) {
    this.selectedIndexes = [value];
  }

  /** In list order. */
  get selectedIndexes(): readonly number[] {
    return this.selection.all;
  }
  set selectedIndexes(value: readonly number[]) {
    this.selection.clear();
    for (const index of value) this.selection.add(index);
    this.showSelection();
  }

  // --- keeping the rows as they should be ---

  protected override invalidate(): void {
    this.misplaced = true;
    super.invalidate();
  }

  override settle(): void {
    if (!this.misplaced || this.settling || this.disposed) return;
    this.work(this.arrange);
    this.scrollPane.show();
  }

  /** Gives up the rows of a virtual list; those of a plain list stay. */
  override shed(): void {
    if (this.window) {
      this.work(() => this.fill(0));
      this.misplaced = this.outdated = true;
    }
    this.pool.clear();
  }

  protected override enterStage(): void {
    super.enterStage();
    if (this.misplaced) this.invalidate();
  }

  /** Runs when the view has moved. */
  onScrolled(): void {
    if (this.window) this.work(this.updateWindow);
  }

  /** Changes that rows and renderers cause during a step are dealt with before the next frame. */
  private work(step: () => void): void {
    if (this.settling) {
      this.invalidate();
      return;
    }
    this.settling = true;
    try {
      step.call(this);
    } finally {
      this.settling = false;
    }
  }

  private arrange(): void {
    const { window, outdated } = this;
    this.misplaced = this.outdated = false;
    this.updateRules();
    if (!window) this.arrangeChildren();
    else if (outdated) window.refill(this.itemCount);
    else {
      window.arrange();
      window.update();
    }
  }

  private updateWindow(): void {
    this.window?.update();
  }

  override addChildAt<T extends Display>(child: T, index: number): T {
    super.addChildAt(child, index);
    child.on("tap", this.onRowTap, this);
    return child;
  }

  protected override childrenChanged(): void {
    if (!this.settling) super.childrenChanged();
  }

  override dispose(): void {
    super.dispose();
    this.pool.clear();
  }

  get onlyUrl(): string | null {
    return this.picker ? null : this.defaultItem;
  }

  urlFor(index: number): string {
    return this.picker ? this.picker.call(this.pickerOwner, index) : this.defaultItem;
  }

  insertRow(url: string, at: number): KitPart {
    const row = this.addChildAt(this.pool.take(url), at);
    row.grayed = this.grayed;
    return row;
  }

  recycleRow(row: Display): void {
    this.removeChild(row);
    this.pool.put(row);
  }

  renderRow(index: number, row: Display): void {
    this.showSelected(row, index);
    if (this.renderer) guard(this.renderer, this.rendererOwner, index, row as never);
  }

  private get firstIndex(): number {
    return this.window?.first ?? 0;
  }

  /** Makes and draws all rows of a plain list. */
  private fill(count: number): void {
    const { children, pool } = this;
    for (let i = children.length - 1; i >= count; i--) this.recycleRow(children[i] as Display);
    for (let i = 0; i < count; i++) {
      const url = this.urlFor(i);
      const old = children[i];
      const fits = !!old && pool.urlOf(old) === url;
      if (old && !fits) this.recycleRow(old);
      this.renderRow(i, fits ? old : this.insertRow(url, i));
    }
  }

  private rowOf(part: Display | null): Row | null {
    let row = part;
    while (row && row.parent !== (this as Display)) row = row.parent;
    return row as Row | null;
  }

  private onRowTap(event: TouchEvent): void {
    const row = this.rowOf(event.target);
    if (!row) return;
    const index = this.indexOf(row);
    this.selection.tap(index);
    this.showSelection();
    this.emit("itemClick", { row, index });
  }

  private showSelection(): void {
    this.children.forEach((row, i) => {
      this.showSelected(row, this.firstIndex + i);
    });
  }

  private showSelected(row: Display, index: number): void {
    if (!(row instanceof Button)) return;
    row.tapSelects = this.selection.mode === "none";
    if (!row.tapSelects) row.selected = this.selection.has(index);
  }
}
