import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import { type Handlers, handleBy } from "../../net/handlers";
import type { proto } from "../../net/proto";
import type { BuildData } from "./BuildData";
import { BuildModel } from "./BuildModel";
import { troublemakers, visitView } from "./estateView";
import type { ProductVo } from "./ProductVo";

const handlers: Handlers<OtherBuildCtrl> = {
  SCGetOthersBuildingList(_ctrl, message) {
    OtherBuildCtrl.buildModel.initOtherBuildList(message);
    visitView()?.initData(message);
  },

  SCUpdateMole(_ctrl, { roleId, eventObjPB }) {
    if (roleId === App.roleData.id || !eventObjPB) return;
    OtherBuildCtrl.buildModel.addEvent(roleId, eventObjPB);
    visitView()?.createJoy(String(eventObjPB.id));
  },

  SCRemoveMole(_ctrl, { roleId, id }) {
    if (roleId === App.roleData.id) return;
    if (OtherBuildCtrl.buildModel.removeEvent(roleId, id)) troublemakers()?.removeJoy(String(id));
  },
};

/** The estates of others, while the player visits them. */
export class OtherBuildCtrl extends BaseController<BuildModel> {
  static ins: OtherBuildCtrl;
  static buildModel: BuildModel;

  constructor() {
    super();
    OtherBuildCtrl.ins = this;
    OtherBuildCtrl.buildModel = new BuildModel(this);
    OtherBuildCtrl.buildModel.map = null;
  }

  protected regNotification(): void {}

  handleMsg(id: number, body: object): void {
    handleBy(handlers, this, id, body);
  }

  getActorBuildData(roleId: string): readonly BuildData[] | undefined {
    return this.model.buildData.get(roleId);
  }

  /** Goods or a crop. */
  getActorProductData(id: number): ProductVo | undefined {
    return this.model.productData.get(id) ?? this.model.farmData.get(id);
  }

  /** The troublemakers on an estate. */
  getBuildEventDatas(roleId: string): readonly proto.MapEventObjPB[] | undefined {
    return this.model.eventData.get(roleId);
  }
}
