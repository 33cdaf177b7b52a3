import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import { CGuest } from "../../data/tables";
import { PetUtils } from "./PetUtils";
import type { PetVo } from "./PetVo";
import { drawCard } from "./petPictures";

/** The card of a pet. Only the player's own pets have marks for what can be done. */
export class PetItem extends BaseItemView.of("Pet/petItem") {
  petVO: PetVo | undefined;
  private isInAwakening: boolean;

  override addEvent(): void {
    this.onNotices({ Pet_RedPoint_Update: this.showMarks });
  }

  override initData(): void {
    this.showMarks();
  }

  /** In the awakening, the card shows how often the pet has awakened, and not whose it is. */
  setData(pet: PetVo, isInAwakening = false, awakenings = 0): void {
    this.petVO = pet;
    this.isInAwakening = isInAwakening;
    drawCard(this.parts, pet);
    this.parts.txt_owner.text = CGuest.take(pet.equiperId)?.guestName ?? "";
    this.pages.hasZhuren.selectedPage = pet.equiperId && !isInAwakening ? "worn" : "free";
    this.pages.c_isAwake.selectedPage = isInAwakening && awakenings > 0 ? "shown" : "hidden";
    this.parts.txt_awake.text = `+${awakenings}`;
    this.showMarks();
  }

  removeNewFlag(): void {
    if (this.petVO) PetUtils.getPetModel().updateNewFlag(this.petVO.rareAnimalIndex, false);
    this.parts.img_new.visible = false;
  }

  private showMarks(): void {
    const { petVO: pet } = this;
    if (!pet || !this.onStage) return;
    const isOwn = !this.isInAwakening && PetUtils.getPetVoByIndex(pet.rareAnimalIndex) === pet;
    this.parts.img_new.visible = isOwn && PetUtils.checkNewFlag(pet.rareAnimalIndex);
    const tests = [PetUtils.checkCanUpLvl, PetUtils.checkCanEquipByVo, PetUtils.checkCanAwake];
    EuiUtils.showRedPoint(this, isOwn && tests.some((test) => test(pet)));
  }
}
