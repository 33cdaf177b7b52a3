import { Graphics } from "pixi.js";
import { cssColor, parseColor } from "../text/color";
import type { NodeOptions } from "./format";
import { KitObject } from "./KitObject";

export type ShapeLook = NonNullable<NodeOptions["shape"]>;

/** A rectangle or an ellipse as large as the object. Without a fill it is an area to measure, touch or mask with. */
export class Shape extends KitObject {
  declare readonly node: Graphics;
  private _look: ShapeLook;

  constructor(look: ShapeLook = { kind: "rect" }) {
    super(new Graphics());
    this.node.allowChildren = true;
    this.node.context.batchMode = "batch";
    this._look = look;
  }

  apply({ shape }: NodeOptions): void {
    if (shape) this.look = shape;
  }

  get look(): ShapeLook {
    return this._look;
  }
  set look(value: ShapeLook) {
    this._look = value;
    this.draw();
  }

  /** The colour of the fill. */
  get color(): number {
    return parseColor(this._look.fill ?? "") ?? 0xffffff;
  }
  set color(value: number) {
    this.look = { ...this._look, fill: cssColor(value) };
  }

  protected override resized(): void {
    this.draw();
  }

  private draw(): void {
    const { node, width, height } = this;
    const { kind, fill, fillAlpha = 1, line, lineWidth = 1, radius = 0 } = this._look;
    node.clear();
    if (!width || !height) return;
    if (kind === "ellipse") node.ellipse(width / 2, height / 2, width / 2, height / 2);
    else if (radius) node.roundRect(0, 0, width, height, radius);
    else node.rect(0, 0, width, height);
    if (fill) node.fill({ color: fill, alpha: fillAlpha });
    if (line) node.stroke({ color: line, width: lineWidth, alignment: 1 });
  }
}
