import { App } from "../../core/App";
import { NetMsg } from "../../net/NetMsg";

const EVERY_FAMILY = "0";
/** An id of 0 comes back as nothing. */
export const isEveryFamily = (roleId: string): boolean => !Number(roleId);

export class TravelReq {
  static CSTravelDate(): void {
    App.NetManager.sendMsg(NetMsg.CSTravelDate, {});
  }
  static CSTravel(isTen: boolean): void {
    App.NetManager.sendOnce(NetMsg.CSTravel, { ten: isTen ? 1 : 0 });
  }
  /** Whether the server has an offer for who is tired. */
  static CSCheckTravetLimit(): void {
    App.NetManager.sendMsg(NetMsg.CSCheckTravetLimit, {});
  }
  static getGift(roleId = EVERY_FAMILY): void {
    App.NetManager.sendOnce(NetMsg.CSFriendReceivedGift, { roleId });
  }
  static sendGift(roleId = EVERY_FAMILY): void {
    App.NetManager.sendOnce(NetMsg.CSFriendGiveGift, { roleId });
  }
  static reqCSAllGiveAndReveived(): void {
    App.NetManager.sendOnce(NetMsg.CSAllGiveAndReveived, {});
  }
  /** A decision is on its way. */
  static get isDeciding(): boolean {
    return App.NetManager.isAwaited(NetMsg.CSProcessSpecialEvent);
  }
  static reqCSProcessSpecialEvent(event_id: number, param: number, step: number, level = 0): void {
    App.NetManager.sendOnce(NetMsg.CSProcessSpecialEvent, { event_id, param, step, level });
  }
}
