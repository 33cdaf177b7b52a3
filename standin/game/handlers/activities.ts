import { DAY_MS } from "../days";
import type { Feature } from "../Feature";
import type { Role } from "../Role";

/** They began with the day and last a week. */
const running = [301, 302, 401, 402, 403];

function activity({ server }: Role, activityId: number) {
  const openTime = server.today * DAY_MS;
  return { activityId, openTime, closeTime: openTime + 7 * DAY_MS };
}

export function welcome(role: Role): void {
  role.send("SCActivityList", { ActivityList: running.map((id) => activity(role, id)) });
}

export const answers: Feature["answers"] = {
  CSActivityData(role, { aId }) {
    if (running.includes(aId)) role.send("SCActivityData", { activity: activity(role, aId) });
  },
  CSModuleBindingActivityData(role) {
    role.send("SCModuleBindingActivityData");
  },
};
