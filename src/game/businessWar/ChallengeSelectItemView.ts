import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { NetMsg } from "../../net/NetMsg";
import type { proto } from "../../net/proto";
import { BagUtils } from "../../ui/items/BagUtils";
import { openBagGetAccessView } from "../../ui/items/openers";
import type { BusinessWarBattleType } from "./BusinessConsts";
import { BusinessWarData } from "./BusinessWarData";
import { challengeItems, challengeWorth } from "./challenges";
import type { WantedSelectItem } from "./WantedSelectItem";

const [AIM, RIVALS, FACTOR] = [416036, 416037, 416038];

/** With which letter a rival is challenged: the better ones bring more. */
export class ChallengeSelectItemView extends BaseView.of("BusinessWar/ChallengeSelectItemView") {
  override extraParams: [
    type: BusinessWarBattleType,
    itemIds: readonly number[],
    heroes: readonly Pick<proto.BattleGuestData, "guestId" | "pos">[],
    rivalId: string,
  ];

  override initSkin(): void {
    this.modal = this.outTouchAndClose = this.default_show_hide_animation = true;
    this.parts.list.setRenderer((index, item: WantedSelectItem) =>
      item.setData(this.extraParams[1][index] ?? 0),
    );
  }

  override addEvent(): void {
    this.onTaps({ list: this.describe, btn_ok: this.challenge, btn_close: this.hide });
    this.onNotices({ UPDATE_ITEM: this.drawItems });
  }

  override initData(): void {
    this.drawItems();
    this.parts.list.selectedIndex = 0;
    this.describe();
  }

  private get itemId(): number {
    return this.extraParams[1][this.parts.list.selectedIndex] ?? 0;
  }

  private drawItems(): void {
    this.parts.list.count = this.extraParams[1].length;
  }

  private describe(): void {
    const { txt_des0, txt_des1, txt_des2 } = this.parts;
    const { rivals, factor } = challengeWorth(this.itemId);
    txt_des0.text = App.LangMgr.format(AIM);
    txt_des1.text = App.LangMgr.format(RIVALS, [rivals]);
    txt_des2.text = App.LangMgr.format(FACTOR, [factor]);
  }

  private challenge(): void {
    const [type, , batleGuestData, targetRoleId] = this.extraParams;
    const { itemId } = this;
    if (!BagUtils.getCountById(itemId)) {
      openBagGetAccessView(itemId);
      return;
    }
    const model = challengeItems.indexOf(itemId) + 1;
    App.NetManager.sendOnce(NetMsg.CSOtherFight, { type, batleGuestData, targetRoleId, model });
    BusinessWarData.menKeData = null;
    this.hide();
    App.ViewMgr.closePanel("BusinessWarChallenge");
    App.ViewMgr.closePanel("BusinessWarReport");
  }
}
