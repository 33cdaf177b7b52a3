import { BaseView } from "../../core/view/BaseView";
import { PetUtils } from "./PetUtils";
import type { PetVo } from "./PetVo";

/** What a species is like. */
export class PetDescTips extends BaseView.of("Pet/PetDescTips") {
  static override sample(): unknown[] {
    return PetUtils.getAllStaticPets();
  }

  override extraParams: [pet: PetVo];

  override initData(): void {
    this.parts.txt_dec.text = this.extraParams[0].staticConf?.dec ?? "";
  }
}
