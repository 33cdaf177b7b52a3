import { Display } from "../../platform/display/Display";
import { within } from "../../platform/display/geometry";
import type { QuadRect } from "./QuadRect";
import { QuadTrees } from "./QuadTrees";

/** A display that `QuadTrees` finds by its place, from `activate` until `unactivate`. */
export class QuadSprite extends Display {
  /** The leaf in which it is registered. */
  leaf: QuadRect | null = null;

  constructor() {
    super();
    this.touchSelf = this.touchChildren = false;
  }

  override get x(): number {
    return super.x;
  }
  override set x(value: number) {
    super.x = value;
    this.follow();
  }

  override get y(): number {
    return super.y;
  }
  override set y(value: number) {
    super.y = value;
    this.follow();
  }

  /** Registers the display in the tree, unless it stands outside the tree's area. */
  activate(): void {
    this.unactivate();
    this.leaf = tree.leafAt(this.x, this.y);
    for (let node = this.leaf; node; node = node.parent) node.objects.add(this);
  }

  unactivate(): void {
    for (let node = this.leaf; node; node = node.parent) node.objects.delete(this);
    this.leaf = null;
  }

  override dispose(): void {
    this.unactivate();
    super.dispose();
  }

  /** Moves the display to its new leaf. The parts that contain both leaves keep it. */
  private follow(): void {
    const { leaf: old, x, y } = this;
    if (!old || within(old.rect, x, y)) return;
    const leaf = tree.leafAt(x, y);
    if (!leaf) return;
    this.leaf = leaf;
    let from: QuadRect | null = old;
    let to: QuadRect | null = leaf;
    while (from && to && from !== to) {
      from.objects.delete(this);
      to.objects.add(this);
      from = from.parent;
      to = to.parent;
    }
  }
}

const tree = QuadTrees.getNew("gameStageQuadTree");
