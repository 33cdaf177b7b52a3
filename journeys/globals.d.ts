import type { App as Globals } from "../src/core/App";

declare global {
  /** Of the client's page. */
  var App: typeof Globals;
}
