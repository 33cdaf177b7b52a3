import type { Screens } from "../../../build/types/screens";
import type { Component } from "../../platform/kit/Component";

const STAR = 20;

/** Shows as many stars as a hero has, in the middle of the row. */
export function showStars(row: Component<Screens["Battle/stars"]>, count: number): void {
  const stars = Object.values(row.parts);
  for (const [i, star] of stars.entries()) {
    star.visible = i < count;
    star.x = row.width / 2 + (i - Math.min(count, stars.length) / 2) * STAR;
  }
}
