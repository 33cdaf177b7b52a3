import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { RoleUtils } from "../../net/role/RoleUtils";
import { showPlayer } from "../../ui/players/showPlayer";
import { WorldBossUtil } from "./WorldBossUtil";

/** A box, and the player who found it. */
export class HuntBoxItem extends BaseItemView.of("WorldBoss/HuntBoxItem") {
  private found: proto.HuntingBoxWinner | null = null;

  override addEvent(): void {
    this.onTaps({ btn_box: this.onOpen });
  }

  setBox(box: proto.HuntingBoxWinner): void {
    this.found = box;
    showPlayer(this, box.simRole ?? null);
    const { txt_name, group_vip, txt_des } = this.parts;
    if (box.simRole) {
      const title = RoleUtils.getTitleByPlayerInfo(box.simRole).replace(/[【】]/g, "");
      txt_name.text = `${title} ${box.simRole.name}`;
    }
    group_vip.visible = false;
    txt_des.text = App.LangMgr.format(CTextId.cId_422003);
    this.pages.c1.selectedPage = box.receivedMask ? "opened" : "closed";
  }

  private onOpen(): void {
    const { found } = this;
    if (found?.receivedMask) App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_422004));
    else if (found) WorldBossUtil.Ctrl.CS_HuntingBoxReward(found.box_id);
  }
}
