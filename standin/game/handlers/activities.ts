import { DAY_MS } from "../days";
import { type Feature, perRole } from "../Feature";
import { isRunning, openingOf, type Period } from "../hours";
import { runningNow, stateOf } from "../Races";
import type { Role } from "../Role";

/** They began with the day and last a week. */
const running = [401, 402, 403];
/** They have their hours. */
export const byHours: readonly number[] = [301, 302];

/** An activity that comes and goes: when it runs now, or the next time. */
export interface Timed extends Period {
  readonly id: number;
  readonly isRunning: boolean;
}

const timedByHours = ({ server }: Role): Timed[] =>
  byHours.map((id) => {
    const opening = openingOf(server, id);
    return { ...opening, isRunning: isRunning(server, opening) };
  });

/** Since when those run that the player's client knows. */
const toldOf = perRole(() => new Map<number, number>());

/** Tells what has begun or ended. What runs at the login came with the list of activities. */
export function tellTimed(role: Role, timed: readonly Timed[], isLogin = false): void {
  const told = toldOf(role);
  for (const { id: activityId, isRunning, openTime, closeTime } of timed) {
    const activity = { activityId, openTime, closeTime };
    const since = isRunning ? openTime : 0;
    const before = isLogin ? since : (told.get(activityId) ?? 0);
    told.set(activityId, since);
    if (before && !isRunning) role.send("SCCloseActivity", { activityId });
    if (isRunning ? before !== since : isLogin || before)
      role.send(isRunning ? "SCOpenActivity" : "SCPreviewActivity", { activity });
  }
}

function activity(role: Role, activityId: number) {
  const { server } = role;
  const race = runningNow(server).find(({ id }) => id === activityId);
  if (race) return { activityId, ...stateOf(server, race).next };
  if (byHours.includes(activityId)) {
    const { openTime, closeTime } = openingOf(server, activityId);
    return { activityId, openTime, closeTime };
  }
  const openTime = server.today * DAY_MS;
  return { activityId, openTime, closeTime: openTime + 7 * DAY_MS };
}

const allNow = (role: Role) => [
  ...timedByHours(role).flatMap(({ id, isRunning }) => (isRunning ? id : [])),
  ...running,
  ...runningNow(role.server).map(({ id }) => id),
];

export function welcome(role: Role): void {
  role.send("SCActivityList", { ActivityList: allNow(role).map((id) => activity(role, id)) });
  tellTimed(role, timedByHours(role), true);
}

export function afterwards(role: Role): void {
  tellTimed(role, timedByHours(role));
}

export const answers: Feature["answers"] = {
  CSActivityData(role, { aId }) {
    if (allNow(role).includes(aId)) role.send("SCActivityData", { activity: activity(role, aId) });
  },
  CSModuleBindingActivityData(role) {
    role.send("SCModuleBindingActivityData");
  },
};
