import { afterEach, beforeEach, expect, it } from "vitest";
import { Met } from "../../src/game/chapters/PassConst";
import { DAY_MS } from "../../src/platform/time/units";
import { chaptersOf } from "./Chapters";
import type { GameServer } from "./GameServer";
import { heroesOf } from "./Heroes";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";

/** A roll that meets an event. */
const EVENT = 0.6;
const PIER_WITHOUT_CRAFTSMEN = 23;
const craftsmen = [2003, 2008];
/** Events in which an animal follows the player. */
const ANIMALS = [29, 30, 31, 32, 33, 34];

let server: GameServer;
let role: Role;

beforeEach(async () => {
  ({ server, role } = await onePlayer());
  role.silver = 1e9;
  server.random = () => EVENT;
});
afterEach(() => server.leave());

const meetAll = () =>
  Array.from({ length: 200 }, (_, i) => {
    const rolls = [EVENT, (i % 100) / 100];
    server.random = () => rolls.shift() ?? 0;
    const chapters = chaptersOf(role);
    Object.assign(chapters.record, { chapterId: 1, sectionId: 2, nodeId: 5, enemy_hit_point: 0 });
    chapters.events.length = 0;
    return chapters.explore(2)?.sth?.id;
  });

it("beginners meet no events in their first section; later ones ask only for heroes whom the player has", () => {
  expect(chaptersOf(role).explore(2)?.eType).toBe(Met.box);
  expect(meetAll()).not.toContain(PIER_WITHOUT_CRAFTSMEN);
  for (const id of craftsmen) heroesOf(role).grant(id);
  expect(meetAll()).toContain(PIER_WITHOUT_CRAFTSMEN);
});

it("animals that never came wait at the end of the road from the next day on", () => {
  server.command(role, "stageto end");
  server.setAhead(DAY_MS);
  server.catchUp(role);
  expect(chaptersOf(role).events.map(({ id }) => id)).toEqual(expect.arrayContaining(ANIMALS));
});

it("heroes and inspires that were used on one boss are there again for the next", () => {
  const chapters = chaptersOf(role);
  const spent = { itemNumberOfCuts: 5, dgId: [craftsmen[0]], dgCount: [3] };
  Object.assign(chapters.record, { sectionId: 6, enemy_hit_point: 0, ...spent });
  chapters.goOn();
  expect(chapters.record).toMatchObject({ chapterId: 2, itemNumberOfCuts: 0, dgId: [], dgCount: [] });
});
