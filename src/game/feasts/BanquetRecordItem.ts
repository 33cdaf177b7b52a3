import { App } from "../../core/App";
import { dateText } from "../../core/text/dates";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { EBanquestType } from "./BanquetConst";
import { BanquetUtils } from "./BanquetUtils";
import { showFeast } from "./kinds";

/** A feast of the player that is over. */
export class BanquetRecordItem extends BaseItemView.of("Banquet/BanquetRecordItem") {
  private feast: proto.BanquetMessage;

  override addEvent(): void {
    this.onTaps({ btn_chakan: () => App.ViewMgr.openPanel("BanquetGuestView", [this.feast]) });
  }

  setData(feast: proto.BanquetMessage): void {
    this.feast = feast;
    const { baseId, role_array, popularity, r_obj, sim_role, time } = feast;
    const kind = showFeast(this.parts, baseId, role_array.length, popularity, "S_DT1_jilu");
    if (!kind) return;
    this.parts.txt_desc.text =
      kind.bagPage === EBanquestType.CELEBRATE
        ? BanquetUtils.getDesc(r_obj)
        : `${sim_role?.name ?? ""}的${kind.keyId}`;
    this.parts.txt_date.text = dateText(time, "/");
  }
}
