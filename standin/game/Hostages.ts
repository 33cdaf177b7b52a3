import { settings } from "../../src/data/settings";
import type { proto } from "../../src/net/proto";
import { perRole } from "./Feature";
import type { Fields } from "./messages";
import type { Captive } from "./Prison";
import type { Role } from "./Role";

const GOLD_DUST = 10007;
/** States of a captive for whom a ransom is wanted. */
const [PENDING, REDEEMED, TOO_LATE] = [0, 1, -2];
/** States of the ransom. */
const [NOT_PAID, PAID, TAKEN] = [0, 1, -1];
/** What each of the player's people held by others costs the factories, in ten-thousandths. */
const PENALTY = 700;
const AS_RIBBONS = 1;
/** Row of `CText`. */
const TOO_LITTLE_GOLD = 447009;

interface Notice extends Fields<proto.HostageNoticeStruct> {
  readonly recordId: string;
  readonly captor: Role;
  readonly allHostage: readonly Captive[];
  readonly time: number;
  powState: number;
}

/** Captives for whom a ransom is wanted: those of the player, and the player's own people at others. */
export class Hostages {
  held: Captive[] = [];
  notices: Notice[] = [];

  constructor(private readonly role: Role) {}

  private get now(): number {
    return Math.floor(this.role.server.now() / 1000);
  }

  /** Captives held since before this second can't be redeemed any more. */
  private get deadline(): number {
    return this.now - settings.ransomSeconds;
  }

  /** Closes what is past the deadline, and forgets it after another period. A ransom that was paid waits for ever. */
  private expire(): void {
    const oldest = this.deadline - settings.ransomSeconds;
    this.held = this.held.filter(
      ({ ransomState, hostageTime = 0 }) => ransomState === PAID || hostageTime > oldest,
    );
    this.notices = this.notices.filter(({ time }) => time > oldest);
    for (const one of this.held)
      if (one.hostageState === PENDING && (one.hostageTime ?? 0) <= this.deadline)
        one.hostageState = TOO_LATE;
    for (const notice of this.notices)
      if (notice.powState === PENDING && notice.time <= this.deadline) notice.powState = TOO_LATE;
  }

  get list(): { allHostage: Captive[]; reHostage: Notice[] } {
    this.expire();
    return { allHostage: this.held, reHostage: this.notices };
  }

  offer(captive: Captive): void {
    const { now } = this;
    Object.assign(captive, { hostageTime: now, time: now, hostageState: PENDING, ransomState: NOT_PAID });
    this.held.push(captive);
  }

  /** The captive's owner has paid the ransom. */
  paidFor({ prisonerOfWarId }: Captive): void {
    const one = this.held.find((held) => held.prisonerOfWarId === prisonerOfWarId);
    if (one?.hostageState === PENDING) Object.assign(one, { hostageState: REDEEMED, ransomState: PAID });
  }

  take(ids: readonly string[]): string[] {
    const paid = this.held.filter((one) => one.ransomState === PAID && ids.includes(one.prisonerOfWarId));
    for (const one of paid) one.ransomState = TAKEN;
    const gold = paid.reduce((sum, { ransomPrice }) => sum + ransomPrice, 0);
    if (gold) this.role.bag.reward([[GOLD_DUST, gold]], AS_RIBBONS);
    return paid.map(({ prisonerOfWarId }) => prisonerOfWarId);
  }

  /** Another player wants a ransom for people of this one. */
  lose(captor: Role, people: readonly Captive[]): void {
    const time = this.now;
    const allHostage = people.map((one) => ({
      ...one,
      ...{ hostageTime: time, hostageState: PENDING, masterRoleName: captor.name },
    }));
    this.notices.push({
      recordId: `${captor.id}${time}`,
      ...{ captor, time, allHostage, powState: PENDING, otherRoleName: captor.name },
      deBuff: people.length * PENALTY,
    });
    this.role.send("SCreceiveHostageRequest", { powList: allHostage });
  }

  /** Pays the ransoms that some notices ask for, and returns the notices that are settled by it. */
  redeem(recordIds: readonly string[]): readonly Notice[] {
    const open = this.pending.filter(({ recordId }) => recordIds.includes(recordId));
    const price = open.flatMap(({ allHostage }) => allHostage).reduce((sum, one) => sum + one.ransomPrice, 0);
    if (!open.length) return [];
    if (!this.role.bag.pay([[GOLD_DUST, price]])) {
      this.role.explain(TOO_LITTLE_GOLD);
      return [];
    }
    for (const notice of open) {
      notice.powState = REDEEMED;
      for (const one of notice.allHostage) one.hostageState = REDEEMED;
    }
    return open;
  }

  get pending(): readonly Notice[] {
    this.expire();
    return this.notices.filter(({ powState }) => powState === PENDING);
  }

  get hasRansom(): boolean {
    return this.held.some(({ ransomState }) => ransomState === PAID);
  }

  /** What the factories lose by all people held elsewhere, in ten-thousandths. */
  get penalty(): number {
    return Math.min(
      9000,
      this.pending.reduce((sum, { deBuff = 0 }) => sum + deBuff, 0),
    );
  }
}

export const hostagesOf = perRole((role) => new Hostages(role));
