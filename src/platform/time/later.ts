import { guard } from "../events/Emitter";
import { getOrMake } from "../util/getOrMake";

interface Call {
  fn: () => void;
  owner: unknown;
}

const byOwner = new Map<unknown, Set<() => void>>();
let calls: Call[] = [];

/** Calls back before the next frame is drawn, only once however often it is asked for. */
export function callLater<O>(fn: (this: O) => void, owner?: O): void {
  const mine = getOrMake(byOwner, owner, () => new Set());
  if (mine.has(fn)) return;
  mine.add(fn);
  calls.push({ fn, owner });
}

/** Run by the stage. Calls asked for meanwhile still come before the frame is drawn, up to a sensible depth. */
export function runLater(): void {
  for (let depth = 0; calls.length && depth < 10; depth++) {
    const due = calls;
    calls = [];
    byOwner.clear();
    for (const call of due) guard(call.fn, call.owner);
  }
}
