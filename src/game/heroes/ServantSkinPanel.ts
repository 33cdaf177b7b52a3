import { BaseView } from "../../core/view/BaseView";
import type { CSkin } from "../../data/tables";
import { heroLook } from "../../ui/figures/looks";
import type { Offer } from "../../ui/wardrobe/outfits";
import { Wardrobe } from "../../ui/wardrobe/Wardrobe";
import type { ServantData } from "./ServantData";
import type { ServantSkinItem } from "./ServantSkinItem";
import { ServantUtil } from "./ServantUtil";
import { effectOf, outfitsOfHero, skinSkillsOf } from "./skins";

/** The skins of a hero, and the skills that the chosen one raises. */
export class ServantSkinPanel extends BaseView.of("Servant/ServantSkin") {
  static override sample(): unknown[] {
    return [ServantUtil.ActServantList()[0]?.ID];
  }

  override extraParams: [heroId: number];
  private hero: ServantData;
  private wardrobe: Wardrobe;

  override initSkin(): void {
    this.wardrobe = new Wardrobe(this, (skin, offer) => this.showGain(skin, offer));
    this.parts.list_skin.setRenderer(this.drawOutfit, this);
  }

  override addEvent(): void {
    this.onNotices({
      Servant_Info_Update: () => this.wardrobe.draw(),
      Servant_List: () => this.wardrobe.draw(),
      Servant_Changed_Clothes: () => this.wardrobe.rejoice(),
    });
  }

  override initData(): void {
    const hero = ServantUtil.getSetvantInfo(this.extraParams[0]);
    const { guestName: name = "", dec = "" } = hero.Config ?? {};
    this.hero = hero;
    this.setTitleStr(name);
    this.wardrobe.begin({
      name,
      dec,
      worn: () => hero.fId,
      outfits: () => outfitsOfHero(hero),
      look: (skinId) => heroLook(hero.dgId, skinId),
      wear: (skinId) => ServantUtil.Ctrl.CS_DgChangeFashion(hero.dgId, skinId),
      buy: ({ id, isAct }) => ServantUtil.Ctrl.CS_DgUpLvFashion(hero.dgId, id, isAct),
    });
  }

  override onResize(): void {
    super.onResize();
    this.wardrobe.fit();
  }

  private drawOutfit(index: number, cell: ServantSkinItem): void {
    cell.show(this.hero, this.wardrobe.outfitAt(index));
  }

  private showGain({ id }: Readonly<CSkin>, offer: Offer): void {
    this.parts.txt_effect.text = effectOf(this.hero, offer);
    const skills = skinSkillsOf(this.hero, id);
    this.parts.list_skill.show(skills, (cell, skillId) => cell.showSkill(skillId, this.wardrobe.chosen));
  }
}
