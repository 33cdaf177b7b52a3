import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { rowsOf } from "../../data/rows";
import { CPolicy, CSenate } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { SenateAchievementVo } from "./achievements";

const YES = 1;

export class SenateUtils extends featureFace(CtrlConst.SenateCtrl) {
  static readonly getModel = () => SenateUtils.Model;

  /** The seats. */
  static getYuanlaoList(): readonly Readonly<CSenate>[] {
    return rowsOf(CSenate);
  }
  /** The policies. */
  static getGuoceBuffList(): readonly Readonly<CPolicy>[] {
    return rowsOf(CPolicy);
  }

  static getAcheivementData(tier: number): SenateAchievementVo | undefined {
    return SenateUtils.Model.achivementData.get(tier);
  }
  /** Tiers with something to claim. */
  static getCanGetAwardTabs(): number[] {
    const tiers = [...SenateUtils.Model.achivementData.values()];
    return tiers.filter((vo) => vo.static_vos.some((row) => vo.canGet(row))).map(({ subType }) => subType);
  }

  /** The senators who have just been elected to a seat, or `all` who ever were. */
  static getSenateList(seatId: number, all = false): proto.SenateRankRoleInfoStruct[] {
    const senators = SenateUtils.Model.senateInfoList.get(seatId) ?? [];
    return all ? senators : senators.filter(({ newComer }) => newComer === YES);
  }
}
