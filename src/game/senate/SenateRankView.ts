import { CN } from "../../core/text/CN";
import { fullDateText } from "../../core/text/dates";
import { Util } from "../../core/util/Util";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { RoleUtils } from "../../net/role/RoleUtils";
import { showPlayer } from "../../ui/players/showPlayer";
import { SenateUtils } from "./SenateUtils";

type Senator = proto.SenateRankRoleInfoStruct;

const YES = 1;
const NO_TITLE = -1;

/** All who ever were elected to a seat, the latest first. */
export class SenateRankView extends BaseView.of("Senate/SenateRankView") {
  static override sample = (): [seatId: number] => [SenateUtils.getYuanlaoList()[0]?.id ?? 0];

  override extraParams: [seatId: number];

  override addEvent(): void {
    this.drawnOn("UPDATE_SENATE");
  }

  override initData(): void {
    this.parts.list.scrollPane.scrollToTop();
  }

  draw(): void {
    const senators = SenateUtils.getSenateList(this.extraParams[0], true).sort((a, b) => b.time - a.time);
    this.parts.list.show(senators, (row, senator, index) => row.setData(senator, index));
    this.pages.c1.selectedPage = senators.length ? "list" : "nobody";
  }
}

export class SenateRankItem extends BaseItemView.of("Senate/senateRankItem") {
  setData({ simpleRoleDate: player, newComer, time }: Senator, index: number): void {
    const { txt_rank, txt_date, txt_server, titleCom } = this.parts;
    txt_rank.text = newComer === YES ? CN.NEW_SENATE : Util.format(CN.ORDER_SENATE, [index + 1]);
    txt_date.text = fullDateText(time * 1000, "/");
    if (!player) return;
    showPlayer(this, player);
    // All of them were senators, so their other title tells more.
    titleCom.setTitleByData(RoleUtils.getTitleDataByTitle(player.title, NO_TITLE));
    txt_server.text = "";
  }
}
