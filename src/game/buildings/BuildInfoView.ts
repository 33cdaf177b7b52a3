import { App } from "../../core/App";
import { EffUtils } from "../../core/effects/EffUtils";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { SoundConst } from "../../core/sound/SoundConst";
import { CN } from "../../core/text/CN";
import { CTextId } from "../../core/text/CTextId";
import { PathConfig } from "../../core/text/PathConfig";
import { pairIn, pairsIn } from "../../data/lists";
import type { Build } from "../../estate/Build";
import { awaited } from "../../net/send";
import type { KitPart } from "../../platform/kit/KitObject";
import type { ItemClick } from "../../platform/kit/list/List";
import { BagConsts } from "../../ui/items/BagConsts";
import { BagUtils } from "../../ui/items/BagUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { HoldRepeat } from "../../ui/widgets/HoldRepeat";
import { getWeirenItem, NOBODY } from "./appointments";
import { BottomPanel } from "./BottomPanel";
import { BuildConts } from "./BuildConts";
import type { BuildData } from "./BuildData";
import { BuildReq } from "./BuildReq";
import { BuildUtils } from "./BuildUtils";
import { getNeedMoney } from "./catalogue";
import { findSameLvBuilds, hasFreeTwin } from "./mapSearches";
import { checkIsInProduct, findBuildDataById, getBuildVoByBuildId } from "./ownBuildings";
import { drawSeat, openSeat } from "./seats";
import { tellOfGoods } from "./tellOfGoods";

const { cId_407010: FULL, cId_407012: TOO_POOR, cId_407048: NO_TWIN, cId_407078: NO_MATERIAL } = CTextId;

const tell = (text: number, params?: unknown[]) => App.TipsMgr.ScaleTips(App.LangMgr.format(text, params));
const RECRUIT_MS = 200;
/** After this many turns, a held button asks for twice as many workers, but never for more than twice the last. */
const HURRIES_EVERY = 5;

/** The buttons to which tasks point, by `CTask.condition`. The other tasks want workers. */
const taskButtons: Readonly<Record<number, "btn_up" | "weirenList">> = { 103: "btn_up", 111: "weirenList" };

const goodsOf = (building: BuildData) => checkIsInProduct(building.objId);

/** How many workers the player can pay: `most`, else half of that, and so on; at least one. */
function affordable(kind: number, workers: number, most: number): number {
  const isDear = most > 1 && getNeedMoney(kind, workers, most) > BagUtils.getCountById(BagConsts.Sliver_Coin);
  return isDear ? affordable(kind, workers, Math.floor(most / 2)) : Math.max(1, most);
}

/** One shop of the player: its workers, its heroes, and what can be made of it. */
export class BuildInfoView extends BottomPanel.of("Build/BuildInfoView") {
  override extraParams: [building: BuildData, isForTask?: boolean];
  private building: BuildData | null;
  /** How often the held button has wanted workers. The first time even a full shop asks: the server decides. */
  private asked = 0;
  private lastCount = 0;
  private hiring: HoldRepeat;

  static override sample(): unknown[] {
    return [findBuildDataById(BuildConts.SHOP_ID1)];
  }

  protected override get place(): 1 {
    return 1;
  }

  protected override get guidedTask(): 102 {
    return 102;
  }

  override initSkin(): void {
    const { btn_zhaomu, weirenList, bar_person } = this.parts;
    bar_person.title = "";
    btn_zhaomu.parts.cost.isChangedRed(false);
    weirenList.setRenderer((index, seat) => drawSeat(this.building?.buildId ?? 0, index, seat));
    btn_zhaomu.on("touchBegin", this.onRecruitBegin, this);
    this.hiring = new HoldRepeat(btn_zhaomu, () => this.recruit(), RECRUIT_MS);
  }

  override addEvent(): void {
    this.onTaps({
      weirenList: ({ index }: ItemClick) => openSeat(this.building?.buildId ?? 0, index),
      btn_up: this.merge,
      btn_product: this.produce,
      btn_tip: this.onDetail,
    });
    this.onNotices({
      UPDATE_BUILD: this.refill,
      MERGE_BUILD: this.refill,
      BUILD_UP_LVL_SUCCEED: this.refill,
      UPDATE_APPOINT_GUEST: this.refill,
      ADD_PRODUCT: this.refill,
      REMOVE_PRODUCT: this.refill,
      REAP_PRODUCTLIST_RETURN: this.refill,
      UPRECRUIT: this.onRecruited,
      CLOSE_BUILD_TOOL_VIEW: this.hide,
    });
  }

  /** The building may have risen or gone since it was asked for. */
  override initData(): void {
    const [asked, isForTask] = this.extraParams;
    const building = asked && getBuildVoByBuildId(asked.objId);
    if (building) this.showBuilding(building, isForTask);
    else this.hide();
  }

  override onDispose(): void {
    EffUtils.removeGlow();
    App.LayerMgr.mainScene?.lookAt(null);
  }

  protected override onUp(): void {
    this.sendNotification("UPDATE_GUIDE_POS");
  }

  /** Shows a building. If the panel is open already, it doesn't slide up again. */
  showBuilding(building: BuildData, isForTask = false): void {
    // A finger may still be hiring for another kind of shop, while the other hand has tapped this one.
    if (building.buildId !== this.building?.buildId) this.hiring.stop();
    this.pages.c_tab.selectedPage = "work";
    this.fill(building);
    App.GuideMgr.onShop(building.buildId);
    EffUtils.removeGlow();
    const task = isForTask && App.TaskUtil.currTaskCfg();
    if (task) this.pointOut(taskButtons[task.condition] ?? "btn_zhaomu");
  }

  private pointOut(name: "btn_up" | "btn_zhaomu" | "weirenList"): void {
    const { parts } = this;
    const target = name === "weirenList" ? this.getFreeSeat() : parts[name];
    if (target) EffUtils.setGlowFilter(target);
  }

  /** Fills the panel from the building's record, which may be new. A building that merged into another is gone. */
  private refill(): void {
    const building = this.building && getBuildVoByBuildId(this.building.objId);
    if (building) this.fill(building);
    else this.hide();
  }

  // --- what it is ---

  private fill(building: BuildData): void {
    const { parts } = this;
    const { cbuildBasic: kind, buildBaseData: base } = building;
    this.building = building;
    App.LayerMgr.mainScene?.lookAt(building);
    if (!kind) return;
    const { guyNum = 0, maxGuyNum = 0, moneySpeed = 0, guyMoneySpeed = 0 } = base ?? {};
    parts.title.text = `${kind.build_nanme} ${building.getBuildLv()}${CN.SYS_LVL_STR}`;
    parts.typeLoader.url = PathConfig.buildType(kind.type);
    parts.txt_all.text = EuiUtils.overLength(moneySpeed) + CN.BUILD_SECOND;
    parts.txt_gdp.text = guyMoneySpeed + CN.BUILD_SECOND;
    parts.txt_person.text = `${guyNum}/${maxGuyNum}`;
    parts.bar_person.max = maxGuyNum;
    parts.bar_person.value = guyNum;
    const price = getNeedMoney(kind.id, guyNum);
    parts.btn_zhaomu.parts.cost.setBagResInfo(BagConsts.Sliver_Coin, price, undefined, false);
    parts.weirenList.count = getWeirenItem(kind.id).length;
    this.showProduction(building);
    this.showMerge(building);
    parts.halo.setData(building);
  }

  /** The seat of the first hero who works here, for the guide. */
  getWeiRenItem(): KitPart | null {
    return this.seatWhere((heroId) => heroId !== NOBODY);
  }
  /** The first seat that waits for a hero. */
  getFreeSeat(): KitPart | null {
    return this.seatWhere((heroId) => heroId === NOBODY);
  }
  private seatWhere(fits: (heroId: number) => boolean): KitPart | null {
    const places = getWeirenItem(this.building?.buildId ?? 0);
    const index = places.findIndex(({ isOpen, guestId }) => isOpen && fits(guestId));
    return index < 0 ? null : this.parts.weirenList.rowAt(index);
  }

  private onDetail(): void {
    if (this.building) App.ViewMgr.openPanel("BuildDetailView", [this.building]);
  }

  // --- workers ---

  private onRecruitBegin(): void {
    this.asked = 0;
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
  }

  private recruit(): boolean {
    const { building } = this;
    const { guyNum = 0, maxGuyNum = 0 } = building?.buildBaseData ?? {};
    const isFull = guyNum >= maxGuyNum;
    const isFirst = !this.asked;
    if (!building) return false;
    if (!this.parts.btn_zhaomu.parts.cost.isEnough) {
      if (isFirst) BagUtils.openAddGoldView();
      else tell(TOO_POOR);
      return false;
    }
    if (isFull) tell(FULL);
    if (isFull && !isFirst) return false;
    EffUtils.removeGlow();
    const { buildId } = building;
    const most = 2 ** Math.floor(this.asked++ / HURRIES_EVERY);
    // The held button sends nothing while the last answer for this kind is on its way, but goes on trying.
    if (awaited("CSRecruit").some(({ baseId }) => baseId === buildId)) return !isFull;
    const next = Math.min(most, 2 * this.lastCount, maxGuyNum - guyNum);
    this.lastCount = affordable(buildId, guyNum, next);
    BuildReq.CSRecruit(buildId, this.lastCount);
    return !isFull;
  }

  private onRecruited([workers]: [workers: number]): void {
    const { btn_zhaomu } = this.parts;
    BuildUtils.showAddPerson(workers, btn_zhaomu.toStage(100));
  }

  // --- merging ---

  private showMerge(building: BuildData): void {
    const { btn_up, img_fullLv } = this.parts;
    const isFull = building.checkIsFullLv();
    btn_up.visible = !isFull;
    img_fullLv.visible = isFull;
    const isOpen = App.SysOpenMgr.checkIsOpen(EsystemType.BUILD_ONEKEY_UP).val;
    const isMerging = App.LayerMgr.mainScene?.isMerging;
    // This looks at the records, since the map follows them a moment later.
    const canMerge = !isMerging && hasFreeTwin(building);
    btn_up.pages.c1.selectedPage = !isOpen ? "locked" : canMerge ? "possible" : "later";
  }

  /** The buildings of the same kind and level that have no goods on the map. */
  private freeTwins(building: BuildData): Build[] {
    return findSameLvBuilds(building).filter(({ data }) => data && !goodsOf(data));
  }

  private merge(): void {
    const { building } = this;
    const { mainScene } = App.LayerMgr;
    if (!building || mainScene?.isMerging) return;
    if (!App.SysOpenMgr.checkIsOpen(EsystemType.BUILD_ONEKEY_UP, true).val) return;
    const twins = findSameLvBuilds(building);
    const free = this.freeTwins(building);
    if (goodsOf(building)) tellOfGoods([building]);
    else if (!twins.length) tell(NO_TWIN, [building.cbuildBasic?.build_nanme]);
    else if (!free.length) tellOfGoods(twins.flatMap(({ data }) => data ?? []));
    else {
      EffUtils.removeGlow();
      mainScene?.mergeTwins(building, free);
      this.showMerge(building);
    }
  }

  // --- goods ---

  private showProduction({ cbuildGrade: grade }: BuildData): void {
    const { btn_product, productLoad } = this.parts;
    const { cost, img_cost } = btn_product.parts;
    const [goods] = pairsIn(grade?.goods);
    const isOpen = App.SysOpenMgr.checkIsOpen(EsystemType.BUILD_PRODUCT).val;
    const canProduce = isOpen && !!goods;
    this.pages.goods.selectedPage = canProduce ? "some" : "none";
    productLoad.url = canProduce ? EuiUtils.getItemUrl(goods[0]) : "";
    const [itemId, count] = pairIn(grade?.consume_product);
    cost.visible = img_cost.visible = !!itemId;
    cost.setBagResInfo(itemId, count, undefined, false);
  }

  private produce(): void {
    const { cost } = this.parts.btn_product.parts;
    if (!this.building) return;
    if (!cost.visible || cost.isEnough) {
      this.sendNotification("READY_PRODUCT", this.building);
      return;
    }
    tell(NO_MATERIAL);
    App.ViewMgr.openPanel("BagGetAccess", [BagUtils.createDto(cost.resId), 1]);
  }
}
