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
    /** Nobody but itself keeps the answers that it gets: each time it shows it waits for them. */
    readonly asksAnew: boolean = false;
    private notices: Subscription[] = [];
    /** Those of them that `addEvent` made. */
    private subscribed: Subscription[] = [];
    /** Set by `drawnOn`. */
    private drawing: Drawn | null = null;
    /** What it has asked of the server and was never told in this run. */
    private unknown = nothing;
    private veil: Veil = "none";
    /** Since it came onto the stage. */
    private isDrawn = false;
    /** It has come onto the stage, or turned to another tab. */
    private isNew = false;
    private ownTimers: { fn: Callback<unknown>; owner: unknown }[] = [];

    /** Once, when it is made. */
    initSkin(): void {}
    /** Each time it comes onto the stage: subscribes, then fills. */
    addEvent(): void {}
    initData(): void {}
    /**
     * Then: asks the server for what it shows, and again when a lost line is back or a new day begins. `draw` waits for
     * answers that never came in this run, and until then only what is the same for everybody shows.
     */
    askServer(): void {}
    /** Before the first `draw` on the stage, and before that of another tab. */
    onFresh(): void {}
    /** Each time it leaves the stage. */
    removeEvent(): void {}
    onDispose(): void {}

    /** The line was lost while it showed, and the player is logged in again. */
    onLineBack(): void {
      this.inquire(false);
    }

    /** Limits, goods and whatever else is daily begin anew while it shows. */
    onNewDay(): void {
      this.inquire(false);
    }

    /** For another tab. What shows stays, but can't be touched, until what the tab tells is known. */
    askAndDraw(): void {
      if (!this.onStage) return;
      this.isNew = true;
      this.inquire(this.asksAnew);
    }

    /** What was known before is drawn at once, unless it asks `anew`. */
    private inquire(anew: boolean): void {
      this.unknown = questions.unknownTo(() => guard(this.askServer, this), anew);
      if (this.drawing) this.drawIfKnown();
    }

    /** A screen that fails to fill itself still gets its way back. */
    protected addToStage(): void {
      this.isDrawn = false;
      this.setVeil("none");
      // A row that comes back still has those of its last time.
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

    /** With the next frame, or as soon as all is known. */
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

    /** What it was drawn as. */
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

    /** For whoever has only the id of a request; `send` takes its name. */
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
