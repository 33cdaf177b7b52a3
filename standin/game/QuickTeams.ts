import { perRole } from "./Feature";
import { heroesOf } from "./Heroes";
import type { Role } from "./Role";
import { findRivals } from "./rivals";
import { INSPIRE_SECONDS, type Outcome, warOf } from "./War";

const MOST_TEAMS = 20;
const MOST_HEROES = 6;

/** Teams that a player has saved to send them out all at once. Their ids are their places. */
export class QuickTeams {
  private teams: (readonly number[])[] = [];
  readonly inspired = new Set<number>();

  constructor(private readonly role: Role) {}

  get list(): readonly (readonly number[])[] {
    return this.teams;
  }

  get cost(): number {
    return this.inspired.size * INSPIRE_SECONDS * this.role.moneySpeed;
  }

  /** Saves a team, unless one of its heroes serves in another. Empty teams at the end of the list go. */
  save(teamId: number, heroIds: readonly number[]): void {
    const others = this.teams.filter((_, id) => id !== teamId).flat();
    const isNext = teamId >= 0 && teamId <= this.teams.length && teamId < MOST_TEAMS;
    const isTeam = new Set(heroIds).size === heroIds.length && heroIds.length <= MOST_HEROES;
    const isFree = (id: number) => !!heroesOf(this.role).find(id) && !others.includes(id);
    if (!isNext || !isTeam || !heroIds.every(isFree)) return;
    this.teams[teamId] = heroIds;
    while (this.teams.length && !this.teams.at(-1)?.length) {
      this.teams.pop();
      this.inspired.delete(this.teams.length);
    }
  }

  /** Switches a team's inspiration on or off, and tells whether it is on now. */
  inspire(teamId: number): boolean {
    if (!this.inspired.delete(teamId)) this.inspired.add(teamId);
    return this.inspired.has(teamId);
  }

  /** Sends out all teams that needn't rest. Inspiration is paid for in their order, as long as there is silver. */
  fight(): { readonly teamId: number; readonly outcome: Outcome }[] {
    const war = warOf(this.role);
    const waiting = war.match;
    const fights = this.teams.flatMap((heroIds, teamId) => {
      if (!war.canSend(heroIds)) return [];
      const rivals = findRivals(this.role, war.powerOf(heroIds));
      war.match = undefined;
      war.meet(1, heroIds, [this.role.server.pick(rivals)]);
      if (this.inspired.has(teamId)) war.inspire(1);
      const outcome = war.attack(0);
      return outcome ? [{ teamId, outcome }] : [];
    });
    war.match = waiting;
    return fights;
  }
}

export const quickTeamsOf = perRole((role) => new QuickTeams(role));
