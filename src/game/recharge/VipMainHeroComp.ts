import { PathConfig } from "../../core/text/PathConfig";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { CGuest } from "../../data/tables";
import { HeroGuest } from "./guests";

/** The hero whom a VIP level brings. */
export class VipMainHeroComp extends BaseSimpleView.of("Vip/VipMain_Hero") {
  private hero: HeroGuest;

  override initSkin(): void {
    this.hero = new HeroGuest(this.parts);
  }

  showHero(heroId: number): void {
    const { job = 0, intelligence = 0 } = CGuest.take(heroId) ?? {};
    this.hero.show(heroId, intelligence);
    this.parts.comp_hero.parts.loader_job.url = PathConfig.getServantType(job);
  }
}
