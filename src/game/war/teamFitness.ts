import type { proto } from "../../net/proto";
import { MOST_FIGHTS, restEnd, settle } from "./warHeroes";

/** A team can fight as often as its most tired hero, and rests as long as the last of them. */
export function teamFitness({ battleGuestList }: proto.BattleGuestTeam) {
  const heroes = battleGuestList.map(settle);
  // Heroes with a `coolingCount` of 0 get no more fights today.
  const resting = heroes.filter(({ coolingCount }) => coolingCount > 0);
  return {
    /** Server time in milliseconds; 0 for a team that doesn't rest. */
    restsUntil: Math.max(0, ...resting.map(restEnd)),
    times: heroes.length && Math.min(MOST_FIGHTS, ...heroes.map(({ leftTimes }) => leftTimes)),
  };
}
