import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { BaseController } from "../../core/module/BaseController";
import type { CtrlConst } from "../../core/module/CtrlConst";
import { AppConst } from "../../core/notice/AppConst";
import { type Handlers, handleBy } from "../../net/handlers";
import { NetMsg } from "../../net/NetMsg";
import { timers } from "../../platform/time/Timers";
import { EsystemType } from "../open/EsystemType";
import { RedPointModel } from "./RedPointModel";
import { RedPointUtil } from "./RedPointUtil";

declare module "../../core/module/ControllerMgr" {
  interface Controllers {
    [CtrlConst.RedPointCtrl]: RedPointCtrl;
  }
}

const POLL_MS = 10_000;
const MOST_AT_ONCE = 20;
const FOR_EVER = -1;
const ON = 1;
const OFF = 0;

const handlers: Handlers<RedPointCtrl> = {
  SCRedDotList(ctrl, { redDotList }) {
    const modules = redDotList.map(({ module }) => module);
    for (const module of modules) {
      // What the castle's badge stands for has to be fresh.
      if (module === EsystemType.Castle) ctrl.sendNetMsg(NetMsg.CSgetCastleInfo, {});
    }
    Log.log("务器端给客户端发送红点列表ID==", modules);
    ctrl.redModel.updateRedPoint(redDotList);
    ctrl.sendNotification(AppConst.RedPoint_Update, modules);
  },

  SCCheckModuleRedDot(ctrl, { module, open, subModule }) {
    Log.log("务器端检测某模块的红点返回ID==", module);
    const { redModel } = ctrl;
    if (open === OFF && !redModel.getRedPointFlag(module)) return;
    if (open === ON) redModel.updateRedPoint([{ module, subModule }]);
    else if (open === OFF) redModel.removeRedPoint(module);
    ctrl.sendNotification(AppConst.RedPoint_Update, [module]);
  },
};

/** Asks the server for the badges, and keeps what it answers. */
export class RedPointCtrl extends BaseController<RedPointModel> {
  /** The features that are still to be asked for. */
  reqIdAry: EsystemType[] = [];
  /** These are asked for again and again. */
  readonly fixIdAry: readonly EsystemType[] = [
    EsystemType.TRAVEL,
    EsystemType.PUPIL,
    EsystemType.Hunting,
    EsystemType.Guild,
    EsystemType.ACHIEVEMENT,
    EsystemType.PRISON,
  ];
  readonly redModel = new RedPointModel(this);

  protected regNotification(): void {
    this.addNotification(AppConst.ROLE_INIT_FINISH, this.startPolling);
  }

  handleMsg(id: number, body: object): void {
    handleBy(handlers, this, id, body);
  }

  CS_RedDotList(modules: readonly number[]): void {
    Log.log("请求的红点ID==", modules);
    this.sendNetMsg(NetMsg.CSRedDotList, { module_array: modules });
  }

  CS_CheckModuleRedDot(module: number): void {
    this.sendNetMsg(NetMsg.CSCheckModuleRedDot, { module });
  }

  CS_CSClearRedDot(module: number, sub: number): void {
    this.sendNetMsg(NetMsg.CSClearRedDot, { module, subModule: sub });
  }

  private startPolling(): void {
    this.reqIdAry = RedPointUtil.reqIdAry();
    this.poll();
    timers.start(POLL_MS, FOR_EVER, this.poll, this);
  }

  /** Closed features wait for the first poll at which they are open. */
  private poll(): void {
    const open = this.reqIdAry.filter((id) => App.SysOpenMgr.checkIsOpen(id).val);
    const taken = open.reverse().slice(0, MOST_AT_ONCE);
    this.reqIdAry = this.reqIdAry.filter((id) => this.fixIdAry.includes(id) || !taken.includes(id));
    if (taken.length) this.CS_RedDotList(taken);
  }
}
