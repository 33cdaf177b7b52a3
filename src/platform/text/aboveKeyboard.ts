import { stage } from "../stage/Stage";

declare module "../events/Emitter" {
  interface EventMap {
    /** The stage is back at its place, and something else lies under the finger that has just tapped. */
    sunk: undefined;
  }
}

/** Page pixels between the field and the keyboard. */
const GAP = 20;
/** Part of the way that the stage goes with each frame. */
const PACE = 0.3;
/** Within this time, a keyboard that took room from the page gives it back. */
const CLOSED_MS = 600;

let lift = 0;
let closing = 0;

/** Moves the whole stage up while a phone's keyboard would cover what the player writes in. Runs with each frame. */
export function riseAboveKeyboard(fieldTop: number, fieldBottom: number): void {
  const { canvas } = stage;
  if (!canvas) return;
  clearTimeout(closing);
  // Some shells make the page smaller instead of covering it: the stage keeps its size.
  const place = canvas.parentElement;
  if (place && !place.style.height) {
    const { width, height } = place.getBoundingClientRect();
    Object.assign(place.style, { maxWidth: `${width}px`, height: `${height}px` });
  }
  const view = window.visualViewport;
  const seenTo = view ? view.offsetTop + view.height : window.innerHeight;
  const wanted = Math.max(0, Math.min(lift + fieldBottom + GAP - seenTo, lift + fieldTop));
  if (Math.abs(wanted - lift) < 0.5) return;
  lift += (wanted - lift) * PACE;
  canvas.style.transform = `translateY(${-lift}px)`;
}

/** Moves the stage back when the player has finished writing. */
export function sinkBack(): void {
  const { canvas } = stage;
  if (!canvas) return;
  // If the player has put the keyboard away himself, the stage is all but back already.
  if (lift >= 1) stage.emit("sunk");
  lift = 0;
  canvas.style.transform = "";
  closing = window.setTimeout(() => {
    if (canvas.parentElement) Object.assign(canvas.parentElement.style, { maxWidth: "", height: "" });
  }, CLOSED_MS);
}
