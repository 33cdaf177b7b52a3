import { App } from "../core/App";
import { Log } from "../core/Log";
import type { NotificationName } from "../core/notice/AppConst";
import { NotificationMgr } from "../core/notice/NotificationMgr";
import type { ItemDisplay } from "../engine/map/ItemDisplay";
import { MainSceneData } from "../engine/map/MainSceneData";
import { MapLoad } from "../engine/map/MapLoad";
import type { SceneData } from "../engine/map/SceneData";
import { BuildData } from "../game/buildings/BuildData";
import { BuildReq } from "../game/buildings/BuildReq";
import type { Kind } from "../game/buildings/catalogue";
import { EBuildType } from "../game/buildings/EBuildType";
import { getGuildModel } from "../game/buildings/ownBuildings";
import type { Display } from "../platform/display/Display";
import type { Point } from "../platform/display/geometry";
import { Component } from "../platform/kit/Component";
import { PictureSource } from "../platform/resources/PictureSource";
import { after } from "../platform/time/Timers";
import type { Actor } from "./Actor";
import { BankTaps } from "./BankTaps";
import { Build } from "./Build";
import { BuildOperationRoadView } from "./BuildOperationRoadView";
import { BuildOperationView2 } from "./BuildOperationView2";
import { Carrier } from "./Carrier";
import { EstateTouch } from "./EstateTouch";
import { FarmMgr } from "./FarmMgr";
import { findBuilding } from "./findBuilding";
import { installMap } from "./installMap";
import { JoyCtrl } from "./JoyCtrl";
import { MapView } from "./MapView";
import { NewBuilding } from "./NewBuilding";
import { OwnBuildings } from "./OwnBuildings";
import { ProductMgr } from "./ProductMgr";
import { PlotCtrl } from "./plays/PlotCtrl";
import { RoadCtrl } from "./RoadCtrl";
import { ShopLight } from "./ShopLight";
import { Strollers } from "./Strollers";
import { TopBars } from "./TopBars";
import { TwinMerge } from "./TwinMerge";
import { showFeature, showHome, showThen, showWhatMatters } from "./whereToLook";

declare module "../core/view/LayerMgr" {
  interface Scenes {
    mainScene: MainScene;
  }
}

const INIT_MS = 200;
/** How far the bar of a new road lies above the road's end. */
const ROAD_BAR_GAP = 20;
const CASTLE_MODEL = "B_101001";

/** Which parts of the main view show over the estate. */
const pendants: readonly [NotificationName, boolean][] = [
  ["HIDE_MAIN_RIGHT_ICON", false],
  ["HIDE_TOPUI", true],
  ["HIDE_MAIN_LEFT_ICON", false],
  ["HIDE_MAIN_LEFT_ICON_INMANOR", true],
  ["HIDE_MAIN_BUILD_ICON", true],
];

/**
 * The player's own estate. It is made once; each time its tab opens it asks the server for the buildings and brings
 * what stands on the map up to date.
 */
export class MainScene extends MapView {
  static ins: MainScene;

  /** Becomes true a little after the estate first showed, and stays so. */
  isInitMainScene = false;
  readonly carrier = new Carrier(this);
  readonly touch = new EstateTouch(this, this.carrier);
  readonly newBuilding = new NewBuilding(this);
  readonly bankTaps = new BankTaps(this);
  /** The building to which a task has led the player. */
  wanted: Build | null = null;
  readonly products = new ProductMgr(this);
  readonly farm = new FarmMgr(this);
  private readonly topBars = new TopBars(this);
  /** A building was dropped on its twin, and the server decides whether they merge. */
  isHitTestBuild = false;
  readonly strollers = new Strollers(this, this.figures);
  readonly plays = new PlotCtrl(this, this.figures);
  readonly roads = new RoadCtrl(this, this.strollers);
  readonly buildings = new OwnBuildings(this);
  private readonly twinMerge = new TwinMerge(this);
  readonly light = new ShopLight(this);
  private gains: Component | null = null;
  private castleBar: BuildOperationView2 | null = null;
  private roadBar: BuildOperationRoadView | null = null;
  private isInitReady = false;
  /** The view still has to go to what matters, as soon as the first list of buildings has come. */
  private isChangeRefresh = false;
  private isServerBuildRefresh = false;
  /** The estate has left the stage, for instance since a full screen covers it. */
  private wasLeft = false;

  constructor() {
    super(MainSceneData.instance);
    MainScene.ins = this;
    const changes = {
      UPDATE_BUILD: this.onBuildings,
      GOTO_BUILDPOSTION: this.onGoTo,
      CHANGE_TASK_VIEW_POS: this.onPanels,
      ROLE_INIT_FINISH: this.onLogin,
      CREATE_ROAD_END: this.showRoadBar,
    };
    NotificationMgr.listen(changes, this);
    this.on("removed", this.onLeft, this);
  }

  // --- showing ---

  set setVisible(value: boolean) {
    if (value) PictureSource.uncover();
    else if (this.onStage) PictureSource.cover(this);
    this.visible = value;
    if (value) App.LayerMgr.mainLayer.addChild(this);
    else this.removeFromParent();
    if (value && !this.isInitMainScene) after(INIT_MS, this.onInit, this);
    NotificationMgr.sendNotification("CHECK_GUIDE_STATUS", "MainScene");
  }

  private onLeft(): void {
    this.wasLeft = true;
    JoyCtrl.ins.leave(this);
    BuildReq.reqCSLeaveManor(App.roleData.id);
  }

  /** Troublemakers went when the town was covered. They come again with the list of buildings, so that is asked for. */
  private onBack(): void {
    this.wasLeft = false;
    const isTroubled = getGuildModel().eventData.get(App.roleData.id)?.length;
    if (isTroubled) BuildReq.CSGetBuildingList(App.roleData.id);
  }

  private onInit(): void {
    this.isInitMainScene = true;
  }

  setPendant(): void {
    for (const [name, isShown] of pendants) NotificationMgr.sendNotification(name, isShown);
  }

  /** The map is loaded once; the buildings come anew each time. */
  loadScene(): void {
    this.plays.hideTown();
    this.isInitReady = false;
    if (this.estate.isFinishLoad && this.tempMapData) this.buildScene();
    else this.loadMap().catch((error) => Log.error(`the estate can't be shown: ${error}`));
  }

  private async loadMap(): Promise<void> {
    const [models, map] = await MapLoad.loadEstate("MainScene");
    if (!this.estate.isFinishLoad) {
      this.estate.setModeData(models);
      this.install(map);
    }
    this.buildScene();
  }

  private buildScene(): void {
    this.isInitReady = true;
    this.wasLeft = false;
    if (this.chengbao) showWhatMatters(this);
    else this.isChangeRefresh = true;
    BuildReq.CSGetBuildingList(App.roleData.id);
  }

  /** Asks even while something covers the estate, since that may close without the tab being opened anew. */
  private onLogin(): void {
    if (!this.isInitReady) return;
    BuildReq.reqCSGetMapPath();
    BuildReq.CSGetBuildingList(App.roleData.id);
  }

  /** Drops what was under way when the player left the tab; what stands on the map stays. */
  disposeScene(): void {
    this.bankTaps.send();
    this.hideBars();
    this.isEditMode = false;
  }

  // --- what the map brings along ---

  private install(map: SceneData): void {
    this.strollers.addRoads(installMap(this, map));
    BuildReq.reqCSGetMapPath();
    const castle = map.items.find(({ modeId }) => modeId === CASTLE_MODEL);
    this.drawBack();
    if (castle) showHome(this, { x: castle.px, y: castle.py }, castle);
  }

  /** Sets the first zoom so that castle, water, bridge and bank make one picture on every screen. */
  private drawBack(): void {
    this.scaleX = this.scaleY = Math.min(Math.max((App.stage.height - 531) / 955, 0.8), 1);
  }

  // --- the server's buildings ---

  private onBuildings(isWhole?: true): void {
    if (!isWhole) return;
    this.isServerBuildRefresh = true;
    // Not later, since the panels that hear of the buildings next ask whether a merge is still under way.
    this.isHitTestBuild = false;
  }

  protected override onFrame(ms: number): void {
    super.onFrame(ms);
    if (!this.isSeen) return;
    if (this.wasLeft && this.isInitReady) this.onBack();
    if (this.isServerBuildRefresh && this.isInitReady) this.freshBuild();
    this.touch.onFrame();
    this.carrier.onFrame(ms);
    this.newBuilding.onFrame();
    this.light.onFrame();
    this.products.onFrame();
    this.topBars.onFrame();
  }

  override delBuild(display: Build): void {
    if (display === this.carrier.carried) this.carrier.letGo(display);
    super.delBuild(display);
  }

  private freshBuild(): void {
    this.isServerBuildRefresh = false;
    this.buildings.refresh();
    this.products.refresh();
    this.farm.refresh();
    this.topBars.refresh();
    this.newBuilding.dropAsked();
    if (this.isChangeRefresh) this.bankTaps.onTown();
    NotificationMgr.sendNotification("UPDATE_GUIDE_POS");
    if (this.isChangeRefresh) {
      showWhatMatters(this);
      NotificationMgr.sendNotification("CHECK_GUIDE_STATUS", "MainScene");
    }
    this.isChangeRefresh = false;
    this.plays.onTown();
    if (!this.plays.isPlotPlaying) {
      JoyCtrl.ins.gather(this, () => getGuildModel().eventData.get(App.roleData.id));
    }
    this.sortBuild();
  }

  get bankBuild(): Build | null {
    return this.buildings.ofType(EBuildType.BANK);
  }
  get isBuilt(): boolean {
    return !!this.chengbao;
  }
  get chengbao(): Build | null {
    return this.buildings.ofType(EBuildType.CASTLE);
  }
  get storeBuild(): Build | null {
    return this.buildings.ofType(EBuildType.MANOR);
  }
  get prisonBuild(): Build | null {
    return this.buildings.ofType(EBuildType.CHURCH);
  }

  setBankName(): void {
    this.buildings.showLevel(EBuildType.BANK);
  }

  // --- finding and showing buildings ---

  findBuildById(buildId: number, wantsPair?: boolean, level?: number): Build | null {
    return findBuilding(this.estate.itemDisplayQueue, buildId, wantsPair, level);
  }

  moveToBuild(buildId: number, wantsPair = false, display: Build | null = null): void {
    const building = display ?? this.findBuildById(buildId, wantsPair);
    if (!building) {
      NotificationMgr.sendNotification("SHOW_SIMPLEGUIDE", buildId);
      return;
    }
    App.ViewMgr.closePanel("BuildToolView");
    this.wanted = building;
    this.goTo(building);
  }

  /** Shows a gain that rises over a building, from its top or `below` pixels lower. */
  showGain({ x, y, model }: Build, itemId: number, count: number, below = 0): void {
    this.gains ??= this.effLayer2.addChild(new Component());
    App.TipsMgr.ResGetTips(this.gains, itemId, count, true, "+", false, x, y + model.offY + below);
  }

  /** Moves the view to the castle, then opens what it leads to. */
  showCastle(ms: number, open: () => void): void {
    if (this.chengbao) showThen(this, this.chengbao, ms, open);
    else open();
  }

  private onGoTo([kind]: [Kind?] = []): void {
    if (kind) showFeature(this, kind);
  }

  override sceneMoveTo(x: number, y: number, animate = false, maxMs?: number): void {
    super.sceneMoveTo(x, y, animate, maxMs, () => NotificationMgr.sendNotification("UPDATE_GUIDE_BUILD_POS"));
  }

  private onPanels(): void {
    const { wanted, touch } = this;
    if (!this.isLowerPartCovered()) this.coverStage();
    // A building that the guide wants to be merged must not lie under the cards of the build tool.
    else if (wanted && touch.guideMode && touch.isEditMode) this.goTo(wanted);
  }

  override isLowerPartCovered(): boolean {
    return (["BuildToolView", "BuildInfoView", "OrderMainView"] as const).some((panel) =>
      App.ViewMgr.isShow(panel),
    );
  }

  /** Higher on a smaller map, else a building that the guide wants to be merged would lie under the task strip. */
  protected override get lift(): number {
    return this.touch.guideMode ? super.lift / Math.min(this.scaleX, 1) : super.lift;
  }

  // --- touches ---

  doDownBuild(display: Display): void {
    if (display instanceof Build) this.touch.press(display);
  }

  doOpenBuildInfo(data: object): void {
    if (data instanceof BuildData) this.touch.open(data);
  }

  /** Made with the first tap on a building. From then on, the bar asks about the castle whenever the player comes. */
  makeCastleBar(): void {
    if (this.castleBar) return;
    this.castleBar = this.uiLayer.addChild(BuildOperationView2.make());
    this.castleBar.hide();
  }

  showCastleBar(): void {
    const { chengbao, castleBar } = this;
    if (!chengbao || !castleBar) return;
    castleBar.setXY(chengbao.x - castleBar.width / 2, chengbao.y - 50);
    castleBar.show(this.uiLayer);
  }

  private showRoadBar(end: Point | null): void {
    if (!end) return;
    const { x, y } = end;
    this.roadBar ??= BuildOperationRoadView.make();
    this.roadBar.setXY(x - this.roadBar.width / 2, y - this.roadBar.height - ROAD_BAR_GAP);
    this.roadBar.show(this.uiLayer);
  }

  /** For the guide: the widget over the building that waits to be built, and that over the castle. */
  get operationView() {
    return this.newBuilding.bar;
  }
  get operationView2() {
    return this.castleBar;
  }

  /** Hides the bars that a tap on the map has opened. */
  hideBars(): void {
    this.castleBar?.hide();
    this.roadBar?.hide();
    this.products.hideCountdown();
    this.farm.hideBars();
  }

  /** Whether the player is rearranging the estate. Buildings are lifted sooner then. */
  get isEditMode(): boolean {
    return this.touch.isEditMode;
  }
  set isEditMode(value: boolean) {
    this.touch.isEditMode = value;
    this.hideBars();
    if (value) return;
    this.roads.isCreateRoad = false;
    // Else a finger that stays on a building would lift it again.
    this.touch.forget();
    this.newBuilding.cancel();
  }

  /** While a road is to be laid, one finger draws it, wherever that began, and two fingers zoom. */
  protected override isCanScroll(): boolean {
    const { carrier, roads } = this;
    const isPaving = roads.isDrawing || (roads.isCreateRoad && !this.touchMapCom.isPinched);
    return !carrier.carried && !isPaving;
  }

  override isCarriedOver(actor: Actor): boolean {
    return !!this.carrier.carried?.hitBuild(actor);
  }

  override isWanted(tileX: number, tileY: number): boolean {
    return !!this.onTop?.isContains(tileX, tileY);
  }

  protected override get onTop(): ItemDisplay | null {
    return this.carrier.carried ?? this.newBuilding.building;
  }

  /** Asks the server to merge two buildings. Until it answers, they are out of their places. */
  askToMerge(goes: Build, stays: Build): boolean {
    const [startId, targetId] = [goes.data?.objId, stays.data?.objId];
    if (!startId || !targetId || !BuildReq.reqCSMergeBuilding(startId, targetId)) return false;
    // The labels tell levels, which may now change without an answer.
    this.hideBuildName();
    return true;
  }

  /** Merges a building with all that are like it. */
  mergeTwins(data: BuildData, others: readonly Build[]): void {
    const building = this.displayOf(data);
    if (building) this.twinMerge.start(building, others);
  }

  /** Twins are on their way to each other, or the server hasn't answered yet whether two may merge. */
  get isMerging(): boolean {
    return this.isHitTestBuild || this.twinMerge.isBusy;
  }

  /** Goes to a building while its panel shows, and leaves the others in the shade. */
  lookAt(data: BuildData | null): void {
    const building = data && this.displayOf(data);
    if (building && building !== this.light.on) this.goTo(building);
    this.light.on = building;
  }

  private displayOf({ objId }: BuildData): Build | null {
    const display = this.estate.take(String(objId));
    return display instanceof Build ? display : null;
  }

  /** Called when the server refuses a new building. The player may have chosen another one meanwhile. */
  buildCancel(): void {
    this.newBuilding.dropAsked();
  }
}
