import { numbersIn, pairsIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import {
  CGraduateJob,
  CIdentityGrade,
  CPupilName,
  CPupilQuality,
  CPupilShow,
  CRank,
  CTeach,
} from "../../src/data/tables";
import { parentBonus } from "../../src/game/descendants/parentBonus";
import type { proto } from "../../src/net/proto";
import { BagConsts } from "../../src/ui/items/BagConsts";
import type { Pair } from "./Bag";
import { confidantsOf } from "./Confidants";
import { perRole } from "./Feature";
import type { Fields } from "./messages";
import type { Role } from "./Role";

const SEATS = [1, 2, 3, 4, 5];
const { Sliver_Coin } = BagConsts;
const [MALE, FEMALE] = [1, 2];
const NAMED = 1;

const FULL = 10_000;
const LESSON = 100;
const SPIRIT_MS = 60_000;
/** Points of spirit that a pill brings. */
const VIGOUR = 10;

/** The share of its later income that a newborn child already earns. */
const CRADLE = 0.2;
/** Silver of a lesson, as a multiple of what a child may earn. */
const TUITION = 50;
/** What each better kind of school adds to a child's income, in ten-thousandths. */
const SCHOOLING = 1000;
const TALENT_CHANCE = 0.25;
const SINGLE_CHANCE = 0.2;
const [SINGLE_BONUS, JOB_BONUS] = [3000, 1000];

/** More than any player ever has, so that the ids of their children never clash. */
const MOST_CHILDREN = 1000;

/** With the number of a profession added, this is the id of its books. */
const BOOKS = 4000;

export type Child = Fields<proto.pupil> &
  Pick<proto.pupil, "quatily" | "showId" | "sex" | "joy" | "techerId">;

/** A child who has come of age. */
export interface Grown {
  /** Unique on the server. */
  readonly index: number;
  readonly child: Child;
  /** To whom the family offers this child, a value of `Offer`. */
  offeredTo: number;
  /** With `Offer.family`, the player whose family is asked. */
  suitorOf?: string;
  offerEnds: number;
  /** When they came of age. */
  readonly since: number;
  /** What both earn together, once married. */
  household?: number;
}

interface Seat {
  readonly index: number;
  children: Child[];
  progress: number;
  school: number;
  spirit: number;
  recoversAt: number;
}

const share = (tenThousandths = 0) => tenThousandths / 10_000;

/** The children of a player: up to five, or pairs of twins, who learn, and those who have come of age. */
export class Descendants {
  readonly grown: Grown[] = [];
  private readonly seats: Seat[];
  /** Part of the player's income. */
  private income = 0;

  constructor(private readonly role: Role) {
    const recoversAt = role.server.now() + SPIRIT_MS;
    const spirit = this.spiritLimit;
    this.seats = SEATS.map((index) => ({ index, children: [], progress: 0, school: 0, spirit, recoversAt }));
  }

  get list(): Fields<proto.pupilSolt>[] {
    return this.seats.map((seat) => this.tell(seat));
  }

  get moneySpeed(): number {
    return this.income;
  }

  private get freeSeat(): Seat | undefined {
    return this.seats.find((one) => this.isOpen(one) && !one.children.length);
  }
  get hasRoom(): boolean {
    return !!this.freeSeat;
  }

  /** One child or twins; none while every seat is taken. */
  bear(confidantId: number, isTwins: boolean): Child[] {
    const seat = this.freeSeat;
    if (!seat) return [];
    const { server, name } = this.role;
    const {
      id: showId,
      sex,
      job,
    } = server.pick(rowsOf(CPupilShow).filter(({ twins }) => !!twins === isTwins));
    const title = confidantsOf(this.role).find(confidantId)?.beauty ?? 1;
    const luck = server.random() < TALENT_CHANCE ? 1 : 0;
    const quatily = Math.min((CRank.take(title)?.quality ?? 1) + luck, rowsOf(CPupilQuality).length);
    const sexes = isTwins ? [sex, server.pick([MALE, FEMALE])] : [sex];
    seat.children = sexes.map((one) => ({
      ...{ pupilName: name.charAt(0) + this.givenName(one), quatily, showId, sex: one, joy: job },
      techerId: confidantId,
    }));
    Object.assign(seat, { progress: 0, school: 0, spirit: this.spiritLimit });
    this.reckon(seat);
    return seat.children;
  }

  enrol(index: number, school: number, names: readonly string[]): Fields<proto.pupilSolt> | undefined {
    const seat = this.find(index);
    const row = CTeach.take(this.role.level);
    const place = numbersIn(row?.type).indexOf(school);
    const price = [row?.lowCost, row?.middleCost, row?.highCost][place] ?? 0;
    const isMeant =
      !!seat?.children.length && seat.children.every(({ pupilName }, i) => pupilName === names[i]);
    if (!isMeant || seat.school || place < 0 || !this.role.bag.pay([[Sliver_Coin, price]])) return undefined;
    seat.school = school;
    for (const child of seat.children) {
      child.noName = NAMED;
      child.teachPuls = (school - 1) * SCHOOLING;
    }
    this.reckon(seat);
    return this.tell(seat);
  }

  teach(index: number): Fields<proto.pupilSolt> | undefined {
    const seat = this.find(index);
    if (!seat?.school || seat.progress >= FULL || seat.spirit < 1) return undefined;
    if (!this.role.bag.pay([[Sliver_Coin, this.tuition]])) return undefined;
    seat.spirit--;
    seat.progress = Math.min(seat.progress + LESSON, FULL);
    const talent = 1 + share(CPupilQuality.take(seat.children[0]?.quatily ?? 0)?.basicEffect);
    const lessons = pairsIn(CIdentityGrade.take(this.role.level)?.train_basic);
    this.role.bag.give(lessons.map(([id, count]): Pair => [id, Math.floor(count * talent)]));
    this.reckon(seat);
    return this.tell(seat);
  }

  /** Gives free lessons to every child that already goes to school. */
  hasten(lessons: number): void {
    for (const seat of this.seats) {
      if (!seat.school) continue;
      seat.progress = Math.min(seat.progress + lessons * LESSON, FULL);
      this.reckon(seat);
    }
  }

  refresh(index: number, pill: number, count: number): Fields<proto.pupilSolt> | undefined {
    const seat = this.find(index);
    if (!seat || count < 1 || !this.role.bag.pay([[pill, count]])) return undefined;
    seat.spirit += count * VIGOUR;
    return this.tell(seat);
  }

  /** The books of a profession, more for the talented. */
  dowryOf({ joy, quatily }: Child): Pair {
    return [BOOKS + joy, CPupilQuality.take(quatily)?.book ?? 0];
  }

  /** Adds a grown-up child to a neighbour's family. */
  raise(job: number, sex: number, quatily: number): Grown {
    const look = rowsOf(CPupilShow).find((row) => row.job === job && row.sex === sex && !row.twins);
    const techerId = confidantsOf(this.role).list[0]?.cId ?? 0;
    const pupilName = this.role.name.charAt(0) + this.givenName(sex);
    const child: Child = {
      pupilName,
      quatily,
      showId: look?.id ?? 1,
      sex,
      joy: job,
      techerId,
      noName: NAMED,
    };
    child.graduate_joy = rowsOf(CGraduateJob).find((row) => row.job === job)?.id;
    const grown = this.comeOfAge(child);
    this.thrive(grown);
    this.grown.push(grown);
    return grown;
  }

  /** Sets the income of a grown-up child as if it had gone to the best school open to its family. */
  thrive({ child }: Grown): void {
    const school = Math.max(1, ...numbersIn(CTeach.take(this.role.level)?.type));
    Object.assign(child, { teachPuls: (school - 1) * SCHOOLING, joyPuls: JOB_BONUS });
    child.moneySpeed = this.worth(child, 1);
  }

  private comeOfAge(child: Child, twin = 0): Grown {
    const index = Number(this.role.id) * MOST_CHILDREN + this.grown.length + twin + 1;
    return { index, child, offeredTo: 0, offerEnds: 0, since: this.role.server.now() };
  }

  /** Children who have learned everything take up a profession and leave their seat to the next ones. */
  release(index: number): [seat: Fields<proto.pupilSolt>, grown: Child[]] | undefined {
    const seat = this.find(index);
    if (!seat?.children.length || seat.progress < FULL) return undefined;
    const { server, bag } = this.role;
    const grown = seat.children;
    for (const child of grown) {
      child.graduate_joy = server.pick(rowsOf(CGraduateJob).filter(({ job }) => job === child.joy)).id;
      child.single = server.random() < SINGLE_CHANCE ? 1 : 0;
      child.singlePlus = child.single * SINGLE_BONUS;
      child.joyPuls = JOB_BONUS;
      child.moneySpeed = this.worth(child, 1);
      const [book, count] = this.dowryOf(child);
      bag.give([[book, count + Math.floor(count * share(child.singlePlus))]]);
    }
    this.grown.push(...grown.map((child, i) => this.comeOfAge(child, i)));
    Object.assign(seat, { children: [], progress: 0, school: 0 });
    this.reckon(seat);
    return [this.tell(seat), grown];
  }

  private find(index: number): Seat | undefined {
    const seat = this.seats.find((one) => one.index === index && this.isOpen(one));
    if (seat) this.recover(seat);
    return seat;
  }

  private isOpen({ index }: Seat): boolean {
    return index <= (CTeach.take(this.role.level)?.slots ?? 0);
  }

  private get spiritLimit(): number {
    return CIdentityGrade.take(this.role.level)?.train_limit ?? 0;
  }

  private get tuition(): number {
    return (CTeach.take(this.role.level)?.basic ?? 0) * TUITION;
  }

  private recover(seat: Seat): void {
    const points = Math.floor((this.role.server.now() - seat.recoversAt) / SPIRIT_MS) + 1;
    if (points < 1) return;
    seat.recoversAt += points * SPIRIT_MS;
    seat.spirit = Math.max(seat.spirit, Math.min(seat.spirit + points, this.spiritLimit));
  }

  /** What a child earns, by the player's grade and its own talent, parent, school, profession and progress. */
  private worth({ quatily, techerId, teachPuls, singlePlus, joyPuls }: Child, growth: number): number {
    const quality = CPupilQuality.take(quatily);
    const parent = confidantsOf(this.role).find(techerId);
    const byParent = share(parent?.pupilEarnSpeed) + parentBonus(quatily, parent?.fovar) / 100;
    const bonus = 1 + byParent + share(teachPuls) + share(singlePlus) + share(joyPuls);
    const most = (CTeach.take(this.role.level)?.basic ?? 0) * share(quality?.qualityEffect) * bonus;
    return Math.round(most * (CRADLE + (1 - CRADLE) * growth));
  }

  private reckon(seat: Seat): void {
    for (const child of seat.children) child.moneySpeed = this.worth(child, seat.progress / FULL);
    this.count();
  }

  /** Adds up what all children earn, as part of the player's income. */
  count(): void {
    const young = this.seats.flatMap(({ children }) => children.map(({ moneySpeed = 0 }) => moneySpeed));
    const grown = this.grown.map(({ child, household }) => household ?? child.moneySpeed ?? 0);
    const income = [...young, ...grown].reduce((sum, one) => sum + one, 0);
    if (income !== this.income) this.role.change({ moneySpeed: income - this.income });
    this.income = income;
  }

  private givenName(sex: number): string {
    const { server } = this.role;
    const [first, second] = [server.pick(rowsOf(CPupilName)), server.pick(rowsOf(CPupilName))];
    return sex === MALE ? first.maleFirst + second.malesecond : first.femaleFirst + second.femalesecond;
  }

  private tell(seat: Seat): Fields<proto.pupilSolt> {
    this.recover(seat);
    const { index, children, progress, school, spirit, recoversAt } = seat;
    return {
      ...{ index, pupils: children, progruess: progress, curSpirit: spirit, eduLv: school },
      open: this.isOpen(seat) ? 1 : 0,
      eduCost: this.tuition,
      nextRecoveryTime: recoversAt - this.role.server.now(),
    };
  }
}

export const descendantsOf = perRole((role) => new Descendants(role));
export const sendChildren = (role: Role) =>
  role.send("SCPupilSoltList", { soltArray: descendantsOf(role).list });

/** Adds the child or the twins of an outing, and tells the player. */
export function bear(role: Role, confidantId: number, isTwins: boolean): number {
  const children = descendantsOf(role).bear(confidantId, isTwins);
  if (!children.length) return 0;
  sendChildren(role);
  const pupils = children.map(({ quatily: quality, techerId: cId, showId, sex }) => ({
    quality,
    cId,
    showId,
    sex,
  }));
  role.send("SCCreatePupil", { pupils });
  return children.length;
}
