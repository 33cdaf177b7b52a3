import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { PetUtils } from "./PetUtils";
import type { PetVo } from "./PetVo";

export class PetHeadItem extends BaseItemView.of("Pet/petHeadItem") {
  /** Without `isOwned`, it looks itself whether the player has a pet of the species. */
  setData({ quality, staticConf, rareAnimalBaseId }: PetVo, isOwned = false): void {
    const { loader_ground, icon } = this.parts.comp_head.parts;
    loader_ground.url = PathConfig.getItemQuatilyBg(quality);
    icon.url = PathConfig.getHeadIcon(staticConf?.head ?? "");
    this.pages.c_isHas.selectedPage = isOwned || PetUtils.checkIsHas(rareAnimalBaseId) ? "owned" : "missing";
  }
}
