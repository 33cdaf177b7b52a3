import { afterAll, beforeAll, expect, it } from "vitest";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";
import { follow, nextHint } from "./finger";

const FIRST = 1001;
const LAST = 1020;
/** It asks for the second grade. */
const SECOND_GRADE = 1022;
/** Here the line breaks. */
const UNLUCKY = 1008;
const [BOX, ROBBER] = [0.9, 0];
/** Longer than the game ever leaves the player alone, or has the same done again. */
const LOST_MS = 60_000;
/** Who has tapped in vain looks a little before the next tap, longer each time. */
const [LOOK_FRAMES, MOST_LOOKS] = [3, 8];

let client: Client;
let role: Role;
const claimed: number[] = [];
let hasTraded = false;

beforeAll(async () => {
  client = await Client.start({
    beginners: true,
    // The guide follows what the player sees.
    pace: 1,
    watch({ name, message }) {
      if (name === "CSGetAward") claimed.push((message as { missionId: number }).missionId);
      hasTraded ||= name === "SCExplore";
    },
  });
  role = await client.role();
  // It has a journey of its own.
  await client.enter(true);
});
afterAll(() => client.stop());

const task = () => client.page.evaluate(() => App.TaskUtil.getServMainTaskData()?.missionId ?? 0);

/** Does what the game shows until that is enough; `onHint` hears at which task something is shown. */
async function followUntil(isOver: (at: number) => boolean, onHint?: (at: number) => void): Promise<void> {
  const way: string[] = [];
  let again = 0;
  let lostAt = Date.now() + LOST_MS;
  for (let at = await task(); !isOver(at); at = await task()) {
    const hint = await nextHint(client);
    if (Date.now() > lostAt) throw new Error(`nobody leads the player on after ${way.slice(-8).join(", ")}`);
    if (!hint) {
      await client.frames(2);
      continue;
    }
    way.push(`${at} ${hint.why}`);
    again = way.at(-1) === way.at(-2) ? again + 1 : 0;
    if (!again) lostAt = Date.now() + LOST_MS;
    onHint?.(at);
    await follow(client, hint);
    // A hasty player, above all where the same is to be done again and again.
    const more = hint.to ? 0 : again ? 2 : +(way.length % 5 === 0);
    for (let i = 0; i < more; i++) await follow(client, hint);
    await client.frames(LOOK_FRAMES * Math.min(again + 1, MOST_LOOKS));
  }
}

it("leaves no marks behind when the player pans the map by what he was to tap", async () => {
  await followUntil((at) => at > FIRST);
  let hint = await nextHint(client);
  for (; !hint?.why.startsWith("step"); hint = await nextHint(client)) {
    if (hint) await follow(client, hint);
    await client.frames(LOOK_FRAMES);
  }
  const { x, y } = hint.from;
  await follow(client, { ...hint, to: { x: x - 160, y: y - 130 } });
  expect(await client.page.evaluate(() => App.guideView?.parts.cornerTopLeft.visible)).toBe(false);
}, 120_000);

it("shows a beginner what to do next, for the first twenty tasks", async () => {
  const { game } = client.standins;
  game.random = () => (hasTraded ? BOX : ROBBER);
  let isCut = false;
  await followUntil(
    (at) => at > LAST,
    (at) => {
      if (at === UNLUCKY && !isCut) game.dropAll();
      isCut ||= at === UNLUCKY;
    },
  );
  expect(claimed).toEqual(Array.from({ length: LAST - FIRST + 1 }, (_, i) => FIRST + i));
  expect(client.errors).toEqual([]);
}, 600_000);

it("leads to hire, build and merge for an income, until the player may rise twice", async () => {
  for (const order of ["stageto 2", "gitem 1001 300000", `taskto ${SECOND_GRADE}`])
    client.standins.game.command(role, order);
  await followUntil(() => role.level > 2);
  expect(client.errors).toEqual([]);
}, 300_000);
