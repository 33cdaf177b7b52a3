import { App } from "../../core/App";
import { SingtonCls } from "../../core/SingtonCls";
import { listsIn } from "../../data/lists";
import { CSystemOpen } from "../../data/tables";
import { hasHeroes, tryCondition } from "./conditions";
import { EsystemCondition } from "./EsystemCondition";
import { SystemUtils } from "./SystemUtils";

declare module "../../core/App" {
  interface Managers {
    SysOpenMgr: SystemOpenMgr;
  }
}

export interface OpenState {
  /** The feature is open. */
  readonly val: boolean;
  /** What the player reads if the feature is closed. */
  readonly msg?: string;
}

/**
 * Tells which features the player can use:
 *
 *     if (App.SysOpenMgr.checkIsOpen(EsystemType.Guild, true).val) …
 */
export class SystemOpenMgr extends SingtonCls {
  /**
   * Whether a feature is open. What the server tells counts before the conditions of the table, except for activities.
   * With `showTip`, the player is told why a feature is closed; with `silent`, too, the reason is only returned.
   */
  checkIsOpen(systemId: number, showTip = false, silent = false): OpenState {
    const row = CSystemOpen.take(systemId);
    if (!row) return { val: true };
    const entries = listsIn(row.condition);
    const dependsOnActivity = entries[0]?.[0] === EsystemCondition.CONDITION_15;
    if (!dependsOnActivity && SystemUtils.checkIsOpenBySysId(systemId)) return { val: true };

    let val = true;
    let msg: string | undefined;
    for (const entry of entries) {
      if (entry.length < 2) continue;
      const { isMet, refusal } = tryCondition(row, entry, showTip);
      msg = refusal ?? msg;
      val = isMet;
      if (!val) break;
    }
    val ||= listsIn(row.condition2).some(
      ([kind, count = 0, level = 0]) => kind === EsystemCondition.CONDITION_2 && hasHeroes(count, level),
    );
    if (msg === undefined && row.tips) msg = App.LangMgr.format(row.tips);
    if (!val && msg && showTip && !silent) App.TipsMgr.ScaleTips(msg);
    return { val, msg };
  }

  /** Whether enough of the player's heroes have reached a level. */
  guestCondition(count: number, level: number): boolean {
    return hasHeroes(count, level);
  }

  /** How to get there, as the feature's go-to text says behind its heading "【…】". */
  getBackSuffix(systemId: number): string {
    return CSystemOpen.take(systemId)?.goToDec.split("】")[1] || "暫無";
  }
}
