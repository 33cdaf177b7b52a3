import { send, sendOnce } from "../../net/send";

/** Everything that is asked of the server about the prison. */
export const PrisonReq = {
  reqCSgetPrisonInfo: () => send("CSgetPrisonInfo", {}),
  reqCSletPowOld: (powIdList: string[]) => send("CSletPowOld", { powIdList }),

  reqCSgetPersuadeInfo: () => send("CSgetPersuadeInfo", {}),
  reqCSpersuade: (prisonerOfWarId: string, option: number) =>
    sendOnce("CSpersuade", { prisonerOfWarId, option }),

  reqCScalcHostageRequest: (prisonerOfWarIds: string[]) =>
    sendOnce("CSsendHostageRequest", { prisonerOfWarIds }),
  reqCSoperateHostage: (operate: number, recordId: string[]) =>
    sendOnce("CSoperateHostage", { operate, recordId }),
  reqCSreceiveRansom: (powId: string[]) => sendOnce("CSreceiveRansom", { powId }),
  reqCSgetAllHostage: () => send("CSgetAllHostage", {}),

  reqCSgetFactoryInfo: () => send("CSgetFactoryInfo", {}),
  reqCSgetFactoryLog: (type: number) => send("CSgetFactoryLog", { type }),
  reqCSgetWorkerInfo: () => send("CSgetWorkerInfo", {}),
  reqCSsendWorker: (factoryType: number, powIdList: string[]) =>
    sendOnce("CSsendWorker", { factoryType, powIdList }),
  reqCSreceiveProduct: (type: number) => sendOnce("CSreceiveProduct", { type }),

  reqCSgetFinishedDecorationIds: () => send("CSgetFinishedDecorationIds", {}),
  reqCSprisonUpgrade: () => send("CSprisonUpgrade", {}),
  reqCSbuildingDecoration: (decorationId: number) => sendOnce("CSbuildingDecoration", { decorationId }),

  reqCSgetSuccessInfo: () => send("CSgetSuccessInfo", {}),
  reqCSreceiveSuccess: (id: number) => sendOnce("CSreceiveSuccess", { id }),

  reqCSoperateEvent: (eventIndex: number, option = 1) => sendOnce("CSoperateEvent", { eventIndex, option }),
  reqCSprisonLog: () => send("CSprisonLog", {}),
};
