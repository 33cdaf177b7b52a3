import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { CtrlConst } from "../../core/module/CtrlConst";
import { AppConst } from "../../core/notice/AppConst";
import { CSystemOpen } from "../../data/tables";
import { type Handlers, handleBy } from "../../net/handlers";
import { SystemOpenModel } from "./SystemOpenModel";
import { SystemUtils } from "./SystemUtils";

declare module "../../core/module/ControllerMgr" {
  interface Controllers {
    [CtrlConst.SystemOpenCtrl]: SystemOpenCtrl;
  }
}

const ANNOUNCED = 1;

const handlers: Handlers<SystemOpenCtrl> = {
  SCSysOpenId(ctrl, { sysId }) {
    ctrl.model.openSysIds = sysId;
    ctrl.sendNotification(AppConst.UPDATE_SYSTEM_OPEN);
  },

  SCUpdateSysOpenId(ctrl, { newOpenSysId }) {
    if (!newOpenSysId.length) return;
    const { model } = ctrl;
    model.openSysIds = [...new Set([...model.openSysIds, ...newOpenSysId])];
    const announced = newOpenSysId.find((id) => CSystemOpen.take(id)?.window === ANNOUNCED);
    if (announced !== undefined) {
      const record = SystemUtils.createSysVo(SystemUtils.SYS_TYPE, announced);
      App.ViewMgr.openPanel("SystemOpenView", [record], true);
    }
    ctrl.sendNotification(AppConst.UPDATE_SYSTEM_OPEN);
  },
};

/** Knows what the server has opened, and announces what is new. */
export class SystemOpenCtrl extends BaseController<SystemOpenModel> {
  constructor() {
    super();
    new SystemOpenModel(this);
  }

  protected regNotification(): void {}

  handleMsg(id: number, body: object): void {
    handleBy(handlers, this, id, body);
  }
}
