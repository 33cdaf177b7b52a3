import type { Display } from "../../platform/display/Display";
import { guard } from "../../platform/events/Emitter";
import { App } from "../App";

interface Listening extends Display {
  onLineBack(): void;
}

const listens = (display: Display): display is Listening => "onLineBack" in display;

function* listening(display: Display): Generator<Listening> {
  if (listens(display)) yield display;
  for (const child of display.children) yield* listening(child);
}

/** Tells every object on the stage that has an `onLineBack`, hidden ones too, that the player is logged in again after a lost line. */
export function tellLineBack(): void {
  for (const view of [...listening(App.stage.root)]) if (view.onStage) guard(view.onLineBack, view);
}
