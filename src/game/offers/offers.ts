import { App } from "../../core/App";
import type { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { PageClass } from "../../core/view/PanelStack";
import type { CHomePage } from "../../data/tables";
import { EsystemType } from "../../ui/open/EsystemType";
import { FundUtils } from "../funds/FundUtils";
import { FundWishView } from "../funds/FundWishView";
import { LimitChargeMainView } from "../rechargeGifts/LimitChargeMainView";
import { LimitChargeUtil } from "../rechargeGifts/LimitChargeUtil";
import { EmpireOrderpanel } from "../seasonPass/EmpireOrderpanel";
import { RecruitWealthUtil } from "../seasonPass/RecruitWealthUtil";
import { TenMillionPanel } from "../seasonPass/TenMillionPanel";
import { TaskEnum } from "../tasks/TaskEnum";
import { TaskUtil } from "../tasks/TaskUtil";
import { LimitRewardUtil } from "./LimitRewardUtil";
import { LimitRewardView } from "./LimitRewardView";

/** A page among the offers. `setIndex` tells it the place that the player wants to see there. */
export interface OfferPage extends BaseSimpleView {
  setIndex?(index: number): void;
}

interface Offer {
  readonly title: string;
  readonly page: PageClass;
  /** The package of the page's screens, which is also the name of its resource group. */
  readonly pkg: string;
  /** Asks the server for what the page shows, each time that it does and when a lost connection is restored. */
  ask?(): void;
  /** Whether the feature has anything to offer while it is open. */
  isOn?(): boolean;
}

/** The offers by system id. */
const offers: { readonly [Id in EsystemType]?: Offer } = {
  [EsystemType.Limit_Recharge]: {
    title: "限時充值",
    page: LimitChargeMainView,
    pkg: "LimitRecharge",
    isOn: () => LimitChargeUtil.Model.totalOpenFlag(),
  },
  [EsystemType.Limit_Reward]: {
    title: "限時獎勵",
    page: LimitRewardView,
    pkg: "LimitReward",
    ask: () => LimitRewardUtil.Ctrl.askForAll(),
    isOn: () => !LimitRewardUtil.activity || timeLeft() > 0,
  },
  [EsystemType.Secret_Volume]: {
    title: "帝國密令",
    page: EmpireOrderpanel,
    pkg: "RecruitWealth",
    ask: () => RecruitWealthUtil.Ctrl.CS_SecretVolumeData(),
  },
  [EsystemType.Fund_Wish]: {
    title: "女神基金",
    page: FundWishView,
    pkg: "Fund",
    ask: () => FundUtils.Ctrl.askForAll(),
  },
  [EsystemType.Ten_Million]: {
    title: "千萬目標",
    page: TenMillionPanel,
    pkg: "RecruitWealth",
    ask: () => TaskUtil.Ctrl.CS_MissionList(TaskEnum.Task_ten_million),
  },
};

/** Values of `CHomePage.show`; with any other, it depends on the feature. */
const [ALWAYS, NEVER] = [1, 2];

const timeLeft = () => (LimitRewardUtil.activity?.closeTime ?? 0) - App.TimerMgr.serverUnixtime;

export const offerOf = (id: number): Offer | undefined => offers[id as EsystemType];

/** Whether an offer has its tab now. */
export function isOffered({ id, show }: Readonly<CHomePage>): boolean {
  if (show === NEVER) return false;
  if (show === ALWAYS) return true;
  if (id === EsystemType.Ten_Million) {
    // This offer stays until the server closes it, even if its feature is closed again.
    return !RecruitWealthUtil.Model.closeTenMillionFlag;
  }
  return App.SysOpenMgr.checkIsOpen(id).val && (offerOf(id)?.isOn?.() ?? true);
}
