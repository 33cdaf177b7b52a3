import { numbersIn, pairsIn } from "../../src/data/lists";
import { rowsBy, rowsOf } from "../../src/data/rows";
import { settings } from "../../src/data/settings";
import {
  CBuildingGrade,
  CFactory,
  CPersuade,
  CPrisonBuild,
  CPrisonEvent,
  CPrisoner,
} from "../../src/data/tables";
import type { proto } from "../../src/net/proto";
import { countDeed, deeds } from "./deeds";
import { perRole } from "./Feature";
import type { Fields } from "./messages";
import { families, given } from "./names";
import type { Role } from "./Role";

export type Captive = Fields<proto.PowStruct> & { prisonerOfWarId: string; sp: number; ransomPrice: number };

/** How many reports of the guards wait in a new prison. */
const FIRST_EVENTS = 2;
const PRISON = 103;
const [CELLS, CELLS_PER_LEVEL] = [6, 2];
/** Entries of the log: what became of a captive. */
export const [CAUGHT, FREED, WON_OVER] = [1, 2, 3];
export const [SURRENDERS, HOLDS_OUT, DIES] = [1, -1, -2];
const WHOLE = 10_000;
const PRICE = 60;

/**
 * For each way of `CPersuade`: the spirit that it takes, and how often it wins somebody at once, in ten-thousandths.
 */
const persuasions: Record<number, readonly [spirit: number, chance: number]> = {
  1: [12, 400],
  2: [18, 900],
  3: [26, 1200],
  4: [30, 600],
  5: [38, 1800],
  6: [1000, WHOLE],
};
const HARSH = 4;
/** After this many harsh words a captive dies. */
const HARSH_WORDS = 4;
/** For each job, the way to persuade that works twice as well. */
const softSpots = [0, 1, 5, 3, 2, 3];
const virtues = ["loyalty", "renown", "bodyNum", "faith", "tenacity"] as const;
const KIND_OF_DAILY = 1;

const decorationsOf = rowsBy(CPrisonBuild, ({ lv }) => lv);
const factoriesOf = rowsBy(CFactory, ({ factory_id }) => factory_id);

export class Factory {
  level = 1;
  drawn: number;
  readonly sums = { loyalty: 0, renown: 0, bodyNum: 0, faith: 0, tenacity: 0 };

  constructor(
    readonly type: number,
    now: number,
  ) {
    this.drawn = now;
  }

  get row(): Readonly<CFactory> | undefined {
    return factoriesOf(this.type).find(({ lv }) => lv === this.level);
  }

  employ(captive: Captive): void {
    for (const virtue of virtues) this.sums[virtue] += captive[virtue] ?? 0;
    const next = factoriesOf(this.type).find(({ lv }) => lv === this.level + 1);
    if (!next) return;
    const wanted = [next.condition1, next.condition2, next.condition3, next.condition4, next.condition5];
    if (virtues.every((virtue, i) => this.sums[virtue] >= (wanted[i] ?? 0))) this.level++;
  }
}

/** The prison of a player: whom he has caught, and what became of them. */
export class Prison {
  level = 1;
  readonly cells: (Captive | undefined)[] = [];
  workers: Captive[] = [];
  readonly decorations: number[] = [];
  readonly log: Fields<proto.PrisonNoteStruct>[] = [];
  events: { index: number; id: number }[] = [];
  readonly factories: readonly Factory[];
  private readonly harshWords = new Map<string, number>();
  private persuasions = settings.persuasions[0] ?? 0;
  private recoversFrom = 0;
  private lastEvent = 0;
  private lastCaptive = 0;

  constructor(private readonly role: Role) {
    this.cells.length = CELLS;
    const types = [...new Set(rowsOf(CFactory).map(({ factory_id }) => factory_id))];
    this.factories = types.map((type) => new Factory(type, this.now));
    for (const { id } of rowsOf(CPrisonEvent).slice(0, FIRST_EVENTS)) this.happen(id);
  }

  get now(): number {
    return Math.floor(this.role.server.now() / 1000);
  }

  // --- captives ---

  /** Puts one of the owner's people into a free cell, if there is one. */
  imprison(owner: Role): Captive | undefined {
    const { server } = this.role;
    const cell = Array.from(this.cells).indexOf(undefined);
    if (cell < 0) return undefined;
    const row = server.pick(rowsOf(CPrisoner));
    const sex = server.random() < 0.6 ? 1 : 2;
    const virtue = () => Math.floor(row.limit_1 * (0.2 + 0.6 * server.random()));
    const captive: Captive = {
      prisonerOfWarId: `${this.role.id}${String(++this.lastCaptive).padStart(4, "0")}`,
      configId: row.id,
      ...{ sex, quality: row.quality, jobOccupation: row.type },
      name: server.pick(families) + server.pick(given[sex] ?? []),
      sp: settings.captiveSpirit[0] ?? 0,
      ...Object.fromEntries(virtues.map((name) => [name, virtue()])),
      ransomPrice: row.quality * PRICE,
      ...{ originalOwnerId: owner.id, originalOwnerName: owner.name, masterRoleName: this.role.name },
    };
    this.cells[cell] = captive;
    this.note(CAUGHT, captive);
    countDeed(this.role, deeds.capture);
    return captive;
  }

  find(id: string): Captive | undefined {
    return this.cells.find((captive) => captive?.prisonerOfWarId === id);
  }

  free(captive: Captive): void {
    this.cells[this.cells.indexOf(captive)] = undefined;
  }

  note(powState: number, captive: Captive): void {
    this.log.push({ powState, powName: captive.name, time: this.now });
  }

  get persuasionsLeft(): { persuadeCount: number; time: number } {
    const [most = 0, seconds = 1] = settings.persuasions;
    const recovered = Math.floor((this.now - this.recoversFrom) / seconds);
    this.persuasions = Math.max(this.persuasions, Math.min(most, this.persuasions + recovered));
    this.recoversFrom += recovered * seconds;
    return { persuadeCount: this.persuasions, time: this.persuasions < most ? this.recoversFrom : -1 };
  }

  encourage(times: number): void {
    this.persuasions = this.persuasionsLeft.persuadeCount + times;
  }

  /** How the captive answers; nothing when it can't be tried. */
  persuade(captive: Captive, option: number): number | undefined {
    const [spirit, chance] = persuasions[option] ?? [0, 0];
    const { persuadeCount } = this.persuasionsLeft;
    if (!spirit || !persuadeCount || !this.role.bag.pay(pairsIn(CPersuade.take(option)?.cost)))
      return undefined;
    if (persuadeCount >= (settings.persuasions[0] ?? 0)) this.recoversFrom = this.now;
    this.persuasions--;
    countDeed(this.role, deeds.persuade);
    const factor = softSpots[captive.jobOccupation ?? 0] === option ? 2 : 1;
    captive.sp = Math.max(0, captive.sp - spirit * factor);
    if (!captive.sp || this.role.server.random() * WHOLE < (chance + this.help(option)) * factor) {
      this.winOver(captive);
      return SURRENDERS;
    }
    if (option !== HARSH) return HOLDS_OUT;
    const words = (this.harshWords.get(captive.prisonerOfWarId) ?? 0) + 1;
    this.harshWords.set(captive.prisonerOfWarId, words);
    if (words < HARSH_WORDS) return HOLDS_OUT;
    this.free(captive);
    return DIES;
  }

  winOver(captive: Captive): void {
    this.free(captive);
    this.workers.push(captive);
    this.note(WON_OVER, captive);
  }

  /** How much the decorations help a way to persuade, in ten-thousandths. */
  private help(option: number): number {
    const effects = this.decorations.map((id) => numbersIn(CPrisonBuild.take(id)?.effect));
    return effects.reduce((sum, [, way, share = 0]) => sum + (way === option ? share : 0), 0);
  }

  /** The captives' spirits rise overnight, and rise less with some of the decorations. */
  sleep(): void {
    const effects = this.decorations.map((id) => numbersIn(CPrisonBuild.take(id)?.effect));
    const less = effects.reduce((sum, [kind, points = 0]) => sum + (kind === KIND_OF_DAILY ? points : 0), 0);
    const [most = 0, rise = 0] = settings.captiveSpirit;
    for (const captive of this.cells)
      if (captive) captive.sp = Math.max(1, Math.min(most, captive.sp + rise - less));
  }

  // --- buildings ---

  build(id: number): boolean {
    const row = CPrisonBuild.take(id);
    if (!row || row.lv > this.level || this.decorations.includes(id) || !this.role.bag.pay(pairsIn(row.cost)))
      return false;
    this.decorations.push(id);
    countDeed(this.role, deeds.decorate);
    return true;
  }

  /** The prison rises to the next level once all decorations of the present one stand. */
  grow(): boolean {
    const isDone = decorationsOf(this.level).every(({ id }) => this.decorations.includes(id));
    const highest = rowsOf(CBuildingGrade).filter(({ build_id }) => build_id === PRISON).length;
    if (!isDone || this.level >= highest) return false;
    this.level++;
    this.cells.length += CELLS_PER_LEVEL;
    return true;
  }

  /** The first factory is open from the beginning; the others ask for a level of the prison. */
  get openFactories(): number[] {
    return this.factories.flatMap(({ type, row }) => {
      const [, level = 1] = numbersIn(row?.parameter);
      return type === 1 || this.level >= level ? [type] : [];
    });
  }

  // --- events ---

  happen(id: number): void {
    this.events.push({ index: ++this.lastEvent, id });
  }

  /** Adds an event that isn't waiting already. */
  hearNews(): void {
    const news = rowsOf(CPrisonEvent).filter(({ id }) => !this.events.some((event) => event.id === id));
    if (news.length) this.happen(this.role.server.pick(news).id);
  }

  /** Settles an event by one of its answers and returns the reward; nothing if either doesn't exist. */
  settle(index: number, option: number): { id: number; reward: ReturnType<typeof pairsIn> } | undefined {
    const event = this.events.find((one) => one.index === index);
    const row = CPrisonEvent.take(event?.id ?? 0);
    // An event of type 2 has two answers.
    if (!event || !row || option < 1 || option > row.type) return undefined;
    this.events = this.events.filter((one) => one !== event);
    countDeed(this.role, deeds.hearReport);
    return { id: event.id, reward: pairsIn(option === 1 ? row.reward1 : row.reward2) };
  }
}

export const prisonOf = perRole((role) => new Prison(role));
