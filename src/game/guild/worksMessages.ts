import type { Messages } from "../../core/module/messages";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { after, type Delay } from "../../platform/time/Timers";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import type { GuildWorks } from "./GuildWorks";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** The silver that a work has brought. */
    GUILD_JOB_PAID: number;
  }
}

/** How long after an answer the next work follows, while the side business goes on by itself. */
const NEXT_MS = 100;

/** What the server tells of construction, side business and assembly hall. */
export function worksMessages(model: GuildWorks): Messages {
  let next: Delay | null = null;

  const workOn = () => {
    if (model.isCheckOneKey) NotificationMgr.sendNotification("UPDATE_GUILD_JOB_ONEKEY");
  };
  const checkBadges = () => {
    if (model.needReqRedPoint) RedPointUtil.handleReqPointUpdate(EsystemType.Guild);
    model.needReqRedPoint = false;
  };

  return {
    SCGangConstructDate: {
      done: (data) => {
        model.setConstruction(data);
        checkBadges();
      },
      tells: "UPDATE_GUILD_BUILD",
    },
    SCReceivedGangConstructReward: {
      done: ({ id }) => {
        model.constructDate?.receivedArray.push(id);
        checkBadges();
      },
      tells: "UPDATE_GUILD_BUILDGIFT",
    },

    SCSideHustleData: {
      done: (data) => {
        model.setJob(data);
        model.jobRoleList = data.roleDateList;
      },
      tells: "UPDATE_GUILD_SIDEHUSTLE",
    },
    SCManagement: {
      done: (data) => {
        if (model.jobData) {
          NotificationMgr.sendNotification("GUILD_JOB_PAID", model.jobData.sideHustlePay);
          model.setJob(data);
        }
        next?.cancel();
        next = model.isCheckOneKey ? after(NEXT_MS, workOn) : null;
        checkBadges();
      },
      tells: "UPDATE_GUILD_SIDEHUSTLE",
    },
    SCSideHustleRoleDateStruct: {
      done: ({ roleDateList }) => {
        model.jobRoleList = roleDateList;
      },
      tells: "UPDATE_GUILD_SIDEHUSTLE_RANK",
    },

    SCGetAssmeblyHallDate: {
      done: (hall) => {
        model.setHall(hall);
        checkBadges();
      },
      tells: "UPDATE_GUILD_YST",
    },
    SCReplaceDg: { done: (answer) => model.replace(answer), tells: "UPDATE_GUILD_YST" },
  };
}
