import { App } from "../../core/App";
import { BaseItemView } from "../../core/view/BaseItemView";
import { sendOnce } from "../../net/send";
import { BagUtils } from "../../ui/items/BagUtils";
import { showPlace, showPlayer } from "../../ui/players/showPlayer";
import type { RankData } from "../ranks/RankModel";
import { wantedItems } from "./bounties";

const MEDALS = 3;

/** A player on the war's board, who can be made wanted. */
export class BusinessWarWantedRankItem extends BaseItemView.of("BusinessWar/WantedRankItem") {
  private roleId = "";

  override addEvent(): void {
    this.onTaps({ btn_publish: this.want });
  }

  setData({ rank, simpleRoleDate: role }: RankData, index: number): void {
    const { parts } = this;
    this.roleId = role?.roleId ?? "";
    showPlayer(this, role ?? null);
    showPlace(parts, index + 1);
    if (index >= MEDALS) parts.txt_rank.text = `${rank}`;
    parts.txt_title.text = role?.title ?? "";
    parts.txt_vip.text = role?.vipLevel ? `vip${role.vipLevel}` : "";
    parts.btn_publish.visible = this.roleId !== App.roleData.id;
  }

  private want(): void {
    if (wantedItems.some((itemId) => BagUtils.getCountById(itemId) > 0))
      sendOnce("CSWant", { wantedRoleId: this.roleId });
    else App.TipsMgr.ErrorInfo("道具不足");
  }
}
