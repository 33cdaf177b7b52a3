import { stage } from "../../platform/stage/Stage";
import { DAY_MS } from "../../platform/time/units";
import { getOrMake } from "../../platform/util/getOrMake";
import { CallbackList } from "../CallbackList";
import { Log } from "../Log";
import { SingtonCls } from "../SingtonCls";
import { splitDate } from "../text/dates";
import { clockText, minutesText, splitDuration } from "../text/durations";
import { Tick } from "./Tick";

/** What drives the clock: the stage, or a test. `now` runs on while no frame comes. */
export interface FrameSource {
  readonly now: number;
  on(type: "frame", fn: () => void, owner: object): void;
}

/**
 * The client's clock. It counts 60 logic frames for each second of real time, however many pictures are drawn,
 * and makes up after a pause for those it missed. It also keeps the server's time.
 */
export class TimerMgr extends SingtonCls {
  fps = 60;
  logicFramCnt = 0;
  /** When the server opened; known once the player has logged in. */
  serverOpenTime: number | undefined;

  private source: FrameSource = stage;
  private startedAt = 0;
  private lastEventAt = 0;
  private readonly ticks = new Map<number, Tick[]>();
  /** No tick is due before this frame. */
  private nextTicks = Number.POSITIVE_INFINITY;
  private secondList = listFor("onSecond");
  private frameList = listFor("updateLogicFrame");
  private renderList = listFor<number>("updateRenderFrame");

  private serverTimeGiven = 0;
  private serverTimeGivenAt = 0;
  private readonly serverDate = new Date();

  init(fps = 60, source: FrameSource = stage): void {
    this.fps = fps;
    this.source = source;
    this.logicFramCnt = 0;
    this.startedAt = this.lastEventAt = source.now;
    this.ticks.clear();
    this.nextTicks = Number.POSITIVE_INFINITY;
    this.secondList = listFor("onSecond");
    this.frameList = listFor("updateLogicFrame");
    this.renderList = listFor("updateRenderFrame");
    this.setServerUnixtime(Date.now());
    source.on("frame", this.enterFrame, this);
  }

  // --- calls to come ---

  /** Calls once after a delay, rounded up to whole frames. The callback takes `params` or nothing. */
  regTick<Owner extends object, Param = null>(
    delayMs: number,
    callBack: (this: Owner, param: Param) => void,
    thisObj: Owner,
    params: Param | null = null,
  ): Tick {
    const endFrame = this.countingFrom() + Math.ceil((Math.max(1, delayMs || 0) * this.fps) / 1000);
    const tick = new Tick(endFrame, callBack, thisObj, params);
    getOrMake(this.ticks, endFrame, () => []).push(tick);
    this.nextTicks = Math.min(this.nextTicks, endFrame);
    return tick;
  }

  unregTick(tick: Tick | null | undefined): void {
    const due = tick && this.ticks.get(tick.endFrame);
    const index = due ? due.indexOf(tick) : -1;
    if (index >= 0) due?.splice(index, 1);
  }

  /** Calls once every 60 logic frames, those of a pause included. A pair that is added twice is called twice. */
  regSecondUpdate<Owner extends object>(callBack: (this: Owner) => void, thisObj: Owner): void {
    this.secondList.add(callBack, thisObj);
  }
  hasRegSecondUpdate<Owner extends object>(callBack: (this: Owner) => void, thisObj: Owner): boolean {
    return this.secondList.has(callBack, thisObj);
  }
  unRegSecondUpdate<Owner extends object>(callBack: (this: Owner) => void, thisObj: Owner): void {
    this.secondList.remove(callBack, thisObj);
  }

  /** Calls once per displayed frame. */
  regLogicFrameUpdate<Owner extends object>(callBack: (this: Owner) => void, thisObj: Owner): void {
    this.frameList.add(callBack, thisObj);
  }
  hasRegLogincFrameUpdate<Owner extends object>(callBack: (this: Owner) => void, thisObj: Owner): boolean {
    return this.frameList.has(callBack, thisObj);
  }
  unregLogicFrameUpdate<Owner extends object>(callBack: (this: Owner) => void, thisObj: Owner): void {
    this.frameList.remove(callBack, thisObj);
  }

  /** Calls once per displayed frame, with the milliseconds since the last one. */
  regRenderFrameUpdate<Owner extends object>(
    callBack: (this: Owner, ms: number) => void,
    thisObj: Owner,
  ): void {
    this.renderList.add(callBack, thisObj);
  }
  hasRegRenderFrameUpdate<Owner extends object>(
    callBack: (this: Owner, ms: number) => void,
    thisObj: Owner,
  ): boolean {
    return this.renderList.has(callBack, thisObj);
  }
  unregRenderFrameUpdate<Owner extends object>(
    callBack: (this: Owner, ms: number) => void,
    thisObj: Owner,
  ): void {
    this.renderList.remove(callBack, thisObj);
  }

  // --- the server's time ---

  /** In milliseconds. It runs on while the page is hidden: messages that come then may tell how long something takes. */
  get serverUnixtime(): number {
    return this.serverTimeGiven + (this.source.now - this.serverTimeGivenAt);
  }

  get serverUnixTimeSec(): number {
    return Math.floor(this.serverUnixtime / 1000);
  }

  /** The server's time when a duration that starts now is over. */
  timeIn(durationMs: number): number {
    return this.serverUnixtime + durationMs;
  }

  setServerUnixtime(serverTimeMs: number): void {
    this.serverTimeGiven = serverTimeMs;
    this.serverTimeGivenAt = this.source.now;
  }

  /** The first 24 hours are day 1. */
  get ServerOpenDays(): number {
    if (this.serverOpenTime === undefined) return 1;
    return Math.max(1, Math.ceil((this.serverUnixtime - this.serverOpenTime) / DAY_MS));
  }

  /** All callers get the same object, which changes later: read it at once. */
  getServerDateTime(): Date {
    return this.serverUnixtimeToDatetime(this.serverUnixtime, this.serverDate);
  }

  serverUnixtimeToDatetime(timeMs: number, into: Date = new Date()): Date {
    into.setTime(timeMs);
    return into;
  }

  /** Year, then month, day, hours, minutes and seconds in two digits. */
  changeData4(timeMs: number): [number, string, string, string, string, string] {
    return splitDate(timeMs);
  }

  // --- durations, in seconds ---

  /** 3725 gives "01:02:05". */
  formatHourMinSec2(seconds: number, separator = ":"): string {
    return clockText(seconds, separator);
  }

  /** Without the hours: 3725 gives "02:05". */
  formatHourMinSec5(seconds: number, separator = ":"): string {
    return minutesText(seconds, separator);
  }

  /** Days, hours, minutes and seconds. */
  formatHourMinSec4(seconds: number): string[] {
    return splitDuration(seconds, "days", "hours", "minutes", "seconds");
  }

  // --- frames ---

  private enterFrame(): void {
    const { now } = this.source;
    this.runLogicFrames(this.frameAt(now));
    this.frameList.runPresent(undefined);

    const ms = now - this.lastEventAt;
    this.lastEventAt = now;
    this.renderList.runPresent(ms);
  }

  /** Stops only at frames where something is due: there may be hours to make up for. */
  private runLogicFrames(target: number): void {
    while (this.logicFramCnt < target) {
      const nextSecond = (Math.floor(this.logicFramCnt / this.fps) + 1) * this.fps;
      this.logicFramCnt = Math.min(target, nextSecond, this.nextTicks);
      if (this.logicFramCnt === this.nextTicks) this.callTicks();
      if (this.logicFramCnt === nextSecond) this.secondList.runPresent(undefined);
    }
  }

  private callTicks(): void {
    const due = this.ticks.get(this.logicFramCnt) ?? [];
    for (let tick = due.shift(); tick; tick = due.shift()) tick.call();
    this.ticks.delete(this.logicFramCnt);
    this.nextTicks = Number.POSITIVE_INFINITY;
    for (const frame of this.ticks.keys()) if (frame < this.nextTicks) this.nextTicks = frame;
  }

  private frameAt(time: number): number {
    return Math.round(((time - this.startedAt) / 1000) * this.fps);
  }

  /**
   * Delays count from the last logic frame. After a pause that one is long past, so they count from the clock:
   * what is asked for while the client catches up must not fall due within the same catch-up.
   */
  private countingFrom(): number {
    const current = this.frameAt(this.source.now);
    return current - this.logicFramCnt > 1 ? current : this.logicFramCnt;
  }
}

function listFor<A = undefined>(name: string): CallbackList<A> {
  return new CallbackList<A>((error) => {
    const { message, stack } = error instanceof Error ? error : new Error(String(error));
    Log.failure(error, `TimeMgr.${name}:message:${message} stack:${stack}`);
  });
}
