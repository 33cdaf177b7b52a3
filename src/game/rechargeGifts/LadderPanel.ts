import { App } from "../../core/App";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { showDayLeft } from "./dayLeft";
import type { LimitChargeType } from "./LimitChargeConst";
import { LimitChargeUtil } from "./LimitChargeUtil";
import { inRowOrder } from "./offerRows";

/** Targets that count one thing: what was bought, or on how many days. */
export abstract class LadderPanel extends BaseSimpleView.of("LimitRecharge/RechargeEveryDay") {
  protected abstract readonly kind: LimitChargeType;
  /** Ids in `CText`: what the targets are about, and how far the player is. */
  protected abstract readonly texts: readonly [about: number, progress: number];

  static override checkIsOpen(): boolean {
    return LimitChargeUtil.Model.limitIsOpen;
  }

  override addEvent(): void {
    this.drawnOn("Limit_Recharge_Gift_Bag_Update");
  }

  override initData(): void {
    showDayLeft(this.parts.txt_time);
    this.parts.list.scrollToItem(0);
  }

  draw(): void {
    const { txt_des, txt_des1, list } = this.parts;
    const [about, progress] = this.texts;
    const record = LimitChargeUtil.Model.getOneTypeInfo(this.kind);
    txt_des.text = App.LangMgr.format(about);
    if (record) {
      txt_des1.text = App.LangMgr.format(progress, [`[color=#40ad66]${record.keyFlagValue}[/color]`]);
    }
    const rows = inRowOrder(LimitChargeUtil.getGiftBagByType(this.kind));
    list.show(rows, (item, row) => item.setData(row));
  }
}
