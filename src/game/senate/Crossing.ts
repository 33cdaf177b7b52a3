import type { Component } from "../../platform/kit/Component";
import type { KitPart } from "../../platform/kit/KitObject";
import { stopTweens, tween } from "../../platform/time/Tween";

/** Lets parts cross a layer at an even speed. Those that have arrived are used again. */
export class Crossing<Part extends KitPart> {
  private readonly moving = new Set<Part>();
  private readonly arrived: Part[] = [];

  constructor(
    private readonly layer: Component,
    private readonly make: () => Part,
    /** Pixels a second. */
    private readonly speed: number,
  ) {}

  get onTheWay(): ReadonlySet<Part> {
    return this.moving;
  }

  take(): Part {
    return this.arrived.shift() ?? (this.layer.addChild(this.make()) as Part);
  }

  /** Moves a part along one axis, from where it stands. */
  send(part: Part, along: "x" | "y", end: number): void {
    this.moving.add(part);
    const ms = (Math.abs(end - part[along]) / this.speed) * 1000;
    tween<KitPart>(part)
      .to({ [along]: end }, ms)
      .call(() => {
        this.moving.delete(part);
        this.arrived.push(part);
      });
  }

  clear(): void {
    for (const part of [...this.moving, ...this.arrived.splice(0)]) {
      stopTweens(part);
      part.dispose();
    }
    this.moving.clear();
  }
}
