import { settings } from "../../src/data/settings";
import type { proto } from "../../src/net/proto";
import type { GameServer } from "./GameServer";
import type { Fields } from "./messages";

type Outing = Fields<proto.DgStruct> & { readonly dgId: number; count: number; coolingTime: number };

/** How often each hero has attacked. With `restSeconds` heroes can go on after a rest, otherwise they are spent. */
export class Sorties {
  private readonly outings = new Map<number, Outing>();

  constructor(
    private readonly server: GameServer,
    private readonly restSeconds = 0,
  ) {}

  /** The heroes who have attacked at least once. */
  get list(): Outing[] {
    const now = this.server.now();
    for (const outing of this.outings.values())
      if (outing.coolingTime && outing.coolingTime <= now) outing.count = outing.coolingTime = 0;
    return [...this.outings.values()];
  }

  left(heroId: number): number {
    return settings.bossAttacks - (this.list.find(({ dgId }) => dgId === heroId)?.count ?? 0);
  }

  go(dgId: number): Outing {
    const outing = this.outings.get(dgId) ?? { dgId, count: 0, limit: settings.bossAttacks, coolingTime: 0 };
    outing.count++;
    outing.coolingTime = this.restSeconds && this.server.now() + this.restSeconds * 1000;
    this.outings.set(dgId, outing);
    return outing;
  }

  clear(): void {
    this.outings.clear();
  }
}
