import { numbersIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { settings } from "../../src/data/settings";
import { CBeautyGet, CIdentityGrade, CTravelEvent } from "../../src/data/tables";
import type { proto } from "../../src/net/proto";
import { BagConsts } from "../../src/ui/items/BagConsts";
import { AwardKind } from "../../src/ui/reward/AwardRecord";
import { confidantsOf } from "./Confidants";
import { perRole } from "./Feature";
import { familiesOf, Gift } from "./families";
import { heroesOf } from "./Heroes";
import { meet } from "./meeting";
import type { Fields } from "./messages";
import { grow } from "./presents";
import type { Role } from "./Role";

type EventRow = Readonly<CTravelEvent>;
type Reward = Fields<proto.RewardItem>;

/** What a decision on a journey leads to. */
export interface Outcome {
  readonly right?: number;
  readonly reward?: readonly Reward[];
}

const SPIRIT_MS = 10 * 60_000;
/** Points of spirit that a pill brings. */
const VIGOUR = 3;
const TEN = 10;
/** Kinds of `CTravelEvent`. */
const [CHAT, MEETING, GIFT] = [1, 2, 6];
/** The share of events that ask for a decision. */
const ADVENTURES = 0.25;
const MEETINGS = 0.5;

const { Sliver_Coin, Gold_Coin, Know_Coin } = BagConsts;
/** Awards that aren't items: a hero's power, and spirit. The client only shows them. */
const [POWER_AWARD, VIGOUR_AWARD] = [4, 5];
/** What a hero gains by defending the player, as a share of his power. */
const PROWESS = 0.02;
/** Conditions of `CBeautyGet` for people who are met on journeys. */
export const ON_THE_WAY = [121, 131];

const item = (baseId: number, count: number): Reward => ({ type: AwardKind.item, baseId, count });

/** Luck that journeys bring, by its number in messages. */
export enum Luck {
  /** The next talks please a confidant twice as much. */
  noble = 1,
  /** The next outings by day are likelier to bring twins. */
  twins,
}

export class Travels {
  readonly luck = { [Luck.noble]: 0, [Luck.twins]: 0 };
  /** Adventures that the player hasn't ended yet. */
  readonly pending: EventRow[] = [];
  private readonly progress = new Map<number, number>();
  /** Points of spirit below the limit; negative when the player has more than that. */
  private spent = 0;
  private recoversAt: number;
  /** In an adventure that asks two questions, the answer to the first one. */
  private chosen = 0;

  constructor(private readonly role: Role) {
    this.recoversAt = role.server.now() + SPIRIT_MS;
  }

  private get spirit(): number {
    return (CIdentityGrade.take(this.role.level)?.travel_limit ?? 0) - this.spent;
  }

  get date(): Fields<proto.TravelDate> {
    this.recover();
    const { strangers, dates } = this.acquaintances;
    return {
      cur_spirit: this.spirit,
      next_recovery_spirit_time: this.recoversAt - this.role.server.now(),
      progress_confidant: strangers,
      confidant_date: dates,
    };
  }

  get acquaintances() {
    const strangers = rowsOf(CBeautyGet)
      .filter(({ id, condition }) => ON_THE_WAY.includes(condition) && !this.isKnown(id))
      .map(({ id }) => ({ cId: id, progress: this.nearnessOf(id) }));
    const confidants = confidantsOf(this.role);
    const dates = confidants.list.map(({ cId, fovar }) => ({
      ...{ cId, data: fovar },
      get_to_know_time: confidants.metAt(cId),
    }));
    return { strangers, dates };
  }

  /** How near the player has come to a stranger. */
  nearnessOf(id: number): number {
    return this.progress.get(id) ?? 0;
  }

  private isKnown(id: number): boolean {
    return !!confidantsOf(this.role).find(id);
  }

  private recover(): void {
    const points = Math.floor((this.role.server.now() - this.recoversAt) / SPIRIT_MS) + 1;
    if (points < 1) return;
    this.recoversAt += points * SPIRIT_MS;
    if (this.spent > 0) this.spent = Math.max(0, this.spent - points);
  }

  refresh(pills: number): void {
    this.revive(pills * VIGOUR);
  }

  /** Adds points to the spirit that has come back by itself until now. */
  private revive(points: number): void {
    this.recover();
    this.spent -= points;
  }

  /** Whether the spirit is full, so that no more comes back by itself. */
  get isFresh(): boolean {
    this.recover();
    return this.spent <= 0;
  }

  /** Uses up luck for at most `most` talks or outings, and returns for how many it lasted. */
  enjoy(luck: Luck, most = 1): number {
    const count = Math.min(most, this.luck[luck]);
    this.luck[luck] -= count;
    if (count) this.role.send("SCTravelBuff", { ...this.buffs, startUpBuff: luck });
    return count;
  }

  get buffs() {
    return { nobleBuff: this.luck[Luck.noble], twinBuff: this.luck[Luck.twins] };
  }

  // --- on the way ---

  go(isTen: boolean): Fields<proto.EventStruct>[] | undefined {
    this.recover();
    if (this.spirit < 1) return undefined;
    const times = isTen ? Math.min(TEN, this.spirit) : 1;
    this.spent += times;
    return Array.from({ length: times }, () => this.happen());
  }

  /** Adds an adventure that is still to be decided. */
  await(eventId: number): void {
    const row = CTravelEvent.take(eventId);
    if (row) this.pending.push(row);
  }

  private happen(): Fields<proto.EventStruct> {
    const { server } = this.role;
    const rows = rowsOf(CTravelEvent);
    const kind = server.random();
    const meetings = rows.filter(({ type, confidant }) => type === MEETING && !this.isKnown(confidant));
    const strangers = [...new Set(meetings.map(({ confidant }) => confidant))];
    // A player without confidants always meets the same stranger, and so soon makes a first friend.
    if (!confidantsOf(this.role).list.length) strangers.splice(1);
    const adventures = rows.filter((row) => row.type > MEETING && this.isPossible(row));
    if (kind < ADVENTURES && adventures.length) {
      const row = server.pick(adventures);
      this.pending.push(row);
      return { event_id: row.id, specicalMark: 1 };
    }
    if (kind < ADVENTURES + MEETINGS && strangers.length) {
      const cId = server.pick(strangers);
      // A stranger who is met again says something else.
      const talks = meetings.filter(({ confidant }) => confidant === cId);
      const talk = talks[this.nearnessOf(cId) % talks.length];
      return { event_id: talk?.id, specicalMark: 2, rewardList: [this.approach(cId, 1)] };
    }
    const { id } = server.pick(rows.filter(({ type }) => type === CHAT));
    return { event_id: id, specicalMark: 2, rewardList: [this.find()] };
  }

  /** Some adventures need a hero or a confidant. */
  private isPossible({ id }: EventRow): boolean {
    if (id === 4002) return heroesOf(this.role).list.length > 0;
    return id !== 5001 || confidantsOf(this.role).list.length > 0;
  }

  /** What lies by the road: silver, knowledge or a pill; or people speak well of the player. */
  private find(): Reward {
    const { role } = this;
    const finds: (() => Reward)[] = [
      () => this.pay(Sliver_Coin, role.moneySpeed * 300),
      () => this.pay(Know_Coin, 100 + 20 * role.level),
      () => this.pay(2012, 1),
      () => this.honour(5 + role.level),
    ];
    return role.server.pick(finds)();
  }

  private pay(baseId: number, count: number): Reward {
    this.role.bag.give([[baseId, count]]);
    return item(baseId, count);
  }

  private honour(count: number): Reward {
    this.role.change({ reputation: count });
    return { type: AwardKind.reputation, count };
  }

  /** A stranger becomes a confidant little by little; a confidant likes the player better. */
  private approach(cId: number, count: number): Reward {
    const friend = confidantsOf(this.role).find(cId);
    if (friend) {
      grow(this.role, friend, count, 0);
      this.role.send("SCUpdateConfidantDate", { updateObj: friend });
    } else {
      const now = this.nearnessOf(cId) + count;
      this.progress.set(cId, now);
      const row = CBeautyGet.take(cId);
      if (ON_THE_WAY.includes(row?.condition ?? 0) && now >= (numbersIn(row?.param)[0] ?? 0))
        meet(this.role, cId);
    }
    return { type: AwardKind.confidant, cId, count };
  }

  // --- decisions ---

  decide(eventId: number, param: number, step: number, level: number): Outcome | undefined {
    const at = this.pending.findIndex(({ id }) => id === eventId);
    const row = this.pending[at];
    const decision =
      row && (decisions[eventId] ?? (row.type === GIFT ? Travels.prototype.bestow : undefined));
    const outcome = decision?.call(this, param, step, level);
    if (outcome?.reward) this.pending.splice(at, 1);
    return outcome;
  }

  drink(answer: number): Outcome | undefined {
    const [price = 0, count = 0] = settings.travelEventCost;
    if (answer === 2 && !this.role.bag.pay([[price, count]])) return undefined;
    const vigour = answer === 2 ? 5 : 1;
    this.revive(vigour);
    return { reward: [{ type: VIGOUR_AWARD, count: vigour }] };
  }

  defend(heroId: number): Outcome | undefined {
    const hero = heroesOf(this.role).find(heroId);
    if (!hero) return undefined;
    const count = heroesOf(this.role).hone(hero, PROWESS);
    return { reward: [{ type: POWER_AWARD, cId: heroId, count }] };
  }

  /** The first step tells whom to entertain, the second one how. */
  entertain(cId: number, step: number, level: number): Outcome | undefined {
    if (step === 1) {
      this.chosen = cId;
      return {};
    }
    const [price = 0, favour = 0] = settings.courtesies[level - 1] ?? [];
    const isPaid = this.chosen > 0 && favour > 0 && (!price || this.role.bag.pay([[Gold_Coin, price]]));
    if (!isPaid) return undefined;
    const reward = [this.approach(this.chosen, favour)];
    this.chosen = 0;
    return { reward };
  }

  guess(chest: number, step: number): Outcome | undefined {
    const [boxes = 0, worth = 0] = settings.guesses[(step === 1 ? chest : this.chosen) - 1] ?? [];
    if (!boxes) return undefined;
    if (step === 1) {
      this.chosen = chest;
      return {};
    }
    this.chosen = 0;
    const isRight = this.role.server.random() * boxes < 1;
    return { right: isRight ? 1 : 2, reward: isRight ? [this.pay(Know_Coin, worth)] : [] };
  }

  invite(cId: number): Outcome | undefined {
    if (!this.isKnown(cId)) return undefined;
    this.luck[Luck.noble]++;
    return { reward: [this.approach(cId, 2)] };
  }

  /** Either gift is thanked for, but the first one is what is really needed. */
  bestow(gift: number): Outcome | undefined {
    if (gift !== 1 && gift !== 2) return undefined;
    return { right: gift, reward: [this.honour(gift === 1 ? 30 : 10)] };
  }

  rejoice(): Outcome {
    this.luck[Luck.twins]++;
    return { reward: [] };
  }
}

type Decision = (this: Travels, param: number, step: number, level: number) => Outcome | undefined;

const decisions: Partial<Record<number, Decision>> = {
  4001: Travels.prototype.drink,
  4002: Travels.prototype.defend,
  4003: Travels.prototype.entertain,
  4004: Travels.prototype.guess,
  5001: Travels.prototype.invite,
  5002: Travels.prototype.rejoice,
};

export const travelsOf = perRole((role) => new Travels(role));
export const leftToday = (role: Role) =>
  (settings.giftLimits[2] ?? 0) - familiesOf(role).filter(({ received }) => received === Gift.taken).length;

export function tellTravels(role: Role): void {
  const travels = travelsOf(role);
  role.send("SCTravelDate", {
    date: travels.date,
    fs: familiesOf(role).map(({ head, received, canGive }) => ({
      simpleRoleDate: head.simple,
      received,
      canGive,
    })),
    canReviedCount: leftToday(role),
    ...travels.buffs,
    unPendingSpecialEvnet: travels.pending.map(({ id }) => ({ event_id: id, specicalMark: 1 })),
  });
}

/** The player has taken pills for travelling. */
export function restTraveller(role: Role, pills: number): void {
  travelsOf(role).refresh(pills);
  tellTravels(role);
}
