import { getOrMake } from "../util/getOrMake";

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
  active: boolean;
}

interface Entries {
  list: Entry[];
  walking: number;
}

/**
 * Listeners are triples (type, function, owner): the same triple counts once and is removed by the triple.
 * During an event listeners may come and go: one that was removed isn't called any more, one that was added
 * waits for the next event.
 */
export class Emitter {
  private listeners: Map<string, Entries> | undefined;

  on<K extends keyof EventMap, O>(type: K, fn: (this: O, event: EventMap[K]) => void, owner?: O): void {
    this.listeners ??= new Map();
    const entries = getOrMake(this.listeners, type, () => ({ list: [], walking: 0 }));
    if (entries.list.some((entry) => entry.fn === fn && entry.owner === owner)) return;
    const entry = { fn: fn as Listener, owner, active: true };
    if (entries.walking) entries.list = [...entries.list, entry];
    else entries.list.push(entry);
  }

  off<K extends keyof EventMap, O>(type: K, fn: (this: O, event: EventMap[K]) => void, owner?: O): void {
    const entries = this.listeners?.get(type);
    const entry = entries?.list.find((one) => one.fn === fn && one.owner === owner);
    if (!entries || !entry) return;
    entry.active = false;
    entries.list = entries.list.filter((one) => one !== entry);
  }

  hasListener(type: keyof EventMap): boolean {
    return !!this.listeners?.get(type)?.list.length;
  }

  emit<K extends keyof EventMap>(
    type: K,
    ...event: EventMap[K] extends undefined ? [] : [EventMap[K]]
  ): void {
    const entries = this.listeners?.get(type);
    if (!entries?.list.length) return;
    const { list } = entries;
    entries.walking++;
    try {
      for (const entry of list) {
        if (entry.active) guard(entry.fn, entry.owner, event[0] as never);
      }
    } finally {
      entries.walking--;
    }
  }
}

/** Calls a callback so that its failure is reported and whoever calls goes on. */
export function guard<A extends unknown[]>(fn: (...args: A) => void, owner: unknown, ...args: A): void {
  try {
    fn.apply(owner, args);
  } catch (error) {
    reportError(error);
  }
}
