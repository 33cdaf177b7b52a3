import { rowsBy } from "../../data/rows";
import { CHunting } from "../../data/tables";

/** The beasts of a scene of the hunt, in the order in which they are fought. */
export const beastsOf = rowsBy(CHunting, ({ sceneType }) => sceneType);

interface Target {
  readonly monster: number;
  readonly monster_hit_point: number;
}

/** How many beasts of a scene are defeated: all that stand before the target. None while that is the boss. */
export function defeatedIn(scene: number, target: Target | undefined): number {
  const beasts = beastsOf(scene);
  if (!target || !beasts[0] || !CHunting.take(target.monster)) return 0;
  const passed = target.monster - beasts[0].id + (target.monster_hit_point > 0 ? 0 : 1);
  return Math.min(Math.max(passed, 0), beasts.length);
}
