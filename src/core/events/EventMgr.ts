import type { Display } from "../../platform/display/Display";
import type { Emitter, EventMap } from "../../platform/events/Emitter";
import { DoubleTap, Drag, LongPress } from "../../platform/touch/Gestures";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { getOrMake } from "../../platform/util/getOrMake";
import { App } from "../App";

const SWEEP_MS = 30_000;

const gestures = { TOUCH_LONG: LongPress, TOUCH_DOUBLE: DoubleTap, TOUCH_DRAG: Drag };

type Gesture = keyof typeof gestures;
type Type = keyof EventMap | Gesture;
type EventOf<T extends Type> = T extends keyof EventMap ? EventMap[T] : TouchEvent;
type Listener<T extends Type, Owner> = (this: Owner, event: EventOf<T>) => void;
type AnyListener = Listener<Type, unknown>;

interface Entry {
  readonly type: Type;
  readonly listener: AnyListener;
  readonly gesture: { dispose(): void } | undefined;
}

/**
 * Listeners on displays and their controllers, remembered by owner, so that a screen that closes takes all of
 * its own off with one call.
 */
export class EventMgr {
  static readonly TOUCH_LONG = "TOUCH_LONG";
  static readonly TOUCH_DOUBLE = "TOUCH_DOUBLE";
  static readonly TOUCH_DRAG = "TOUCH_DRAG";

  private static readonly byOwner = new Map<object, Map<Emitter, Entry[]>>();

  /** Starts to look, every 30 seconds, for owners that left the stage without cleaning up. */
  static reg(): void {
    App.TimerMgr.regTick(SWEEP_MS, EventMgr.checkEvent, EventMgr);
  }

  /** The same listener of the same owner counts once for an object and type. */
  static addEvent<T extends Type, Owner extends object>(
    obj: Emitter | null | undefined,
    type: T,
    listener: Listener<T, Owner>,
    owner: Owner,
  ): void {
    if (!obj) return;
    const entries = getOrMake(
      getOrMake(EventMgr.byOwner, owner, () => new Map<Emitter, Entry[]>()),
      obj,
      () => [],
    );
    if (entries.some((entry) => entry.type === type && entry.listener === listener)) return;
    entries.push(attach(obj, type, listener as AnyListener, owner));
  }

  static removeEvent<T extends Type, Owner extends object>(
    obj: Emitter | null | undefined,
    type: T,
    listener: Listener<T, Owner>,
    owner: Owner,
  ): void {
    const objects = EventMgr.byOwner.get(owner);
    const entries = obj && objects?.get(obj);
    if (!objects || !entries) return;
    const index = entries.findIndex((entry) => entry.type === type && entry.listener === listener);
    if (index < 0) return;
    for (const entry of entries.splice(index, 1)) detach(obj, entry, owner);
    if (!entries.length) objects.delete(obj);
    if (!objects.size) EventMgr.byOwner.delete(owner);
  }

  static addClick<Owner extends object>(
    obj: Emitter | null | undefined,
    listener: Listener<"tap", Owner>,
    owner: Owner,
  ): void {
    EventMgr.addEvent(obj, "tap", listener, owner);
  }

  static removeClick<Owner extends object>(
    obj: Emitter | null | undefined,
    listener: Listener<"tap", Owner>,
    owner: Owner,
  ): void {
    EventMgr.removeEvent(obj, "tap", listener, owner);
  }

  static removeObjAllEvent(owner: object): void {
    const objects = EventMgr.byOwner.get(owner);
    if (!objects) return;
    EventMgr.byOwner.delete(owner);
    for (const [obj, entries] of objects) for (const entry of entries) detach(obj, entry, owner);
  }

  private static checkEvent(): void {
    for (const owner of EventMgr.byOwner.keys()) {
      const { isKitObject, onStage } = owner as Partial<Display>;
      if (isKitObject && !onStage) EventMgr.removeObjAllEvent(owner);
    }
    EventMgr.reg();
  }
}

function attach(obj: Emitter, type: Type, listener: AnyListener, owner: object): Entry {
  if (type in gestures) {
    const gesture = new gestures[type as Gesture](
      obj as Display,
      listener as (event: TouchEvent) => void,
      owner,
    );
    return { type, listener, gesture };
  }
  obj.on(type as keyof EventMap, listener, owner);
  return { type, listener, gesture: undefined };
}

function detach(obj: Emitter, { type, listener, gesture }: Entry, owner: object): void {
  if (gesture) gesture.dispose();
  else obj.off(type as keyof EventMap, listener, owner);
}
