// Which businesses a player can build and when their profits are due.
import { App } from "../../core/App";
import { rowsOf } from "../../data/rows";
import { settings } from "../../data/settings";
import { CBuildingBasic, CBuildingGrade } from "../../data/tables";
import { send } from "../../net/send";
import { tellNews } from "../../ui/badge/news";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { BuildConts } from "./BuildConts";
import type { BuildData } from "./BuildData";
import { type Grade, getBuildGradeInfo, getMinMaxTime, isBuiltBusiness } from "./catalogue";
import { canPay, priceOf } from "./costs";
import { EBuildType } from "./EBuildType";
import {
  findBuildDataById,
  getAllBuildGDP,
  getBuildList,
  getCountByBaseId,
  getGuildModel,
  getLastDrawTime,
  getMaxLvBuild,
  getMyBankInfo,
} from "./ownBuildings";

const QUICK_BUILD_ON = 1;
const FIRST_KIND = 1;

// --- opened kinds ---

export const checkBuildIsOpen = (kind: number): boolean => getGuildModel().opendIdList.includes(kind);

/** The greatest business kind that is open; −1 without one. */
export function getMaxBuildId(): number {
  return Math.max(
    -1,
    ...getGuildModel().opendIdList.filter((id) => isBuiltBusiness(CBuildingBasic.take(id))),
  );
}

/** The kind after the greatest open one, if there is such a kind. */
export function getNextOpenBuild(): number | undefined {
  const last = getMaxBuildId();
  return last < 0 ? FIRST_KIND : CBuildingBasic.take(last + 1)?.id;
}

/** What the build tool offers: each kind at the level that would be built. */
export function getToolList(): Grade[] {
  const last = getMaxBuildId();
  const reach = last + (CBuildingBasic.take(last)?.display ?? 0);
  if (last <= 0) return [];
  const isQuick = getGuildModel().quickStatus === QUICK_BUILD_ON;
  return rowsOf(CBuildingGrade).filter(({ build_id, level }) => {
    const kind = CBuildingBasic.take(build_id);
    if (kind?.built !== BuildConts.CANBUILD || kind.type === EBuildType.DECORATE || build_id > reach)
      return false;
    return level === (isQuick ? quickLevel(build_id) : 1);
  });
}

/** The level that is built at once beside the best building of the kind; 0 for none. */
function quickLevel(kind: number): number {
  const best = getBuildGradeInfo(kind, getMaxLvBuild(kind));
  return CBuildingGrade.take(best?.FastBuild || null)?.level ?? 0;
}

// --- what can be had now ---

/** How many buildings of a kind there are, and how many there may be at the level of the highest. */
export function getRoomFor(kind: number): { count: number; limit: number } {
  const [count, maxLevel] = getCountByBaseId(kind);
  return { count, limit: getBuildGradeInfo(kind, maxLevel)?.limit ?? 0 };
}

/** Whether one more can be built beside those that stand. */
export function canSceneBuildCreateById(kind: number): boolean {
  const first = findBuildDataById(kind);
  if (!first || !isBuiltBusiness(CBuildingBasic.take(kind)) || first.checkIsFullLv()) return false;
  const { count, limit } = getRoomFor(kind);
  return count < limit && canPay(first.getCreateBuildCost());
}

/** Whether a badge reminds a new player to build. */
export function checkCanBuildRed(): boolean {
  if (App.roleData.lvl > settings.buildBadgeLevel || !getBuildList(App.roleData.id)) return false;
  return getGuildModel().opendIdList.some((id) => {
    const kind = CBuildingBasic.take(id);
    if (!isBuiltBusiness(kind)) return false;
    const first = findBuildDataById(id);
    return first ? !first.checkIsFullLv() && canPay(first.getCreateBuildCost()) : canPay(priceOf(kind));
  });
}

export function checkCanUpBank(): boolean {
  const bank = getMyBankInfo();
  return !!bank && !bank.checkIsFullLv() && !bank.missingOwnerLevel && canPay(bank.getUpLvlCost());
}

export const getBuildSceneRedPoint = (): boolean =>
  checkCanUpBank() || RedPointUtil.getPoinFlagBySysId(EsystemType.BuildScene);

tellNews(EsystemType.BuildScene, {
  test: getBuildSceneRedPoint,
  changedBy: ["Build_RedPoint_Update", "UPDATE_ITEM", "UPDATE_ROLE_SILVER"],
});

/** Tells the server that the player lacks the means, which may bring an offer. */
export function reqCreateLimit(buildingId: number): void {
  send("CSCheckBuildingLimit", { buildingId });
}

// --- profits ---

export const makesProfit = ({ cbuildBasic, buildBaseData }: BuildData): boolean =>
  isBuiltBusiness(cbuildBasic) && !!buildBaseData?.moneySpeed;

/** Whether the businesses have worked long enough since the last sale for another one. */
export const canSellProfits = (): boolean => getAllBuildGDP() > 0 && getLastDrawTime() >= getMinMaxTime();

/** When the profit of a kind was last collected, in seconds of server time. */
export const getLastGetTime = (kind: number): number | undefined =>
  getGuildModel().buildingProfitData.get(kind);

/** Milliseconds since the profit of a kind can be collected; negative until then. */
export function getProductTime(kind: number): number | undefined {
  const last = getLastGetTime(kind);
  if (last === undefined) return undefined;
  return App.TimerMgr.serverUnixtime - (last + getMinMaxTime()) * 1000;
}

// --- cards of the build tool ---

export function getBuildSkewY(kind: number): boolean {
  return getGuildModel().buildSkewYData.get(kind) ?? false;
}

export function setBuildSkewY(kind: number, showsBack: boolean): void {
  getGuildModel().buildSkewYData.set(kind, showsBack);
}

export function resetBuildSkewY(): void {
  getGuildModel().buildSkewYData.clear();
}
