import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { EQuality } from "../../ui/items/EQuality";
import { JumpUtils } from "../../ui/jump/JumpUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { PetReq } from "./PetReq";
import { PetUtils } from "./PetUtils";
import type { PetVo } from "./PetVo";

/** Pets go back into the wild, several at once. */
export class PetRecoveryView extends BaseView.of("Pet/PetRecoveryView") {
  private pets: readonly PetVo[] = [];

  override addEvent(): void {
    this.onTaps({
      list_pet: this.showChoice,
      btn_all: this.onAll,
      btn_release: this.release,
      btn_get: () => JumpUtils.jumpToView(EsystemType.Pass_Open),
    });
    this.drawnOn("PET_LIST_UPDATE");
  }

  override initData(): void {
    this.chooseNone();
  }

  draw(): void {
    const { list_pet } = this.parts;
    const chosen = this.chosen.map(({ rareAnimalIndex }) => rareAnimalIndex);
    this.pets = PetUtils.getNoUserPets();
    list_pet.show(this.pets, (row, pet) => row.setData(pet));
    list_pet.selectedIndexes = this.pets.flatMap(({ rareAnimalIndex }, i) =>
      chosen.includes(rareAnimalIndex) ? [i] : [],
    );
    this.pages.c_noItem.selectedPage = this.pets.length ? "list" : "nobody";
    this.showChoice();
  }

  private get chosen(): readonly PetVo[] {
    const { selectedIndexes } = this.parts.list_pet;
    return this.pets.filter((_, i) => selectedIndexes.includes(i));
  }

  private chooseNone(): void {
    const { list_pet, btn_all } = this.parts;
    btn_all.selected = false;
    list_pet.selectedIndexes = [];
    this.showChoice();
  }

  private showChoice(): void {
    this.parts.btn_release.enabled = this.parts.list_pet.selectedIndexes.length > 0;
  }

  /** Chooses all plain pets, or none. Rare ones can only be chosen by hand. */
  private onAll(): void {
    const { list_pet, btn_all } = this.parts;
    const plain = this.pets.flatMap(({ quality }, i) => (quality <= EQuality.EXCELLENT ? [i] : []));
    list_pet.selectedIndexes = btn_all.selected ? [...new Set([...list_pet.selectedIndexes, ...plain])] : [];
    this.showChoice();
  }

  private release(): void {
    const { chosen } = this;
    const yes = () => {
      PetReq.CSReleaseRareAnimal(chosen.map(({ rareAnimalIndex }) => rareAnimalIndex));
      this.chooseNone();
    };
    App.AlertMgr.showNew("猛獸分解後將永久消失，獲得", "", yes, null, PetUtils.getTotalCost(chosen));
  }
}
