import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { type PageClass, PanelStack } from "../../core/view/PanelStack";
import { CumulRechargePanel } from "./CumulRechargePanel";
import { DayTotalRechargePanel } from "./DayTotalRechargePanel";
import { FirstChargeGiftBagPanel } from "./FirstChargeGiftBagPanel";
import { HonorableGiftBagPanel } from "./HonorableGiftBagPanel";
import { LimitChargeUtil } from "./LimitChargeUtil";
import { PreferentialGiftBagPanel } from "./PreferentialGiftBagPanel";
import { RechargeEveryDayPanel } from "./RechargeEveryDayPanel";

interface Tab {
  readonly cls: PageClass & Pick<typeof BaseSimpleView, "checkIsOpen" | "viewRedPoint">;
  readonly title: string;
  readonly icon: string;
}

const tabs: readonly Tab[] = [
  { cls: FirstChargeGiftBagPanel, title: "首充礼包", icon: "XS_xianshifuli" },
  { cls: HonorableGiftBagPanel, title: "尊享礼包", icon: "X_icon_zunxiang" },
  { cls: PreferentialGiftBagPanel, title: "特惠礼包", icon: "X_icon_tehui" },
  { cls: RechargeEveryDayPanel, title: "每日充值", icon: "X_icon_meiri" },
  { cls: CumulRechargePanel, title: "累计充值", icon: "X_icon_leiji" },
  { cls: DayTotalRechargePanel, title: "累天充值", icon: "X_icon_leiitan" },
];

const NONE = -1;

/** The extra gifts for purchases, each kind on a page of its own. */
export class LimitChargeMainView extends BaseSimpleView.of("LimitRecharge/Main") {
  /** The tabs that were open when the records came. */
  private offered: readonly Tab[] = [];
  private stack: PanelStack | null = null;
  private subIndex = NONE;

  setIndex(position: number): void {
    this.subIndex = position;
  }

  private get titles() {
    return this.parts.comp_list.parts.list_title;
  }

  override addEvent(): void {
    this.onNotices({
      Limit_Recharge_Gift_Bag_Update: this.draw,
      Recharge_Update_Info: this.askServer,
    });
  }

  override initData(): void {
    this.offered = [];
    this.titles.count = 0;
  }

  override askServer(): void {
    LimitChargeUtil.Ctrl.CS_getAllLimRechargeInfo();
  }

  override onDispose(): void {
    if (this.stack) LimitChargeUtil.lastSelTitleIndex = this.titles.selectedIndex;
    this.subIndex = NONE;
    this.stack?.dispose();
    this.stack = null;
  }

  private draw(): void {
    if (!this.stack) this.open();
    else this.drawTabs();
  }

  private open(): void {
    this.offered = tabs.filter(({ cls }) => cls.checkIsOpen());
    if (!this.offered.length) return;
    const { comp_empty, comp_list } = this.parts;
    const wanted = this.subIndex === NONE ? LimitChargeUtil.lastSelTitleIndex : this.subIndex;
    this.drawTabs();
    this.titles.selectedIndex = this.offered[wanted] ? wanted : 0;
    this.stack = new PanelStack(comp_empty, this.titles, this.offered);
    comp_list.getTransition("t0")?.play();
  }

  private drawTabs(): void {
    this.titles.show(this.offered, (tab, { cls, title, icon }) => {
      tab.title = title;
      tab.icon = `ui://LimitRecharge/${icon}`;
      EuiUtils.showRedPoint(tab, cls.viewRedPoint());
    });
  }
}
