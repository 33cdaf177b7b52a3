// Buildings on the map that the guide and the panels point at.
import { App } from "../../core/App";
import { Util } from "../../core/util/Util";
import { ItemModeData } from "../../engine/map/ItemModeData";
import { MainSceneData } from "../../engine/map/MainSceneData";
import type { Build } from "../../estate/Build";
import { EsystemType } from "../../ui/open/EsystemType";
import { BuildConts } from "./BuildConts";
import { BuildData } from "./BuildData";
import { checkBuildIsOpen } from "./businesses";
import { isBusiness } from "./catalogue";
import { EBuildType } from "./EBuildType";
import { checkIsInProduct, getBuildTime, getGuildModel } from "./ownBuildings";

const NOTHING_PLANTED = -1;

/** The displays on the map that have a record, in the order in which they were placed. */
const sprites = () =>
  (MainSceneData.instance.itemDisplayQueue as readonly Build[]).filter(
    (sprite) => sprite.data instanceof BuildData,
  ) as (Build & { data: BuildData })[];

const isMovable = ({ model }: Build) =>
  model.interType === ItemModeData.INTER_CLICK_MOVE || model.interType === ItemModeData.INTER_MOVE;

/** Whether two buildings can merge. */
export function areTwins(building: BuildData, { entityInfo, buildBaseData }: BuildData): boolean {
  return (
    !!entityInfo &&
    entityInfo.id !== building.objId &&
    entityInfo.level === building.getBuildLv() &&
    buildBaseData?.baseId === building.buildBaseData?.baseId
  );
}

/** Whether a building could merge at once. Goods on the map keep buildings from it. */
export const hasFreeTwin = (building: BuildData): boolean =>
  !building.checkIsFullLv() &&
  !checkIsInProduct(building.objId) &&
  getGuildModel().ownList.some((one) => areTwins(building, one) && !checkIsInProduct(one.objId));

/** The buildings on the map with which a building can merge. */
export const findSameLvBuilds = (building: BuildData): Build[] =>
  sprites().filter((sprite) => isMovable(sprite) && areTwins(building, sprite.data));

/** The nearest building with which one can merge, and which has no goods on the map. */
export function getSameLvBuildExcludeCurrBuild({ data, x, y }: Build): Build | null {
  if (!(data instanceof BuildData)) return null;
  let nearest: Build | null = null;
  let shortest = Number.POSITIVE_INFINITY;
  for (const twin of findSameLvBuilds(data)) {
    const distance = Util.disXY(x, y, twin.x, twin.y);
    if (distance >= shortest || checkIsInProduct(twin.data?.objId ?? -1)) continue;
    nearest = twin;
    shortest = distance;
  }
  return nearest;
}

/** The building of a kind with the highest level. */
export function findHideLvlBuildById(kind: number): Build | null {
  let best: (Build & { data: BuildData }) | null = null;
  for (const sprite of sprites()) {
    if (sprite.data.buildId !== kind || sprite.data.isProduct) continue;
    if (!best || sprite.data.getBuildLv() > best.data.getBuildLv()) best = sprite;
  }
  return best;
}

/** A finished building of a kind, preferably one that could merge at once. */
export function findFinished(kind: number): Build | null {
  const finished = sprites().filter(({ data }) => data.buildId === kind && !getBuildTime(data));
  return finished.find(({ data }) => hasFreeTwin(data)) ?? finished[0] ?? null;
}

/** The first business that can take another hero. */
export function findCanAppointBuild(): Build | null {
  const places = App.SysOpenMgr.checkIsOpen(EsystemType.BUILD_WEIREN_5).val ? 5 : 4;
  const hasRoom = ({ data: { cbuildBasic, buildBaseData } }: { data: BuildData }) =>
    !!cbuildBasic && isBusiness(cbuildBasic) && !!buildBaseData && buildBaseData.guestList.length < places;
  return sprites().find(hasRoom) ?? null;
}

/** An open field on which nothing grows; without one, the first field. */
export function findFaramlandBuild(): Build | null {
  const empty = sprites().find(
    ({ data, plantId }) =>
      data.cbuildBasic?.type === EBuildType.FARMLAND &&
      checkBuildIsOpen(data.buildId) &&
      plantId === NOTHING_PLANTED,
  );
  return empty ?? App.LayerMgr.mainScene?.findBuildById(BuildConts.farmland1) ?? null;
}
