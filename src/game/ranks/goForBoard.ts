import { App } from "../../core/App";
import type { PanelName } from "../../core/registry/PanelResCfg";
import { CTopGuide } from "../../data/tables";
import { TaskUtil } from "../tasks/TaskUtil";

/** Leads to where a board's value is earned, and closes `panel`, which holds the button. */
export function goForBoard(type: number, panel: PanelName): void {
  const row = CTopGuide.take(type);
  const forScreen = () => {
    for (const name of [panel, "RankMainView"] as const) App.ViewMgr.closePanel(name);
  };
  if (row) TaskUtil.goBy(row, { forScreen });
}
