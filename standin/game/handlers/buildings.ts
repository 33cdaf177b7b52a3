import { pairsIn } from "../../../src/data/lists";
import { CBuildingBasic, CItem } from "../../../src/data/tables";
import { BuildConts } from "../../../src/game/buildings/BuildConts";
import {
  getBuildGradeInfo,
  getMinMaxTime,
  getNeedMoney,
  ownerLevelFor,
} from "../../../src/game/buildings/catalogue";
import type { proto } from "../../../src/net/proto";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { attributes } from "../attributes";
import { setBadgesIn } from "../badges";
import { countDeed, deeds } from "../deeds";
import { type Building, type Estate, estateOf } from "../Estate";
import { type Feature, perRole } from "../Feature";
import { helped, policies } from "../policies";
import { Role } from "../Role";

const WAREHOUSE = 3;
const SPEED_UP_SECONDS = 30;
/** The reward for catching a troublemaker: this many seconds of income, and some silver at least. */
const [TROUBLE_SECONDS, TROUBLE_REWARD] = [30, 100];
/** The part of the income that waits as profit. */
const PROFIT_SHARE = 0.1;

const wealth = ({ id, moneySpeed, gold, silver }: Role) => ({ roleId: id, moneySpeed, gold, silver });

/** The castle in a town has the level of its owner. */
const townOf = (role: Role): Building[] =>
  estateOf(role).buildings.map((building) =>
    building.baseId === BuildConts.CASTLE_ID ? { ...building, level: role.level } : building,
  );

function profitOf(estate: Estate, baseId: number, sinceSeconds: number): number {
  const seconds = Math.min(estate.seconds - sinceSeconds, getMinMaxTime(false));
  return Math.floor((estate.data(baseId).moneySpeed ?? 0) * seconds * PROFIT_SHARE);
}

const roadsWithout = ({ roads }: Estate, points: readonly proto.Point[]) =>
  roads.filter((road) => !points.some(({ gx, gy }) => gx === road.gx && gy === road.gy));

/** The kinds of buildings that the player was told he can build. */
const knownKinds = perRole((role) => new Set(buildableKinds(role)));
const buildableKinds = (role: Role) =>
  estateOf(role).openKinds.filter((id) => CBuildingBasic.take(id)?.built === BuildConts.CANBUILD);

/** Whatever the player does may change what the buildings earn, and open new kinds. */
export function afterwards(role: Role): void {
  estateOf(role).updateIncome();
  const known = knownKinds(role);
  const opened = buildableKinds(role).filter((id) => !known.has(id));
  for (const id of opened) known.add(id);
  if (opened.length) setBadgesIn(role, EsystemType.BuildScene, true, opened);
}

export const answers: Feature["answers"] = {
  CSGetBuildingList(role) {
    const estate = estateOf(role);
    estate.makeTrouble();
    role.earn();
    role.reply("SCGetBuildingList", {
      roleData: wealth(role),
      buidingList: estate.kinds.map((id) => estate.tell(id)),
      buildingEntityList: townOf(role),
      lastDrawTime: estate.lastTrade,
      proItemList: [...estate.products.values()],
      eventObjList: estate.troublemakers,
      quickBuild: estate.quickBuild,
    });
  },

  CSGetOthersBuildingList(role, { roleId }) {
    // Every name in a list has a town behind it, even that of somebody who is only made up.
    const host = role.server.role(roleId) ?? new Role(role.server, roleId, "", 1);
    const estate = estateOf(host);
    estate.makeTrouble();
    role.send("SCGetOthersBuildingList", {
      roleData: wealth(host),
      buildingEntityList: townOf(host),
      proItemList: [...estate.products.values()],
      eventObjList: estate.troublemakers,
      pathPointList: estate.roads,
    });
  },

  // --- building and arranging ---

  CSCheckBuildingOpen(role) {
    role.send("SCOpenBuildingId", { opendIdList: estateOf(role).openKinds });
  },

  CSBuildBuilding(role, { baseId, gx, gy, flip }) {
    const estate = estateOf(role);
    const built = estate.build(baseId, gx, gy, flip);
    role.reply("SCBuildBuilding", built && { buildingData: estate.tell(baseId), buildingEntityData: built });
  },

  CSMoveBuilding(role, { id, tgx, tgy }) {
    const building = estateOf(role).find(id);
    if (building) Object.assign(building, { gx: tgx, gy: tgy });
    role.reply("SCMoveBuilding", !!building, { id, tgx, tgy });
  },

  CSFlipBuilding(role, { id, flip }) {
    const building = estateOf(role).find(id);
    if (!building) return;
    building.flip = flip;
    role.send("SCFlipBuilding", { id, flip });
  },

  CSMergeBuilding(role, { startId, targetId }) {
    const estate = estateOf(role);
    const target = estate.find(targetId);
    if (!target || !estate.merge(estate.find(startId), target)) return role.refuse("SCMergeBuilding");
    countDeed(role, deeds.merge);
    const { level, baseId } = target;
    role.reply("SCMergeBuilding", {
      id: targetId,
      removeId: startId,
      level,
      buildingData: estate.tell(baseId),
    });
  },

  CSOneKeyMerge(role, { id }) {
    const estate = estateOf(role);
    const chosen = estate.find(id);
    if (chosen) countDeed(role, deeds.merge, estate.mergeAll(chosen));
    role.send("SCOneKeyMerge", {
      buidingList: estate.kinds.map((kind) => estate.tell(kind)),
      buildingEntityList: townOf(role),
    });
  },

  CSBuildSpeedUp(role, { id }) {
    const estate = estateOf(role);
    const building = estate.find(id);
    if (!building) return;
    estate.hurry(building, SPEED_UP_SECONDS);
    role.send("SCBuildSpeedUp", { id, endBuildTime: building.endBuildTime });
  },

  CSQuickBuild(role, { quickBuild }) {
    const isKnown = quickBuild === 1 || quickBuild === 2;
    if (isKnown) estateOf(role).quickBuild = quickBuild;
    role.reply("SCQuickBuild", isKnown, { quickBuild });
  },

  // --- the bank ---

  CSUpgrade(role, { id }) {
    const estate = estateOf(role);
    const building = estate.find(id);
    const grade = building && getBuildGradeInfo(building.baseId, building.level);
    const price = pairsIn(grade?.consume_level);
    if (
      !grade ||
      !building.level ||
      !price.length ||
      !getBuildGradeInfo(building.baseId, building.level + 1) ||
      role.level < ownerLevelFor(grade) ||
      !role.bag.pay(price)
    )
      return role.refuse("SCUpgrade");
    building.level++;
    role.reply("SCUpgrade", {
      buildingData: estate.tell(building.baseId),
      buildingEntityData: building,
    });
  },

  CSClickBank(role, { clickCount }) {
    role.change({ silver: (estateOf(role).bankGrade?.click_get ?? 0) * clickCount });
    countDeed(role, deeds.clickBank, clickCount);
  },

  // --- work and profits ---

  CSRecruit(role, { baseId, count }) {
    const estate = estateOf(role);
    const work = estate.work(baseId);
    const hasRoom = work.workers + count <= (estate.data(baseId).maxGuyNum ?? 0);
    const price = getNeedMoney(baseId, work.workers, count);
    const hired = hasRoom && role.bag.pay([[attributes.silver, price]]);
    if (hired) {
      work.workers += count;
      helped(role, policies.hiring, "silver", price);
    }
    role.reply("SCRecruit", !!hired, { buildingData: estate.tell(baseId) });
  },

  CSAppointGuest(role, { baseId, guestIdList }) {
    const estate = estateOf(role);
    for (const kind of estate.kinds) {
      const work = estate.work(kind);
      work.heroes = work.heroes.filter((id) => !guestIdList.includes(id));
    }
    estate.work(baseId).heroes = guestIdList;
    role.reply("SCAppointGuest", {
      baseId,
      guestList: estate.data(baseId).guestList,
      buildingData: estate.businesses.map((kind) => estate.tell(kind)),
    });
  },

  CSGetBuildingProfit(role, { baseId }) {
    const estate = estateOf(role);
    const work = estate.work(baseId);
    const profitCount = profitOf(estate, baseId, work.lastProfit);
    work.lastProfit = estate.seconds;
    if (profitCount) countDeed(role, deeds.takeProfit);
    role.change({ silver: profitCount });
    role.send("SCGetBuildingProfit", {
      buildingProfit: { baseId, profitCount, lastProfitTime: work.lastProfit },
    });
  },

  CSProfitList(role) {
    const estate = estateOf(role);
    const since = Math.floor(estate.lastTrade / 1000);
    role.send("SCProfitList", {
      profitList: estate.businesses.map((baseId) => ({
        baseId,
        profitCount: profitOf(estate, baseId, since),
      })),
      lastDrawTime: estate.lastTrade,
    });
  },

  CSProfitTrade(role) {
    const estate = estateOf(role);
    const since = Math.floor(estate.lastTrade / 1000);
    const getSilverCount = estate.businesses.reduce((sum, id) => sum + profitOf(estate, id, since), 0);
    estate.lastTrade = role.server.now();
    role.change({ silver: getSilverCount });
    countDeed(role, deeds.takeProfit);
    role.send("SCProfitTrade", { lastDrawTime: estate.lastTrade, getSilverCount });
  },

  // --- goods, crops and the warehouse ---

  CSProduce(role, { id, gx, gy }) {
    const estate = estateOf(role);
    const mapProItem = estate.produce(estate.find(id), gx, gy);
    if (mapProItem) countDeed(role, deeds.produce);
    role.reply("SCProduce", !!mapProItem, { mapProItem });
  },

  CSPlant(role, { id, plantBaseId }) {
    const estate = estateOf(role);
    const field = estate.find(id);
    const plant = estate.produce(field, field?.gx ?? 0, field?.gy ?? 0, plantBaseId);
    if (plant) countDeed(role, deeds.plant);
    role.reply("SCPlant", !!plant, { plant });
  },

  CSOneKeyGetProItem(role, { id }) {
    const estate = estateOf(role);
    const collected = estate.collect(estate.productsOf(id));
    countDeed(role, deeds.collect, collected.length);
    role.reply("SCOneKeyGetProItem", !!collected.length, {
      id: collected.map((goods) => goods.id),
      type: BuildConts.PRODUCTTYPE1,
    });
  },

  CSGetProItem(role, { id }) {
    const estate = estateOf(role);
    const [crop] = estate.collect([estate.products.get(id)]);
    if (crop) countDeed(role, deeds.collect);
    role.reply("SCGetProItem", !!crop, { id, type: crop?.type });
  },

  CSRemoveMapProItem(role, { rmList }) {
    for (const { id } of rmList) estateOf(role).products.delete(id);
    role.reply("SCRemoveMapProItem", { rmList });
  },

  CSGetStoreItemList(role) {
    const stored = role.bag.all.filter(({ baseId }) => CItem.take(baseId)?.bagId === WAREHOUSE);
    role.send("SCGetStoreItemList", {
      proItemList: stored.map(({ objId, baseId, count }) => ({ id: objId, baseId, count })),
    });
  },

  // --- roads ---

  CSGetMapPath(role) {
    role.send("SCGetMapPath", { pathPointList: estateOf(role).roads });
  },

  CSUpdateMapPath(role, { pathPointList }) {
    const estate = estateOf(role);
    estate.roads = [...roadsWithout(estate, pathPointList), ...pathPointList];
    role.send("SCUpdateMapPath");
  },

  CSRemoveMapPath(role, { pathPointList }) {
    const estate = estateOf(role);
    estate.roads = roadsWithout(estate, pathPointList);
    role.send("SCRemoveMapPath");
  },

  // --- troublemakers ---

  CSRemoveMole(role, { roleId, id }) {
    if (!estateOf(role.server.role(roleId) ?? role).catchTroublemaker(id)) return;
    role.send("SCRemoveMole", { roleId, id });
    role.bag.reward([[attributes.silver, Math.max(TROUBLE_REWARD, role.moneySpeed * TROUBLE_SECONDS)]], 1);
  },
};
