import type { Display } from "../../platform/display/Display";
import { guard } from "../../platform/events/Emitter";
import { App } from "../App";

type Hook = "onLineBack" | "onNewDay";
type Listening = Display & Record<Hook, () => void>;

const listens = (display: Display): display is Listening => "onLineBack" in display;

function* listening(display: Display): Generator<Listening> {
  if (listens(display)) yield display;
  for (const child of display.children) yield* listening(child);
}

/** Calls a hook of every view on the stage, hidden ones too. */
export function tellViews(hook: Hook): void {
  for (const view of [...listening(App.stage.root)]) if (view.onStage) guard(view[hook], view);
}
