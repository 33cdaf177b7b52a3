import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import type { CBuildingBasic } from "../../data/tables";
import { MainSceneData } from "../../engine/map/MainSceneData";
import { MapLoad } from "../../engine/map/MapLoad";
import type { proto } from "../../net/proto";
import type { Point } from "../../platform/display/geometry";
import type { BuildData } from "./BuildData";
import { BuildModel } from "./BuildModel";
import { BuildReq } from "./BuildReq";
import { buildingMessages } from "./buildingMessages";
import { ProfitTips } from "./ProfitTips";
import { productMessages } from "./productMessages";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** True if the whole map has to be drawn anew from the list of buildings. */
    UPDATE_BUILD: true | undefined;
    ADD_BUILD: number;
    MOVE_BUILD: number;
    UPDATE_BUILD_FLIP: number;
    UPDATE_BUILD_SKIN: number;
    BUILD_CD_REDUCE: number;
    MERGE_BUILD: readonly number[];
    BUILD_UP_LVL_SUCCEED: number;
    /** The building whose goods are to be made. */
    READY_PRODUCT: BuildData;
    /** The building for which the player is to choose a place. */
    READY_BUILD: BuildData;
    /** The id of the building to turn, or −100 for the one that waits to be built. */
    BUILD_FLIP: number;
    ADD_PRODUCT: number;
    PLANT_CROP: number;
    REMOVE_PRODUCT: readonly { id: number; producerId: number }[];
    REAP_PRODUCT_RETURN: [id: number, type: number, producerId: number, baseItemId: number];
    REAP_PRODUCTLIST_RETURN: [ids: readonly number[], type: number, producerId: 0];
    UPDATE_ROAD_LIST: readonly proto.Point[];
    /** Where a new road ends on the map, or null when the stroke took a road away. */
    CREATE_ROAD_END: Point | null;
    /** The kind of building to which the list of businesses scrolls, or which glows there. */
    GOTOSCREEN: number;
    BUILDGLOW: number;
    SHOW_SIMPLEGUIDE: number;
    GOTO_BUILDPOSTION: [kind?: CBuildingBasic] | undefined;
  }
}

/** The player's own estate: keeps its model as the server tells, and tells everybody what changed. */
export class BuildCtrl extends BaseController {
  override readonly model = new BuildModel();
  readonly profitTips = new ProfitTips();
  /** Since the login, the server has told which kinds of buildings are open. Those that open later are announced. */
  knowsOpenKinds = false;
  private level = 0;

  override readonly messages: Messages = { ...buildingMessages(this), ...productMessages(this) };

  protected override regNotification(): void {
    this.onNotices({ ADDGUY: this.addWorkers, UPDATE_ROLE_LVL: this.onLevel });
  }

  protected override onLogin(): void {
    this.loadMap().catch((error) => Log.error(`the map of the estate can't be loaded: ${error}`));
    this.knowsOpenKinds = false;
    this.level = App.roleData.lvl;
    BuildReq.reqCSCheckBuildingOpen();
    BuildReq.reqCSGetStoreItemList();
  }

  private async loadMap(): Promise<void> {
    if (MainSceneData.instance.isFinishLoad) return;
    const [models, map] = await MapLoad.loadEstate("MainScene");
    MainSceneData.instance.setModeData(models);
    const estate = App.LayerMgr.mainScene;
    if (estate) estate.tempMapData = map;
  }

  /** A new level may open kinds of buildings, and fields. The castle grows with its owner. */
  private onLevel(): void {
    const { lvl, id } = App.roleData;
    if (this.knowsOpenKinds && lvl !== this.level) {
      BuildReq.reqCSCheckBuildingOpen();
      BuildReq.CSGetBuildingList(id);
    }
    this.level = lvl;
  }

  /** Adds the workers that a reward has brought. */
  private addWorkers(gains: readonly ({ baseId: number; count: number } | undefined)[]): void {
    for (const gain of gains) if (gain) this.model.updateGuyNum(gain.baseId, Number(gain.count));
    this.sendNotification("UPDATE_BUILD");
  }
}
