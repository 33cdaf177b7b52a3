import { pairsIn } from "../../src/data/lists";
// A period of the season pass lasts four weeks. Each week has its tasks; what counts is what a player does in it.
import { rowsBy, rowsOf } from "../../src/data/rows";
import { CImperialSecret, CImperialTask } from "../../src/data/tables";
import { levelAt } from "../../src/game/seasonPass/passLevels";
import { getOrMake } from "../../src/platform/util/getOrMake";
import { BagConsts } from "../../src/ui/items/BagConsts";
import type { Pair } from "./Bag";
import { dawnOf, dayAt } from "./days";
import { perRole } from "./Feature";
import type { GameServer } from "./GameServer";
import { reached } from "./goals";
import type { MessageFields } from "./messages";
import type { Role } from "./Role";
import { canWorkOn } from "./unlocks";

const [PERIOD_DAYS, WEEK_DAYS] = [28, 7];
const { empire_point } = BagConsts;
const [DONE, DOING] = [1, 2];

/** The free track of rewards and the paid one, by their numbers in messages. */
const tracks = {
  1: { gains: "reward", claimed: "already" },
  2: { gains: "high_reward", claimed: "high_already" },
} as const;
const PAID = 2;
type Track = keyof typeof tracks;

type Level = Readonly<CImperialSecret>;
type Task = Readonly<CImperialTask>;

const levelsOf = rowsBy<Level, number>(CImperialSecret, ({ stage }) => stage);

/** Days that the developer console has let pass. */
const skipped = new WeakMap<GameServer, number>();

export function skipDays(server: GameServer, days: number): void {
  skipped.set(server, (skipped.get(server) ?? 0) + days);
}

/** The present period and its week. The periods of the table take turns. */
function seasonOf(server: GameServer) {
  const opened = dayAt(server.opened) - (skipped.get(server) ?? 0);
  const count = Math.floor((server.today - opened) / PERIOD_DAYS);
  const first = opened + count * PERIOD_DAYS;
  const periods = [...new Set(rowsOf(CImperialSecret).map(({ stage }) => stage))];
  return {
    count,
    start: dawnOf(first),
    end: dawnOf(first + PERIOD_DAYS),
    week: 1 + Math.floor((server.today - first) / WEEK_DAYS),
    period: periods[(count + periods.length - 1) % periods.length] ?? 0,
  };
}

/** What a player has of the pass. */
class Pass {
  isBought = false;
  private season: ReturnType<typeof seasonOf>;
  private readonly claims = new Map<number, { already: number[]; high_already: number[] }>();
  /** How far the player was with each task when its week began. */
  private readonly before = new Map<number, number>();
  private readonly done = new Set<number>();

  constructor(private readonly role: Role) {
    this.season = seasonOf(role.server);
  }

  get record(): MessageFields<"SCSecretVolumeData"> {
    const { start, end, period } = this.season;
    return {
      isBuy: this.isBought ? 1 : 2,
      hig: [...this.claims].map(([base_id, claims]) => ({ base_id, ...claims })),
      start_time: start,
      end_time: end,
      cur_priod: period,
    };
  }

  /** Begins a new week or period when it is time. After a period, returns what was left to claim. */
  keepUp(): readonly Pair[] | null {
    const now = seasonOf(this.role.server);
    const isNew = now.count !== this.season.count;
    const left = isNew ? this.unclaimed : null;
    if (isNew || now.week !== this.season.week) {
      this.before.clear();
      this.done.clear();
    }
    this.season = now;
    if (isNew) {
      this.isBought = false;
      this.claims.clear();
      const points = this.role.bag.count(empire_point);
      if (points) this.role.bag.pay([[empire_point, points]]);
    }
    return left;
  }

  // --- levels ---

  private get levels(): readonly Level[] {
    return levelsOf(this.season.period);
  }

  private get level(): number {
    return levelAt(this.levels, this.role.bag.count(empire_point));
  }

  /** What buyers get at once. */
  get welcomePoints(): readonly Pair[] {
    return pairsIn(this.levels[0]?.high_reward).slice(0, 1);
  }

  get unclaimed(): readonly Pair[] {
    const { level } = this;
    const at = (row: Level, track: Track) => {
      const items = new Set(pairsIn(row[tracks[track].gains]).map(([itemId]) => itemId));
      return [...items].flatMap((itemId) => this.waiting(row, track, itemId, level));
    };
    return this.levels.flatMap((row) => [...at(row, 1), ...at(row, PAID)]);
  }

  /** What a claim brings: all of that item on one track of a level. */
  private waiting(row: Level, track: Track, itemId: number, level = this.level): readonly Pair[] {
    const { gains, claimed } = tracks[track];
    const isReached = row.level > 0 && row.level <= level;
    const isOpen = isReached && (track !== PAID || this.isBought);
    if (!isOpen || this.claims.get(row.id)?.[claimed].includes(itemId)) return [];
    return pairsIn(row[gains]).filter(([id]) => id === itemId);
  }

  claim(rowId: number, track: number, itemId: number): readonly Pair[] {
    const row = this.levels.find(({ id }) => id === rowId);
    if (!row || !(track in tracks)) return [];
    const gains = this.waiting(row, track as Track, itemId);
    const { claimed } = tracks[track as Track];
    if (gains.length)
      getOrMake(this.claims, rowId, () => ({ already: [], high_already: [] }))[claimed].push(itemId);
    return gains;
  }

  // --- tasks ---

  private get tasks(): Task[] {
    return rowsOf(CImperialTask).filter(
      ({ stage, condition }) => stage === this.season.week && canWorkOn(this.role, condition),
    );
  }

  private progress({ id, condition, parameter }: Task): number {
    const [now] = reached(this.role, condition, [parameter]);
    return Math.max(0, now - getOrMake(this.before, id, () => now));
  }

  get missions(): MessageFields<"SCSvMissionData">["sv_mission_array"] {
    return this.tasks.map((task, i) => ({
      missionId: task.id,
      level: i + 1,
      state: this.done.has(task.id) ? DONE : DOING,
      curValue: this.done.has(task.id) ? task.parameter : this.progress(task),
      maxValue: task.parameter,
    }));
  }

  /** The points of tasks that have just been done. */
  finish(): Pair[] {
    const finished = this.tasks.filter(
      (task) => !this.done.has(task.id) && this.progress(task) >= task.parameter,
    );
    for (const { id } of finished) this.done.add(id);
    return finished.flatMap(({ integral }) => pairsIn(integral));
  }

  /** Counts everything as done this many times more in this week. */
  add(times: number): void {
    for (const [id, before] of this.before) this.before.set(id, before - times);
  }
}

export const passOf = perRole((role) => new Pass(role));
