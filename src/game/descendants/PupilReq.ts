import { App } from "../../core/App";
import { NetMsg } from "../../net/NetMsg";

export class PupilReq {
  static CSPupilSoltList(): void {
    App.NetManager.sendMsg(NetMsg.CSPupilSoltList, {});
  }
  /** `eduLv` is the school, the names are those that the server has chosen. */
  static CSNameGiving(index: number, eduLv: number, pupilName: string[]): void {
    App.NetManager.sendOnce(NetMsg.CSNameGiving, { index, eduLv, pupilName });
  }
  /** Tells whether it was sent. */
  static CSEducation(index: number): boolean {
    return App.NetManager.sendOnce(NetMsg.CSEducation, { index, onefis: 0 });
  }
  /** Gives a pupil some vitality pills. */
  static CSUseItemRecovery(index: number, useCount: number): void {
    App.NetManager.sendOnce(NetMsg.CSUseItemRecovery, { index, useCount });
  }
  static CSAdult(index: number): void {
    App.NetManager.sendOnce(NetMsg.CSAdult, { index });
  }
}
