import { Log } from "../../core/Log";
import { BaseController } from "../../core/module/BaseController";
import type { CtrlConst } from "../../core/module/CtrlConst";
import { AppConst } from "../../core/notice/AppConst";
import type { GameNotification } from "../../core/notice/GameNotification";
import { MainSceneData } from "../../engine/map/MainSceneData";
import { MapConst } from "../../engine/map/MapConst";
import { MapLoad } from "../../engine/map/MapLoad";
import { handleBy } from "../../net/handlers";
import { BuildModel } from "./BuildModel";
import { BuildReq } from "./BuildReq";
import { buildingMessages } from "./buildingMessages";
import { estateView } from "./estateView";
import { ProfitTips } from "./ProfitTips";
import { productMessages } from "./productMessages";

declare module "../../core/module/ControllerMgr" {
  interface Controllers {
    [CtrlConst.BuildCtrl]: BuildCtrl;
  }
}

const handlers = { ...buildingMessages, ...productMessages };

/** The player's own estate: keeps its model as the server tells, and tells everybody what changed. */
export class BuildCtrl extends BaseController<BuildModel> {
  readonly buildModel = new BuildModel(this);
  readonly profitTips = new ProfitTips();
  /** The server has told since the login which kinds are open; later ones are news. */
  knowsOpenKinds = false;

  protected regNotification(): void {
    this.addNotification(AppConst.ROLE_INIT_FINISH, this.initData);
    this.addNotification(AppConst.ADDGUY, this.addWorkers);
  }

  handleMsg(id: number, body: object): void {
    handleBy(handlers, this, id, body);
  }

  /** After each login, also after that of a reconnect. */
  private initData(): void {
    this.loadMap().catch((error) => Log.error(`the map of the estate can't be loaded: ${error}`));
    this.knowsOpenKinds = false;
    BuildReq.reqCSCheckBuildingOpen();
    BuildReq.reqCSGetStoreItemList();
  }

  private async loadMap(): Promise<void> {
    if (MainSceneData.instance.isFinishLoad) return;
    const [models, map] = await Promise.all([
      MapLoad.loadEditData(MapConst.editBuildUrl),
      MapLoad.loadMapData(MapConst.sceneDataUrl, "MainScene"),
    ]);
    MainSceneData.instance.setModeData(models);
    const estate = estateView();
    if (estate) estate.tempMapData = map;
  }

  /** A reward brought workers. */
  private addWorkers({ body }: GameNotification<({ baseId: number; count: number } | undefined)[]>): void {
    for (const gain of body) if (gain) this.buildModel.updateGuyNum(gain.baseId, Number(gain.count));
    this.sendNotification(AppConst.UPDATE_BUILD);
  }
}
