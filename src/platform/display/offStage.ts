import { after } from "../time/Timers";

/** Objects shed what they can do without when they have been off the stage for this long, or up to twice as long. */
const AWAY_MS = 10_000;

interface Shedder {
  shed?(): void;
}

/** What left the stage since the last look, and what had left it before. */
let lately = new Set<Shedder>();
let longAgo = new Set<Shedder>();
let isWatching = false;

export function leftStage(one: Shedder): void {
  lately.add(one);
  if (!isWatching) watch();
}

export function cameBack(one: Shedder): void {
  if (!lately.delete(one)) longAgo.delete(one);
}

function watch(): void {
  isWatching = true;
  after(AWAY_MS, look);
}

function look(): void {
  const away = longAgo;
  longAgo = lately;
  lately = new Set();
  isWatching = false;
  if (longAgo.size) watch();
  for (const one of away) one.shed?.();
}
