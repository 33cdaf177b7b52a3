import { EventMgr } from "../../core/events/EventMgr";
import { BaseView } from "../../core/view/BaseView";
import { PetReq } from "./PetReq";
import { drawOffer } from "./PetSelectItem";
import { PetUtils } from "./PetUtils";
import type { PetVo } from "./PetVo";
import { qualitiesOf, qualityChoices } from "./petPictures";

const NOBODY = -1;

/** The player chooses a pet for a hero. */
export class PetChangeView extends BaseView.of("Pet/PetChangeView") {
  static override sample(): unknown[] {
    return [null, 2001];
  }

  override extraParams: [worn: PetVo | null | undefined, heroId: number];

  override initSkin(): void {
    this.parts.combo_quality.side = "above";
    this.parts.combo_quality.choices = qualityChoices("全部");
  }

  override addEvent(): void {
    const { combo_quality, list_pet } = this.parts;
    EventMgr.addEvent(combo_quality, "change", this.draw, this);
    EventMgr.addEvent(list_pet, "scroll", this.moveGuide, this);
    this.drawnOn("PET_LIST_UPDATE");
    this.onNotices({ PET_EQUIP_REQ: this.wear });
  }

  override initData(): void {
    this.parts.combo_quality.selectedIndex = 0;
    this.parts.list_pet.selectedIndex = 0;
  }

  /** Also asks when a new day begins, since changes are free again then. */
  override askServer(): void {
    PetReq.CSRareAnimals();
  }

  override onShown(): void {
    this.moveGuide();
  }

  private moveGuide(): void {
    this.sendNotification("UPDATE_GUIDE_POS_ROLL");
  }

  draw(): void {
    const [worn, heroId] = this.extraParams;
    const { list_pet, combo_quality } = this.parts;
    this.pages.c_now.selectedPage = worn ? "pet" : "nobody";
    if (worn) drawOffer(this.parts, worn, heroId);
    const filter = qualitiesOf(combo_quality.value);
    const pets = PetUtils.getEquipPetList(worn?.rareAnimalIndex ?? NOBODY, ...filter, heroId);
    list_pet.show(pets, (row, pet) => row.setData(pet, heroId));
    this.pages.c_noItem.selectedPage = pets.length ? "list" : "nobody";
  }

  private wear([petIndex, heroId]: readonly [number, number]): void {
    PetReq.CSEquitRareAnimal(petIndex, heroId);
    this.hide();
  }
}
