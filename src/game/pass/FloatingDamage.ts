import type { Component } from "../../platform/kit/Component";
import { createObject } from "../../platform/kit/Packages";

type Label = Component & { parts: { title: { text: string } } };

/** Numbers that fly up from whoever was hit. */
export class FloatingDamage {
  private readonly resting: Label[] = [];

  constructor(private readonly holder: Component) {}

  show(damage: number): void {
    if (damage <= 0) return;
    const label = this.resting.pop() ?? (createObject("Pass/Lab_blood") as Label);
    label.setXY(-label.width / 2, -label.height / 2);
    label.parts.title.text = `-${damage}`;
    this.holder.addChild(label);
    label.getTransition("t0")?.play({ onEnd: () => this.rest(label) });
  }

  clear(): void {
    for (const label of this.holder.children.slice()) this.rest(label as Label);
  }

  private rest(label: Label): void {
    if (label.parent !== this.holder) return;
    this.holder.removeChild(label);
    this.resting.push(label);
  }
}
