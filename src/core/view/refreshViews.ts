import type { Display } from "../../platform/display/Display";
import { guard } from "../../platform/events/Emitter";
import { App } from "../App";

type Asking = Display & { inquire(): void };

const asks = (display: Display): display is Asking => "inquire" in display;

function* asking(display: Display): Generator<Asking> {
  if (asks(display)) yield display;
  for (const child of display.children) yield* asking(child);
}

/** Lets every view on the stage ask again for what it shows, hidden ones too. */
export function refreshViews(): void {
  for (const view of [...asking(App.stage.root)]) if (view.onStage) guard(view.inquire, view);
}
