import { type Rect, within } from "../../platform/display/geometry";
import type { QuadSprite } from "./QuadSprite";

/** A part of the scene with everything registered in it, and its four quarters unless it is a leaf. */
export class QuadRect {
  readonly objects = new Set<QuadSprite>();
  private divided: readonly QuadRect[] | undefined;

  constructor(
    readonly rect: Rect,
    /** 1 for a leaf, one more for each level above. */
    readonly depth: number,
    readonly parent: QuadRect | null = null,
  ) {}

  /** Upper left, lower left, upper right, lower right; made when they are first asked for. */
  get quarters(): readonly QuadRect[] {
    this.divided ??= this.depth > 1 ? this.divide() : [];
    return this.divided;
  }

  leafAt(x: number, y: number): QuadRect | null {
    if (!within(this.rect, x, y)) return null;
    let node: QuadRect = this;
    while (node.depth > 1) node = node.quarters.find(({ rect }) => within(rect, x, y)) as QuadRect;
    return node;
  }

  private divide(): QuadRect[] {
    const { x, y } = this.rect;
    const [width, height] = [this.rect.width / 2, this.rect.height / 2];
    const corners = [x, x + width].flatMap((left) => [y, y + height].map((top) => ({ x: left, y: top })));
    return corners.map((corner) => new QuadRect({ ...corner, width, height }, this.depth - 1, this));
  }
}
