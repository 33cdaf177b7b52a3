import { DAY_MS } from "../days";
import type { Feature } from "../Feature";
import { runningNow, stateOf } from "../Races";
import type { Role } from "../Role";

/** They began with the day and last a week. */
const running = [301, 302, 401, 402, 403];

function activity({ server }: Role, activityId: number) {
  const race = runningNow(server).find(({ id }) => id === activityId);
  if (race) return { activityId, ...stateOf(server, race).next };
  const openTime = server.today * DAY_MS;
  return { activityId, openTime, closeTime: openTime + 7 * DAY_MS };
}

const allNow = ({ server }: Role) => [...running, ...runningNow(server).map(({ id }) => id)];

export function welcome(role: Role): void {
  role.send("SCActivityList", { ActivityList: allNow(role).map((id) => activity(role, id)) });
}

export const answers: Feature["answers"] = {
  CSActivityData(role, { aId }) {
    if (allNow(role).includes(aId)) role.send("SCActivityData", { activity: activity(role, aId) });
  },
  CSModuleBindingActivityData(role) {
    role.send("SCModuleBindingActivityData");
  },
};
