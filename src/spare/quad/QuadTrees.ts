import { type Rect, within } from "../../platform/display/geometry";
import { getOrMake } from "../../platform/util/getOrMake";
import { QuadRect } from "./QuadRect";
import type { QuadSprite } from "./QuadSprite";

/** What the last search has found. The next search uses the same list. */
const found: QuadSprite[] = [];

/** Where things stand in a scene, so that those near a place are found without asking all. */
export class QuadTrees {
  private static readonly byName = new Map<string, QuadTrees>();

  top: QuadRect | null = null;
  private ruler = 0;
  /** Half the longer side of a leaf. */
  minSize = 0;

  /** The tree of that name. A new one has to be built first. */
  static getNew(name: string): QuadTrees {
    return getOrMake(QuadTrees.byName, name, () => new QuadTrees());
  }

  /** The area is stretched or cut a little so that it divides evenly. */
  build({ x, y, width, height }: Rect, minNodeSize = 50): void {
    this.ruler = Math.max(width, height);
    const depth = levels(this.ruler, minNodeSize);
    const cells = 2 ** depth;
    const even = (length: number) => Math.round(length / cells) * cells;
    this.minSize = Math.round(this.ruler / cells);
    this.top = new QuadRect({ x, y, width: even(width), height: even(height) }, depth);
  }

  leafAt(x: number, y: number): QuadRect | null {
    return this.top?.leafAt(x, y) ?? null;
  }

  /**
   * Finds what is on the stage in the parts that meet a rectangle; these parts are about as large as `size`. With
   * `containsOnly`, it must stand in the rectangle itself. The list is valid until the next search.
   */
  find(
    x: number,
    y: number,
    width: number,
    height: number,
    containsOnly = true,
    size = 80,
  ): readonly QuadSprite[] {
    found.length = 0;
    if (!this.top) return found;
    const area = { x, y, width, height };
    const depth = this.top.depth - levels(this.ruler, Math.max(size, this.minSize)) + 1;
    const look = (node: QuadRect) => {
      if (!node.objects.size || !meet(node.rect, area)) return;
      if (node.depth > depth) {
        node.quarters.forEach(look);
        return;
      }
      for (const object of node.objects) {
        if (object.onStage && (!containsOnly || within(area, object.x, object.y))) found.push(object);
      }
    };
    look(this.top);
    return found;
  }
}

/** How often a length must be halved until it is no longer than `size`; at least once. */
function levels(length: number, size: number): number {
  let count = 1;
  while (Math.round(length / 2 ** count) > size) count++;
  return count;
}

const meet = (a: Rect, b: Rect) =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
