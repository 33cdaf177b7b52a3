import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { settings } from "../../data/settings";
import type { proto } from "../../net/proto";
import { playerHead } from "../../ui/figures/looks";
import { TravelReq } from "./TravelReq";
import { TravelUtils } from "./TravelUtils";

const [WAITS, OPEN] = [1, 1];

/** An allied family: its present for the player, and the player's. */
export class ShijiaoItem extends BaseItemView.of("Travel/shijiaoitem") {
  override readonly isTappedOften = true;
  private roleId: string;

  override addEvent(): void {
    this.onTaps({
      btn_get: () => TravelReq.getGift(this.roleId),
      btn_send: () => TravelReq.sendGift(this.roleId),
    });
  }

  setData({ simpleRoleDate: head, received, canGive }: proto.FriendStruct): void {
    if (!head) return;
    const { txt_name, txt_title, btn_head, btn_get, btn_send } = this.parts;
    this.roleId = head.roleId;
    txt_name.text = head.name;
    txt_title.text = EuiUtils.getTitleByLv(head.roleLevel);
    btn_head.setItemData(playerHead(head), "", head);
    btn_head.isShowName(false);
    btn_get.enabled = received === WAITS;
    btn_send.enabled = canGive === OPEN;
  }
}

/** Allied families give each other a pill a day. */
export class TravelShijiaoView extends BaseView.of("Travel/TravelSJZLView") {
  override addEvent(): void {
    this.onTaps({
      btn_get: () => TravelReq.getGift(),
      btn_send: () => TravelReq.sendGift(),
      btn_onekey: () => TravelReq.reqCSAllGiveAndReveived(),
    });
    this.drawnOn("TRAVEL_GIFTUPDATE", "TRAVEL_UPDATE");
  }

  draw(): void {
    const families = TravelUtils.getSjList();
    const [, , limit = 0] = settings.giftLimits;
    const received = limit - TravelUtils.Model.canReviedCount;
    this.parts.txt_desc.text = `每日可領取上限(${received}/${limit})`;
    this.parts.list.show(families, (item, family) => item.setData(family));
    this.pages.c_noData.selectedPage = families.length ? "list" : "nobody";
  }
}
