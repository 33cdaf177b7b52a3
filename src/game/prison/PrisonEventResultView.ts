import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { rowsOf } from "../../data/rows";
import { CPrisonEvent } from "../../data/tables";
import type { proto } from "../../net/proto";
import { bagInitRewardData } from "../../ui/items/cells";

/** Shows what the chosen gift has done, and what came of it. */
export class PrisonEventResultView extends BasePopupCDView.of("Prison/PrisonEventResultView") {
  static override sample = () => [
    rowsOf(CPrisonEvent).find(({ result_1 }) => result_1),
    1,
    [{ baseId: 10007, count: 60 }],
  ];

  override extraParams: [
    event: Readonly<CPrisonEvent>,
    option: number,
    reward: readonly proto.RewardDataPB[],
  ];

  override initSkin(): void {
    this.clickClose = true;
  }

  override initData(): void {
    const [{ event_name, result_1, result_2 }, option, reward] = this.extraParams;
    this.setTitleStr(event_name);
    this.parts.txt_desc.text = option === 1 ? result_1 : result_2;
    bagInitRewardData(this.parts.list, reward);
  }
}
