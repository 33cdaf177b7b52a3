import { isAwaited, send, sendOnce } from "../../net/send";

const EVERY_FAMILY = "0";
/** The id "0" stands for all families, and comes back empty. */
export const isEveryFamily = (roleId: string): boolean => !Number(roleId);

export const TravelReq = {
  CSTravelDate: () => send("CSTravelDate", {}),
  CSTravel: (isTen: boolean) => sendOnce("CSTravel", { ten: isTen ? 1 : 0 }),
  /** Asks whether the server has an offer for a player without spirit. */
  CSCheckTravetLimit: () => send("CSCheckTravetLimit", {}),
  getGift: (roleId = EVERY_FAMILY) => sendOnce("CSFriendReceivedGift", { roleId }),
  sendGift: (roleId = EVERY_FAMILY) => sendOnce("CSFriendGiveGift", { roleId }),
  reqCSAllGiveAndReveived: () => sendOnce("CSAllGiveAndReveived", {}),
  /** Whether a decision waits for its answer. */
  get isDeciding(): boolean {
    return isAwaited("CSProcessSpecialEvent");
  },
  reqCSProcessSpecialEvent: (event_id: number, param: number, step: number, level = 0) =>
    sendOnce("CSProcessSpecialEvent", { event_id, param, step, level }),
};
