import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { findClass } from "../../core/registry/classes";
import type { PanelName } from "../../core/registry/PanelResCfg";
import type { BaseView } from "../../core/view/BaseView";
import { send } from "../../net/send";
import { timers } from "../../platform/time/Timers";
import { EsystemType } from "../open/EsystemType";
import { RedPointModel } from "./RedPointModel";
import { RedPointUtil } from "./RedPointUtil";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** The features whose badges may have changed. */
    RedPoint_Update: readonly number[];
  }
}

const POLL_MS = 10_000;
const MOST_AT_ONCE = 20;
/** Few at once: after a server's restart all players come back together, and each check is a request of its own. */
const CHECKS_AT_ONCE = 3;
const FOR_EVER = -1;
const ON = 1;
const OFF = 0;

/** Asks the server for the badges, and keeps what it answers. */
export class RedPointCtrl extends BaseController {
  /** The features that are still to be asked for. */
  reqIdAry: EsystemType[] = [];
  /** Badges that the server hasn't told of since all were last asked for. */
  private doubtful = new Set<number>();
  /** The features that are asked for again and again. */
  readonly fixIdAry: readonly EsystemType[] = [
    EsystemType.TRAVEL,
    EsystemType.PUPIL,
    EsystemType.Hunting,
    EsystemType.Guild,
    EsystemType.ACHIEVEMENT,
    EsystemType.PRISON,
  ];
  override readonly model = new RedPointModel();

  override readonly messages: Messages = {
    SCRedDotList: ({ redDotList }) => {
      const modules = redDotList.map(({ module }) => module);
      // If the castle has a badge, its news is asked for, too.
      if (modules.includes(EsystemType.Castle)) send("CSgetCastleInfo", {});
      Log.log("务器端给客户端发送红点列表ID==", modules);
      for (const module of modules) this.doubtful.delete(module);
      this.model.updateRedPoint(redDotList);
      this.sendNotification("RedPoint_Update", modules);
    },

    SCCheckModuleRedDot: ({ module, open, subModule }) => {
      Log.log("务器端检测某模块的红点返回ID==", module);
      this.doubtful.delete(module);
      if (open === OFF && !this.model.getRedPointFlag(module)) return;
      if (open === ON) this.model.updateRedPoint([{ module, subModule }]);
      else if (open === OFF) this.model.removeRedPoint(module);
      this.sendNotification("RedPoint_Update", [module]);
    },
  };

  protected override regNotification(): void {
    this.onNotices({ CHECK_GUIDE_STATUS: this.onPanel });
  }

  /** A player who leaves a feature may have done what its badge stood for. Servers needn't tell, so this asks. */
  private onPanel(name: string): void {
    const View: Pick<typeof BaseView, "FuncId"> | null = findClass(name as PanelName);
    const feature = View?.FuncId ?? 0;
    const isLeft = !App.ViewMgr.isShow(name as PanelName);
    if (isLeft && this.model.getRedPointFlag(feature)) this.CS_CheckModuleRedDot(feature);
  }

  /** Asks for all badges, a part of them with each poll. */
  askAll(): void {
    this.reqIdAry = RedPointUtil.reqIdAry();
    this.poll();
    timers.start(POLL_MS, FOR_EVER, this.poll, this);
    this.doubtful = new Set(this.model.red_point_dict.keys());
  }

  CS_RedDotList(modules: readonly number[]): void {
    Log.log("请求的红点ID==", modules);
    send("CSRedDotList", { module_array: modules });
  }

  CS_CheckModuleRedDot(module: number): void {
    send("CSCheckModuleRedDot", { module });
  }

  CS_CSClearRedDot(module: number, sub: number): void {
    send("CSClearRedDot", { module, subModule: sub });
  }

  /** Asks for the badges of open features. Closed ones wait for the first poll at which they are open. */
  private poll(): void {
    const open = this.reqIdAry.filter((id) => App.SysOpenMgr.checkIsOpen(id).val);
    const taken = open.reverse().slice(0, MOST_AT_ONCE);
    this.reqIdAry = this.reqIdAry.filter((id) => this.fixIdAry.includes(id) || !taken.includes(id));
    if (taken.length) this.CS_RedDotList(taken);
    // A poll never tells that a badge has gone off.
    for (const module of [...this.doubtful].slice(0, CHECKS_AT_ONCE)) {
      this.doubtful.delete(module);
      this.CS_CheckModuleRedDot(module);
    }
  }
}
