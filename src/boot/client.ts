import features from "virtual:features";
import { App } from "../core/App";
import { addClasses, findClass } from "../core/registry/classes";
import { stage } from "../platform/stage/Stage";
import { Main, type Settings } from "./Main";

addClasses(...features);

// What the page calls once this script is there; the others are for the console.
Object.assign(globalThis, {
  App,
  findClass,
  async startClient(host: HTMLElement, settings: Settings): Promise<void> {
    await stage.open(host);
    new Main(settings);
  },
});
