/**
 * Events and what their listeners receive. Whoever raises a new one adds it here:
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
  fn: Listener;
  owner: unknown;
}

/**
 * Listeners are triples (type, function, owner): the same triple counts once and is removed by the triple.
 * During an event listeners may come and go: one that was removed isn't called any more, one that was added
 * waits for the next event.
 */
export class Emitter {
  /** A list never changes; another one takes its place. */
  private listeners: Map<string, readonly Entry[]> | undefined;

  on<K extends keyof EventMap, O>(type: K, fn: (this: O, event: EventMap[K]) => void, owner?: O): void {
    this.listeners ??= new Map();
    const list = this.listeners.get(type) ?? [];
    if (!has(list, fn, owner)) this.listeners.set(type, [...list, { fn: fn as Listener, owner }]);
  }

  off<K extends keyof EventMap, O>(type: K, fn: (this: O, event: EventMap[K]) => void, owner?: O): void {
    const list = this.listeners?.get(type);
    if (!list || !has(list, fn, owner)) return;
    const others = list.filter((entry) => entry.fn !== fn || entry.owner !== owner);
    this.listeners?.set(type, others);
  }

  hasListener(type: keyof EventMap): boolean {
    return !!this.listeners?.get(type)?.length;
  }

  emit<K extends keyof EventMap>(
    type: K,
    ...event: EventMap[K] extends undefined ? [] : [EventMap[K]]
  ): void {
    const list = this.listeners?.get(type);
    if (!list) return;
    for (const { fn, owner } of list) {
      const now = this.listeners?.get(type);
      if (now === list || (now && has(now, fn, owner))) guard(fn, owner, event[0] as never);
    }
  }
}

const has = (list: readonly Entry[], fn: unknown, owner: unknown) =>
  list.some((entry) => entry.fn === fn && entry.owner === owner);

/** Calls a callback so that its failure is reported and whoever calls goes on. */
export function guard<A extends unknown[]>(fn: (...args: A) => void, owner: unknown, ...args: A): void {
  try {
    fn.apply(owner, args);
  } catch (error) {
    reportError(error);
  }
}
