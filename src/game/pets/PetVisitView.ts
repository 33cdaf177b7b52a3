import { EventMgr } from "../../core/events/EventMgr";
import type { NoticeBodies } from "../../core/notice/AppConst";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import { petLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { PetReq } from "./PetReq";
import { PetUtils } from "./PetUtils";
import type { PetVo } from "./PetVo";
import { qualitiesOf, qualityChoices } from "./petPictures";

/** The pets of another player. */
export class PetVisitView extends BaseView.of("Pet/PetVisitView") {
  static override sample = () => ["900001"];

  override readonly asksAnew = true;
  override extraParams: [roleId: string];
  private pets: readonly PetVo[] = [];
  private best: PersonFigure;

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_VIEW;
    const { combo_quality, frame } = this.parts;
    combo_quality.side = "above";
    combo_quality.choices = qualityChoices("所有");
    this.best = new PersonFigure(frame.parts.comp_pet, "fit");
  }

  override addEvent(): void {
    this.drawnOn("PET_LIST_VISIT_UPDATE");
    this.onNotices({ PET_LIST_VISIT_UPDATE: this.onList });
    EventMgr.addEvent(this.parts.combo_quality, "change", this.draw, this);
  }

  override initData(): void {
    this.parts.combo_quality.selectedIndex = 0;
    this.pets = [];
    this.parts.list_pet.scrollToItem(0);
  }

  override askServer(): void {
    PetReq.CSRareAnimals(this.extraParams[0]);
  }

  /** A late answer may hold the pets of somebody visited before. */
  private onList({ roleId, pets }: NoticeBodies["PET_LIST_VISIT_UPDATE"]): void {
    if (roleId === this.extraParams[0]) this.pets = pets;
  }

  draw(): void {
    const { list_pet, combo_quality } = this.parts;
    const listed = PetUtils.getMyPets(...qualitiesOf(combo_quality.value), [...this.pets]);
    list_pet.show(listed, (row, pet) => {
      row.setData(pet);
      row.touchable = false;
    });
    this.pages.c_noItem.selectedPage = listed.length ? "list" : "nobody";
    const [best] = this.pets.toSorted((a, b) => b.intelligence - a.intelligence);
    this.best.show(best ? petLook(best.rareAnimalBaseId) : null);
  }
}
