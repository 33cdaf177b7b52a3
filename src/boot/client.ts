import features from "virtual:features";
import { App } from "../core/App";
import { addClasses } from "../core/registry/classes";
import { stage } from "../platform/stage/Stage";
import { Main, type Settings } from "./Main";

addClasses(...features);

// What the page calls once this script is there; `App` is for the console.
Object.assign(globalThis, {
  App,
  async startClient(host: HTMLElement, settings: Settings): Promise<void> {
    await stage.open(host);
    new Main(settings);
  },
});
