import { App } from "../../core/App";
import { CBuildingBasic } from "../../data/tables";
import type { proto } from "../../net/proto";
import { send } from "../../net/send";
import { BuildConts } from "./BuildConts";
import { BuildData } from "./BuildData";
import { getBuildGradeInfo, isBusiness } from "./catalogue";
import { EBuildType } from "./EBuildType";
import { ProductModel } from "./ProductModel";

const QUICK_BUILD_OFF = 2;

/**
 * The buildings of an estate with all that the server tells of them. One model holds the player's own, another those of
 * the estates that are visited.
 */
export class BuildModel extends ProductModel {
  /** Buildings and troublemakers by role. */
  readonly buildData = new Map<string, BuildData[]>();
  readonly eventData = new Map<string, proto.MapEventObjPB[]>();

  myBankData: BuildData | null = null;
  /** The bank's level by the last full list or the role data. Upgrades don't change it. */
  myBankLvl = 0;

  // --- by the kind of building ---
  readonly guestListData = new Map<number, proto.AppointGuestData[]>();
  /** When the profit of a kind was last collected, in seconds of server time. */
  readonly buildingProfitData = new Map<number, number>();
  /** Whether the client waits for a collection that it has asked for by itself. */
  readonly reqTypes = new Map<number, boolean>();
  /** Which cards of the build tool show their back. */
  readonly buildSkewYData = new Map<number, boolean>();
  /** The kinds that the server has opened. */
  opendIdList: readonly number[] = [];
  /** The number of the player's businesses. It decides where a new player is offered the next one. */
  myBuildCount = 0;

  profitList: readonly proto.BuildingProfitPB[] = [];
  /** Server time in milliseconds of the last trade. */
  lastDrawTime = 0;

  /** With 1, the player builds a higher level at once; with 2, the first. */
  quickStatus = QUICK_BUILD_OFF;
  /** The `quickStatus` that the server granted last. */
  grantedQuickStatus = QUICK_BUILD_OFF;

  // --- what the panels of buildings show ---
  leftMainStatus = false;
  needOpenBuildId: number | undefined;

  get ownList(): readonly BuildData[] {
    return this.buildData.get(App.roleData.id) ?? [];
  }

  findOwn(objId: number): BuildData | null {
    return this.findBuilding(App.roleData.id, objId);
  }

  findBuilding(roleId: string, objId: number): BuildData | null {
    return this.buildData.get(roleId)?.find((building) => building.objId === objId) ?? null;
  }

  // --- whole estates ---

  updateBuildList({
    roleData,
    buidingList,
    buildingEntityList,
    lastDrawTime,
  }: proto.SCGetBuildingList): void {
    const roleId = roleData?.roleId || App.roleData.id;
    if (roleData && roleId === App.roleData.id) {
      const { moneySpeed, gold, silver } = roleData;
      Object.assign(App.roleData, { moneySpeed, gold, silver });
    }
    this.updatebuildBaseList(buidingList, buildingEntityList, roleId);
    this.lastDrawTime = lastDrawTime;
  }

  /** On a visited estate the buildings are known, but not what they earn. */
  initOtherBuildList(message: proto.SCGetOthersBuildingList): void {
    const { roleData, buildingEntityList, proItemList, eventObjList } = message;
    if (!roleData) return;
    const { roleId } = roleData;
    this.updatebuildBaseList([], buildingEntityList, roleId);
    this.productData.clear();
    this.farmData.clear();
    this.updateProductList(proItemList, roleId);
    this.eventData.set(roleId, eventObjList);
  }

  updateBuildEventList({ roleData, eventObjList }: proto.SCGetBuildingList): void {
    this.eventData.set(roleData?.roleId || App.roleData.id, eventObjList);
  }

  updatebuildBaseList(
    bases: readonly proto.BuildingDataPB[],
    entities: readonly proto.BuildingEntityDataPB[],
    roleId: string,
  ): void {
    const byKind = new Map(bases.map((base) => [base.baseId, base]));
    for (const base of bases) {
      this.guestListData.set(base.baseId, base.guestList);
      this.updateProfitData(base.buildingProfit);
    }
    const list: BuildData[] = [];
    for (const entity of entities) {
      const building = makeBuilding(entity, byKind.get(entity.baseId));
      if (!building) continue;
      building.buildType = entity.buildType;
      list.push(building);
      if (building.cbuildBasic?.type !== EBuildType.BANK) continue;
      this.myBankData = building;
      this.myBankLvl = entity.level;
    }
    this.buildData.set(roleId, list);
  }

  updateMyBuildCount(entities: readonly proto.BuildingEntityDataPB[]): void {
    this.myBuildCount = entities.filter(({ baseId }) => {
      const kind = CBuildingBasic.take(baseId);
      return !!kind && isBusiness(kind);
    }).length;
  }

  // --- what a kind has in common ---

  /** Gives all buildings of a kind its new record. Kinds that aren't in the list keep theirs. */
  updateBaseData(bases: readonly proto.BuildingDataPB[]): void {
    const byKind = new Map(bases.map((base) => [base.baseId, base]));
    for (const building of this.ownList) {
      building.buildBaseData = byKind.get(building.buildId) ?? building.buildBaseData;
    }
  }

  updateGuyNum(baseId: number, add: number): void {
    const base = this.ownList.find(({ buildId }) => buildId === baseId)?.buildBaseData;
    if (base) base.guyNum += add;
  }

  /** Appoints heroes to a kind of building. They leave any other, since a hero works in one kind at a time. */
  updateGuestData(baseId: number, heroes: proto.AppointGuestData[]): void {
    const appointed = new Set(heroes.map((hero) => hero.baseId));
    // The lists belong to the records of the kinds, so they are changed in place.
    for (const list of this.guestListData.values()) {
      const others = list.filter((hero) => !appointed.has(hero.baseId));
      list.splice(0, list.length, ...others);
    }
    this.guestListData.set(baseId, heroes);
  }

  // --- single buildings ---

  addBuildData(base: proto.BuildingDataPB, entity: proto.BuildingEntityDataPB): void {
    const building = makeBuilding(entity, base);
    if (!building) return;
    this.buildData.get(App.roleData.id)?.push(building);
    this.updateProfitData(base.buildingProfit);
    this.updateBaseData([base]);
  }

  updateBuild({ buildingData, buildingEntityData: entity }: proto.SCUpgrade): void {
    if (buildingData) this.updateBaseData([buildingData]);
    const building = entity && this.findOwn(entity.id);
    if (!entity || !building) return;
    building.entityInfo = entity;
    this.setLevel(building, entity.level);
  }

  /** Opens the bank at its first level. */
  activate(id: number): void {
    const building = this.findOwn(id);
    if (building && !building.getBuildLv()) this.setLevel(building, 1);
  }

  updateBuildData({ id, tgx, tgy }: Pick<proto.SCMoveBuilding, "id" | "tgx" | "tgy">): void {
    const entity = this.findOwn(id)?.entityInfo;
    if (entity) Object.assign(entity, { gx: tgx, gy: tgy });
  }

  updateBuildFlip(id: number, flip: number): void {
    const building = this.findOwn(id);
    if (!building) return;
    if (building.entityInfo) building.entityInfo.flip = flip;
    if (building.itemMode) building.itemMode.isFlip = flip === 1;
  }

  mergeBuildData(id: number, removeId: number, level: number, base: proto.BuildingDataPB): void {
    const building = this.findOwn(id);
    const [stays, goes] = [building?.entityInfo, this.findOwn(removeId)?.entityInfo];
    // The merged building is finished as soon as one of the two is.
    if (stays && goes) stays.endBuildTime = Math.min(stays.endBuildTime, goes.endBuildTime);
    if (building) this.setLevel(building, level);
    this.delBuildData(removeId);
    this.updateBaseData([base]);
  }

  private setLevel(building: BuildData, level: number): void {
    if (building.entityInfo) building.entityInfo.level = level;
    const grade = getBuildGradeInfo(building.buildId, level);
    if (grade) building.setGrade(grade);
  }

  delBuildData(id: number): void {
    const list = this.buildData.get(App.roleData.id) ?? [];
    const index = list.findIndex(({ objId }) => objId === id);
    if (index >= 0) list.splice(index, 1);
  }

  /** Sets when a building is finished, and returns how many seconds of construction that saves. */
  updateBuildEndTime(id: number, endSeconds: number): number {
    const entity = this.findOwn(id)?.entityInfo;
    if (!entity) return 0;
    const saved = entity.endBuildTime - endSeconds;
    entity.endBuildTime = endSeconds;
    return saved;
  }

  // --- profits ---

  setProfitList(list: readonly proto.BuildingProfitPB[]): void {
    this.profitList = list.filter(({ baseId }) => CBuildingBasic.take(baseId)?.built === BuildConts.CANBUILD);
  }

  updateProfitData(profit: proto.BuildingProfitPB | undefined): void {
    if (profit) this.buildingProfitData.set(profit.baseId, profit.lastProfitTime);
  }

  /** From now on the profits' countdowns are redrawn every second. */
  playBuildProductCd(): void {
    const { TimerMgr } = App;
    if (!TimerMgr.hasRegSecondUpdate(this.onUpdateBuildProductCd, this)) {
      TimerMgr.regSecondUpdate(this.onUpdateBuildProductCd, this);
    }
  }

  private onUpdateBuildProductCd(): void {
    this.sendNotification("UPDATE_BUILD_PROFIT");
  }

  // --- troublemakers ---

  addEvent(roleId: string, event: proto.MapEventObjPB): void {
    const events = this.eventData.get(roleId);
    if (events) events.push(event);
    else this.eventData.set(roleId, [event]);
  }

  /** Removes a troublemaker, and returns whether it was there. */
  removeEvent(roleId: string, id: number): boolean {
    const events = this.eventData.get(roleId) ?? [];
    const index = events.findIndex((event) => event.id === id);
    if (index >= 0) events.splice(index, 1);
    return index >= 0;
  }

  doCSRemoveMole(id: string | number): void {
    send("CSRemoveMole", { roleId: App.roleData.id, id: Number(id) });
  }
}

/** Makes a building from the server's records, or null if the tables don't know its level. */
function makeBuilding(
  entity: proto.BuildingEntityDataPB,
  base: proto.BuildingDataPB | undefined,
): BuildData | null {
  const grade = getBuildGradeInfo(entity.baseId, entity.level);
  if (!grade) return null;
  const building = new BuildData();
  building.buildId = entity.baseId;
  building.objId = entity.id;
  building.entityInfo = entity;
  building.buildBaseData = base ?? null;
  building.cbuildBasic = CBuildingBasic.take(entity.baseId);
  building.setGrade(grade);
  return building;
}
