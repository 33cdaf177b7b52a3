import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { CItem, CTravelEvent } from "../../data/tables";

const NOTHING = -1;

/** One of two things is given away. */
export class TravelGiftSelectView extends BaseView.of("Travel/TravelGiftSelectView") {
  static override sample = () => [CTravelEvent.take(6001)];

  override extraParams: [event: Readonly<CTravelEvent>];
  private isGiven = false;

  override initSkin(): void {
    this.modal = this.default_show_hide_animation = true;
  }

  override addEvent(): void {
    this.onTaps({ btn_select: this.give });
  }

  override initData(): void {
    const [{ option_1, option_2, icon_1, icon_2 }] = this.extraParams;
    const { btn_gift1, btn_gift2 } = this.parts;
    this.isGiven = false;
    this.pages.gift.selectedIndex = NOTHING;
    for (const [button, title, item] of [
      [btn_gift1, option_1, icon_1],
      [btn_gift2, option_2, icon_2],
    ] as const) {
      button.title = title;
      button.icon = PathConfig.getItemIconUrl(CItem.take(item)?.Icon ?? 0);
    }
  }

  private give(): void {
    const { selectedIndex } = this.pages.gift;
    if (selectedIndex === NOTHING) {
      App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_409015));
      return;
    }
    if (!this.isGiven) this.sendNotification("TRAVEL_SELECTID", selectedIndex + 1);
    this.isGiven = true;
    this.hide();
  }
}
