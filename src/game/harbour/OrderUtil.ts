import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { Util } from "../../core/util/Util";
import { textsIn } from "../../data/lists";
import { CStory } from "../../data/tables";
import { EsystemType } from "../../ui/open/EsystemType";
import { MissionState, OrderState } from "./OrderModel";

/** What other features ask of ship orders. */
export class OrderUtil extends featureFace(CtrlConst.OrderCtrl) {
  /** A berth and its order have the number of the feature that opens them. */
  static readonly orderSysIdAry: readonly number[] = [
    EsystemType.Order_1,
    EsystemType.Order_2,
    EsystemType.Order_3,
  ];
  /** Rows of `CStory` that are spoken when the harbour opens, when a ship comes home or is unloaded, and when one leaves. */
  static readonly voice_normal_ary: readonly number[] = [1001, 1101, 1201, 1301];
  static readonly voice_get_ary: readonly number[] = [1401, 1501, 1601, 1701, 1801, 1901, 2001, 2101];
  static readonly voice_trade_ary: readonly number[] = [1801, 1901, 2001, 2101];

  static allTaskIsFinish(shipId: number): boolean {
    const order = OrderUtil.Model.getOrderInfo(shipId);
    return !!order && order.orderMissionList.every(({ state }) => state !== MissionState.open);
  }

  /** Whether a ship is still here and has all its goods aboard. */
  static canSail(shipId: number): boolean {
    const isHere = OrderUtil.Model.getOrderInfo(shipId)?.state === OrderState.collecting;
    return isHere && OrderUtil.allTaskIsFinish(shipId);
  }

  /** Whether a ship can sail, or is back with a reward for the player. */
  static isWaiting(shipId: number): boolean {
    return OrderUtil.canSail(shipId) || OrderUtil.Model.getOrderInfo(shipId)?.state === OrderState.back;
  }

  static playVoice(lines: readonly number[]): void {
    const line = CStory.take(lines[Util.getRandomInt(0, lines.length - 1)] ?? 0);
    const [sound] = textsIn(line?.sound);
    if (sound) App.SoundMgr.playDialogue(sound);
  }
}
