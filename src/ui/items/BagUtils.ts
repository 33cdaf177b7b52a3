import { App } from "../../core/App";
import { packageRewardFormat, showComRewardDialog } from "../reward/awards";
import * as cells from "./cells";
import * as crafting from "./crafting";
import * as openers from "./openers";
import * as records from "./records";
import * as requests from "./requests";
import { showTips } from "./tooltip";

declare module "../../core/App" {
  interface SharedObjects {
    BagUtils: typeof BagUtils;
  }
}

/** Everything that other features need of items: `BagUtils.getCountById(BagConsts.Satin)`. */
export const BagUtils = {
  ...records,
  ...crafting,
  ...cells,
  ...requests,
  ...openers,
  showTips,
  packageRewardFormat,
  showComRewardDialog,
};

App.BagUtils = BagUtils;
