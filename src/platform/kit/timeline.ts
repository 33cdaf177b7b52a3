import { parseColor } from "../text/color";
import { type Ease, type EaseName, ease as eases } from "../time/ease";
import type { PageValue, TransitionData, TransitionStep } from "./format";

type Kind = TransitionStep["what"];
export type TrackKind = Exclude<Kind, "sound" | "label" | "transition">;

interface Segment {
  at: number;
  duration: number;
  from?: PageValue;
  to: PageValue;
  ease: Ease;
}

/** How one value of one child changes over time. */
export interface Track {
  target?: string;
  what: TrackKind;
  /** The name of the controller, if `what` is "page". */
  controller?: string;
  relative: boolean;
  segments: Segment[];
}

/** Something that happens at a moment. */
export interface Cue {
  at: number;
  what: "sound" | "label" | "transition";
  target?: string;
  name: string;
}

export interface Timeline {
  length: number;
  tracks: Track[];
  cues: Cue[];
}

const isCue = (what: Kind): what is Cue["what"] =>
  what === "sound" || what === "label" || what === "transition";

export function timelineOf({ steps }: TransitionData): Timeline {
  const timeline: Timeline = { length: 0, tracks: [], cues: [] };
  const tracks = new Map<string, Track>();
  for (const step of [...steps].sort((a, b) => a.at - b.at)) {
    const { at, duration = 0, what, target, name, from, to, ease = "quadOut", relative = false } = step;
    timeline.length = Math.max(timeline.length, at + duration);
    if (isCue(what)) {
      timeline.cues.push({ at, what, target, name: name ?? "" });
      continue;
    }
    const controller = what === "page" ? name : undefined;
    const key = `${target ?? ""}/${what}/${controller ?? ""}`;
    let track = tracks.get(key);
    if (!track) {
      track = { target, what, controller, relative, segments: [] };
      tracks.set(key, track);
      timeline.tracks.push(track);
    }
    track.segments.push({
      at,
      duration,
      from: inNumbers(from),
      to: inNumbers(to ?? from) ?? 0,
      ease: eases[ease as EaseName] ?? eases.linear,
    });
  }
  return timeline;
}

/** Colours come as "#rrggbb". */
const inNumbers = (value: PageValue | undefined) =>
  typeof value === "string" ? (parseColor(value) ?? 0xffffff) : value;

/**
 * The value at a moment; `start` is what it was when the transition began. Until its first step begins, a value waits
 * where that step starts from, if the step tells.
 */
export function valueAt({ segments, what }: Track, time: number, start: PageValue): PageValue | undefined {
  let before = start;
  let found: Segment | undefined;
  for (const segment of segments) {
    if (segment.at > time) break;
    if (found) before = found.to;
    found = segment;
  }
  if (!found) return segments[0]?.from;
  const { at, duration, from = before, to, ease } = found;
  if (time >= at + duration) return to;
  return between(from, to, ease((time - at) / duration), what === "color");
}

function between(from: PageValue, to: PageValue, part: number, isColor: boolean): PageValue {
  if (Array.isArray(from) && Array.isArray(to)) {
    return [from[0] + (to[0] - from[0]) * part, from[1] + (to[1] - from[1]) * part];
  }
  if (typeof from !== "number" || typeof to !== "number") return from;
  return isColor ? mixColors(from, to, part) : from + (to - from) * part;
}

function mixColors(from: number, to: number, part: number): number {
  let mixed = 0;
  for (const shift of [16, 8, 0]) {
    const a = (from >> shift) & 0xff;
    const b = (to >> shift) & 0xff;
    mixed |= Math.max(0, Math.min(255, Math.round(a + (b - a) * part))) << shift;
  }
  return mixed;
}
