import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { CtrlConst } from "../../core/module/CtrlConst";
import { AppConst } from "../../core/notice/AppConst";
import { type Handlers, handleBy } from "../../net/handlers";
import { NetMsg } from "../../net/NetMsg";
import type { proto } from "../../net/proto";
import { timers } from "../../platform/time/Timers";
import { RedPointUtil } from "../badge/RedPointUtil";
import { EsystemType } from "../open/EsystemType";
import { ActivityModel } from "./ActivityModel";
import { ActivityStatusEnum } from "./ActivityStatusEnum";
import { ActivityTypeEnum } from "./ActivityTypeEnum";
import { ActivityUtils } from "./ActivityUtils";

declare module "../../core/module/ControllerMgr" {
  interface Controllers {
    [CtrlConst.ActivityCtrl]: ActivityCtrl;
  }
}

type Change = "ACT_Start_Update" | "ACT_Preview_Update" | "ACT_End_Update";

const RACE_SOUND = "chongbanghuodong";
const RACE_SOUND_DELAY_MS = 500;

const { advance, doing } = ActivityStatusEnum;

const handlers: Handlers<ActivityCtrl> = {
  SCActivityList(ctrl, { ActivityList }) {
    ctrl.model.clear();
    for (const activity of ActivityList) ctrl.model.put(activity, doing);
    ctrl.sendNotification(AppConst.UPDATE_ACT_LIST);
    timers.start(RACE_SOUND_DELAY_MS, 1, ctrl.limitRankAppear, ctrl);
  },
  SCOpenActivity(ctrl, { activity }) {
    ctrl.update(activity, doing, AppConst.ACT_Start_Update);
    ctrl.limitRankAppear();
  },
  SCPreviewActivity(ctrl, { activity }) {
    ctrl.update(activity, advance, AppConst.ACT_Preview_Update);
  },
  SCCloseActivity(ctrl, { activityId }) {
    ctrl.model.remove(activityId);
    ctrl.tell(AppConst.ACT_End_Update, activityId);
    ctrl.checkBadges(activityId);
  },

  SCActivityData(ctrl, { activity }) {
    ctrl.sendNotification(AppConst.ACT_One_Info, activity);
  },
  SCModuleBindingActivityData(ctrl, message) {
    ctrl.sendNotification(AppConst.ACT_EntryType_List, message);
  },
};

/** Keeps the list of timed activities and tells when one comes, starts or ends. */
export class ActivityCtrl extends BaseController<ActivityModel> {
  constructor() {
    super();
    new ActivityModel(this);
  }

  protected regNotification(): void {}

  handleMsg(id: number, body: object): void {
    handleBy(handlers, this, id, body);
  }

  CS_ActivityData(activityId: number): void {
    this.sendNetMsg(NetMsg.CSActivityData, { aId: activityId });
  }

  CS_ModuleBindingActivityData(systemId: number): void {
    this.sendNetMsg(NetMsg.CSModuleBindingActivityData, { module: systemId });
  }

  update(activity: proto.ActivityStruct | undefined, status: ActivityStatusEnum, name: Change): void {
    if (!activity) return;
    this.model.put(activity, status);
    this.tell(name, activity.activityId);
  }

  tell(name: Change, activityId: number): void {
    this.sendNotification(AppConst.UPDATE_ACT_LIST);
    this.sendNotification(name, [activityId]);
  }

  /** A race for the ranks is worth a fanfare. */
  limitRankAppear(): void {
    if (App.LimitRankUtil.isHaveLimitRank()) App.SoundMgr.playEffect(RACE_SOUND);
  }

  /** The end of an activity can leave rewards behind. */
  checkBadges(activityId: number): void {
    const type = ActivityUtils.getActType(activityId);
    if (type === ActivityTypeEnum.type_world_boss || type === ActivityTypeEnum.type_hunt) {
      RedPointUtil.handleReqPointUpdate(EsystemType.Hunting);
    } else if (App.LimitRankUtil.judgeIsLimitRank(activityId)) {
      App.LimitRankUtil.req_limitRank_settlement_proto();
      RedPointUtil.handleReqPointUpdate(EsystemType.Rank_activity);
    }
  }
}
