import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { rowsOf } from "../../data/rows";
import { CPolicy, CSenate } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { SenateAchievementVo } from "./achievements";
import type { SenateCtrl } from "./SenateCtrl";
import type { SenateModel } from "./SenateModel";

const YES = 1;

export class SenateUtils {
  static get Ctrl(): SenateCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.SenateCtrl);
  }
  static getModel(): SenateModel {
    return SenateUtils.Ctrl.model;
  }

  /** The seats. */
  static getYuanlaoList(): readonly Readonly<CSenate>[] {
    return rowsOf(CSenate);
  }
  /** The policies. */
  static getGuoceBuffList(): readonly Readonly<CPolicy>[] {
    return rowsOf(CPolicy);
  }

  static getAcheivementData(tier: number): SenateAchievementVo | undefined {
    return SenateUtils.getModel().achivementData.get(tier);
  }
  /** Tiers with something to claim. */
  static getCanGetAwardTabs(): number[] {
    const tiers = [...SenateUtils.getModel().achivementData.values()];
    return tiers.filter((vo) => vo.static_vos.some((row) => vo.canGet(row))).map(({ subType }) => subType);
  }

  /** The senators who have just been elected to a seat, or `all` who ever were. */
  static getSenateList(seatId: number, all = false): proto.SenateRankRoleInfoStruct[] {
    const senators = SenateUtils.getModel().senateInfoList.get(seatId) ?? [];
    return all ? senators : senators.filter(({ newComer }) => newComer === YES);
  }
}
