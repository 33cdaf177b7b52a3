import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { GuideModel } from "./GuideModel";

/** Keeps which tasks no longer need their guide. */
export class GuideCtrl extends BaseController {
  override readonly model = new GuideModel();

  override readonly messages: Messages = {
    SCreturnRecord: ({ ids }) => {
      App.GuideMgr.recordTaskIdArr = [...ids];
    },
  };
}
