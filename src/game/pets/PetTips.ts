import { BaseView } from "../../core/view/BaseView";
import type { PetVo } from "./PetVo";
import { samplePet } from "./samplePet";

/** What a pet is like, and what it brings. */
export class PetTips extends BaseView.of("Pet/PetTips") {
  static override sample(): unknown[] {
    return [samplePet()];
  }

  override extraParams: [pet: PetVo];

  override initData(): void {
    const [pet] = this.extraParams;
    const { txt_dec, txt_talent, txt_plus } = this.parts;
    txt_dec.text = pet.staticConf?.dec ?? "";
    txt_talent.text = String(pet.intelligence);
    txt_plus.text = pet.equiperId ? pet.getMoneySpeedStr(pet.job) : "-";
  }
}
