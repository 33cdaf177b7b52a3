import { rowsOf } from "../../src/data/rows";
import { CPartyJob } from "../../src/data/tables";
import { type EGuildBuild, GuildConst } from "../../src/game/guild/guildConsts";
import { perRole } from "./Feature";
import type { Role } from "./Role";

/** How long it takes until a point of energy is back. */
const REST_MS = 300_000;

/** What somebody does for a guild. It stays with them when they join another one. */
class GuildShare {
  /** How often each kind of construction was done today. */
  readonly built = new Map<EGuildBuild, number>();
  readonly claimed = new Set<number>();
  /** When the mortar is dry, and the cheapest construction possible again. */
  dryAt = 0;

  job = 1;
  progress = 0;
  worked = 0;
  workedEver = 0;
  private spent = 0;
  /** When the next point of energy is back. */
  private restedAt = 0;

  constructor(private readonly role: Role) {}

  newDay(): void {
    this.built.clear();
    this.claimed.clear();
    this.worked = 0;
  }

  get energy(): number {
    const now = this.role.server.now();
    for (; this.spent && now >= this.restedAt; this.restedAt += REST_MS) this.spent--;
    return GuildConst.MAXSPIRIT - this.spent;
  }
  set energy(energy: number) {
    this.spent = GuildConst.MAXSPIRIT - energy;
    this.restedAt = this.role.server.now() + REST_MS;
  }

  get recoveryTime(): number {
    return this.energy < GuildConst.MAXSPIRIT ? this.restedAt - this.role.server.now() : 0;
  }

  /** Works once on the current job. Returns the job if it is done now; another one follows. */
  work(): Readonly<CPartyJob> | undefined {
    if (this.energy === GuildConst.MAXSPIRIT) this.restedAt = this.role.server.now() + REST_MS;
    this.spent++;
    this.worked++;
    this.workedEver++;
    this.progress++;
    const job = CPartyJob.take(this.job);
    if (!job || this.progress < job.rate) return undefined;
    this.progress = 0;
    // No dice here: neighbours work as well, and would change what is rolled for players.
    const others = rowsOf(CPartyJob).filter(({ id }) => id !== job.id);
    this.job = others[(this.workedEver * 7) % others.length]?.id ?? 1;
    return job;
  }
}

export const shareOf = perRole((role) => new GuildShare(role));
