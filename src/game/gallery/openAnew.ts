import { App } from "../../core/App";

type Introduction = "EmployHeroIntroPanel" | "EmployBosomIntroducePanel";

/** Opens an introduction anew. The two lead to each other, so the one that is open below may be about somebody else. */
export function openAnew(panel: Introduction, entryId: number): void {
  App.ViewMgr.closePanel(panel);
  App.ViewMgr.openPanel(panel, [entryId]);
}
