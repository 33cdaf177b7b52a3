import { Container } from "pixi.js";
import { Display } from "../display/Display";
import type { Rect } from "../display/geometry";
import { kitted } from "./kitted";

const KitDisplay = kitted(Display);

/** Any child of a screen, texts included. */
export type KitPart = InstanceType<typeof KitDisplay>;

export const isKitPart = (display: Display | null): display is KitPart => !!display?.isKitObject;

/** The base of components, pictures and everything else in a screen that has a size of its own. */
export class KitObject extends KitDisplay {
  private readonly box: Rect = { x: 0, y: 0, width: 0, height: 0 };

  constructor(node: Container = new Container()) {
    super(node);
  }

  override get width(): number {
    return this.box.width;
  }
  override set width(value: number) {
    this.setSize(value, this.box.height);
  }

  override get height(): number {
    return this.box.height;
  }
  override set height(value: number) {
    this.setSize(this.box.width, value);
  }

  override setSize(width: number, height: number): void {
    const { box } = this;
    const grownX = width - box.width;
    const grownY = height - box.height;
    if (!grownX && !grownY) return;
    box.width = width;
    box.height = height;
    this.placePivot();
    this.resized(grownX, grownY);
  }

  /** Runs after each change of the size, with the differences. */
  protected resized(_grownX: number, _grownY: number): void {}

  protected override ownBounds(): Rect | null {
    return this.box;
  }
}
