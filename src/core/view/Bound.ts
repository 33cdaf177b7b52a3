import { guard } from "../../platform/events/Emitter";
import type { KitObject } from "../../platform/kit/KitObject";
import { App, type Managers } from "../App";
import type { BaseController } from "../module/BaseController";
import type { CtrlConst } from "../module/CtrlConst";
import type { NotificationName } from "../notice/AppConst";
import { type NotificationListener, NotificationMgr } from "../notice/NotificationMgr";

// biome-ignore lint/suspicious/noExplicitAny: a mixin takes any constructor
type KitClass = abstract new (...args: any[]) => KitObject;

interface Subscription {
  name: NotificationName;
  listener: NotificationListener<never>;
}

/** What panels, their parts and list items share: their hooks, a controller, notifications and messages. */
export function Bound<Base extends KitClass>(Base: Base) {
  abstract class Bound extends Base {
    private _controllerID = 0 as CtrlConst;
    private _ctrl: BaseController | null = null;
    private notices: Subscription[] = [];

    /** Once, when it is made. */
    initSkin(): void {}
    /** Each time it comes onto the stage: subscribes, then fills. */
    addEvent(): void {}
    initData(): void {}
    /** Each time it leaves the stage. */
    removeEvent(): void {}
    onDispose(): void {}

    /** A screen that fails to fill itself still gets its way back. */
    protected addToStage(): void {
      guard(this.addEvent, this);
      guard(this.initData, this);
    }

    get controllerID(): CtrlConst {
      return this._controllerID;
    }
    set controllerID(id: CtrlConst) {
      this._controllerID = id;
      this._ctrl = App.ControllerMgr.getCtr(id);
    }

    get ctrl(): BaseController | null {
      return this._ctrl;
    }

    /** Ends by itself: for panels and their parts when they leave the stage, for list items when disposed. */
    addNotification(name: NotificationName, listener: NotificationListener<this>, priority = 0): void {
      NotificationMgr.addNotification(name, listener, this, priority);
      if (!this.notices.some((one) => one.name === name && one.listener === listener)) {
        this.notices.push({ name, listener });
      }
    }

    removeNotification(name: NotificationName, listener: NotificationListener<this>): void {
      NotificationMgr.removeNotification(name, listener, this);
      this.notices = this.notices.filter((one) => one.name !== name || one.listener !== listener);
    }

    removeAllNotice(): void {
      const { notices } = this;
      this.notices = [];
      for (const { name, listener } of notices) {
        NotificationMgr.removeNotification(name, listener as NotificationListener<this>, this);
      }
    }

    sendNotification(name: NotificationName, body: unknown = null): void {
      NotificationMgr.sendNotification(name, body);
    }

    get sendNetMsg(): Managers["NetManager"]["sendMsg"] {
      return App.NetManager.sendMsg;
    }

    override dispose(): void {
      super.dispose();
      this.removeAllNotice();
    }
  }
  return Bound;
}
