import { guard } from "../../platform/events/Emitter";

// biome-ignore lint/suspicious/noExplicitAny: listeners take what their event gives, then what they stored.
type Callback = (...values: any[]) => void;

interface Listener<Kind> {
  kind: Kind;
  once: boolean;
  fn: Callback;
  owner: unknown;
  /** Handed to the callback behind the values of the event. */
  param: unknown;
}

export class EventEmitter<Kind> {
  private listeners: Listener<Kind>[] = [];

  on(kind: Kind, fn: Callback, owner: unknown, param: unknown = null, once = false): void {
    this.listeners.push({ kind, once, fn, owner, param });
  }

  off(kind: Kind, fn: Callback, owner: unknown, onceOnly = false): void {
    this.listeners = this.listeners.filter(
      (one) => one.kind !== kind || one.fn !== fn || one.owner !== owner || (onceOnly && !one.once),
    );
  }

  offAll(): void {
    this.listeners = [];
  }

  emit(kind: Kind, ...values: unknown[]): void {
    for (const one of this.listeners.filter((listener) => listener.kind === kind)) {
      // An earlier listener may have removed this one.
      if (!this.listeners.includes(one)) continue;
      if (one.once) this.listeners = this.listeners.filter((other) => other !== one);
      guard(one.fn, one.owner, ...values, one.param);
    }
  }
}
