import { pairsIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CPartyBuild, CPartyBuildRate, CPartyJob } from "../../src/data/tables";
import { EGuildBuild, GuildConst } from "../../src/game/guild/guildConsts";
import type { proto } from "../../src/net/proto";
import { getOrMake } from "../../src/platform/util/getOrMake";
import { AssemblyHall } from "./AssemblyHall";
import { passedOf } from "./days";
import { shareOf } from "./GuildShare";
import { faceOf, type Guild } from "./Guilds";
import { habitOf } from "./guildHabits";
import type { Fields } from "./messages";
import type { Role } from "./Role";

const { LOW_BUILD, MIDDLE_BUILD, HIGH_BUILD, ITEM_BUILD } = EGuildBuild;
/** How long mortar takes to dry. */
const DRY_MS = 300_000;
/** Experience that a guild gains for each point of construction. */
const EXPERIENCE = 3;
/** Each work pays this many seconds of the member's income, and a little of what the whole guild earns. */
const PAID_SECONDS = 30;
/** The places with badges of their own. */
const [HALL, CONSTRUCTION, SIDE_BUSINESS] = [1, 4, 5];
/** The level from which on a guild has a side business. */
const LEVEL = 2;

/** How often somebody has built today. */
const stepsOf = (role: Role): number => [...shareOf(role).built.values()].reduce((sum, one) => sum + one, 0);

/** What the members of a guild do together. Neighbours have their habits. */
export class GuildWorks {
  readonly hall: AssemblyHall;
  private day = -1;
  private built = 0;

  constructor(private readonly guild: Guild) {
    this.hall = new AssemblyHall(guild);
    for (const [i, role] of this.neighbours.entries()) if (i % 4 !== 3) this.hall.settle(role, i);
  }

  get neighbours(): Role[] {
    const { members, server } = this.guild;
    return [...members.keys()].filter((one) => server.neighbours.includes(one));
  }

  get progress(): number {
    this.keepUp();
    return this.built;
  }

  /** On a new day, begins the construction anew and does what neighbours have done by this hour. */
  keepUp(): void {
    const { server } = this.guild;
    if (this.day === server.today) return;
    const nights = this.day < 0 ? 0 : server.today - this.day;
    this.day = server.today;
    for (let night = 0; night < nights; night++) this.finishDay();
    this.built = 0;
    const gone = passedOf(server);
    for (const role of this.neighbours) {
      const { builds, works } = habitOf(role);
      const share = shareOf(role);
      for (const kind of builds.slice(stepsOf(role), Math.floor(builds.length * gone)))
        this.build(role, kind);
      share.worked = Math.floor(works * gone);
      share.workedEver ||= works * (9 + (Number(role.id) % 23));
    }
  }

  /** Does what neighbours had still to do on a day that is over. */
  private finishDay(): void {
    for (const role of this.neighbours) {
      const share = shareOf(role);
      const { builds, works } = habitOf(role);
      for (const kind of builds.slice(stepsOf(role))) this.build(role, kind);
      share.workedEver += works - share.worked;
      share.newDay();
      Object.assign(this.guild.members.get(role) ?? {}, { today: 0 });
    }
  }

  donate(role: Role, kind: EGuildBuild): boolean {
    const row = CPartyBuild.take(kind);
    const share = shareOf(role);
    const now = role.server.now();
    const isFree =
      (share.built.get(kind) ?? 0) < (row?.times ?? 0) && (kind !== LOW_BUILD || now >= share.dryAt);
    if (!row || !isFree || !role.bag.pay(pairsIn(row.cost))) return false;
    if (kind === LOW_BUILD) share.dryAt = now + DRY_MS;
    this.tellOf(role, kind);
    role.bag.reward(pairsIn(row.reward), 1);
    return true;
  }

  /** Does the next thing on a neighbour's list for today; false if nothing is left. */
  goOn(role: Role): boolean {
    const kind = habitOf(role).builds[stepsOf(role)];
    if (kind) this.tellOf(role, kind);
    return !!kind;
  }

  private tellOf(role: Role, kind: EGuildBuild): void {
    const { type, progress } = this.build(role, kind);
    this.guild.write(`${role.name}${type}，建設進度+${progress}`);
  }

  private build(role: Role, kind: EGuildBuild): { type: string; progress: number } {
    const { type = "", progress = 0 } = CPartyBuild.take(kind) ?? {};
    const { built } = shareOf(role);
    built.set(kind, (built.get(kind) ?? 0) + 1);
    this.advance(progress);
    this.guild.contribute(role, progress, progress * EXPERIENCE);
    return { type, progress };
  }

  advance(progress: number): void {
    this.built = this.progress + progress;
  }

  claim(role: Role, id: number): boolean {
    const chest = CPartyBuildRate.take(id);
    const { claimed } = shareOf(role);
    if (!chest || claimed.has(id) || this.progress < id) return false;
    claimed.add(id);
    role.bag.reward(pairsIn(chest.reward));
    return true;
  }

  construction(role: Role): Fields<proto.SCGangConstructDate> {
    const { built, claimed, dryAt } = shareOf(role);
    return {
      primaryConstruction: built.get(LOW_BUILD),
      intermediateConstruction: built.get(MIDDLE_BUILD),
      advancedConstruction: built.get(HIGH_BUILD),
      propConstruction: built.get(ITEM_BUILD),
      coolingTime: Math.max(0, dryAt - role.server.now()),
      progress: this.progress,
      receivedArray: [...claimed],
    };
  }

  /** What all members earn, and what their heroes in the hall add. */
  private get income(): number {
    return this.guild.moneySpeed + this.hall.income;
  }

  sideBusiness(role: Role): Fields<proto.SCManagement> {
    const { energy, progress, recoveryTime, job } = shareOf(role);
    const { quality = 1 } = CPartyJob.take(job) ?? {};
    const { income } = this;
    const pay = (role.moneySpeed * PAID_SECONDS + Math.sqrt(income)) * (1 + quality / 10);
    return {
      curSpirit: energy,
      progress,
      recoveryTime,
      sideHustleId: job,
      sideHustlePay: Math.round(pay),
      gangTotalMoneySpeed: income,
    };
  }

  /** A member works once in the side business, which pays, and pays more when a job is done. */
  work(role: Role): void {
    if (!shareOf(role).energy) return;
    role.change({ silver: this.sideBusiness(role).sideHustlePay ?? 0 });
    role.bag.reward(pairsIn(shareOf(role).work()?.reward), 1);
  }

  get workers(): Fields<proto.RoleDateStruct>[] {
    return [...this.guild.members.keys()].flatMap((role) => {
      const { worked: todayCount, workedEver: tatolCount } = shareOf(role);
      return tatolCount ? { simpleRoledata: faceOf(role), todayCount, tatolCount } : [];
    });
  }

  /** The places where something waits for a member. */
  waitingFor(role: Role): number[] {
    const { built, claimed, dryAt, energy } = shareOf(role);
    const { cost, times = 0 } = CPartyBuild.take(LOW_BUILD) ?? {};
    const mayBuild =
      (built.get(LOW_BUILD) ?? 0) < times &&
      role.server.now() >= dryAt &&
      pairsIn(cost).every(([item, count]) => role.bag.count(item) >= count);
    const hasChest = rowsOf(CPartyBuildRate).some(({ id }) => id <= this.progress && !claimed.has(id));
    const waits: readonly [place: number, isOn: boolean][] = [
      [HALL, !this.hall.entryOf(role)],
      [CONSTRUCTION, mayBuild || hasChest],
      [SIDE_BUSINESS, this.guild.level >= LEVEL && energy === GuildConst.MAXSPIRIT],
    ];
    return waits.filter(([, isOn]) => isOn).map(([place]) => place);
  }
}

const works = new WeakMap<Guild, GuildWorks>();

export const worksOf = (guild: Guild): GuildWorks => getOrMake(works, guild, () => new GuildWorks(guild));
