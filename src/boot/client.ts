import features, { parts } from "virtual:features/start";
import { App } from "../core/App";
import { addClasses, findClass } from "../core/registry/classes";
import { stage } from "../platform/stage/Stage";
import { Main } from "./Main";
import type { Settings } from "./settings";

addClasses(...features);

// The page calls `startClient`; `App` and `findClass` are for the console.
Object.assign(globalThis, {
  App,
  findClass,
  /** The modules of this script, for the game's script, which has no copies of its own. */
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
