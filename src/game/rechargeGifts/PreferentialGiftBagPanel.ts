import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CTextId } from "../../core/text/CTextId";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { CActivityGift } from "../../data/tables";
import { groupBy } from "../../platform/util/groupBy";
import { showDayLeft } from "./dayLeft";
import { LimitChargeType } from "./LimitChargeConst";
import { LimitChargeUtil } from "./LimitChargeUtil";
import { inRowOrder } from "./offerRows";

type Bag = Readonly<CActivityGift>;

/** Bags that can be bought for money a few times a day, and a free one. */
export class PreferentialGiftBagPanel extends BaseSimpleView.of("LimitRecharge/PreferentialGiftBag") {
  /** The bags of each sub-tab. */
  private groups: readonly (readonly Bag[])[] = [];

  static override checkIsOpen(): boolean {
    return LimitChargeUtil.Model.limitIsOpen;
  }

  static override viewRedPoint(): boolean {
    return LimitChargeUtil.Model.limitIsOpen && LimitChargeUtil.Model.preferntialGiftRedPoint();
  }

  override addEvent(): void {
    this.onTaps({ list_tab: this.showGroup });
    this.drawnOn("Limit_Recharge_Gift_Bag_Update");
  }

  override initData(): void {
    const { txt_des, txt_time, list_tab } = this.parts;
    txt_des.text = App.LangMgr.format(CTextId.cId_434001);
    showDayLeft(txt_time);
    this.groups = groupsNow();
    list_tab.selectedIndex = 0;
    this.showGroup();
  }

  private showGroup(): void {
    this.draw();
    this.parts.list.scrollToItem(0);
  }

  draw(): void {
    const { list, list_tab } = this.parts;
    list_tab.show(this.groups, (tab, group, index) => {
      tab.title = group.at(-1)?.sub_name ?? "";
      EuiUtils.showRedPoint(tab, index === 0 && PreferentialGiftBagPanel.viewRedPoint());
    });
    const bags = inRowOrder(this.groups[list_tab.selectedIndex] ?? []);
    list.show(bags, (item, bag) => item.setData(bag));
  }
}

function groupsNow(): Bag[][] {
  const { limitedTimeReChargeIds = [] } =
    LimitChargeUtil.Model.getOneTypeInfo(LimitChargeType.prefer_biftBag) ?? {};
  const bags = limitedTimeReChargeIds.flatMap(({ targetId }) => CActivityGift.take(targetId) ?? []);
  return [...groupBy(bags, (bag) => bag.sub_type)].sort(([a], [b]) => a - b).map(([, group]) => group);
}
