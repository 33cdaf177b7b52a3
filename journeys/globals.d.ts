import type { Panels } from "../build/types/classes";
import type { App as Globals } from "../src/core/App";
import type { findClass as find } from "../src/core/registry/classes";

declare global {
  /** Of the client's page. */
  var App: typeof Globals;
  var findClass: typeof find;
  /** The panel of that name, which shows. */
  var viewOf: <Name extends keyof Panels>(name: Name) => Panels[Name];
  /** The next tap comes before anybody can think. */
  var isHasty: boolean;
}
