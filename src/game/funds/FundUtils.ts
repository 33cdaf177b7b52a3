import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { pairsIn, sumUp } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CFund } from "../../data/tables";
import { EsystemType } from "../../ui/open/EsystemType";

type Target = Readonly<CFund>;

export class FundUtils extends featureFace(CtrlConst.FundCtrl) {
  /** The targets of the wish fund. */
  static get targets(): Target[] {
    return rowsOf(CFund).filter(({ fund_id }) => fund_id === EsystemType.Fund_Wish);
  }

  /** What buyers get for all these targets together, by item. */
  static totalOf(targets: readonly Target[]): (readonly [itemId: number, count: number])[] {
    return sumUp(targets.flatMap(({ high_reward }) => pairsIn(high_reward)));
  }
}
