import { estate as plan } from "../../content/map/things";
import { numbersIn, pairsIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CBuildingBasic, CBuildingGrade, CMove } from "../../src/data/tables";
import { ItemModeData } from "../../src/engine/map/ItemModeData";
import { BuildConts } from "../../src/game/buildings/BuildConts";
import { getBuildGradeInfo, isBuiltBusiness } from "../../src/game/buildings/catalogue";
import { EBuildCondition } from "../../src/game/buildings/EBuildCondition";
import { EBuildType } from "../../src/game/buildings/EBuildType";
import { shopsBySkills } from "../../src/game/heroes/heroSkills";
import type { proto } from "../../src/net/proto";
import { getOrMake } from "../../src/platform/util/getOrMake";
import { Auras } from "./auras";
import type { Pair } from "./Bag";
import { chaptersOf } from "./Chapters";
import { confidantsOf } from "./Confidants";
import { perRole } from "./Feature";
import { worksOf } from "./GuildWorks";
import { heroesOf } from "./Heroes";
import { inspectionsOf } from "./Inspections";
import { type Additions, recordOf, type Shop } from "./incomes";
import type { Fields } from "./messages";
import type { Role } from "./Role";
import { hasDone } from "./taskBook";
import { visitBonusOf } from "./visitors";

export type Building = proto.BuildingEntityDataPB;
type Product = proto.MapProItemDataPB;
type Point = proto.Point;

/** What the buildings of a kind have in common. */
interface Work {
  workers: number;
  /** By their ids. */
  heroes: number[];
  /** When the profit was last paid, in seconds. */
  lastProfit: number;
}

/** What lanterns, confidants, the guild and others add to the shops of a town. */
interface Support {
  readonly auras: Auras;
  additionsFor(type: number): Additions;
}

/** What the buildings of a kind earn, kept until something changes on which it depends. */
interface Account {
  /** The `Basis` from which the record was made, as text. */
  readonly basis: string;
  readonly record: Readonly<Fields<proto.BuildingDataPB>>;
  readonly essence: string;
}

const FIXED = 1;
const NO_CHAPTER = -1;
const QUIET_SECONDS = 60;

/** What stands in a town, and what happens there. */
export class Estate {
  readonly buildings: Building[] = [];
  readonly products = new Map<number, Product>();
  troublemakers: proto.MapEventObjPB[] = [];
  roads: Point[] = [];
  quickBuild = 2;
  /** When the profits of all shops were last collected at once, in milliseconds. */
  lastTrade: number;
  private readonly works = new Map<number, Work>();
  /** What the player was last told about each kind of building. */
  private readonly told = new Map<number, string>();
  private auras = new Auras([]);
  private readonly accounts = new Map<number, Account>();
  private income = 0;
  private lastId = 0;
  /** No new troublemaker comes before this time, in seconds. */
  quietUntil = 0;

  constructor(private readonly role: Role) {
    this.lastTrade = role.server.now();
    for (const [model, gx, gy, flip] of plan) {
      const grade = this.gradeFor(model);
      // A beginner's town has no shops yet: the player builds them.
      const isGiven = !role.isBeginner || !isBuiltBusiness(CBuildingBasic.take(grade?.build_id ?? 0));
      if (grade && isGiven) this.put(grade.build_id, grade.level, gx, gy, flip ? 1 : 0);
    }
    // A beginner's bank opens with a main task.
    if (this.bank && role.level === 1) this.bank.level = 0;
  }

  /** The kind of building that has this look; where several share it, the first that may still be added. */
  private gradeFor(model: string): Readonly<CBuildingGrade> | undefined {
    return rowsOf(CBuildingGrade).find(
      (row) => row.build_model === model && row.level > 0 && this.ofKind(row.build_id).length < row.limit,
    );
  }

  newId(): number {
    return ++this.lastId;
  }

  get seconds(): number {
    return Math.floor(this.role.server.now() / 1000);
  }

  // --- buildings ---

  find(id: number): Building | undefined {
    return this.buildings.find((building) => building.id === id);
  }

  ofKind(baseId: number): Building[] {
    return this.buildings.filter((building) => building.baseId === baseId);
  }

  get bank(): Building | undefined {
    return this.ofKind(BuildConts.BANK_ID)[0];
  }

  get bankGrade(): Readonly<CBuildingGrade> | null {
    return getBuildGradeInfo(BuildConts.BANK_ID, this.bank?.level ?? 0);
  }

  put(baseId: number, level: number, gx: number, gy: number, flip: number, buildSeconds = 0): Building {
    const kind = CBuildingBasic.take(baseId);
    const isMovable = kind?.built === BuildConts.CANBUILD;
    const building = {
      id: this.newId(),
      baseId,
      level,
      gx,
      gy,
      flip,
      interType: isMovable ? ItemModeData.INTER_CLICK_MOVE : ItemModeData.INTER_CLICK,
      buildType: isMovable ? 0 : FIXED,
      endBuildTime: buildSeconds > 0 ? this.seconds + buildSeconds : 0,
    };
    this.buildings.push(building);
    return building;
  }

  /** Builds one more, if the player may and can pay. */
  build(baseId: number, gx: number, gy: number, flip: number): Building | undefined {
    const kind = CBuildingBasic.take(baseId);
    const own = this.ofKind(baseId);
    const best = getBuildGradeInfo(baseId, Math.max(1, ...own.map(({ level }) => level)));
    if (kind?.built !== BuildConts.CANBUILD || !best || own.length >= (best.limit || Infinity))
      return undefined;
    if (!this.openKinds.includes(baseId)) return undefined;
    const level = (this.quickBuild === 1 && CBuildingGrade.take(best.FastBuild)?.level) || 1;
    const prices = [kind.consume2, kind.consume].flatMap(pairsIn);
    const paid = prices.some(([itemId]) => this.role.bag.pay([[itemId, 2 ** (level - 1)]]));
    if (!paid) return undefined;
    const building = this.put(baseId, level, gx, gy, flip, kind.built_time);
    this.openWhenBuilt(building);
    return building;
  }

  hurry(building: Building, seconds: number): void {
    const { endBuildTime } = building;
    building.endBuildTime = Math.min(endBuildTime, Math.max(this.seconds, endBuildTime - seconds));
    this.openWhenBuilt(building);
  }

  private openWhenBuilt({ endBuildTime }: Building): void {
    const left = endBuildTime - this.seconds;
    if (left > 0) this.role.server.after(left * 1000, () => this.updateIncome());
  }

  /** The second building takes in the first and rises a level. */
  merge(first: Building | undefined, second: Building | undefined): boolean {
    if (!first || !second || first === second) return false;
    const isTwin = first.baseId === second.baseId && first.level === second.level;
    if (!isTwin || !getBuildGradeInfo(second.baseId, second.level + 1)) return false;
    second.level++;
    second.endBuildTime = Math.min(first.endBuildTime, second.endBuildTime);
    for (const product of this.productsOf(first.id)) product.producerId = second.id;
    this.buildings.splice(this.buildings.indexOf(first), 1);
    return true;
  }

  /**
   * Merges buildings of the same kind, two of a level at a time, and returns how often. Those with goods are left out.
   */
  mergeAll(chosen: Building): number {
    const all = [chosen, ...this.ofKind(chosen.baseId).filter((one) => one !== chosen)];
    const own = all.filter(({ id }) => !this.productsOf(id).length);
    const twins = own.flatMap((one, i) => own.slice(i + 1).map((other) => [other, one] as const));
    return twins.some(([other, one]) => this.merge(other, one)) ? 1 + this.mergeAll(chosen) : 0;
  }

  /** The kinds that the player may build or use. */
  get openKinds(): number[] {
    return rowsOf(CBuildingBasic)
      .filter((kind) => this.isOpen(kind))
      .map(({ id }) => id);
  }

  private isOpen(kind: Readonly<CBuildingBasic>): boolean {
    const [value = 0, section = 0] = numbersIn(kind.param);
    const { role } = this;
    const { CONDITION_1: chapters, CONDITION_2: level, CONDITION_3: task } = EBuildCondition;
    if (kind.condition === level) return role.level >= value;
    const isFree =
      kind.condition === chapters && (value === NO_CHAPTER || chaptersOf(role).isPast(value, section));
    return isFree || (kind.condition === task && hasDone(role, value)) || this.ofKind(kind.id).length > 0;
  }

  // --- work and income ---

  work(baseId: number): Work {
    return getOrMake(this.works, baseId, () => ({ workers: 0, heroes: [], lastProfit: this.seconds }));
  }

  /** What helps the buildings of all kinds, worked out once for all of them. */
  private get support(): Support {
    const { role } = this;
    const { guild } = role;
    const mansionAddition = CMove.take(role.mansionId)?.building_add ?? 0;
    const bankAddition = this.bankGrade?.building_addition ?? 0;
    const hospitalAddition = inspectionsOf(role).bonus;
    const byType = new Map<number, Additions>();
    if (!this.auras.areThoseOf(this.buildings)) this.auras = new Auras(this.buildings);
    return {
      auras: this.auras,
      additionsFor: (type) =>
        getOrMake(byType, type, () => ({
          mansionAddition,
          bankAddition,
          confidantAddition: confidantsOf(role).bonusFor(type),
          gangAddition: guild ? worksOf(guild).hall.bonusFor(type) : 0,
          hospitalAddition,
        })),
    };
  }

  /** The record that all buildings of a kind share. */
  data(baseId: number): Readonly<Fields<proto.BuildingDataPB>> {
    return this.accountOf(baseId).record;
  }

  private accountOf(baseId: number, support = this.support): Account {
    const { workers, heroes, lastProfit } = this.work(baseId);
    const finished = this.ofKind(baseId).filter(({ endBuildTime }) => endBuildTime <= this.seconds);
    const shops = finished.flatMap((shop): Shop[] => {
      const grade = getBuildGradeInfo(baseId, shop.level);
      const help = support.auras.helpFor(shop);
      return grade ? [{ places: grade.recruit_limit, own: grade.attr_level, help }] : [];
    });
    const guestList = heroes.flatMap((id) => {
      const hero = heroesOf(this.role).find(id);
      return hero ? { baseId: id, moneyAddition: shopsBySkills(hero.dgAbility) } : [];
    });
    const { base = 0, type = 0 } = CBuildingBasic.take(baseId) ?? {};
    const additions = support.additionsFor(type);
    const basis = { baseId, base, workers, lastProfit, shops, guestList, additions };
    const text = JSON.stringify(basis);
    const known = this.accounts.get(baseId);
    if (known?.basis === text) return known;
    const record = recordOf(basis);
    const account = { basis: text, record, essence: essence(record) };
    this.accounts.set(baseId, account);
    return account;
  }

  get kinds(): number[] {
    return [...new Set(this.buildings.map(({ baseId }) => baseId))];
  }

  get businesses(): number[] {
    return this.kinds.filter((id) => isBuiltBusiness(CBuildingBasic.take(id)));
  }

  /** Like `data`, but notes that an answer tells the player this record. */
  tell(baseId: number): Readonly<Fields<proto.BuildingDataPB>> {
    const account = this.accountOf(baseId);
    this.told.set(baseId, account.essence);
    return account.record;
  }

  /** Works out the income anew, and tells the player which records have changed. */
  updateIncome(): void {
    const { role, support } = this;
    const accounts = new Map(this.kinds.map((id) => [id, this.accountOf(id, support)]));
    const { smart_click = 0, click_get = 0 } = this.bankGrade ?? {};
    const bankSpeed = smart_click * click_get;
    const shops = this.businesses.reduce((sum, id) => sum + (accounts.get(id)?.record.moneySpeed ?? 0), 0);
    const income = Math.floor((shops * (100 + visitBonusOf(role))) / 100);
    if (income !== this.income || bankSpeed !== role.bankSpeed) role.earn();
    role.bankSpeed = bankSpeed;
    if (income !== this.income) role.change({ moneySpeed: income - this.income });
    this.income = income;
    const changed = [...this.told].filter(
      ([id, known]) => known !== (accounts.get(id) ?? this.accountOf(id, support)).essence,
    );
    if (changed.length)
      role.send("SCUpdateBuildingData", { buidingList: changed.map(([id]) => this.tell(id)) });
  }

  // --- troublemakers ---

  /** A new troublemaker, unless one is about already or was caught a moment ago. */
  makeTrouble(): proto.MapEventObjPB | undefined {
    if (this.troublemakers.length || this.seconds < this.quietUntil) return undefined;
    const troublemaker = { id: this.newId() };
    this.troublemakers.push(troublemaker);
    return troublemaker;
  }

  private sendTroublemaker(): void {
    const eventObjPB = this.makeTrouble();
    if (eventObjPB) this.role.send("SCUpdateMole", { roleId: this.role.id, eventObjPB });
  }

  catchTroublemaker(id: number): boolean {
    const others = this.troublemakers.filter((one) => one.id !== id);
    const isCaught = others.length < this.troublemakers.length;
    this.troublemakers = others;
    if (isCaught) {
      this.quietUntil = this.seconds + QUIET_SECONDS;
      this.role.server.after(QUIET_SECONDS * 1000, () => this.sendTroublemaker());
    }
    return isCaught;
  }

  // --- goods and crops ---

  /** Begins to make goods beside a building, or a crop on a field. */
  produce(building: Building | undefined, gx: number, gy: number, seed?: number): Product | undefined {
    const grade = building && getBuildGradeInfo(building.baseId, building.level);
    const items = pairsIn(grade?.goods).map(([itemId]) => itemId);
    const isField = building && CBuildingBasic.take(building.baseId)?.type === EBuildType.FARMLAND;
    const baseItemId = isField ? items.find((itemId) => itemId === seed) : items[0];
    const isTaken = isField && this.productsOf(building.id).length > 0;
    if (!building || !grade || !baseItemId || isTaken) return undefined;
    if (!this.role.bag.pay(pairsIn(grade.consume_product))) return undefined;
    const product = {
      id: this.newId(),
      type: isField ? BuildConts.PRODUCTTYPE2 : BuildConts.PRODUCTTYPE1,
      producerId: building.id,
      baseItemId,
      gx,
      gy,
      endProduceTime: this.seconds + grade.cd,
      totalProduceTime: grade.cd,
    };
    this.products.set(product.id, product);
    return product;
  }

  productsOf(producerId: number): Product[] {
    return [...this.products.values()].filter((product) => product.producerId === producerId);
  }

  /** Takes what is finished and puts it into the warehouse. */
  collect(products: readonly (Product | undefined)[]): Product[] {
    const finished = products.filter((one): one is Product => !!one && one.endProduceTime <= this.seconds);
    for (const { id } of finished) this.products.delete(id);
    this.role.bag.give(finished.map(({ baseItemId }): Pair => [baseItemId, 1]));
    return finished;
  }
}

/** A record as text, to see whether it has changed. The profit doesn't count: it comes with other answers. */
const essence = (record: Fields<proto.BuildingDataPB>) =>
  JSON.stringify({ ...record, buildingProfit: undefined });

export const estateOf = perRole((role) => new Estate(role));
