import { CTextId } from "../../core/text/CTextId";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { rowsOf } from "../../data/rows";
import { CPrisonEvent } from "../../data/tables";
import type { proto } from "../../net/proto";
import { chosenGift, showGifts } from "../../ui/choose/gifts";
import { PrisonReq } from "./PrisonReq";

/** Lets the player choose one of two gifts for the captives. */
export class PrisonGiftSelectView extends BaseView.of("Prison/PrisonGiftSelectView") {
  static override sample = () => [{ index: 1, id: rowsOf(CPrisonEvent).find(({ option1 }) => option1)?.id }];

  override extraParams: [event: proto.PrisonEventStruct];

  override initSkin(): void {
    this.outTouchAndClose = false;
  }

  override addEvent(): void {
    this.onTaps({ btn_select: this.give });
  }

  override initData(): void {
    const row = CPrisonEvent.take(this.extraParams[0].id);
    if (!row) return;
    this.setTitleStr(row.event_name);
    showGifts(
      this,
      [row.option1, PathConfig.getHaltIcon(row.picture1)],
      [row.option2, PathConfig.getHaltIcon(row.picture2)],
    );
  }

  private give(): void {
    const gift = chosenGift(this, CTextId.cId_447034);
    if (!gift) return;
    PrisonReq.reqCSoperateEvent(this.extraParams[0].index, gift);
    this.hide();
  }
}
