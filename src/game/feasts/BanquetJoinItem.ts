import { App } from "../../core/App";
import { countDown } from "../../core/time/countDown";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { playerHead } from "../../ui/figures/looks";
import { BanquetConst } from "./BanquetConst";
import { BanquetReq } from "./BanquetReq";
import { BanquetUtils } from "./BanquetUtils";
import { showFeast } from "./kinds";

const JOINED = 1;

/** A feast that the player could go to. */
export class BanquetJoinItem extends BaseItemView.of("Banquet/BanquetJoinItem") {
  private feastId = "";

  override addEvent(): void {
    this.onTaps({ btn_fuyan: this.enter });
  }

  setData(feast: proto.Banquet, listType: number): void {
    const { btn_head, txt_service, txt_desc, txt_time, yifuyan } = this.parts;
    const { banquet_id, baseId, num, popularity, sim_role: host, joinIn } = feast;
    this.feastId = banquet_id;
    showFeast(this.parts, baseId, num, popularity, "S_DT_fuyan");
    btn_head.setItemData(host ? playerHead(host) : "", "", host);
    btn_head.isShowName(false);
    btn_head.setClickHeadInfo(host ?? null);
    txt_desc.text = host?.name ?? "";
    txt_service.visible = listType === BanquetConst.CROSS_TYPE;
    yifuyan.visible = joinIn === JOINED;
    const end = BanquetUtils.endOf(feast);
    // A feast that is over already stays in the list, so asking again wouldn't help.
    const over = end > App.TimerMgr.serverUnixtime ? () => BanquetReq.reqCSAllBanquet() : undefined;
    countDown(txt_time, end, { over });
  }

  private enter(): void {
    this.sendNotification("CLOSE_BANQUET_JOINVIEW");
    BanquetUtils.enter(this.feastId);
  }
}
