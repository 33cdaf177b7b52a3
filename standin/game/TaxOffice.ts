import { settings } from "../../src/data/settings";
import { CBusinessWar } from "../../src/data/tables";
import { perRole } from "./Feature";
import type { Role } from "./Role";

/** The item that enlarges the tax office. Victories bring it. */
export const TAX_DEED = 1022;

/** Gold dust gathers here until the player takes it. */
class TaxOffice {
  level = 1;
  lastDrawTime: number;

  constructor(private readonly role: Role) {
    this.lastDrawTime = role.server.now();
  }

  private get row(): Readonly<CBusinessWar> | null {
    return CBusinessWar.take(this.level);
  }

  /** Hands over what has gathered, and returns how much it was. */
  empty(): number {
    const now = this.role.server.now();
    const seconds = Math.floor((now - this.lastDrawTime) / 1000);
    const { limit = 0, addition = 0 } = this.row ?? {};
    const count = Math.min(limit, Math.floor((seconds * addition) / settings.yieldSeconds));
    if (seconds <= settings.yieldSeconds || !count) return 0;
    this.lastDrawTime = now;
    this.role.bag.give([[settings.yieldItem, count]]);
    return count;
  }

  get canEnlarge(): boolean {
    const { role, row } = this;
    return !!row && !!CBusinessWar.take(this.level + 1) && role.bag.count(TAX_DEED) >= row.cost;
  }

  enlarge(): boolean {
    if (!this.canEnlarge) return false;
    this.role.bag.pay([[TAX_DEED, this.row?.cost ?? 0]]);
    this.level++;
    return true;
  }
}

export const taxOfficeOf = perRole((role) => new TaxOffice(role));
