import { App } from "../../core/App";
import { CMove } from "../../data/tables";

declare module "../../core/App" {
  interface SharedObjects {
    MoveHouseUtils: typeof MoveHouseUtils;
  }
}

const model = { myMansionId: 0, setMyMansionData(_mansionId: number): void {} };

export class MoveHouseUtils {
  static getMoveModel(): typeof model {
    return model;
  }

  /** 0 without a house. */
  static getMyHouseId(): number {
    return CMove.take(model.myMansionId)?.house_id ?? 0;
  }
}

App.MoveHouseUtils = MoveHouseUtils;
