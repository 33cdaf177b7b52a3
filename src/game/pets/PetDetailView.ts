import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import { BaseView } from "../../core/view/BaseView";
import { drawBadges, hangBadge } from "../../ui/badge/news";
import { petLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { PetReq } from "./PetReq";
import { PetUtils } from "./PetUtils";
import type { PetVo } from "./PetVo";
import { drawPetFacts } from "./petPictures";
import { samplePet } from "./samplePet";

/** The pet that a hero wears. */
export class PetDetailView extends BaseView.of("Pet/PetDetailView") {
  static override sample(): unknown[] {
    const pet = samplePet();
    return [pet, pet.equiperId];
  }

  override extraParams: [pet: PetVo, heroId: number];
  private pet: PetVo | undefined;
  private figure: PersonFigure;

  override initSkin(): void {
    const { comp_picture, btn_train, btn_replace } = this.parts;
    this.figure = new PersonFigure(comp_picture.parts.comp_pet, 0.26);
    hangBadge(btn_train, () => !!this.pet && PetUtils.checkCanUpLvl(this.pet, false));
    hangBadge(btn_replace, () => this.hasBetter());
  }

  override addEvent(): void {
    this.onTaps({ btn_takeOff: this.takeOff, btn_replace: this.replace });
    EventMgr.addEvent(this.parts.btn_train, "touchBegin", this.train, this);
    this.onNotices({ PET_EQUIP_UPDATE: this.onChange, PET_LIST_UPDATE: this.onChange });
  }

  override initData(): void {
    this.pet = this.extraParams[0];
    this.draw();
  }

  private hasBetter(): boolean {
    const talent = this.pet?.intelligence ?? 0;
    return PetUtils.getNoUserPets().some(({ intelligence }) => intelligence > talent);
  }

  /** Shows the pet that the hero wears now; without one, the last pet stays. */
  private onChange(): void {
    this.pet = PetUtils.getPetIdByHeroId(this.extraParams[1]) ?? this.pet;
    this.draw();
  }

  private draw(): void {
    const { pet, parts } = this;
    if (!pet) return;
    this.figure.show(petLook(pet.rareAnimalBaseId));
    drawPetFacts(parts, pet);
    drawBadges();
  }

  private takeOff(): void {
    if (this.pet) PetReq.CSRemoveRareAnimal(this.pet.equiperId);
    this.hide();
  }

  private train(): void {
    if (this.pet) App.ViewMgr.openPanel("PetUpgradeView", [this.pet]);
    this.hide();
  }

  private replace(): void {
    App.ViewMgr.openPanel("PetChangeView", [this.pet, this.extraParams[1]]);
  }
}
