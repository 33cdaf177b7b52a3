import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import { Log } from "../../core/Log";
import { root } from "../../platform/kit/Root";
import { type LuckyPerson, personOfGoods } from "./luckyPeople";
import { ShopItemBase } from "./ShopItemBase";
import { ShopUtil } from "./ShopUtil";

/** These panels announce somebody new. */
const arrivals = ["ServantGetPanel", "BosomGetPanel"] as const;

/** A hero or a confidant for coins, also for players who have them already. */
export class ShopLuckItem extends ShopItemBase.of("Shop/ShopServantItem") {
  private person: LuckyPerson | undefined;

  override addEvent(): void {
    super.addEvent();
    EventMgr.addClick(this.parts.comp_item, this.introduce, this);
  }

  protected override draw(): void {
    super.draw();
    this.person = personOfGoods(this.goods.goodsId);
    const { person, parts, pages } = this;
    pages.who.selectedPage = person?.isAct ? "here" : "away";
    parts.txt_name.text = person?.name ?? "";
    const [influence, charm] = person?.worth ?? [];
    pages.kind.selectedPage = influence === undefined ? "hero" : "confidant";
    parts.txt_friend.text = `${influence}`;
    parts.txt_charm.text = `${charm}`;
    if (person) parts.comp_item.showPerson(person.look);
    else Log.warn(`商店表數據有問題${this.goods.goodsId}`);
  }

  protected override buy(): void {
    // While the announcement of a new person still loads, the next one already stands under a finger that taps on.
    const isComing = arrivals.some((name) => App.ViewMgr.isComing(name));
    if (root.isHasty || isComing || !this.judgeIsEnough(true)) return;
    ShopUtil.Ctrl.CS_BuyGoods(this.goods.goodsId, 1);
  }

  private introduce(): void {
    const { person } = this;
    if (person?.isAct) App.TipsMgr.ScaleTips(person.owned);
    else if (person) App.ViewMgr.openPanel(person.intro, [person.id]);
  }
}
