import { CActivity } from "../../src/data/tables";
import { MINUTE_MS } from "../../src/platform/time/units";
import { getOrMake } from "../../src/platform/util/getOrMake";
import { dawnOf } from "./days";
import type { GameServer } from "./GameServer";

export interface Period {
  readonly openTime: number;
  readonly closeTime: number;
}

export interface Opening extends Period {
  readonly id: number;
}

/** What the developer console has begun, whatever the hour. */
const begun = new WeakMap<GameServer, Opening>();

const minuteOf = (clock: string): number => {
  const [hours = 0, minutes = 0] = clock.split(":").map(Number);
  return hours * 60 + minutes;
};

/** The periods of activities by day, kept because the server needs them several times for each message. */
const known = new Map<string, readonly Opening[]>();

/** The periods of a day, from a text like "08:00-09:40,12:00-13:40". */
function periodsOf(activityId: number, day: number): readonly Opening[] {
  const hours = CActivity.take(activityId)?.activityTime ?? "";
  return getOrMake(known, `${activityId} ${day} ${hours}`, () =>
    (hours ? hours.split(",") : []).map((period) => {
      const [openTime = 0, closeTime = 0] = period
        .split("-")
        .map((clock) => dawnOf(day) + minuteOf(clock) * MINUTE_MS);
      return { id: activityId, openTime, closeTime };
    }),
  );
}

/** When an activity that has its hours runs: now, or the next time. */
export function openingOf(server: GameServer, activityId: number): Opening {
  const now = server.now();
  const forced = begun.get(server);
  const isForced = !!forced && forced.closeTime > now;
  if (isForced && forced.id === activityId) return forced;
  // While an activity runs that the console has begun, no other one does.
  const from = isForced ? forced.closeTime : now;
  const days = [server.today, server.today + 1];
  const next = days
    .flatMap((day) => periodsOf(activityId, day))
    .find((one) => (isForced ? one.openTime >= from : one.closeTime > from));
  return next ?? { id: activityId, openTime: Number.MAX_SAFE_INTEGER, closeTime: Number.MAX_SAFE_INTEGER };
}

export const isRunning = (server: GameServer, { openTime, closeTime }: Period): boolean =>
  openTime <= server.now() && server.now() < closeTime;

/** For the developer console. */
export function beginNow(server: GameServer, id: number, minutes: number): void {
  begun.set(server, { id, openTime: server.now(), closeTime: server.now() + minutes * MINUTE_MS });
}
