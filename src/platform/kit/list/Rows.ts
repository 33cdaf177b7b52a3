import type { Display } from "../../display/Display";
import type { NodeOptions } from "../format";
import { type LayoutRules, RowPlaces, scrollsDown } from "./RowPlaces";
import { ScrollView } from "./ScrollView";
import { untilSame } from "./untilSame";

type Align = NonNullable<NodeOptions["align"]>;
type VerticalAlign = NonNullable<NodeOptions["valign"]>;

const SHARE = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 };

/** Places its children as rows. Everything that shapes them can change at run time and shows with the next frame. */
export class Rows extends ScrollView {
  readonly places = new RowPlaces();
  readonly rules: LayoutRules = {
    layout: "column",
    columns: 0,
    rows: 0,
    columnGap: 0,
    rowGap: 0,
    whole: false,
    viewWidth: 0,
    viewHeight: 0,
  };
  private _align: Align = "left";
  private _valign: VerticalAlign = "top";

  override apply(options: NodeOptions): void {
    const { rules } = this;
    rules.layout = options.layout ?? rules.layout;
    rules.columns = options.columns ?? rules.columns;
    rules.rows = options.rows ?? rules.rows;
    rules.whole = options.wholeRows ?? rules.whole;
    [rules.columnGap, rules.rowGap] = options.gap ?? [rules.columnGap, rules.rowGap];
    this._align = options.align ?? this._align;
    this._valign = options.valign ?? this._valign;
    super.apply({ paged: rules.layout === "pages", ...options });
    if (options.snap) this.snapToRows();
  }

  get layout(): LayoutRules["layout"] {
    return this.rules.layout;
  }

  /** Columns of a line or a page; 0 takes as many as fit. */
  get columns(): number {
    return this.rules.columns;
  }
  set columns(value: number) {
    this.change("columns", value);
  }

  get rows(): number {
    return this.rules.rows;
  }
  set rows(value: number) {
    this.change("rows", value);
  }

  get columnGap(): number {
    return this.rules.columnGap;
  }
  set columnGap(value: number) {
    this.change("columnGap", value);
  }

  get rowGap(): number {
    return this.rules.rowGap;
  }
  set rowGap(value: number) {
    this.change("rowGap", value);
  }

  /** Where the rows stand when they don't fill the view. */
  get align(): Align {
    return this._align;
  }
  set align(value: Align) {
    this._align = value;
    this.invalidate();
  }

  get valign(): VerticalAlign {
    return this._valign;
  }
  set valign(value: VerticalAlign) {
    this._valign = value;
    this.invalidate();
  }

  /** Makes the list as long as its rows; hidden ones take no room. */
  fitRows(): void {
    const { places, margin } = this;
    this.invalidate();
    this.settle();
    const down = scrollsDown(this.layout);
    untilSame(
      () => (down ? places.contentHeight : places.contentWidth),
      (length) => {
        if (down) this.height = margin.top + length + margin.bottom;
        else this.width = margin.left + length + margin.right;
        this.settle();
      },
    );
  }

  /** Arranges the children as they are now. */
  protected arrangeChildren(): void {
    const { places, children } = this;
    places.setCount(children.length);
    children.forEach((row, i) => {
      if (row.visible) places.setSize(i, row.width, row.height);
      else places.hide(i);
    });
    places.arrange(this.rules);
    this.showPlaces(0);
  }

  /** Puts the children where the rows from `first` on belong, and tells the pane how much there is. */
  showPlaces(first: number): void {
    const { places, children } = this;
    for (let i = 0; i < children.length; i++) {
      (children[i] as Display).setXY(places.x[first + i] as number, places.y[first + i] as number);
    }
    this.fitPane(
      places.contentWidth,
      places.contentHeight,
      Math.max(0, this.viewWidth - places.usedWidth) * SHARE[this._align],
      Math.max(0, this.viewHeight - places.usedHeight) * SHARE[this._valign],
    );
  }

  protected updateRules(): void {
    this.rules.viewWidth = this.viewWidth;
    this.rules.viewHeight = this.viewHeight;
  }

  private change(rule: "columns" | "rows" | "columnGap" | "rowGap", value: number): void {
    this.rules[rule] = value;
    this.invalidate();
  }

  private snapToRows(): void {
    const { places, scrollPane } = this;
    const axis = scrollsDown(this.layout) ? scrollPane.down : scrollPane.across;
    axis.snapTo = (position) => places.lineNearest(position);
  }
}
