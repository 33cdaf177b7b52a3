import { guard } from "../../platform/events/Emitter";
import { Component } from "../../platform/kit/Component";
import type { KitObject } from "../../platform/kit/KitObject";
import { type Callback, timers } from "../../platform/time/Timers";
import { App, type Managers } from "../App";
import { questions } from "../module/questions";
import type { NotificationName } from "../notice/AppConst";
import {
  type BodyArgs,
  type NoticeListener,
  type NoticeTable,
  NotificationMgr,
} from "../notice/NotificationMgr";
import { isWorthKeeping, type Veil, veil } from "./veil";

// biome-ignore lint/suspicious/noExplicitAny: a mixin takes any constructor
type KitClass = abstract new (...args: any[]) => KitObject;

const nothing: ReadonlySet<string> = new Set();

interface Drawn {
  draw(): void;
}

interface Subscription {
  name: NotificationName;
  listener: unknown;
}

/** What panels, their parts and list items share: their hooks, notifications and messages. */
export function Bound<Base extends KitClass>(Base: Base) {
  abstract class Bound extends Base {
    /** For a view that keeps the server's answers itself: each time it shows, it waits for new ones. */
    readonly asksAnew: boolean = false;
    private notices: Subscription[] = [];
    /** The notices that `addEvent` has added. */
    private subscribed: Subscription[] = [];
    /** The view itself, once `drawnOn` was called. */
    private drawing: Drawn | null = null;
    /** What the view has asked, and the server hasn't answered since the connection was last lost. */
    private unknown = nothing;
    private veil: Veil = "none";
    /** Whether the view was drawn since it came onto the stage. */
    private isDrawn = false;
    /** Whether the next `draw` is the first on the stage, or the first of another tab. */
    private isNew = false;
    private ownTimers: { fn: Callback<unknown>; owner: unknown }[] = [];

    /** Called once, when the view is made. */
    initSkin(): void {}
    /** Called each time the view comes onto the stage: `addEvent` subscribes, then `initData` fills. */
    addEvent(): void {}
    initData(): void {}
    /**
     * Called next: asks the server for what the view shows. Called again when a lost connection is restored, on a new
     * day, and when the player comes back after a minute or more. `draw` waits until each of these questions was
     * answered once; until then only what is the same for everybody shows.
     */
    askServer(): void {}
    /** Called before the first `draw` on the stage, and before that of another tab. */
    onFresh(): void {}
    /** Called each time the view leaves the stage. */
    removeEvent(): void {}
    onDispose(): void {}

    /** For another tab: what shows stays, but can't be touched, until everything that the tab asks for is known. */
    askAndDraw(): void {
      if (!this.onStage) return;
      this.isNew = true;
      this.inquire(this.asksAnew);
    }

    /** Asks the server. What is known already is drawn at once, unless the view asks `anew`. */
    inquire(anew = false): void {
      this.unknown = questions.unknownTo(() => guard(this.askServer, this), anew);
      if (this.drawing) this.drawIfKnown();
    }

    /** If a view fails to fill itself, it still shows, with its way back. */
    protected addToStage(): void {
      this.isDrawn = false;
      this.setVeil("none");
      // A row that comes back still has the notices of its last time.
      this.endNotices(this.subscribed);
      const before = this.notices.length;
      guard(this.addEvent, this);
      this.subscribed = this.notices.slice(before);
      guard(this.initData, this);
      this.askAndDraw();
    }

    /**
     * `this.drawnOn("UPDATE_ITEM", "Shop_Update_Info")`, in `addEvent`: `draw` runs when it shows, and once a frame after
     * any of these.
     */
    drawnOn(this: Bound & Drawn, ...names: NotificationName[]): void {
      this.drawing = this;
      for (const name of names) this.addNotification(name, this.drawSoon);
    }

    /** Draws with the next frame, or as soon as all is known. */
    drawSoon(): void {
      if (!timers.isRunning(this.drawIfKnown, this)) timers.start(0, -1, this.drawIfKnown, this);
    }

    private drawIfKnown(): void {
      const isKnown = questions.areAnswered(this.unknown);
      if (isKnown || !this.onStage) timers.stop(this.drawIfKnown, this);
      else this.drawSoon();
      if (!this.onStage) return;
      if (isKnown) this.setVeil("none");
      else if (this.veil === "none")
        this.setVeil(this.isDrawn && isWorthKeeping(this.design) ? "keeps" : "hides");
      if (this.veil !== "keeps")
        for (const controller of this.design?.controllers ?? []) controller.showPage();
      if (!isKnown || !this.drawing) return;
      if (this.isNew) guard(this.onFresh, this);
      this.isNew = false;
      this.isDrawn = true;
      guard(this.drawing.draw, this.drawing);
    }

    private setVeil(how: Veil): void {
      if (this.veil !== how) veil(this.design, how);
      this.veil = how;
    }

    /** The component that the view's drawing describes. */
    protected get design(): Component | null {
      return this instanceof Component ? this : null;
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

    /** A timer that ends when this leaves the stage. A negative count repeats for ever. */
    addTimer<O>(delayMs: number, count: number, fn: Callback<O>, owner: O, arg?: unknown): void {
      timers.start(delayMs, count, fn, owner, arg);
      if (!this.ownTimers.some((one) => one.fn === fn && one.owner === owner)) {
        this.ownTimers.push({ fn: fn as Callback<unknown>, owner });
      }
    }

    removeTimer<O>(fn: Callback<O>, owner: O): void {
      timers.stop(fn, owner);
    }

    protected endTimers(): void {
      for (const { fn, owner } of this.ownTimers) timers.stop(fn, owner);
      this.ownTimers = [];
    }

    sendNotification<Name extends NotificationName>(name: Name, ...body: BodyArgs<Name>): void {
      NotificationMgr.sendNotification(name, ...body);
    }

    /** Sends a request by its id; `send` takes its name. */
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
