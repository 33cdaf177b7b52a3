import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { CSystemOpen } from "../../data/tables";
import { SystemOpenModel } from "./SystemOpenModel";
import { SystemUtils } from "./SystemUtils";

const ANNOUNCED = 1;

/** Knows what the server has opened, and announces what is new. */
export class SystemOpenCtrl extends BaseController {
  override readonly model = new SystemOpenModel();

  override readonly messages: Messages = {
    SCSysOpenId: {
      done: ({ sysId }) => {
        this.model.openSysIds = sysId;
        this.model.isTold = true;
      },
      tells: "UPDATE_SYSTEM_OPEN",
    },

    SCUpdateSysOpenId: ({ newOpenSysId }) => {
      if (!newOpenSysId.length) return;
      this.model.openSysIds = [...new Set([...this.model.openSysIds, ...newOpenSysId])];
      announce(newOpenSysId);
      this.sendNotification("UPDATE_SYSTEM_OPEN");
    },
  };
}

function announce(opened: readonly number[]): void {
  const wanted = opened.find((id) => CSystemOpen.take(id)?.window === ANNOUNCED);
  if (wanted === undefined) return;
  App.ViewMgr.bringPanel("SystemOpenView", [SystemUtils.createSysVo(SystemUtils.SYS_TYPE, wanted)]);
}
