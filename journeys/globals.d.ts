import type { Classes, Panels } from "../build/types/classes";
import type { App as Globals } from "../src/core/App";

declare global {
  /** The client's globals, in its page. */
  var App: typeof Globals;
  /** Finds every class once the game's script has loaded. */
  var findClass: <Name extends keyof Classes>(name: Name) => Classes[Name];
  /** Finds a panel that shows. */
  var viewOf: <Name extends keyof Panels>(name: Name) => Panels[Name];
  /** Set during a double tap, when the screen mustn't run ahead. */
  var isHasty: boolean;
}
