import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { ActivityTypeEnum } from "../../ui/activity/ActivityTypeEnum";
import { ActivityUtils } from "../../ui/activity/ActivityUtils";
import { WorldBossUtil } from "./WorldBossUtil";
import type { WorldServantData } from "./WorldServantData";

/** Whether an attack is possible; if not, a tip says why. The other activity may have begun meanwhile. */
export function canAttack(type: ActivityTypeEnum, hero: WorldServantData | null | undefined): boolean {
  const { actId = 0, actType, monster_hit_point = 0 } = WorldBossUtil.Model.worldBossData ?? {};
  if (actType !== type || monster_hit_point <= 0 || !ActivityUtils.actIsOpen(actId)) {
    const isBoss = type === ActivityTypeEnum.type_world_boss;
    App.TipsMgr.ScaleTips(App.LangMgr.format(isBoss ? CTextId.cId_421001 : CTextId.cId_422007));
    return false;
  }
  if (!hero) App.TipsMgr.ScaleTips("无可上阵英雄");
  return !!hero;
}
