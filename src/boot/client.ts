import features, { parts } from "virtual:features/start";
import { App } from "../core/App";
import { addClasses, findClass } from "../core/registry/classes";
import { stage } from "../platform/stage/Stage";
import { Main } from "./Main";
import type { Settings } from "./settings";

addClasses(...features);

// What the page calls once this script is there; the others are for the console.
Object.assign(globalThis, {
  App,
  findClass,
  /** For the game's script, which has no copy of its own. */
  clientParts: parts,
  async startClient(
    host: HTMLElement,
    settings: Settings,
    gameScript: string,
    isReplaced: () => Promise<boolean>,
  ): Promise<void> {
    await stage.open(host);
    new Main(settings, gameScript, isReplaced);
  },
});
