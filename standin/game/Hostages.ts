import { settings } from "../../src/data/settings";
import type { proto } from "../../src/net/proto";
import { perRole } from "./Feature";
import type { Fields } from "./messages";
import type { Captive } from "./Prison";
import type { Role } from "./Role";

const GOLD_DUST = 10007;
/** What becomes of somebody for whom a ransom is wanted. */
const [PENDING, REDEEMED, TOO_LATE] = [0, 1, -2];
/** Of the ransom. */
const [NOT_PAID, PAID, TAKEN] = [0, 1, -1];
/** Each of the player's people whom others hold costs the factory so much; in ten-thousandths. */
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

  /** Past this second nobody is redeemed any more. */
  private get deadline(): number {
    return this.now - settings.ransomSeconds;
  }

  /** What is settled can be read for another period; a ransom that was paid waits for ever. */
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

  /** The owner has sent the gold. */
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

  /** Somebody else holds people of this player. */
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

  /** Tells what is settled by it. */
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

  /** What the factories lose by it. */
  get penalty(): number {
    return Math.min(
      9000,
      this.pending.reduce((sum, { deBuff = 0 }) => sum + deBuff, 0),
    );
  }
}

export const hostagesOf = perRole((role) => new Hostages(role));
