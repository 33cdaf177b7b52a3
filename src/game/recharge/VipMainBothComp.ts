import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { ServantUtil } from "../heroes/ServantUtil";
import { BosomGuest, HeroGuest } from "./guests";

/** The hero and the confidant whom a VIP level brings. */
export class VipMainBothComp extends BaseSimpleView.of("Vip/VipMain_Both") {
  private hero: HeroGuest;
  private bosom: BosomGuest;

  override initSkin(): void {
    this.hero = new HeroGuest(this.parts);
    this.bosom = new BosomGuest(this.parts);
  }

  showBoth(heroId: number, bosomId: number): void {
    this.hero.show(heroId, ServantUtil.getSetvantInfo(heroId).talent);
    this.bosom.show(bosomId);
  }
}
