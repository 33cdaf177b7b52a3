import { BaseView } from "../../core/view/BaseView";
import { CPolicy } from "../../data/tables";
import { SenateUtils } from "./SenateUtils";

type Policy = { readonly buffId: number; readonly buffCounts: number };

/** The policy that a petition has put in force. */
export class SenateGuoceEffView extends BaseView.of("Senate/SenateGuoceEffView") {
  static override sample = () => [{ buffId: SenateUtils.getGuoceBuffList()[0]?.id, buffCounts: 3 }];

  override extraParams: [policy: Policy];

  override initData(): void {
    const [{ buffId, buffCounts }] = this.extraParams;
    const row = CPolicy.take(buffId);
    if (!row) return;
    const { txt_name, txt_desc, txt_count } = this.parts;
    txt_name.text = row.policy_name;
    txt_desc.text = row.des;
    txt_count.text = `${buffCounts}/${row.usage_times}`;
  }
}
