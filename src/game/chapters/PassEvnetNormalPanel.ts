import { pairsIn } from "../../data/lists";
import { bagInitCFG_1_Data, bagInitRewardData } from "../../ui/items/cells";
import { PassEvnetBaseInfo } from "./PassEvnetBaseInfo";

/** An event with something to claim or, with an option, what has come of the player's choice. */
export class PassEvnetNormalPanel extends PassEvnetBaseInfo.of("Pass/PassEventNormal") {
  static override sample(): unknown[] {
    return [{ id: 1, timeStamp: 0 }];
  }

  override addEvent(): void {
    this.onTaps({ btn_sure: () => this.settle(0), btn_cancel: () => this.postpone(this.parts.btn_cancel) });
  }

  override initData(): void {
    const { row } = this;
    const [, , option, rewards] = this.extraParams;
    const { txt_title, txt_des, list_reward } = this.parts;
    txt_title.text = row?.event_name ?? "";
    this.showMet(this.parts.comp_picture.parts.btn_bossSpine);
    txt_des.text = (option === undefined ? row?.desc : option === 1 ? row?.result_1 : row?.result_2) ?? "";
    this.clickClose = this.outTouchAndClose = option !== undefined;
    this.showClosingHint(this.clickClose);
    this.pages.c1.selectedPage = option === undefined ? "claim" : "outcome";
    if (option === undefined) bagInitCFG_1_Data(list_reward, pairsIn(row?.reward));
    else bagInitRewardData(list_reward, rewards ?? []);
  }
}
