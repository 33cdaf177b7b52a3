import { App } from "../../core/App";
import { NetMsg } from "../../net/NetMsg";
import { SenateConts } from "./SenateConts";

type Option = typeof SenateConts.OPERATETYPE1 | typeof SenateConts.OPERATETYPE2;

export class SenateReq {
  static reqCSsenatePetition(operateValue: number): void {
    const { sendMsg, sendOnce } = App.NetManager;
    const send = operateValue === SenateConts.OPERATETYPE_1 ? sendOnce : sendMsg;
    send(NetMsg.CSsenatePetition, { operateValue });
  }
  /** `time` tells which of a player's elections is meant. */
  static reqCSsenateWorship(roleId: string, seatId: number, time: number): void {
    App.NetManager.sendOnce(NetMsg.CSsenateWorship, { moduleId: seatId, roleId, time });
  }
  static reqCSgetAllSenateInfo(seatId: number): void {
    App.NetManager.sendMsg(NetMsg.CSgetAllSenateInfo, { moduleId: seatId });
  }
  static reqCSgetBuffInfo(): void {
    App.NetManager.sendMsg(NetMsg.CSgetBuffInfo, {});
  }
  static reqCSredDotForSenate(): void {
    App.NetManager.sendMsg(NetMsg.CSredDotForSenate, {});
  }
  static reqCSsenateAchievementOp(operateValue: number, senateAchievementId = 0): void {
    App.NetManager.sendOnce(NetMsg.CSsenateAchievementOp, { operateValue, senateAchievementId });
  }
  static reqCSgetDistributeInformation(): void {
    App.NetManager.sendMsg(NetMsg.CSgetDistributeInformation, {});
  }
  static reqCSdistribute(declaration: string): void {
    App.NetManager.sendOnce(NetMsg.CSdistribute, { declaration });
  }
  /** Tells whether there was a line to send it on. */
  static reqCSdistributeReward(option: Option, id: number, textId: number): boolean {
    return App.NetManager.sendOnce(NetMsg.CSdistributeReward, { option, id, textId });
  }
}
