import { expect, it } from "vitest";
import { CVip } from "../../src/data/tables";
import { DAY_MS } from "../../src/platform/time/units";
import { adorn } from "./adornments";
import { onePlayer } from "./onePlayer";

it("adornments come with the grade, place or chest they belong to; a title that is won again lasts from then on", async () => {
  let now = 20_000 * DAY_MS;
  const { server, role } = await onePlayer(() => now);
  const has = (...ids: number[]) => ids.map((id) => role.adornings.some(({ tId }) => tId === id));
  const [FRAME, BUBBLE, WINNER, CHAMPION, SECOND, SEVEN_DAYS] = [103, 303, 104, 205, 204, 51] as const;
  server.command(role, `AddVipExp ${CVip.take(5)?.condition}`);
  expect(has(FRAME, BUBBLE, SEVEN_DAYS)).toEqual([true, false, false]);
  adorn(role, "chest", 4);
  adorn(role, "place", 1);
  expect(has(SEVEN_DAYS, WINNER, CHAMPION, SECOND)).toEqual([true, true, true, false]);
  now += 30 * DAY_MS;
  adorn(role, "place", 1);
  const own = role.adornings.filter(({ tId }) => tId === WINNER || tId === CHAMPION);
  expect(own.map(({ validityTime }) => validityTime)).toEqual([0, now + 7 * DAY_MS]);
  server.leave();
});
