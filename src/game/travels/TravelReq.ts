import { isAwaited, send, sendOnce } from "../../net/send";

const EVERY_FAMILY = "0";
/** An id of 0 comes back as nothing. */
export const isEveryFamily = (roleId: string): boolean => !Number(roleId);

export const TravelReq = {
  CSTravelDate: () => send("CSTravelDate", {}),
  CSTravel: (isTen: boolean) => sendOnce("CSTravel", { ten: isTen ? 1 : 0 }),
  /** Whether the server has an offer for who is tired. */
  CSCheckTravetLimit: () => send("CSCheckTravetLimit", {}),
  getGift: (roleId = EVERY_FAMILY) => sendOnce("CSFriendReceivedGift", { roleId }),
  sendGift: (roleId = EVERY_FAMILY) => sendOnce("CSFriendGiveGift", { roleId }),
  reqCSAllGiveAndReveived: () => sendOnce("CSAllGiveAndReveived", {}),
  /** A decision is on its way. */
  get isDeciding(): boolean {
    return isAwaited("CSProcessSpecialEvent");
  },
  reqCSProcessSpecialEvent: (event_id: number, param: number, step: number, level = 0) =>
    sendOnce("CSProcessSpecialEvent", { event_id, param, step, level }),
};
