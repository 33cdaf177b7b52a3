import type { Classes, Panels } from "../build/types/classes";
import type { App as Globals } from "../src/core/App";

declare global {
  /** Of the client's page. */
  var App: typeof Globals;
  /** Once the game has begun all are there. */
  var findClass: <Name extends keyof Classes>(name: Name) => Classes[Name];
  /** The panel of that name, which shows. */
  var viewOf: <Name extends keyof Panels>(name: Name) => Panels[Name];
  /** The next tap comes before anybody can think. */
  var isHasty: boolean;
}
