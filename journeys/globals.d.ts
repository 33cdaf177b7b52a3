import type { App as Globals } from "../src/core/App";
import type { findClass as find } from "../src/core/registry/classes";

declare global {
  /** Of the client's page. */
  var App: typeof Globals;
  var findClass: typeof find;
}
