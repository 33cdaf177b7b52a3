import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { EsystemType } from "../open/EsystemType";
import { jumps } from "./jumps";
import { MainDownIconEnum } from "./MainDownIconEnum";
import { moveToBuild, type Wanted } from "./moveToBuild";

/** Features that decide about a jump before the panels are closed. If they return nothing, it goes on as usual. */
const decisions: { readonly [Id in EsystemType]?: () => boolean | undefined } = {
  [EsystemType.Inspire]() {
    if (!App.ViewMgr.isShow("PassBargainPanel")) {
      NotificationMgr.sendNotification("OPEN_MAIN_DOWN_ICON", MainDownIconEnum.GUAN_QIA);
      App.ViewMgr.openPanel("PassBargainPanel");
    }
    return true;
  },
  [EsystemType.GUILD_JOB]() {
    if (App.GuildUtils.Model.myGuildId) return undefined;
    App.TipsMgr.ErrorInfo("當前沒有公會");
    return false;
  },
  [EsystemType.Act]: () => false,
  [EsystemType.TEMP_BAK]() {
    App.TipsMgr.ScaleTips("还没配跳转");
    return false;
  },
};

/** Leads the player to features and buildings. */
export class JumpUtils {
  /**
   * Closes the panels and opens a feature; some take parameters, mostly the page to show. False when there was no way;
   * in most cases, the player has been told why.
   */
  static jumpToView(systemId: number, params: readonly unknown[] | null = null): boolean {
    if (!App.SysOpenMgr.checkIsOpen(systemId, true).val) return false;
    const decided = decisions[systemId as EsystemType]?.();
    if (decided !== undefined) return decided;
    App.ViewMgr.cleanAndShowScene();
    const jump = jumps[systemId as EsystemType];
    if (jump) jump(params ?? []);
    else App.TipsMgr.ScaleTips("暫無");
    return !!jump;
  }

  /** Moves to a building of the estate and, for most, opens what tells about it. */
  static moveToBuild(wanted: Wanted): void {
    moveToBuild(wanted);
  }
}
