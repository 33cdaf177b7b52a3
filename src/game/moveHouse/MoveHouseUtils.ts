import { App } from "../../core/App";
import { CMansion, CMove } from "../../data/tables";

declare module "../../core/App" {
  interface SharedObjects {
    MoveHouseUtils: typeof MoveHouseUtils;
  }
}

const model = {
  myMansionId: 0,
  setMyMansionData(mansionId: number): void {
    model.myMansionId = mansionId;
  },
};

export class MoveHouseUtils {
  static getMoveModel(): typeof model {
    return model;
  }

  /** The house and the floor: "水榭小築2號". */
  static getMansionName(mansionId: number): string {
    const floor = CMove.take(mansionId);
    return floor ? `${CMansion.take(floor.house_id)?.house_name ?? ""}${floor.floor_number}號` : "";
  }

  /** 0 without a house. */
  static getMyHouseId(): number {
    return CMove.take(model.myMansionId)?.house_id ?? 0;
  }
}

App.MoveHouseUtils = MoveHouseUtils;
