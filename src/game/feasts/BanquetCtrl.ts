import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import type { proto } from "../../net/proto";
import { after } from "../../platform/time/Timers";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { atLeisure } from "../../ui/guide/atLeisure";
import { getTopWindow } from "../../ui/guide/topWindow";
import { EsystemType } from "../../ui/open/EsystemType";
import { BanquetConst } from "./BanquetConst";
import { BanquetModel } from "./BanquetModel";
import { BanquetReq } from "./BanquetReq";
import { BanquetUtils } from "./BanquetUtils";

/** The screens on which guests are announced, besides the town. */
const places = ["BanquetMainView", "BanquetSceneView"];
/** How long the record of a feast takes to include a new guest. */
const ARRIVAL_MS = 1000;

export class BanquetCtrl extends BaseController {
  override readonly model = new BanquetModel();

  override readonly messages: Messages = {
    SCBanquetModuleData: {
      done: (data) => this.model.setModuleData(data),
      tells: "UPDATE_BANQUET_DATA",
    },
    SCAllBanquet: {
      done: ({ banquet_array }) => this.model.setJoinable(banquet_array),
      tells: "UPDATE_BANQUET_LIST",
    },
    SCJoinBanquet: {
      done: (joined) => {
        this.model.setJoined(joined);
        this.sendNotification("UPDATE_BANQUET_QUERY");
        this.sendNotification("UPDATE_BANQUET_LIST");
        App.ViewMgr.bringPanel("BanquetSussView", [BanquetConst.JOIN_OK]);
      },
    },
    SCCreateBanquetInConsumeItem: {
      done: ({ banquet_message }) => this.onHosted(banquet_message),
      refused: ({ resultCode }) => Log.log(`举办宴会失败：${resultCode}`),
    },
    SCBanquetRecoil: {
      done: ({ recoil_banquet }) => {
        this.model.recordList = recoil_banquet;
      },
      tells: "UPDATE_BANQUET_RECORD_LIST",
    },
    SCSaveQuickJoinInBanquet: {
      done: (choice) => this.model.setQuickJoin(choice),
      tells: "UPDATE_BANQUET_QUERY",
    },
    SCBanquetMessage: {
      done: ({ banquet_message }) => this.model.keep(banquet_message),
      tells: "UPDATE_BANQUET_QUERY",
    },
    SCBanquetPopularity: {
      done: (popularity) => {
        this.model.banquetPopularity = popularity;
      },
      tells: "UPDATE_BANQUET_POPULARITY",
    },
    SCJoinInBanquetWho: (arrival) => this.onArrival(arrival),
    SCCalcBanquet: ({ calc_end_banquet }) => calc_end_banquet && this.onEnded(calc_end_banquet),
    SCBanquetRoleJoinInData: {
      done: ({ data_array }) => {
        this.model.roleJoinInDataList = data_array;
      },
      tells: "UPDATE_BANQUET_RECORD_LIST2",
    },
    SCCreateBanquetObj: (granted) => {
      atLeisure(() => App.ViewMgr.bringPanel("BanquetGetNewView", [granted]), "BanquetMainView");
      this.askLeave();
    },
    SCBanquetObjList: {
      done: ({ banquet_obj_list }) => {
        this.model.banquet_obj_list = banquet_obj_list;
      },
      tells: "UPDATE_BANQUET_OPENLIST",
    },
  };

  protected override onLogin(): void {
    this.model.readKinds();
    RedPointUtil.handleReqPointUpdate(EsystemType.Feast);
  }

  private onHosted(feast: proto.BanquetMessage | undefined): void {
    if (feast) {
      if (!this.model.begin(feast)) return;
      BanquetUtils.enter(feast.banquet_id);
    }
    App.ViewMgr.closePanel("BanquetCreateView");
    App.ViewMgr.closePanel("BanquetOpenSelView");
    App.ViewMgr.bringPanel("BanquetSussView", [BanquetConst.CREATE_OK]);
    this.sendNotification("UPDATE_BANQUET_DATA");
    this.askLeave();
  }

  /** An invitation came or was used: other kinds can be hosted now than when the hall opened. */
  private askLeave(): void {
    if (App.ViewMgr.isShow("BanquetMainView")) BanquetReq.reqCSBanquetModuleData();
  }

  private onArrival({ banquet_id, baseId, selectIndex, sim_role }: proto.SCJoinInBanquetWho): void {
    const gift = BanquetUtils.getFuYanCost(baseId)[selectIndex - 1];
    if (!gift) return;
    // On other screens, the tips for twenty guests would be in the player's way.
    const { clsName = "" } = getTopWindow() ?? {};
    if (!clsName || places.includes(clsName))
      App.TipsMgr.showTravelBuff(`${sim_role?.name}携带${gift._staticVo?.itemName}前来赴宴`);
    BanquetReq.reqCSBanquetMessage(banquet_id);
    after(ARRIVAL_MS, () => this.sendNotification("UPDATE_BANQUET_DATA"));
  }

  private onEnded(feast: proto.BanquetMessage): void {
    const page = this.model.end(feast);
    if (page === null) return;
    const { ViewMgr } = App;
    if (ViewMgr.isShow("BanquetMainView") || ViewMgr.isShow("BanquetSceneView"))
      ViewMgr.bringPanel("BanquetEndView", [page]);
    ViewMgr.closePanel("BanquetSceneView");
    this.sendNotification("UPDATE_BANQUET_DATA");
  }
}
