import { App } from "../../core/App";

type Introduction = "EmployHeroIntroPanel" | "EmployBosomIntroducePanel";

/** The introductions lead to each other: the one below may still be about somebody else. */
export function openAnew(panel: Introduction, entryId: number): void {
  App.ViewMgr.closePanel(panel);
  App.ViewMgr.openPanel(panel, [entryId]);
}
