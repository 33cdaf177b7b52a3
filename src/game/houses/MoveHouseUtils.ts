import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { pairsIn } from "../../data/lists";
import { rowsBy } from "../../data/rows";
import type { ListCell, Pair } from "../../data/table";
import { CMove } from "../../data/tables";
import type { BagData } from "../../ui/items/BagData";
import { createDto } from "../../ui/items/records";
import { MoveHouseConst } from "./MoveHouseConst";
import { MoveHouseVo } from "./MoveHouseVo";

declare module "../../core/App" {
  interface SharedObjects {
    MoveHouseUtils: typeof MoveHouseUtils;
  }
}

const floorsOf = rowsBy(CMove, ({ house_id }) => house_id);

export class MoveHouseUtils extends featureFace(CtrlConst.MoveHouseCtrl) {
  static readonly getMoveModel = () => MoveHouseUtils.Model;

  /** The floors of a house, the lowest first. The server doesn't tell which other players live there. */
  static getMansionListById(houseId: number): MoveHouseVo[] {
    const { myMoveHouseVo } = MoveHouseUtils.Model;
    return floorsOf(houseId)
      .filter(({ floor_number }) => floor_number <= MoveHouseConst.MAX_FLOOL)
      .sort((a, b) => a.floor_number - b.floor_number)
      .map(({ id }) => (id === myMoveHouseVo.mainsionId ? myMoveHouseVo : new MoveHouseVo(id)));
  }

  static getCanBuyList(): readonly MoveHouseVo[] {
    return MoveHouseUtils.Model.canBuyList;
  }

  static getMansionName(mansionId: number): string {
    return new MoveHouseVo(mansionId).getMansionName();
  }

  /** The id of the house where the player lives; 0 without one. */
  static getMyHouseId(): number {
    return CMove.take(MoveHouseUtils.Model.myMansionId)?.house_id ?? 0;
  }

  static geMoveHouseAward(reward?: ListCell<Pair>): BagData[] {
    return pairsIn(reward).map(([itemId, count]) => createDto(itemId, 0, count));
  }
}

App.MoveHouseUtils = MoveHouseUtils;
