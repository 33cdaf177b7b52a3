import * as components from "./components";
import * as costs from "./costs";
import * as names from "./names";
import * as numbers from "./numbers";
import * as redPoints from "./redPoints";

/** What every screen writes and shows in the same way: `EuiUtils.overLength(silver)`. */
export const EuiUtils = { ...numbers, ...names, ...costs, ...components, ...redPoints };
