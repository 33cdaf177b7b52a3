import { App } from "../../core/App";
import { NetMsg } from "../../net/NetMsg";

export class PupilReq {
  /** Gives a pupil some vitality pills. */
  static CSUseItemRecovery(index: number, useCount: number): void {
    App.NetManager.sendMsg(NetMsg.CSUseItemRecovery, { index, useCount });
  }
}
