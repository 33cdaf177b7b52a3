import { ColorUtil } from "../../core/text/ColorUtil";
import { BaseView } from "../../core/view/BaseView";
import { SenateReq } from "./SenateReq";
import { SenateUtils } from "./SenateUtils";

/** All policies, and which of them is in force. */
export class SenateGuoceView extends BaseView.of("Senate/SenateGuoceView") {
  override addEvent(): void {
    this.drawnOn("UPDATE_WISH_INFO");
  }

  override askServer(): void {
    SenateReq.reqCSgetBuffInfo();
  }

  draw(): void {
    const { txt_guoce1, txt_guoce2, txt_guoce3, txt_guoce4 } = this.parts;
    const { buffInfo } = SenateUtils.Model;
    const policies = SenateUtils.getGuoceBuffList();
    [txt_guoce1, txt_guoce2, txt_guoce3, txt_guoce4].forEach((line, i) => {
      const policy = policies[i];
      if (!policy) return;
      const { id, policy_name, des, usage_times } = policy;
      const isInForce = buffInfo?.buffId === id;
      const count = `[color=${ColorUtil.C_40AD66_STR}]${buffInfo?.buffCounts}/${usage_times}[/color]`;
      line.color = isInForce ? ColorUtil.C_eff3e4 : ColorUtil.C_A2B0BC;
      line.text = `${policy_name}:${des}${isInForce ? `(今日剩余：${count})` : ""}`;
    });
  }
}
