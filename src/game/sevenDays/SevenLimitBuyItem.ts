import { BaseItemView } from "../../core/view/BaseItemView";
import { pairIn, pairsIn } from "../../data/lists";
import type { CSevenDayPromo } from "../../data/tables";
import { root } from "../../platform/kit/Root";
import { bagInitCFG_1_Data } from "../../ui/items/cells";
import { SevenDayUtil } from "./SevenDayUtil";

/** A day's pack, which can be bought a few times. */
export class SevenLimitBuyItem extends BaseItemView.of("SevenDay/SevenLimitBuyItem") {
  private pack: Readonly<CSevenDayPromo>;

  override addEvent(): void {
    this.onTaps({ btn_buy: this.buy });
  }

  setData(pack: Readonly<CSevenDayPromo>): void {
    this.pack = pack;
    const { list_reward, txt_name, txt_limit, btn_buy } = this.parts;
    txt_name.text = pack.giftName;
    txt_limit.text = `活动限购:${pack.limit}`;
    bagInitCFG_1_Data(list_reward, pairsIn(pack.reward));
    btn_buy.parts.cost.setBagResInfo(...pairIn(pack.price), undefined, false);
    const isSoldOut = SevenDayUtil.Model.getLimtBuyTime(pack.id) >= pack.limit;
    this.pages.state.selectedPage = isSoldOut ? "soldOut" : "onSale";
  }

  private buy(): void {
    if (root.isHasty || SevenDayUtil.refuses(SevenDayUtil.Model.isOver)) return;
    const { cost } = this.parts.btn_buy.parts;
    if (!cost.isEnough) {
      cost.showTips();
      return;
    }
    SevenDayUtil.Ctrl.buy(this.pack.id);
  }
}
