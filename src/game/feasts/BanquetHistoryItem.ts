import { dateText } from "../../core/text/dates";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { showPlayer } from "../../ui/players/showPlayer";
import { showFeast } from "./kinds";

/** A past feast for one server or for all, and who gave it. */
export class BanquetHistoryItem extends BaseItemView.of("Banquet/BanquetHistoryItem") {
  setData({ baseId, role_array, popularity, sim_role, time }: proto.BanquetMessage): void {
    const { parts } = this;
    showFeast(parts, baseId, role_array.length, popularity, "S_DT1_jilu");
    showPlayer({ parts: { ...parts, txt_name: parts.txt_desc } }, sim_role ?? null);
    parts.txt_date.text = dateText(time, "/");
  }
}
