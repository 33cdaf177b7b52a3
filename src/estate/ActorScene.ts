import { Log } from "../core/Log";
import { MainSceneData } from "../engine/map/MainSceneData";
import { MapLoad } from "../engine/map/MapLoad";
import { BuildReq } from "../game/buildings/BuildReq";
import { EBuildType } from "../game/buildings/EBuildType";
import { OtherBuildCtrl } from "../game/buildings/OtherBuildCtrl";
import type { ProductVo } from "../game/buildings/ProductVo";
import type { proto } from "../net/proto";
import { Build } from "./Build";
import { LabelMode } from "./BuildNameTxt";
import { installMap } from "./installMap";
import { JoyCtrl } from "./JoyCtrl";
import { MapView } from "./MapView";
import { showGoods } from "./ProductMgr";
import { putUp } from "./putUp";
import { Strollers } from "./Strollers";

const ZOOM = 0.8;
/** `buildType` of a building whose name visitors are to read. */
const SHOWS_NAME = 2;

type Estate = proto.SCGetOthersBuildingList;

/** Another player's estate, to look at. It is added to a panel; once it is removed, the visit is over. */
export class ActorScene extends MapView {
  private static only: ActorScene | undefined;
  private readonly strollers = new Strollers(this, this.figures);
  private visited: Estate | null = null;
  private shownId = "";
  /** The player has just come, so the view still has to go to the castle. */
  private isFresh = true;

  static get ins(): ActorScene {
    ActorScene.only ??= new ActorScene();
    return ActorScene.only;
  }

  constructor() {
    super(new MainSceneData());
    this.scaleX = this.scaleY = ZOOM;
    this.on("removed", this.leave, this);
  }

  /** Tells whose estate is shown next. Another player's is cleared at once; the same one stays until its news comes. */
  prepareFor(roleId: string): void {
    if (roleId === this.shownId) return;
    this.shownId = roleId;
    this.isFresh = true;
    this.clear();
    this.setLaidRoads([]);
  }

  initData(estate: Estate): void {
    // The player may have gone on before the answer came.
    if (estate.roleData?.roleId !== this.shownId) return;
    this.visited = estate;
    this.build(estate).catch((error) => Log.error(`the visited estate can't be shown: ${error}`));
  }

  /** Shows a troublemaker that the server has sent here. */
  createJoy(eventId: string): void {
    JoyCtrl.ins.createJoy(eventId, this);
  }

  private async build(visited: Estate): Promise<void> {
    const [models, map] = await MapLoad.loadEstate("ActorScene");
    // The player may have gone on to another estate meanwhile.
    if (visited !== this.visited) return;
    this.clear();
    this.estate.setModeData(models);
    const roads = installMap(this, map);
    const products = visited.proItemList
      .map(({ id }) => OtherBuildCtrl.ins.getActorProductData(id))
      .filter((one) => !!one);
    const castle = this.showBuildings(visited.roleData?.roleId ?? "", products);
    // When the estate comes again after a lost connection, the view stays where it was.
    if (castle && this.isFresh) this.goTo(castle, 0);
    this.isFresh = false;
    for (const product of products) if (product.isProduct && product.itemMode) showGoods(this, product);
    this.setLaidRoads(visited.pathPointList);
    this.sortBuild();
    // The streets are the same in every estate, and so are the people.
    this.strollers.addRoads(roads);
    this.strollers.start();
    JoyCtrl.ins.gather(this, () =>
      OtherBuildCtrl.ins.getBuildEventDatas(this.visited?.roleData?.roleId ?? ""),
    );
  }

  private clear(): void {
    for (const display of [...this.estate.itemDisplayQueue])
      if (display instanceof Build) this.delBuild(display);
  }

  private showBuildings(roleId: string, products: readonly ProductVo[]): Build | null {
    let castle: Build | null = null;
    const cropOn = (fieldId: number) =>
      products.find(({ isProduct, serviceData }) => !isProduct && serviceData.producerId === fieldId);
    for (const data of OtherBuildCtrl.ins.getActorBuildData(roleId) ?? []) {
      if (!data.itemMode) continue;
      const display = new Build();
      putUp(this, display, data, cropOn);
      if (data.buildType === SHOWS_NAME) this.setBuildName2(display, LabelMode.plain);
      if (data.cbuildBasic?.type === EBuildType.CASTLE) castle = display;
    }
    return castle;
  }

  /** Ends the visit: the troublemakers go, and the server is told. */
  private leave(): void {
    this.isFresh = true;
    this.visited = null;
    JoyCtrl.ins.leave(this);
    BuildReq.reqCSLeaveManor(this.shownId);
  }
}
