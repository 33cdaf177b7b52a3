/**
 * Events and what their listeners receive. A new one is added where it is raised:
 *
 *     declare module "../platform/events/Emitter" { interface EventMap { sliderChange: number } }
 */
export interface EventMap {
  /** The object came onto the stage, or left it. */
  added: undefined;
  removed: undefined;
}

export type Listener<E = never> = (event: E) => void;

interface Entry {
  type: keyof EventMap;
  fn: Listener;
  owner: unknown;
}

const NONE: readonly Entry[] = [];

/**
 * Listeners are triples (type, function, owner): the same triple counts once and is removed by the triple.
 * During an event listeners may come and go: one that was removed isn't called any more, one that was added
 * waits for the next event.
 */
export class Emitter {
  /** Replaced, never changed. Most objects have few listeners, so a plain list is small and fast. */
  private listeners = NONE;

  on<K extends keyof EventMap, O>(type: K, fn: (this: O, event: EventMap[K]) => void, owner?: O): void {
    if (!has(this.listeners, type, fn, owner))
      this.listeners = [...this.listeners, { type, fn: fn as Listener, owner }];
  }

  off<K extends keyof EventMap, O>(type: K, fn: (this: O, event: EventMap[K]) => void, owner?: O): void {
    if (!has(this.listeners, type, fn, owner)) return;
    this.listeners = this.listeners.filter((entry) => !isSame(entry, type, fn, owner));
  }

  hasListener(type: keyof EventMap): boolean {
    return this.listeners.some((entry) => entry.type === type);
  }

  emit<K extends keyof EventMap>(
    type: K,
    ...event: EventMap[K] extends undefined ? [] : [EventMap[K]]
  ): void {
    const { listeners } = this;
    for (const entry of listeners) {
      if (entry.type !== type) continue;
      const { fn, owner } = entry;
      if (this.listeners === listeners || has(this.listeners, type, fn, owner))
        guard(fn, owner, event[0] as never);
    }
  }
}

const isSame = (entry: Entry, type: string, fn: unknown, owner: unknown) =>
  entry.fn === fn && entry.owner === owner && entry.type === type;

const has = (list: readonly Entry[], type: string, fn: unknown, owner: unknown) =>
  list.some((entry) => isSame(entry, type, fn, owner));

/** Calls a callback. If it throws, the error is reported and the caller goes on. */
export function guard<A extends unknown[]>(fn: (...args: A) => void, owner: unknown, ...args: A): void {
  try {
    fn.apply(owner, args);
  } catch (error) {
    reportError(error);
  }
}
