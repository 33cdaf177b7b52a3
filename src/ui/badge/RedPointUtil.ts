import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { EsystemType } from "../open/EsystemType";

/** The features whose badges the server is asked for; the last are asked first. */
// biome-ignore format: several features a line
const asked: readonly EsystemType[] = [
  EsystemType.Guild, EsystemType.TRAVEL, EsystemType.Diplomatic_Relations, EsystemType.PUPIL,
  EsystemType.Shop, EsystemType.BusinessWar, EsystemType.MoveHouse, EsystemType.MARKET, EsystemType.Hunting,
  EsystemType.Inspection, EsystemType.Feast, EsystemType.Employ, EsystemType.SignEveryDay,
  EsystemType.LuckLoot, EsystemType.Limit_Reward, EsystemType.Senate, EsystemType.Limit_Recharge,
  EsystemType.Rank_activity, EsystemType.Seven_Day_Login, EsystemType.First_Recharge_Gift_Bag,
  EsystemType.everyDayTask, EsystemType.Fund_Wish, EsystemType.Secret_Volume, EsystemType.Ten_Million,
  EsystemType.MARRY_SYS, EsystemType.IdentyUpLv, EsystemType.BuildScene, EsystemType.Pass_Open,
  EsystemType.ACHIEVEMENT, EsystemType.Vip, EsystemType.WorldBoss, EsystemType.Castle, EsystemType.WeaveRoom,
  EsystemType.Order_1, EsystemType.DigMine, EsystemType.PRISON,
];

/** Badges tell that something waits inside a feature: `RedPointUtil.Model.getRedPointFlag(EsystemType.Guild)`. */
export class RedPointUtil extends featureFace(CtrlConst.RedPointCtrl) {
  static reqIdAry(): EsystemType[] {
    return [...asked];
  }

  /** Asks for the badge of a feature, after an action that may have changed it. */
  static handleReqPointUpdate(module: number): void {
    RedPointUtil.Ctrl.CS_CheckModuleRedDot(module);
  }

  /** Tells the server that the player has seen a place inside a feature. */
  static removeReqPoint(module: number, sub: number): void {
    RedPointUtil.Ctrl.CS_CSClearRedDot(module, sub);
  }

  /** Takes the badge off one place without asking; tells whether there was one. */
  static handRemovePoint(module: number, sub: number): boolean {
    const entry = RedPointUtil.Model.getRedInfoBySysId(module);
    if (!entry?.subModule.includes(sub)) return false;
    entry.subModule = entry.subModule.filter((one) => one !== sub);
    RedPointUtil.Ctrl.sendNotification("RedPoint_Update", [module]);
    return true;
  }

  static getPoinFlagBySysId(module: number): boolean {
    return RedPointUtil.Model.getRedPointFlag(module);
  }
}
