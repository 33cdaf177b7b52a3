// Questions about the player's own buildings.
import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import type { proto } from "../../net/proto";
import { groupBy } from "../../platform/util/groupBy";
import type { BagData } from "../../ui/items/BagData";
import { BuildConts } from "./BuildConts";
import type { BuildData } from "./BuildData";
import type { BuildModel } from "./BuildModel";
import { getBuildGradeInfo, isBuiltBusiness } from "./catalogue";
import type { ProductVo } from "./ProductVo";

/** The model of the player's own estate. In spite of the name, guilds have nothing to do with it. */
export function getGuildModel(): BuildModel {
  return App.ControllerMgr.getCtr(CtrlConst.BuildCtrl).model;
}

const ownList = () => getGuildModel().ownList;
export const ownOfKind = (kind: number) => ownList().filter(({ buildId }) => buildId === kind);

// --- single buildings ---

export const getMyBankInfo = (): BuildData | null => getGuildModel().myBankData;

export const getBuildList = (roleId: string): readonly BuildData[] | undefined =>
  getGuildModel().buildData.get(roleId);

/** How many kinds of buildings these are. They are told apart by name, so the six fields count as one. */
export const countKinds = (buildings: readonly BuildData[] = []): number =>
  new Set(buildings.map(({ cbuildBasic }) => cbuildBasic?.build_nanme)).size;

/** Finds a building by its own id, whatever the function's name says. */
export const getBuildVoByBuildId = (objId: number): BuildData | null => getGuildModel().findOwn(objId);

export const findBuildDataByObjId = (objId: number, roleId = App.roleData.id): BuildData | null =>
  getGuildModel().findBuilding(roleId, objId);

export const findBuildDataById = (kind: number): BuildData | null => ownOfKind(kind)[0] ?? null;

/** The building of a kind with the highest level. */
export const findBestOfKind = (kind: number): BuildData | null =>
  ownOfKind(kind).reduce<BuildData | null>(
    (best, one) => (best && best.getBuildLv() >= one.getBuildLv() ? best : one),
    null,
  );

export const getBuildingDataPB = (kind: number): proto.BuildingDataPB | null =>
  findBuildDataById(kind)?.buildBaseData ?? null;

/** In place of a kind of building while none was found. */
export const NOT_FOUND_YET = -2;

/** The first kind of building that has room for workers. */
export function takeCanRecruitBuild(): number {
  const found = ownList().find(
    ({ cbuildBasic, buildBaseData: base }) => cbuildBasic && base && base.guyNum < base.maxGuyNum,
  );
  return found?.buildId ?? NOT_FOUND_YET;
}

/** The kinds of business that stand, the greatest first: its workers earn most. */
export function getBusinesses(): number[] {
  const own = ownList().filter(({ cbuildBasic }) => isBuiltBusiness(cbuildBasic));
  return [...new Set(own.map(({ buildId }) => buildId))].sort((a, b) => b - a);
}

export const isUnderConstruction = (kind: number): boolean =>
  ownOfKind(kind).some((building) => getBuildTime(building) > 0);

// --- counts and sums ---

/** How many buildings of a kind the player has, and the highest level among them. */
export function getCountByBaseId(kind: number): [count: number, maxLevel: number] {
  const own = ownOfKind(kind);
  return [own.length, Math.max(1, ...own.map((building) => building.getBuildLv()))];
}

export const getMaxLvBuild = (kind: number): number => getCountByBaseId(kind)[1];

export const getSameLvlCount = (kind: number, level: number): number =>
  ownOfKind(kind).filter((building) => building.getBuildLv() === level).length;

/** Whether two buildings of a kind have the same level, and could still rise. */
export const hasTwins = (kind: readonly BuildData[]): boolean =>
  kind.some((one) => {
    const isTwin = (other: BuildData) => other !== one && other.getBuildLv() === one.getBuildLv();
    return !one.checkIsFullLv() && kind.some(isTwin);
  });

export const checkIsFirstCreateBuild = (kind: number, level: number): boolean =>
  ownOfKind(kind).every((building) => building.getBuildLv() < level);

/** Silver a second from all businesses. */
export function getAllBuildGDP(): number {
  const byKind = new Map<number, number>();
  for (const { buildId, buildBaseData, cbuildBasic } of ownList()) {
    if (buildBaseData && cbuildBasic?.built === BuildConts.CANBUILD) {
      byKind.set(buildId, buildBaseData.moneySpeed);
    }
  }
  return [...byKind.values()].reduce((sum, speed) => sum + speed, 0);
}

/** The places for workers in the finished buildings of a kind. */
export function getRecruitlimit(kind: number): number {
  const now = App.TimerMgr.serverUnixtime;
  return ownOfKind(kind).reduce((sum, { entityInfo }) => {
    if (!entityInfo || now < entityInfo.endBuildTime * 1000) return sum;
    return sum + (getBuildGradeInfo(kind, entityInfo.level)?.recruit_limit ?? 0);
  }, 0);
}

// --- times ---

/** Seconds of construction that are left. */
export function getBuildTime({ cbuildBasic, entityInfo }: BuildData): number {
  if (!entityInfo || (cbuildBasic && cbuildBasic.built_time <= 0)) return 0;
  return Math.max(0, entityInfo.endBuildTime - App.TimerMgr.serverUnixtime / 1000);
}

/** Seconds since the last trade. */
export const getLastDrawTime = (): number =>
  (App.TimerMgr.serverUnixtime - getGuildModel().lastDrawTime) / 1000;

// --- the bank ---

/** Silver a second that comes in without taps. */
export function getBankAutoMoneySpeed(): number {
  const grade = getBuildGradeInfo(BuildConts.BANK_ID, getGuildModel().myBankLvl);
  return grade ? grade.smart_click * grade.click_get : 0;
}

// --- goods, crops and the warehouse ---

export const getProductItemData = (id: number): ProductVo | null =>
  getGuildModel().productData.get(id) ?? null;

export const getStoreData = (objId: number): BagData | null =>
  getGuildModel().stroeList.find((item) => item.objId === objId) ?? null;

export const getStoreCount = (itemId: number): number =>
  getGuildModel().stroeList.reduce((sum, item) => (item.id === itemId ? sum + item.getCount() : sum), 0);

export function getCropOn(fieldId: number): ProductVo | null {
  for (const crop of getGuildModel().farmData.values()) {
    if (crop.serviceData.producerId === fieldId) return crop;
  }
  return null;
}

/** The goods on the map, the oldest first. */
const allGoods = () => [...getGuildModel().productData.values()].sort((a, b) => a.buildId - b.buildId);

/** What is still being made, by the building that makes it. */
export const getBuildProQueueList = (): Map<number, ProductVo[]> =>
  groupBy(
    allGoods().filter(({ cd }) => cd > 0),
    ({ serviceData }) => serviceData.producerId,
  );

/** All goods by the kind of building that makes them. */
export function getProList(): Map<number, ProductVo[]> {
  const kindOf = (goods: ProductVo) => getBuildVoByBuildId(goods.serviceData.producerId)?.buildId ?? 0;
  const byKind = groupBy(allGoods(), kindOf);
  byKind.delete(0);
  return byKind;
}

/** 0 without goods, 1 while some are being made, 2 when all wait to be collected. */
export function checkIsInProduct(objId: number): 0 | 1 | 2 {
  const goods = allGoods().filter(({ serviceData }) => serviceData.producerId === objId);
  if (!goods.length) return 0;
  return goods.some(({ cd }) => cd > 0) ? 1 : 2;
}
