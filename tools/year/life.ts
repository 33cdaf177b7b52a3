import { rowsOf } from "../../src/data/rows";
import {
  CAchievement,
  CBeauty,
  CBuildingBasic,
  CChapterBasic,
  CGuest,
  CIdentityGrade,
  CMercyBuilding,
  CMove,
  CRank,
} from "../../src/data/tables";
import { isBuiltBusiness } from "../../src/game/buildings/catalogue";
import { DAY_MS } from "../../src/platform/time/units";
import { chaptersOf } from "../../standin/game/Chapters";
import { confidantsOf } from "../../standin/game/Confidants";
import { estateOf } from "../../standin/game/Estate";
import { GameServer } from "../../standin/game/GameServer";
import { progressOf } from "../../standin/game/goals";
import { heroesOf } from "../../standin/game/Heroes";
import { inspectionsOf } from "../../standin/game/Inspections";
import { petsOf } from "../../standin/game/Pets";
import { bookOf } from "../../standin/game/taskBook";
import { claim, claimAll, fight, inspect, missingFor, move, openBags, serveGuild, shop } from "./errands";
import { appoint, build, hire, raiseBank, work } from "./estate";
import { bringUp, socialise, train, travel, welcomeAll } from "./people";
import { trade } from "./road";
import { Visitor } from "./Visitor";

/** What he does whenever he looks round, and what at the beginning and at the end of an evening. */
const habits = [trade, raiseBank, build, hire, appoint, train, work, travel, socialise, move];
const errands = [claimAll, openBags, welcomeAll, train, shop, serveGuild, fight, inspect, bringUp];

const START = Date.UTC(2026, 0, 1, 19);
const HOURS = 1;
/** How long he waits before he looks round again, unless a task led on. On the first evening he is eager. */
const [REST_SECONDS, EAGER_SECONDS] = [600, 60];

/** A grade, and the income with which it was reached. */
export interface Rise {
  readonly level: number;
  readonly income: number;
}

export interface Day {
  readonly day: number;
  readonly income: number;
  /** The most silver that there was. */
  readonly purse: number;
  /** What his heroes can do on the road. */
  readonly power: number;
  readonly rises: readonly Rise[];
  /** What he has or has reached for the first time. */
  readonly news: readonly string[];
  /** What the next grade still asks for. */
  readonly missing: readonly string[];
}

/** The days of somebody who plays an hour each evening and never pays. Another seed throws other dice. */
export async function* live(days: number, seed?: number): AsyncGenerator<Day> {
  const server = await GameServer.start({ beginners: true, clock: () => START, seed });
  const visitor = new Visitor(server, "ann");
  const known = new Set<string>();
  for (let day = 1; day <= days; day++) {
    server.passTo(START + (day - 1) * DAY_MS);
    visitor.come(HOURS);
    const { role } = visitor;
    let purse = role.silver;
    const rises: Rise[] = [];
    const does = (habit: (visitor: Visitor) => void) => {
      const { level } = role;
      habit(visitor);
      purse = Math.max(purse, role.silver);
      if (role.level > level) rises.push({ level: role.level, income: role.moneySpeed });
    };
    errands.forEach(does);
    while (visitor.hasTime) {
      const { main } = bookOf(role);
      for (const habit of habits) {
        does(habit);
        // A finger on the task strip shows him at once what is done.
        does(claim);
      }
      if (main === bookOf(role).main) visitor.wait(day === 1 ? EAGER_SECONDS : REST_SECONDS);
    }
    errands.forEach(does);
    const news = [...new Set(pridesOf(visitor))].filter((one) => !known.has(one));
    for (const one of news) known.add(one);
    const { power } = chaptersOf(role);
    yield { day, income: role.moneySpeed, purse, power, rises, news, missing: missingFor(role) };
    visitor.leave();
  }
  await server.leave();
}

/** All that he could tell others about. */
function pridesOf({ role }: Visitor): string[] {
  const estate = estateOf(role);
  return [
    ...rowsOf(CIdentityGrade).flatMap(({ id, title }) => (id <= role.level ? `${id}級${title}` : [])),
    ...rowsOf(CBuildingBasic).flatMap((kind) => {
      const best = Math.max(0, ...estate.ofKind(kind.id).map(({ level }) => level));
      return isBuiltBusiness(kind) && best ? [kind.build_nanme, `${kind.build_nanme}${best}級`] : [];
    }),
    ...heroesOf(role).list.flatMap(({ dgId }) => CGuest.take(dgId)?.guestName ?? []),
    ...confidantsOf(role).list.flatMap(({ cId, beauty }) => {
      const { beautyName = "" } = CBeauty.take(cId) ?? {};
      return [beautyName, `${beautyName}${CRank.take(beauty)?.beautyName}`];
    }),
    ...rowsOf(CAchievement).flatMap((deed) => {
      const [reached, goal] = progressOf(role, deed);
      return reached >= goal ? `「${deed.title}」` : [];
    }),
    ...inspectionsOf(role).modules.flatMap(({ moduleId, currentLevel }) =>
      currentLevel > 1 ? `${CMercyBuilding.take(moduleId)?.building}${currentLevel}級` : [],
    ),
    ...petsOf(role).list.map(({ rareAnimalBaseId }) => `猛獸${rareAnimalBaseId}`),
    ...rowsOf(CChapterBasic).flatMap(({ id, chapter_name }) =>
      chaptersOf(role).isPast(id, 5) ? `通關${chapter_name}` : [],
    ),
    `錢莊${estate.bank?.level}級`,
    CMove.take(role.mansionId)?.title ?? "",
  ];
}
