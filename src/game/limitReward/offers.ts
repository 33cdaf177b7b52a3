import { App } from "../../core/App";
import { findClass } from "../../core/registry/classes";
import type { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { PageClass } from "../../core/view/PanelStack";
import type { CHomePage } from "../../data/tables";
import { NetMsg } from "../../net/NetMsg";
import type { ActivityData } from "../../ui/activity/ActivityData";
import { ActivityUtils } from "../../ui/activity/ActivityUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { LimitChargeUtil } from "../limitRecharge/LimitChargeUtil";
import { RecruitWealthUtil } from "../recruitWealth/RecruitWealthUtil";
import { TaskEnum } from "../task/TaskEnum";
import { TaskUtil } from "../task/TaskUtil";
import { LimitRewardUtil } from "./LimitRewardUtil";

/** What a page of the hub may have besides: it is told the place in it that the player wants to see. */
export interface OfferPage extends BaseSimpleView {
  setIndex?(index: number): void;
}

interface Offer {
  readonly title: string;
  /** Class of its page. */
  readonly page: string;
  /** Of its screens; the resource group is called like it. */
  readonly pkg: string;
  /** Asks the server for what the page shows, each time that it does and when a lost line is back. */
  ask?(): void;
  /** What an open feature needs besides, to have anything to offer. */
  isOn?(): boolean;
}

/** By system id. One whose page isn't written yet has no tab. */
const offers: { readonly [Id in EsystemType]?: Offer } = {
  [EsystemType.Limit_Recharge]: {
    title: "限時充值",
    page: "LimitChargeMainView",
    pkg: "LimitRecharge",
    isOn: () => LimitChargeUtil.Model.totalOpenFlag(),
  },
  [EsystemType.Limit_Reward]: {
    title: "限時獎勵",
    page: "LimitRewardView",
    pkg: "LimitReward",
    ask: () => LimitRewardUtil.Ctrl.askForAll(),
    isOn: () => !timedRewards() || timeLeft() > 0,
  },
  [EsystemType.Secret_Volume]: {
    title: "帝國密令",
    page: "EmpireOrderpanel",
    pkg: "RecruitWealth",
    ask: () => RecruitWealthUtil.Ctrl.CS_SecretVolumeData(),
  },
  [EsystemType.Fund_Wish]: {
    title: "女神基金",
    page: "FundWishView",
    pkg: "Fund",
    ask: () => App.NetManager.sendMsg(NetMsg.CSgetAllFundInfo, { controlParameter: EsystemType.Fund_Wish }),
  },
  [EsystemType.Ten_Million]: {
    title: "千萬目標",
    page: "TenMillionPanel",
    pkg: "RecruitWealth",
    ask: () => TaskUtil.Ctrl.CS_MissionList(TaskEnum.Task_ten_million),
  },
};

/** `CHomePage.show`; any other value leaves it to the feature. */
const [ALWAYS, NEVER] = [1, 2];
const TIMED_REWARDS = 5;

export const timedRewards = (): ActivityData | null => ActivityUtils.getActData(TIMED_REWARDS);

const timeLeft = () => (timedRewards()?.closeTime ?? 0) - App.TimerMgr.serverUnixtime;

export const offerOf = (id: number): Offer | undefined => offers[id as EsystemType];
export const pageOf = (id: number) => findClass<PageClass>(offerOf(id)?.page ?? "");

/** Whether an offer has its tab now. */
export function isOffered({ id, show }: Readonly<CHomePage>): boolean {
  if (show === NEVER || !pageOf(id)) return false;
  if (show === ALWAYS) return true;
  if (id === EsystemType.Ten_Million) {
    // It stays for those who have lost the way to it, until the server closes it.
    return !RecruitWealthUtil.Model.closeTenMillionFlag;
  }
  return App.SysOpenMgr.checkIsOpen(id).val && (offerOf(id)?.isOn?.() ?? true);
}
