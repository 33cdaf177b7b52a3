import { App } from "../../core/App";
import { NetMsg } from "../../net/NetMsg";

/** Everything that is asked of the server about the prison. */
export class PrisonReq {
  static reqCSgetPrisonInfo(): void {
    App.NetManager.sendMsg(NetMsg.CSgetPrisonInfo, {});
  }
  static reqCSletPowOld(powIdList: string[]): void {
    App.NetManager.sendMsg(NetMsg.CSletPowOld, { powIdList });
  }

  static reqCSgetPersuadeInfo(): void {
    App.NetManager.sendMsg(NetMsg.CSgetPersuadeInfo, {});
  }
  static reqCSpersuade(prisonerOfWarId: string, option: number): void {
    App.NetManager.sendOnce(NetMsg.CSpersuade, { prisonerOfWarId, option });
  }

  static reqCScalcHostageRequest(prisonerOfWarIds: string[]): void {
    App.NetManager.sendOnce(NetMsg.CSsendHostageRequest, { prisonerOfWarIds });
  }
  static reqCSoperateHostage(operate: number, recordId: string[]): void {
    App.NetManager.sendOnce(NetMsg.CSoperateHostage, { operate, recordId });
  }
  static reqCSreceiveRansom(powId: string[]): void {
    App.NetManager.sendOnce(NetMsg.CSreceiveRansom, { powId });
  }
  static reqCSgetAllHostage(): void {
    App.NetManager.sendMsg(NetMsg.CSgetAllHostage, {});
  }

  static reqCSgetFactoryInfo(): void {
    App.NetManager.sendMsg(NetMsg.CSgetFactoryInfo, {});
  }
  static reqCSgetFactoryLog(type: number): void {
    App.NetManager.sendMsg(NetMsg.CSgetFactoryLog, { type });
  }
  static reqCSgetWorkerInfo(): void {
    App.NetManager.sendMsg(NetMsg.CSgetWorkerInfo, {});
  }
  static reqCSsendWorker(factoryType: number, powIdList: string[]): void {
    App.NetManager.sendOnce(NetMsg.CSsendWorker, { factoryType, powIdList });
  }
  static reqCSreceiveProduct(type: number): void {
    App.NetManager.sendOnce(NetMsg.CSreceiveProduct, { type });
  }

  static reqCSgetFinishedDecorationIds(): void {
    App.NetManager.sendMsg(NetMsg.CSgetFinishedDecorationIds, {});
  }
  static reqCSprisonUpgrade(): void {
    App.NetManager.sendMsg(NetMsg.CSprisonUpgrade, {});
  }
  static reqCSbuildingDecoration(decorationId: number): void {
    App.NetManager.sendOnce(NetMsg.CSbuildingDecoration, { decorationId });
  }

  static reqCSgetSuccessInfo(): void {
    App.NetManager.sendMsg(NetMsg.CSgetSuccessInfo, {});
  }
  static reqCSreceiveSuccess(id: number): void {
    App.NetManager.sendOnce(NetMsg.CSreceiveSuccess, { id });
  }

  static reqCSoperateEvent(eventIndex: number, option = 1): void {
    App.NetManager.sendOnce(NetMsg.CSoperateEvent, { eventIndex, option });
  }
  static reqCSprisonLog(): void {
    App.NetManager.sendMsg(NetMsg.CSprisonLog, {});
  }
}
