import type { Component } from "../../platform/kit/Component";
import { createObject } from "../../platform/kit/Packages";

type Label = Component & {
  parts: { readonly title: { text: string }; readonly txt_great?: { visible: boolean } };
};

/** Numbers that fly up from a figure that was hit: `new FloatingDamage(this.parts.comp_blood, "Pass/Lab_blood")`. */
export class FloatingDamage {
  private readonly resting: Label[] = [];

  constructor(
    private readonly holder: Component,
    private readonly item: `${string}/Lab_blood`,
  ) {}

  show(damage: number, { sign = "-", isGreat = false } = {}): void {
    if (damage <= 0) return;
    const label = this.resting.pop() ?? this.make();
    const { title, txt_great } = label.parts;
    label.setXY(-label.width / 2, -label.height / 2);
    title.text = sign + damage;
    if (txt_great) txt_great.visible = isGreat;
    this.holder.addChild(label);
    label.getTransition("t0")?.play({ onEnd: () => this.rest(label) });
  }

  clear(): void {
    for (const label of this.holder.children.slice()) this.rest(label as Label);
  }

  private make(): Label {
    const label = createObject(this.item) as Label;
    label.setPivot(0.5);
    return label;
  }

  private rest(label: Label): void {
    if (label.parent !== this.holder) return;
    this.holder.removeChild(label);
    this.resting.push(label);
  }
}
