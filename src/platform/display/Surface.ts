import { Graphics } from "pixi.js";
import type { Rect } from "./geometry";

/** Lines and shapes: `surface.clear().rect(0, 0, 10, 10).fill(0x000000, 0.5)`. */
export class Surface {
  readonly node = new Graphics();

  clear(): this {
    this.node.clear();
    return this;
  }

  rect(x: number, y: number, width: number, height: number, radius = 0): this {
    if (radius) this.node.roundRect(x, y, width, height, radius);
    else this.node.rect(x, y, width, height);
    return this;
  }

  circle(x: number, y: number, radius: number): this {
    this.node.circle(x, y, radius);
    return this;
  }

  polygon(...points: number[]): this {
    this.node.poly(points);
    return this;
  }

  moveTo(x: number, y: number): this {
    this.node.moveTo(x, y);
    return this;
  }

  lineTo(x: number, y: number): this {
    this.node.lineTo(x, y);
    return this;
  }

  /** Fills the shapes since the last fill or line. One of alpha 0 isn't seen but takes touches. */
  fill(color: number, alpha = 1): this {
    this.node.fill({ color, alpha });
    return this;
  }

  /** Draws the outline of the shapes and lines since the last fill or line. */
  line(width: number, color: number, alpha = 1): this {
    this.node.stroke({ width, color, alpha });
    return this;
  }

  get bounds(): Rect | null {
    const { x, y, width, height } = this.node.context.bounds;
    return width > 0 && height > 0 ? { x, y, width, height } : null;
  }
}
