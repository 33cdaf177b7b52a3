import { App } from "../core/App";
import { Log } from "../core/Log";
import { AppConst, type NotificationName } from "../core/notice/AppConst";
import type { GameNotification } from "../core/notice/GameNotification";
import { NotificationMgr } from "../core/notice/NotificationMgr";
import { CBuildingBasic } from "../data/tables";
import { AptConst } from "../engine/avatar/AptConst";
import type { ItemDisplay } from "../engine/map/ItemDisplay";
import { ItemModeData } from "../engine/map/ItemModeData";
import { MainSceneData } from "../engine/map/MainSceneData";
import { MapConst } from "../engine/map/MapConst";
import { MapLoad } from "../engine/map/MapLoad";
import type { SceneData } from "../engine/map/SceneData";
import { BuildData } from "../game/build/BuildData";
import { BuildReq } from "../game/build/BuildReq";
import { BuildUtils } from "../game/build/BuildUtils";
import type { Kind } from "../game/build/catalogue";
import { EBuildType } from "../game/build/EBuildType";
import type { Display } from "../platform/display/Display";
import { createObject } from "../platform/kit/Packages";
import { timers } from "../platform/time/Timers";
import type { Actor } from "./Actor";
import { BankTaps } from "./BankTaps";
import { Build } from "./Build";
import type { BuildOperationView2 } from "./BuildOperationView2";
import { Carrier } from "./Carrier";
import { EstateTouch } from "./EstateTouch";
import { findBuilding } from "./findBuilding";
import { MapView } from "./MapView";
import { OwnBuildings } from "./OwnBuildings";
import { enterFeature } from "./openBuilding";
import { Strollers } from "./Strollers";

const INIT_MS = 200;
/** How long the player looks at a building before its feature opens. */
const GO_TO_MS = 900;
/** Tasks that two equal buildings serve, and the one that wants room for workers. */
const MERGE_TASKS = [1003, 103, 111];
const RECRUIT_TASK = 1023;
const CASTLE_MODEL = "B_101001";

/** What of the main view shows over the estate. */
const pendants: readonly [NotificationName, boolean][] = [
  [AppConst.HIDE_MAIN_RIGHT_ICON, false],
  [AppConst.HIDE_TOPUI, true],
  [AppConst.HIDE_MAIN_LEFT_ICON, false],
  [AppConst.HIDE_MAIN_LEFT_ICON_INMANOR, true],
  [AppConst.HIDE_MAIN_BUILD_ICON, true],
];

/**
 * The player's own estate. It is made once; each time its tab opens it asks the server for the buildings and brings
 * what stands on the map up to date.
 */
export class MainScene extends MapView {
  static ins: MainScene;

  /** Set a little after the estate first showed, for good. */
  isInitMainScene = false;
  readonly carrier = new Carrier(this);
  readonly touch = new EstateTouch(this, this.carrier);
  readonly bankTaps = new BankTaps(this);
  private readonly strollers = new Strollers(this, this.figures);
  private readonly buildings = new OwnBuildings(this);
  private castleBar: BuildOperationView2 | null = null;
  private isInitReady = false;
  /** With the first list the camera goes to what matters. Later it is there before the player looks. */
  private isChangeRefresh = false;
  private isServerBuildRefresh = false;

  constructor() {
    super(MainSceneData.instance);
    MainScene.ins = this;
    NotificationMgr.addNotification(AppConst.UPDATE_BUILD, this.onBuildings, this);
    NotificationMgr.addNotification(AppConst.GOTO_BUILDPOSTION, this.onGoTo, this);
  }

  // --- showing ---

  set setVisible(value: boolean) {
    this.visible = value;
    if (value) App.LayerMgr.mainLayer.addChild(this);
    else this.removeFromParent();
    if (value && !this.isInitMainScene) App.TimerMgr.regTick(INIT_MS, this.onInit, this);
    NotificationMgr.sendNotification(AppConst.CHECK_GUIDE_STATUS, "MainScene");
  }

  private onInit(): void {
    this.isInitMainScene = true;
  }

  setPendant(): void {
    for (const [name, isShown] of pendants) NotificationMgr.sendNotification(name, isShown);
  }

  /** The map is loaded once; the buildings come anew each time. */
  loadScene(): void {
    this.isInitReady = false;
    if (this.estate.isFinishLoad && this.tempMapData) this.buildScene();
    else this.loadMap().catch((error) => Log.error(`the estate can't be shown: ${error}`));
  }

  private async loadMap(): Promise<void> {
    const [models, map] = await Promise.all([
      MapLoad.loadEditData(MapConst.editBuildUrl),
      MapLoad.loadMapData(MapConst.sceneDataUrl, "MainScene"),
    ]);
    if (!this.estate.isFinishLoad) {
      this.estate.setModeData(models);
      this.install(map);
    }
    this.buildScene();
  }

  private buildScene(): void {
    this.isInitReady = true;
    if (this.chengbao) this.showWhatMatters();
    else this.isChangeRefresh = true;
    BuildReq.CSGetBuildingList(App.roleData.id);
  }

  /** What was on its way when the tab changed is forgotten; what stands on the map stays. */
  disposeScene(): void {
    this.bankTaps.send();
    this.castleBar?.hide();
    this.isEditMode = false;
    this.touch.forget();
  }

  // --- what the map brings along ---

  private install(map: SceneData): void {
    const { estate } = this;
    const { items, tileHash } = map;
    for (const item of items) estate.updateItemData(item);
    estate.initGridData(tileHash);
    this.initMap(map);
    const roads = items.filter(({ itemType }) => itemType === ItemModeData.TYPE_BROAD);
    for (const road of roads) road.setTileBuildType(tileHash);
    const roadTiles = roads
      .map(({ tileX, tileY }) => estate.getGrid(tileX, tileY))
      .filter((tile) => tile !== null);
    this.roadLayer.setRoads(map, roadTiles);
    for (const item of items) {
      const isOurs = item.ownerType !== ItemModeData.TYPE_SERVER && item.itemType !== ItemModeData.TYPE_BROAD;
      if (isOurs) this.createStaticBuild(item);
    }
    BuildReq.reqCSGetMapPath();
    const castle = items.find(({ modeId }) => modeId === CASTLE_MODEL);
    if (castle) this.sceneMoveTo(castle.px, castle.py);
    this.strollers.start(roadTiles);
  }

  private createStaticBuild(item: ItemModeData): void {
    if (item.itemType === ItemModeData.TYPE_OTHER) item.interType = ItemModeData.INTER_UNABLED;
    const data = new BuildData();
    data.buildId = Number(item.buildId);
    data.cbuildBasic = CBuildingBasic.take(data.buildId);
    data.build_model = item.modeId;
    data.itemMode = item;
    const display = new Build();
    display.itemId = item.staticID;
    display.isStaticBuild = true;
    display.isDoDepth = data.cbuildBasic?.type !== EBuildType.FARMLAND;
    display.setData(data);
    display.setXY(item.px, item.py);
    this.place(display);
    display.showGrass();
  }

  // --- the server's buildings ---

  private onBuildings({ body }: GameNotification<boolean | null>): void {
    if (body) this.isServerBuildRefresh = true;
  }

  protected override onFrame(): void {
    super.onFrame();
    if (!this.isSeen) return;
    if (this.isServerBuildRefresh && this.isInitReady && !this.carrier.carried) this.freshBuild();
    this.touch.onFrame();
    this.carrier.onFrame();
  }

  private freshBuild(): void {
    this.isServerBuildRefresh = false;
    this.buildings.refresh();
    NotificationMgr.sendNotification(AppConst.UPDATE_GUIDE_POS);
    if (this.isChangeRefresh) this.showWhatMatters();
    this.isChangeRefresh = false;
    this.sortBuild();
  }

  get bankBuild(): Build | null {
    return this.buildings.ofType(EBuildType.BANK);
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
      NotificationMgr.sendNotification(AppConst.SHOW_SIMPLEGUIDE, buildId);
      return;
    }
    App.ViewMgr.closePanel("BuildToolView");
    this.sceneMoveTo(building.x, building.y, true);
  }

  /** Shows the building of a feature, then the feature. */
  private onGoTo({ body }: GameNotification<[Kind | undefined] | null>): void {
    const [kind] = body ?? [];
    if (!kind) return;
    timers.stop(enterFeature);
    const building = this.findBuildById(kind.id);
    if (!building) {
      enterFeature(kind);
      return;
    }
    this.sceneMoveTo(building.x, building.y, true);
    building.loadEffect("ui048", AptConst.layer_body_top, { offsetY: 100 });
    timers.start(GO_TO_MS, 1, enterFeature, undefined, kind);
  }

  /** What the task asks for, else the castle. */
  private showWhatMatters(): void {
    const { TaskUtil } = App;
    if (BuildUtils.taskBuildId === BuildUtils.NOT_FOUND_YET && TaskUtil.isTypeTask(RECRUIT_TASK)) {
      BuildUtils.taskBuildId = BuildUtils.takeCanRecruitBuild();
    }
    const wantsPair = MERGE_TASKS.some((type) => TaskUtil.isTypeTask(type));
    if (BuildUtils.taskBuildId > 0) this.moveToBuild(BuildUtils.taskBuildId, wantsPair);
    else if (this.chengbao) this.sceneMoveTo(this.chengbao.x, this.chengbao.y);
  }

  override sceneMoveTo(x: number, y: number, animate = false, maxMs?: number): void {
    super.sceneMoveTo(x, y, animate, maxMs, () =>
      NotificationMgr.sendNotification(AppConst.UPDATE_GUIDE_BUILD_POS),
    );
  }

  protected override isLowerPartCovered(): boolean {
    const { ViewMgr } = App;
    return ViewMgr.isShow("BuildToolView") || ViewMgr.isShow("BuildInfoView");
  }

  // --- touches ---

  doDownBuild(display: Display): void {
    if (display instanceof Build) this.touch.press(display);
  }

  doOpenBuildInfo(data: object): void {
    if (data instanceof BuildData) this.touch.open(data);
  }

  showCastleBar(): void {
    const { chengbao } = this;
    if (!chengbao) return;
    this.castleBar ??= createObject("ui://Build/OperationView2") as BuildOperationView2;
    this.castleBar.setXY(chengbao.x - this.castleBar.width / 2, chengbao.y - 50);
    this.uiLayer.addChild(this.castleBar);
  }

  hideCastleBar(): void {
    this.castleBar?.hide();
  }

  /** The player rearranges the estate: buildings are lifted sooner. */
  get isEditMode(): boolean {
    return this.touch.isEditMode;
  }
  set isEditMode(value: boolean) {
    this.touch.isEditMode = value;
    if (value) return;
    this.carrier.putBack();
    this.hideBuildName();
  }

  protected override isCanScroll(): boolean {
    return !this.carrier.carried;
  }

  override isCarriedOver(actor: Actor): boolean {
    return !!this.carrier.carried?.hitBuild(actor);
  }

  protected override get onTop(): ItemDisplay | null {
    return this.carrier.carried;
  }
}
