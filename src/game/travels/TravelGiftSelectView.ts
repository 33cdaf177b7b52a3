import { CTextId } from "../../core/text/CTextId";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { CItem, CTravelEvent } from "../../data/tables";
import { chosenGift, showGifts } from "../../ui/choose/gifts";

/** Here the player gives one of two things away. */
export class TravelGiftSelectView extends BaseView.of("Travel/TravelGiftSelectView") {
  static override sample = () => [CTravelEvent.take(6001)];

  override extraParams: [event: Readonly<CTravelEvent>];
  private isGiven = false;

  override initSkin(): void {
    this.outTouchAndClose = false;
  }

  override addEvent(): void {
    this.onTaps({ btn_select: this.give });
  }

  override initData(): void {
    const [{ option_1, option_2, icon_1, icon_2 }] = this.extraParams;
    const pictureOf = (item: number) => PathConfig.getItemIconUrl(CItem.take(item)?.Icon ?? 0);
    this.isGiven = false;
    showGifts(this, [option_1, pictureOf(icon_1)], [option_2, pictureOf(icon_2)]);
  }

  private give(): void {
    const gift = chosenGift(this, CTextId.cId_409015);
    if (!gift) return;
    if (!this.isGiven) this.sendNotification("TRAVEL_SELECTID", gift);
    this.isGiven = true;
    this.hide();
  }
}
