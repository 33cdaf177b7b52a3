import { App } from "../../core/App";
import { clockText } from "../../core/text/durations";
import { PathConfig } from "../../core/text/PathConfig";
import type { CHomePage } from "../../data/tables";
import { Effect } from "../../engine/avatar/Effect";
import type { Button } from "../../platform/kit/Button";
import type { Loader } from "../../platform/kit/Loader";
import type { Picture } from "../../platform/kit/Picture";
import { ActivityTypeEnum } from "../../ui/activity/ActivityTypeEnum";
import { ActivityUtils } from "../../ui/activity/ActivityUtils";
import { hangBadge } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import { SystemUtils } from "../../ui/open/SystemUtils";
import { LimitTimeGBUtil } from "../giftBags/LimitTimeGBUtil";
import { SevenDayUtil } from "../sevenDays/SevenDayUtil";

export type HomeIcon = Button<{ loader_icon: Loader; redPoint: Picture }>;

/** Notifications after which an entry may come or go. */
export const iconNotes = [
  "UPDATE_ROLE_LVL",
  "UPDATE_SYSTEM_OPEN",
  "UPDATE_ACT_LIST",
  "SevenDay_IsClose_View",
  "LimitTime_Info_Update",
  "LimitRank_Settlement_State_Update",
] as const;

const HALO = "UIT001";

/** The `CHomePage.show` of entries that always show; with any other value they show while their feature is open. */
const ALWAYS = 1;

const hasActivity = (type: ActivityTypeEnum) => () => ActivityUtils.getSameTypeActList(type).length > 0;
const hasRankRace = () => App.LimitRankUtil.isHaveLimitRank();

/** What must be true besides, so that an open feature has anything to show. */
const needs: { readonly [Id in EsystemType]?: () => boolean } = {
  [EsystemType.Hunting]: hasActivity(ActivityTypeEnum.type_hunt),
  [EsystemType.WorldBoss]: hasActivity(ActivityTypeEnum.type_world_boss),
  [EsystemType.Rank_activity]: () => hasRankRace() || App.LimitRankUtil.judgeIsHaveSettlement(),
  [EsystemType.King_Bulletin]: hasRankRace,
  [EsystemType.Limit_Time_Gift_Bag]: () => !LimitTimeGBUtil.allGBIsOutDate(),
};

export function isShown({ id, show }: CHomePage): boolean {
  if (show === ALWAYS) return true;
  // The seven days run from the first login on, whatever is open.
  if (id === EsystemType.Seven_Day_Login) return !SevenDayUtil.Model.isCloseView;
  return SystemUtils.checkIsOpenBySysId(id) && (needs[id as EsystemType]?.() ?? true);
}

/** How long an entry's offer still lasts; empty for all but one. */
export function timeLeft({ id }: CHomePage): string {
  const leftMs = id === EsystemType.Limit_Time_Gift_Bag && LimitTimeGBUtil.remainMinTime();
  return leftMs ? clockText(Math.ceil(leftMs / 1000)) : "";
}

/** The features behind entries that lead to several of them. */
const inside: { readonly [Id in EsystemType]?: readonly EsystemType[] } = {
  [EsystemType.Limit_Reward_Main_ICON]: [
    EsystemType.Limit_Recharge,
    EsystemType.Limit_Reward,
    EsystemType.Secret_Volume,
    EsystemType.Fund_Wish,
    EsystemType.Ten_Million,
  ],
  [EsystemType.Hunting]: [EsystemType.WorldBoss],
};

/** Draws an entry on its icon, which may have shown another one before. */
export function drawIcon(icon: HomeIcon, row: CHomePage): void {
  icon.data = row;
  icon.title = row.button_name;
  icon.parts.loader_icon.url = PathConfig.getFuncIcon(row.id);
  hangBadge(icon, [row.id, ...(inside[row.id as EsystemType] ?? [])]);
  showHalo(icon, row.effect === 1 || row.id === EsystemType.Rank_activity);
}

function showHalo(icon: HomeIcon, isWanted: boolean): void {
  const halo = icon.getChildByName(HALO);
  if (halo && !isWanted) halo.dispose();
  if (halo || !isWanted) return;
  const { loader_icon } = icon.parts;
  const { x, y, width, height } = loader_icon;
  // The halo lies below the name, which stays readable.
  const effect = icon.addChildAt(new Effect(), icon.children.indexOf(loader_icon) + 1);
  effect.name = HALO;
  effect.setXY(x + width / 2, y + height / 2);
  effect.loadEffect(HALO);
}
