import { CN } from "../../core/text/CN";
import { PathConfig } from "../../core/text/PathConfig";
import { pairIn } from "../../data/lists";
import { CMansion, CMove } from "../../data/tables";
import type { proto } from "../../net/proto";

/** A floor of a house, with the player who holds it. */
export class MoveHouseVo {
  readonly cmove: Readonly<CMove> | null;

  constructor(
    readonly mainsionId: number,
    /** The player who holds the floor; null while the defenders from the table live there. */
    readonly simpleRole: proto.SimpleRoleData | null = null,
    readonly moneySpeed = 0,
  ) {
    this.cmove = CMove.take(mainsionId);
  }

  private get house(): Readonly<CMansion> | null {
    return CMansion.take(this.cmove?.house_id ?? 0);
  }

  /** The house and the floor: "水榭小築2號". */
  getMansionName(): string {
    return this.cmove ? `${this.getMansionName2()}${this.cmove.floor_number}${CN.FLAG_HAO}` : "";
  }

  getMansionName2(): string {
    return this.house?.house_name ?? "";
  }

  getMainsionBgIcon(): string {
    return this.house ? PathConfig.getBuildBgUrl(this.house.icon) : "";
  }

  getDaily_profit(): { id?: number; count?: number } {
    const [id, count] = pairIn(this.cmove?.daily_profit);
    return id ? { id, count } : {};
  }
}
