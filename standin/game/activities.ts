import { DAY_MS } from "../../src/platform/time/units";
import { perRole } from "./Feature";
import type { Period } from "./hours";
import type { Role } from "./Role";

/** An activity that comes and goes: when it runs now, or the next time. */
export interface Timed extends Period {
  readonly id: number;
  readonly isRunning: boolean;
}

/** The end of each running activity that the player's client knows of. */
const toldOf = perRole(() => new Map<number, number>());

/** The next moments at which something begins or ends. */
const awaitedBy = perRole(() => new Set<number>());

/** Tells the player at a given moment what has changed, so that he hears of it even if he only waits. */
function tellAt(role: Role, moment: number): void {
  const { server } = role;
  const awaited = awaitedBy(role);
  const waitMs = moment - server.now();
  if (awaited.has(moment) || waitMs > DAY_MS) return;
  awaited.add(moment);
  server.after(waitMs, () => {
    awaited.delete(moment);
    if (role.session) server.catchUp(role);
  });
}

/** Tells what has begun or ended. What runs at the login came with the list of activities. */
export function tellTimed(role: Role, timed: readonly Timed[], isLogin = false): void {
  const told = toldOf(role);
  for (const { id: activityId, isRunning, openTime, closeTime } of timed) {
    const activity = { activityId, openTime, closeTime };
    const until = isRunning ? closeTime : 0;
    const before = isLogin ? until : (told.get(activityId) ?? 0);
    told.set(activityId, until);
    if (before && !isRunning) role.send("SCCloseActivity", { activityId });
    if (isRunning ? before !== until : isLogin || before)
      role.send(isRunning ? "SCOpenActivity" : "SCPreviewActivity", { activity });
    tellAt(role, isRunning ? closeTime : openTime);
  }
}
