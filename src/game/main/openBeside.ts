import { App } from "../../core/App";
import type { PanelName } from "../../core/registry/PanelResCfg";

/** Opens a panel that the player didn't ask for: one that he waits for still opens, too. */
export function openBeside(name: PanelName, params: unknown[] | null = null): void {
  const { ViewMgr } = App;
  const lastWish = ViewMgr.currShowPanelName;
  ViewMgr.openPanel(name, params, true);
  ViewMgr.currShowPanelName = lastWish;
}
