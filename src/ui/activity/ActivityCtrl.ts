import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import type { proto } from "../../net/proto";
import { send } from "../../net/send";
import { timers } from "../../platform/time/Timers";
import { RedPointUtil } from "../badge/RedPointUtil";
import { EsystemType } from "../open/EsystemType";
import { ActivityModel } from "./ActivityModel";
import { ActivityStatusEnum } from "./ActivityStatusEnum";
import { ActivityTypeEnum } from "./ActivityTypeEnum";
import { ActivityUtils } from "./ActivityUtils";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    ACT_Start_Update: [activityId: number];
    ACT_Preview_Update: [activityId: number];
    ACT_End_Update: [activityId: number];
    ACT_One_Info: proto.ActivityStruct | undefined;
    ACT_EntryType_List: proto.SCModuleBindingActivityData;
  }
}

type Change = "ACT_Start_Update" | "ACT_Preview_Update" | "ACT_End_Update";

const RACE_SOUND = "chongbanghuodong";
const RACE_SOUND_DELAY_MS = 500;

const { advance, doing } = ActivityStatusEnum;

/** Keeps the list of timed activities and tells when one comes, starts or ends. */
export class ActivityCtrl extends BaseController {
  override readonly model = new ActivityModel();

  override readonly messages: Messages = {
    SCActivityList: ({ ActivityList }) => {
      this.model.clear();
      for (const activity of ActivityList) this.model.put(activity, doing);
      this.sendNotification("UPDATE_ACT_LIST");
      timers.start(RACE_SOUND_DELAY_MS, 1, this.limitRankAppear, this);
    },
    SCOpenActivity: ({ activity }) => {
      this.update(activity, doing, "ACT_Start_Update");
      this.limitRankAppear();
    },
    SCPreviewActivity: ({ activity }) => this.update(activity, advance, "ACT_Preview_Update"),
    SCCloseActivity: ({ activityId }) => {
      this.model.remove(activityId);
      this.tell("ACT_End_Update", activityId);
      this.checkBadges(activityId);
    },

    SCActivityData: ({ activity }) => this.sendNotification("ACT_One_Info", activity),
    SCModuleBindingActivityData: (message) => this.sendNotification("ACT_EntryType_List", message),
  };

  CS_ActivityData(activityId: number): void {
    send("CSActivityData", { aId: activityId });
  }

  CS_ModuleBindingActivityData(systemId: number): void {
    send("CSModuleBindingActivityData", { module: systemId });
  }

  private update(activity: proto.ActivityStruct | undefined, status: ActivityStatusEnum, name: Change): void {
    if (!activity) return;
    this.model.put(activity, status);
    this.tell(name, activity.activityId);
  }

  private tell(name: Change, activityId: number): void {
    this.sendNotification("UPDATE_ACT_LIST");
    this.sendNotification(name, [activityId]);
  }

  /** Plays a fanfare if there is a race for the ranks. */
  private limitRankAppear(): void {
    if (App.LimitRankUtil.isHaveLimitRank()) App.SoundMgr.playEffect(RACE_SOUND);
  }

  /** Asks for badges after the end of an activity, since it can leave rewards behind. */
  private checkBadges(activityId: number): void {
    const type = ActivityUtils.getActType(activityId);
    if (type === ActivityTypeEnum.type_world_boss || type === ActivityTypeEnum.type_hunt) {
      RedPointUtil.handleReqPointUpdate(EsystemType.Hunting);
    } else if (App.LimitRankUtil.judgeIsLimitRank(activityId)) {
      App.LimitRankUtil.req_limitRank_settlement_proto();
      RedPointUtil.handleReqPointUpdate(EsystemType.Rank_activity);
    }
  }
}
