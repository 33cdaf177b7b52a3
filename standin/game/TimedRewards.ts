// Rounds of targets, one after the other. What counts is what a player has done since the round began.
import { rowsOf } from "../../src/data/rows";
import { CActivityLimit } from "../../src/data/tables";
import type { proto } from "../../src/net/proto";
import { getOrMake } from "../../src/platform/util/getOrMake";
import { dawnOf, dayAt } from "./days";
import { perRole } from "./Feature";
import type { GameServer } from "./GameServer";
import { reached } from "./goals";
import type { Period } from "./hours";
import { sendRewards } from "./letters";
import type { Role } from "./Role";
import { canWorkOn } from "./unlocks";

/** Row of `CActivity`. */
export const TIMED_REWARDS = 5;

type Target = Readonly<CActivityLimit>;

const rounds = new WeakMap<GameServer, Period>();

/** A week from then on. It ends at midnight, even if the clocks are changed meanwhile. */
const roundFrom = (openTime: number): Period => ({ openTime, closeTime: dawnOf(dayAt(openTime) + 7) });

export function roundOf(server: GameServer): Period {
  let round = rounds.get(server) ?? roundFrom(dawnOf(server.today));
  while (round.closeTime <= server.now()) round = roundFrom(round.closeTime);
  rounds.set(server, round);
  return round;
}

/** For the developer console. */
export function endRoundIn(server: GameServer, ms: number): void {
  rounds.set(server, { ...roundOf(server), closeTime: server.now() + ms });
}

const countOf = (role: Role, { condition }: Target): number => reached(role, condition, [])[0];

/** What a player does in a round. */
class Efforts {
  private round = 0;
  private before = new Map<number, number>();
  private claimed = new Set<number>();

  constructor(private readonly role: Role) {}

  get groups(): proto.SCrewardModuleResultStruct[] {
    this.keepUp();
    const open = rowsOf(CActivityLimit).filter(({ condition }) => canWorkOn(this.role, condition));
    return [...new Set(open.map(({ group }) => group))].map((id) => this.group(id));
  }

  group(activityGroupId: number): proto.SCrewardModuleResultStruct {
    const targets = rowsOf(CActivityLimit).filter(({ group }) => group === activityGroupId);
    return {
      activityGroupId,
      keyFlagValue: targets[0] ? this.progress(targets[0]) : 0,
      alreadyReceivedList: targets.map(({ id }) => id).filter((id) => this.claimed.has(id)),
    };
  }

  canClaim(target: Target): boolean {
    this.keepUp();
    return this.isWaiting(target);
  }

  private isWaiting(target: Target): boolean {
    return !this.claimed.has(target.id) && this.progress(target) >= target.parameter;
  }

  claim({ id }: Target): void {
    this.claimed.add(id);
  }

  /** Adds to what counts as done in this round. */
  add(count: number): void {
    for (const [group, before] of this.before) this.before.set(group, before - count);
  }

  private progress(target: Target): number {
    const now = countOf(this.role, target);
    return Math.max(0, now - getOrMake(this.before, target.group, () => now));
  }

  private keepUp(): void {
    const { openTime } = roundOf(this.role.server);
    if (openTime === this.round) return;
    this.round = openTime;
    const left = rowsOf(CActivityLimit).filter((target) => this.isWaiting(target));
    sendRewards(this.role, left);
    this.before.clear();
    this.claimed.clear();
  }
}

export const effortsOf = perRole((role) => new Efforts(role));
