import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import type { proto } from "../../net/proto";
import type { BuildData } from "./BuildData";
import { BuildModel } from "./BuildModel";
import { troublemakers, visitView } from "./mapControllers";
import type { ProductVo } from "./ProductVo";

/** The estates of others, while the player visits them. */
export class OtherBuildCtrl extends BaseController {
  static ins: OtherBuildCtrl;
  static buildModel: BuildModel;

  override readonly model = new BuildModel();

  override readonly messages: Messages = {
    SCGetOthersBuildingList: (message) => {
      this.model.initOtherBuildList(message);
      visitView()?.initData(message);
    },

    SCUpdateMole: ({ roleId, eventObjPB }) => {
      if (roleId === App.roleData.id || !eventObjPB) return;
      this.model.addEvent(roleId, eventObjPB);
      visitView()?.createJoy(String(eventObjPB.id));
    },

    SCRemoveMole: ({ roleId, id }) => {
      if (roleId === App.roleData.id) return;
      if (this.model.removeEvent(roleId, id)) troublemakers()?.removeJoy(String(id));
    },
  };

  constructor() {
    super();
    OtherBuildCtrl.ins = this;
    OtherBuildCtrl.buildModel = this.model;
    OtherBuildCtrl.buildModel.map = null;
  }

  getActorBuildData(roleId: string): readonly BuildData[] | undefined {
    return this.model.buildData.get(roleId);
  }

  /** Goods or a crop, by their own id. */
  getActorProductData(id: number): ProductVo | undefined {
    return this.model.productData.get(id) ?? this.model.farmData.get(id);
  }

  /** The troublemakers on an estate. */
  getBuildEventDatas(roleId: string): readonly proto.MapEventObjPB[] | undefined {
    return this.model.eventData.get(roleId);
  }
}
