import { giveIconBack, takeIcon, travel } from "../../core/effects/flight";
import type { Component } from "../../platform/kit/Component";
import { tween } from "../../platform/time/Tween";

const COUNT = 16;
/** The most petals at a time, however fast presents come. */
const MOST = 40;
const WIDE = 420;
const [LOW, HIGH] = [240, 620];
const [SHORT_MS, LONG_MS] = [900, 1500];

const between = (least: number, most: number) => least + Math.random() * (most - least);

/** Petals fly up from the ground and fall back behind what stands before it. */
export function throwPetals(ground: Component): void {
  for (let i = Math.min(COUNT, MOST - ground.children.length); i > 0; i--) {
    const petal = takeIcon("ui://BosomFriend/petal", between(0.6, 1.2));
    const ms = between(SHORT_MS, LONG_MS);
    const from = ground.width / 2 + between(-WIDE, WIDE) / 2;
    const to = from + between(-WIDE, WIDE) / 2;
    // A curve reaches half as high as what it bends to.
    const bend = { x: (from + to) / 2, y: -2 * between(LOW, HIGH) };
    petal.setXY(from, 0);
    ground.addChild(petal);
    tween(petal).to({ rotation: between(-500, 500) }, ms);
    travel(petal, [{ x: from, y: 0 }, bend, { x: to, y: 0 }], { ms, onDone: () => giveIconBack(petal) });
  }
}
