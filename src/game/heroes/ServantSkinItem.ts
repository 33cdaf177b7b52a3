import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { CSkin } from "../../data/tables";
import type { Outfit } from "../../ui/wardrobe/outfits";
import { showOutfit } from "../../ui/wardrobe/showOutfit";
import type { ServantData } from "./ServantData";
import { isSkinPaid } from "./skins";

/** A look in the wardrobe of a hero. */
export class ServantSkinItem extends BaseItemView.of("Servant/ServantSkinItem") {
  show({ fId, Config }: ServantData, outfit: Outfit): void {
    const portrait = CSkin.take(outfit.id)?.painting ?? Config?.skinIcon ?? "";
    showOutfit(this, outfit, PathConfig.getHeadIcon(portrait), outfit.id === fId);
    EuiUtils.showRedPoint(this, isSkinPaid(outfit.id));
  }
}
