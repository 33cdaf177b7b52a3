import { WEEK_MS } from "../../../src/platform/time/units";
import { type Timed, tellTimed } from "../activities";
import { dawnOf } from "../days";
import type { Feature } from "../Feature";
import { HUNT } from "../Hunting";
import { isRunning, openingOf } from "../hours";
import { runningFor, stateOf } from "../Races";
import type { Role } from "../Role";
import { roundOf, TIMED_REWARDS } from "../TimedRewards";
import { BOSS } from "../WorldBoss";

/** Activities that are always on. The client is told that they began today and last a week. */
const running = [403];
/** Activities that last as long as a round of targets; the second one is for those who buy. */
const ofRound = [TIMED_REWARDS, 402];
/** Activities that have their hours. */
const byHours = [BOSS, HUNT];

const timedNow = ({ server }: Role): Timed[] => [
  ...ofRound.map((id) => ({ id, isRunning: true, ...roundOf(server) })),
  ...byHours.map((id) => {
    const opening = openingOf(server, id);
    return { ...opening, isRunning: isRunning(server, opening) };
  }),
];

function activity(role: Role, activityId: number) {
  const { server } = role;
  const race = runningFor(role).find(({ id }) => id === activityId);
  if (race) return { activityId, ...stateOf(server, race).next };
  const timed = timedNow(role).find(({ id }) => id === activityId);
  if (timed) return { activityId, openTime: timed.openTime, closeTime: timed.closeTime };
  const openTime = dawnOf(server.today);
  return { activityId, openTime, closeTime: openTime + WEEK_MS };
}

const allNow = (role: Role) => [
  ...timedNow(role).flatMap(({ id, isRunning }) => (isRunning ? id : [])),
  ...running,
  ...runningFor(role).map(({ id }) => id),
];

export function welcome(role: Role): void {
  role.send("SCActivityList", { ActivityList: allNow(role).map((id) => activity(role, id)) });
  tellTimed(role, timedNow(role), true);
}

export function afterwards(role: Role): void {
  tellTimed(role, timedNow(role));
}

export const answers: Feature["answers"] = {
  CSActivityData(role, { aId }) {
    if (allNow(role).includes(aId)) role.send("SCActivityData", { activity: activity(role, aId) });
  },
  CSModuleBindingActivityData(role) {
    role.send("SCModuleBindingActivityData");
  },
};
