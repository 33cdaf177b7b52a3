import { guard } from "../../platform/events/Emitter";
import type { KitObject } from "../../platform/kit/KitObject";
import { App, type Managers } from "../App";
import type { NotificationName } from "../notice/AppConst";
import {
  type BodyArgs,
  type NoticeListener,
  type NoticeTable,
  NotificationMgr,
} from "../notice/NotificationMgr";

// biome-ignore lint/suspicious/noExplicitAny: a mixin takes any constructor
type KitClass = abstract new (...args: any[]) => KitObject;

interface Subscription {
  name: NotificationName;
  listener: unknown;
}

/** What panels, their parts and list items share: their hooks, notifications and messages. */
export function Bound<Base extends KitClass>(Base: Base) {
  abstract class Bound extends Base {
    private notices: Subscription[] = [];
    /** Those of them that `addEvent` made. */
    private subscribed: Subscription[] = [];

    /** Once, when it is made. */
    initSkin(): void {}
    /** Each time it comes onto the stage: subscribes, then fills. */
    addEvent(): void {}
    initData(): void {}
    /** Then: asks the server for what it shows. Asked again when a lost line is back. */
    askServer(): void {}
    /** Each time it leaves the stage. */
    removeEvent(): void {}
    onDispose(): void {}

    /** The line was lost while it showed, and the player is logged in again. */
    onLineBack(): void {
      this.askServer();
    }

    /** A screen that fails to fill itself still gets its way back. */
    protected addToStage(): void {
      // A row that comes back still has those of its last time.
      this.endNotices(this.subscribed);
      const before = this.notices.length;
      guard(this.addEvent, this);
      this.subscribed = this.notices.slice(before);
      guard(this.initData, this);
      if (this.onStage) guard(this.askServer, this);
    }

    /**
     * `this.onNotices({ UPDATE_ITEM: this.showItems })`, in `addEvent`. They end by themselves: for panels and their
     * parts when they leave the stage, for list items when disposed.
     */
    onNotices(table: NoticeTable<this>): void {
      for (const [name, listener] of Object.entries(table)) {
        this.addNotification(name as NotificationName, listener as NoticeListener<NotificationName, this>);
      }
    }

    addNotification<Name extends NotificationName>(
      name: Name,
      listener: NoticeListener<Name, this>,
      priority = 0,
    ): void {
      NotificationMgr.addNotification(name, listener, this, priority);
      if (!this.notices.some((one) => one.name === name && one.listener === listener)) {
        this.notices.push({ name, listener });
      }
    }

    removeAllNotice(): void {
      this.endNotices(this.notices);
    }

    private endNotices(ended: readonly Subscription[]): void {
      if (!ended.length) return;
      this.notices = this.notices.filter((one) => !ended.includes(one));
      for (const { name, listener } of ended) {
        NotificationMgr.removeNotification(name, listener as NoticeListener<NotificationName, this>, this);
      }
    }

    sendNotification<Name extends NotificationName>(name: Name, ...body: BodyArgs<Name>): void {
      NotificationMgr.sendNotification(name, ...body);
    }

    get sendNetMsg(): Managers["NetManager"]["sendMsg"] {
      return App.NetManager.sendMsg;
    }

    /** For what costs or gives something: a double tap counts once. */
    get sendOnce(): Managers["NetManager"]["sendOnce"] {
      return App.NetManager.sendOnce;
    }

    override dispose(): void {
      super.dispose();
      this.removeAllNotice();
    }
  }
  return Bound;
}
