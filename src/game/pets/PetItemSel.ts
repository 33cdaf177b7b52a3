import { BaseItemView } from "../../core/view/BaseItemView";
import type { PetVo } from "./PetVo";
import { drawCard } from "./petPictures";

/** A pet that can be chosen for release. */
export class PetItemSel extends BaseItemView.of("Pet/petItem2") {
  setData(pet: PetVo): void {
    drawCard(this.parts.comp_card.parts, pet);
  }
}
