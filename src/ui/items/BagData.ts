import type { CItem } from "../../data/tables";
import type { proto } from "../../net/proto";

/** One stack of an item that the player owns, or an item made up to be shown. */
export class BagData {
  constructor(
    /** The `CItem` id. */
    readonly id: number,
    /** The stack's number on the server; 0 for an item that is only shown. */
    readonly objId: number,
    readonly _staticVo: CItem | null,
    public _serviceVo: proto.ItemDataPB,
    /** Lies in the warehouse of the estate. */
    readonly isStore = false,
  ) {}

  /** Whether the bag offers to use it. */
  canUser(): boolean {
    return this._staticVo?.directUse === 1;
  }

  getCount(): number {
    return this._serviceVo.count;
  }
}
