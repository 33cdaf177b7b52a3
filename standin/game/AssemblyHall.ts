import { CGuest } from "../../src/data/tables";
import { shopsBySkills } from "../../src/game/heroes/heroSkills";
import type { proto } from "../../src/net/proto";
import { sum } from "../../src/platform/util/sum";
import { faceOf, type Guild } from "./Guilds";
import { heroesOf } from "./Heroes";
import type { Fields } from "./messages";
import type { Role } from "./Role";

type Entry = Fields<proto.DgSimpleStruct>;

interface Seat {
  readonly dgId: number;
  readonly time: number;
}

/** Each member has a seat for one hero, who adds to the income of all. */
export class AssemblyHall {
  private readonly seats = new Map<Role, Seat>();

  constructor(private readonly guild: Guild) {}

  /** Seats one of a neighbour's best heroes whom no other member has sent. */
  settle(role: Role, turn: number): boolean {
    const seated = new Set([...this.seats.values()].map(({ dgId }) => dgId));
    const best = heroesOf(role)
      .list.filter(({ dgId }) => !seated.has(dgId))
      .toSorted((a, b) => b.makeMoney - a.makeMoney);
    return this.seat(role, best[(turn * 5) % Math.min(best.length, 12)]?.dgId ?? 0);
  }

  /** Refuses a hero whom the player doesn't have, or who sits there already. */
  seat(role: Role, dgId: number): boolean {
    if (!heroesOf(role).find(dgId) || this.seats.get(role)?.dgId === dgId) return false;
    this.seats.set(role, { dgId, time: role.server.now() });
    return true;
  }

  entryOf(role: Role): Entry | undefined {
    const seat = this.seats.get(role);
    const hero = seat && heroesOf(role).find(seat.dgId);
    const member = this.guild.members.get(role);
    if (!hero || !member) return undefined;
    return {
      dgId: hero.dgId,
      simpleRole: faceOf(role),
      plus: this.plusOf(role),
      rolePresident: member.position,
      timeStap: seat.time,
    };
  }

  private plusOf(role: Role): number {
    const hero = heroesOf(role).find(this.seats.get(role)?.dgId ?? 0);
    return hero && this.guild.members.has(role) ? shopsBySkills(hero.dgAbility) : 0;
  }

  get entries(): Entry[] {
    return [...this.seats.keys()].flatMap((role) => this.entryOf(role) ?? []);
  }

  /** What the seated heroes of one calling add to the buildings of the same type. */
  bonusFor(type: number): number {
    const own = [...this.seats].filter(([, { dgId }]) => CGuest.take(dgId)?.job === type);
    return sum(own.map(([role]) => this.plusOf(role)));
  }

  /** Silver a second. */
  get income(): number {
    const plus = sum([...this.seats.keys()].map((role) => this.plusOf(role)));
    return Math.floor((this.guild.moneySpeed * plus) / 10_000);
  }
}
