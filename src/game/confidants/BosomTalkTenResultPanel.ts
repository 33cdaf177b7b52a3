import { MovieClipBase } from "../../core/clips/MovieClipBase";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { BosomUtils } from "./BosomUtils";

/** Whom the player has talked with; somebody who came twice has two cards. */
export class BosomTalkTenResultPanel extends BaseView.of("BosomFriend/BosomTalkTenResult") {
  static override sample(): unknown[] {
    return [BosomUtils.getActBosomAry().map(({ cId }, i) => ({ cId, up_date: 10 + i }))];
  }

  override extraParams: [talks: readonly proto.upBeauty[]];
  private petals: MovieClipBase | null;

  override initSkin(): void {
    this.clickClose = this.default_show_hide_animation = true;
  }

  override initData(): void {
    const talks = this.extraParams[0].filter(({ cId }) => BosomUtils.bosomIsAct(cId));
    const { list, comp_effect } = this.parts;
    list.show(talks, (card, talk) => card.setData(talk));
    list.scrollToItem(0);
    this.petals = PoolMgr.create(MovieClipBase, "BosomTalkTenResultPanel");
    comp_effect.addChild(this.petals);
    this.petals.playMcByName("appointment");
  }

  override onDispose(): void {
    if (this.petals) PoolMgr.recover(this.petals);
    this.petals = null;
  }
}
